using Engine;
using Language;
using Look;
using OrvClient.Utils;
using Simulation.Messages;
using SkiaSharp;
using static Simulation.Messages.Chat.Types;

namespace OrvClient.UI;

/// <summary>A bubble as wide as its words. What the same player says within a minute is a further line of it.</summary>
internal sealed class ChatDisplayerText : ChatDisplayer
{
    private const float Widest = 520;
    private const uint MergeSeconds = 60;

    private static readonly Sprite theirs = new(static scale => Talk.Bubble(scale, isOwn: false));
    private static readonly Sprite own = new(static scale => Talk.Bubble(scale, isOwn: true));

    private readonly bool isOwn;
    private readonly AvatarDisplayer face = new();
    private readonly ImageHSBA bubble;
    private readonly TextPlayerName userName = new(26);
    private readonly LanguageUpdater memberType;
    private readonly Label date = Quiet("", 20, SKTextAlign.Right);
    private readonly Label content;
    private Chat lastChat;

    public ChatDisplayerText(IReadOnlyList<Chat> chats)
    {
        var chat = lastChat = chats[^1];
        isOwn = IsOwn(chat.PlayerId);
        bubble = new(isOwn ? own : theirs) { Name = "Bubble" };
        memberType = new(ConfigExtraData.memberTypesWords[(int)chat.MemberType], 20, Palette.QuietOnPaper) { FitsBox = true };
        content = Kit.Written(string.Join('\n', chats.Select(static text => text.Text)), 27);
        Add(face, bubble, userName, memberType, date, content);
        ShowSpeaker(chat, face, userName);
        ShowAge();
        Measure();
    }

    public override bool IsMessage => true;

    /// <summary>The next text belongs to the one before: the same player, less than a minute later.</summary>
    public static bool Continues(Chat last, Chat next) =>
        last.MessageType == ChatMessageTypes.Text && next.MessageType == ChatMessageTypes.Text
        && last.PlayerId.Equals(next.PlayerId) && unchecked(next.DateTime - last.DateTime) < MergeSeconds;

    public override void OnAdded()
    {
        LanguageConfig.Instance.OnChangeLanguage += OnChangeLanguage;
        WhenDestroyed(() => LanguageConfig.Instance.OnChangeLanguage -= OnChangeLanguage);
    }

    public bool AddMessage(Chat chat)
    {
        if (!IsAlive || !Continues(lastChat, chat))
            return false;
        lastChat = chat;
        content.Text += $"\n{chat.Text}";
        PlaySound(Sounds.Message);
        ShowAge();
        Measure();
        return true;
    }

    public override void ShowAge() => date.Text = TimerUtils.Age(lastChat.DateTime);

    public override void ShowMembers()
    {
        var before = userName.Text;
        ShowSpeaker(lastChat, face, userName);
        if (userName.Text != before)
            Measure();
    }

    public override void OnPlayerLeft(ProfileData player)
    {
        if (IsForgotten(lastChat, player))
            Destroy();
    }

    protected override void OpenMenu(PointerEvent e) => ShowMenu(bubble, lastChat.PlayerId, userName.Text);

    private void OnChangeLanguage()
    {
        // Refreshed here, because it may hear of the change only after this row.
        memberType.Refresh();
        ShowAge();
        Measure();
    }

    /// <summary>Once for each text, because measuring is dear.</summary>
    private void Measure()
    {
        var head = userName.PreferredWidth + 10 + memberType.PreferredWidth + 24 + 90;
        var width = Math.Min(Widest, Math.Max(head, content.PreferredWidth) + 2) + 40;
        content.Width = width - 40;
        var text = content.PreferredHeight;
        var height = 66 + text;
        this.High(height);

        var left = isOwn ? RowWidth - 86 - width : 86;
        face.Place(isOwn ? RowWidth - FaceSize - 2 : 2, 0, FaceSize, FaceSize);
        bubble.Place(left, 2, width, height - 4);
        userName.Place(left + 20, 10, userName.PreferredWidth + 4, 34);
        memberType.Place(left + 30 + userName.PreferredWidth, 12, memberType.PreferredWidth + 4, 32);
        date.Place(left + width - 140, 12, 120, 32);
        content.Place(left + 20, 45, width - 40, text);
    }
}
