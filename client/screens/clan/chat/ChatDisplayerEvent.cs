using Engine;
using Language;
using Look;
using Simulation.Messages;
using SkiaSharp;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace OrvClient.UI;

/// <summary>Comings, goings and ranks: a quiet line in the middle, green for good news and red for bad.</summary>
internal sealed class ChatDisplayerEvent : ChatDisplayer
{
    private static readonly SKColor brown = new(0xFF5A4A44);

    private readonly Chat lastChat;
    private readonly ImageHSBA ground;
    private readonly LanguageUpdater text = new(null, 23, brown);

    public ChatDisplayerEvent(Chat chat)
    {
        lastChat = chat;
        var (word, isGood) = chat.EventType switch
        {
            ClanMessageTypes.AcceptJoin => (Words.LetIn, true),
            ClanMessageTypes.DenyJoin => (Words.SentHome, false),
            ClanMessageTypes.Leave => (Words.HasLeft, false),
            ClanMessageTypes.Promote => (Words.MadeRank, true),
            ClanMessageTypes.Demote => (Words.LoweredRank, false),
            ClanMessageTypes.Expelled => (Words.HasSentAway, false),
            ClanMessageTypes.Join => (Words.HasJoined, true),
            ClanMessageTypes.NewOwner => (Words.LeadsNow, true),
            _ => (null, true),
        };
        ShowMembers();
        text.SetWord(0, ConfigExtraData.memberTypesWords[(int)chat.MemberType]);
        text.Word = word;

        text.FitsBox = true;
        ground = new(Sprites.Row(isGood ? Talk.Welcome : Talk.Bad));
        Add(ground, text);
        this.High(46);
    }

    public override bool IsMessage => true;

    public bool IsOwnPromotion => lastChat.EventType == ClanMessageTypes.Promote && IsOwn(lastChat.TargetId);

    /// <summary>By the names that they had then, golden for those who have the pass now.</summary>
    public override void ShowMembers()
    {
        var isAboutTarget = lastChat.EventType is ClanMessageTypes.Leave or ClanMessageTypes.Join or ClanMessageTypes.NewOwner;
        var actor = Singleton.Instance.GetPlayerName(lastChat.HasPass, lastChat.PlayerId, lastChat.PlayerName);
        var target = Singleton.Instance.GetPlayerName(lastChat.TargetHasPass, lastChat.TargetId, lastChat.TargetName);
        text.SetValues(isAboutTarget ? [target] : [actor, target]);
    }

    public override void OnPlayerLeft(ProfileData player)
    {
        if (IsForgotten(lastChat, player))
            Destroy();
    }

    /// <summary>The language may have changed since the line was last seen.</summary>
    protected override void Appeared()
    {
        var width = Math.Min(RowWidth, text.PreferredWidth + 52);
        ground.Place((RowWidth - width) / 2, 1, width, 43);
        text.Place((RowWidth - width) / 2 + 20, 0, width - 40, 42);
    }

    protected override void OpenMenu(PointerEvent e) => ShowMenu(text, lastChat.TargetId, lastChat.TargetName);
}
