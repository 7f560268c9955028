using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// A row of the clan's talk. What somebody says stands in a bubble beside a face; what the clan can answer is a broad sheet in
/// its own colour. A press opens the small menu of the player whom it is about.
/// </summary>
internal abstract class ChatDisplayer : Node, IPointerClick
{
    public const float RowWidth = 696;
    protected const float FaceSize = 64;

    /// <summary>Counts among the messages, of which only the last ones stay.</summary>
    public virtual bool IsMessage => false;

    /// <summary>A battle of the player is being arranged: nothing answers meanwhile.</summary>
    protected bool ChatBlockState { get; private set; }

    public void OnPointerClick(PointerEvent e)
    {
        if (!ChatBlockState)
            OpenMenu(e);
    }

    /// <summary>
    /// The row has its place in the talk, and begins to listen. Created would be too late: behind another tab, it waits
    /// until the player comes back.
    /// </summary>
    public virtual void OnAdded()
    {
    }

    /// <summary>Shows again how long ago it was.</summary>
    public virtual void ShowAge()
    {
    }

    /// <summary>Members may have another name, other looks or the season pass by now.</summary>
    public virtual void ShowMembers()
    {
    }

    public virtual void OnPlayerLeft(ProfileData player)
    {
    }

    public void Block(bool isBlocked)
    {
        ChatBlockState = isBlocked;
        OnBlocked();
    }

    protected virtual void OnBlocked()
    {
    }

    protected abstract void OpenMenu(PointerEvent e);

    protected static void ShowMenu(Node at, GuidMessage playerId, string name, bool flips = false, Chat.Types.ChatMessageTypes type = Chat.Types.ChatMessageTypes.Text) =>
        MessageManager.SendMessage(MessageTypes.ShowPopupMessageMenu, new PopupMessageMenuData
        {
            rectTransform = at,
            chat = new Chat { MessageType = type, PlayerId = playerId, PlayerName = name },
            forceFlip = flips,
        });

    protected static bool IsOwn(GuidMessage? playerId) => ServiceProvider.gameService.PlayerData.PlayerId.Equals(playerId);

    public static ProfileData? Member(GuidMessage? playerId) =>
        playerId != null && ServiceProvider.gameService.ClanData?.TryGetMemberProfile(playerId.Guid, out var profile) == true ? profile : null;

    protected static bool IsForgotten(Chat chat, ProfileData gone) => ClanLogic.IsForgotten(chat, gone, ServiceProvider.gameService.Date);

    protected static TextPlayerName Called(string name, bool hasPass)
    {
        var text = new TextPlayerName();
        text.SetName(name, hasPass);
        return text;
    }

    /// <summary>Whoever has said it, as the player is now; after leaving the clan, as the player was then.</summary>
    protected static void ShowSpeaker(Chat chat, AvatarDisplayer face, TextPlayerName name)
    {
        var speaker = Member(chat.PlayerId);
        face.Initialize(null, speaker?.Avatar ?? chat.Avatar, speaker?.TeamColor ?? chat.TeamColor);
        name.SetName(speaker?.Name ?? chat.PlayerName, speaker?.HasPass ?? chat.HasPass);
    }

    protected static Label Quiet(string text, float size = 22, SKTextAlign align = SKTextAlign.Left) =>
        new(text, size, Palette.QuietOnPaper) { Align = align, FitsBox = true };

    /// <summary>The talk is heard only while the player looks at it.</summary>
    protected void PlaySound(Sound sound)
    {
        if (Above<ChatMessageList>() is { Focused: true })
            Singleton.Instance.SoundPlayer.PlaySound(sound);
    }

    /// <summary>A broad row that asks something of the clan.</summary>
    protected void Lie(float height, Tone tone)
    {
        this.High(height);
        Add(new ImageHSBA(Sprites.Row(tone)) { Name = "Ground" });
    }
}
