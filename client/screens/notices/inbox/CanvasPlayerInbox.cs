using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.InboxMessage.Types;

namespace OrvClient.UI;

/// <summary>Letters, the newest first.</summary>
public sealed class CanvasPlayerInbox : Window
{
    private readonly List<InboxMessage> inboxMessages = [];
    private readonly Column inboxContainer = new() { Spacing = 12, Padding = new(10, 12, 10, 14) };
    private readonly Node letters;
    private readonly Node noInboxIcon = new Node { Name = "Empty" }.High(420);
    private readonly Frame frame;
    private bool initialized;

    public CanvasPlayerInbox()
    {
        letters = Kit.Scroll(new ScrollView(inboxContainer).High(1000));
        noInboxIcon.Add(new ImageHSBA(Sprites.Tray), Kit.Icon(Emotes.Sleepy.Still).Place(202, 50, 220, 220), Kit.Text(Words.NoLetters, 30).Place(20, 290, 584, 80));
        frame = Kit.Frame(Words.Inbox, letters, noInboxIcon);
        frame.Width = 704;
        frame.Padding = new(26, 74, 26, 40);
        Add(frame);
    }

    private static Preferences Preferences => ServiceProvider.host.Platform.Preferences;

    protected override void Created()
    {
        this.Listen(MessageTypes.UpdateData, Init);
        this.Listen(MessageTypes.ShowInbox, OnShow);
        this.Listen<InboxMessage>(MessageTypes.OnReceiveInboxMessange, OnReceiveInboxMessage);
    }

    private void Init()
    {
        if (initialized || ServiceProvider.gameService.Inbox is not { } inbox)
            return;
        initialized = true;
        foreach (var message in inbox.Messages)
            AddLetter(message, inboxContainer.Children.Count);
        CheckRead();
    }

    private void OnShow()
    {
        Read();
        Show();
    }

    /// <summary>Whatever lies there is read, also when it came this second or the clocks differ.</summary>
    private void Read()
    {
        var newest = inboxMessages.Select(static message => (int)(message.Date / 1000) + 1).DefaultIfEmpty().Max();
        Preferences.Set(PreferenceKeys.InboxOpened, Math.Max((int)Const.DateTimeToSeconds(ServiceProvider.gameService.Date), newest));
        CheckRead();
    }

    private void OnReceiveInboxMessage(InboxMessage message)
    {
        // Before the first data, nothing has to be done: that holds this letter, too.
        if (!initialized)
            return;
        AddLetter(message, 0)?.Pop(0.8f);
        if (ActiveInTree)
            Read();
        else
            CheckRead();
    }

    /// <summary>A kind that this client doesn't know is kept, but can't be shown.</summary>
    private InboxDisplayerBase? AddLetter(InboxMessage message, int index)
    {
        inboxMessages.Add(message);
        InboxDisplayerBase? letter = message.Type switch
        {
            InboxMessageTypes.Clan => new InboxDisplayerClanBroadcast(message),
            InboxMessageTypes.Invite => new InboxDisplayerClanInvite(message, Hide),
            InboxMessageTypes.Expelled => new InboxDisplayerClanExpel(message),
            _ => null,
        };
        if (letter == null)
            return null;
        letter.OnDeleted = OnDeleteInbox;
        inboxContainer.Insert(index, letter);
        return letter;
    }

    private void OnDeleteInbox(InboxMessage message)
    {
        inboxMessages.Remove(message);
        CheckRead();
    }

    private void CheckRead()
    {
        noInboxIcon.Active = inboxMessages.Count == 0;
        letters.Active = !noInboxIcon.Active;
        var lastOpen = Preferences.Has(PreferenceKeys.InboxOpened) ? (uint)Preferences.GetInt(PreferenceKeys.InboxOpened) * 1000UL : 0;
        ServiceProvider.userHistory.HasUnreadLetters = inboxMessages.Exists(message => message.Date >= lastOpen);
        MessageManager.SendMessage(MessageTypes.NotificationProfile);
    }
}
