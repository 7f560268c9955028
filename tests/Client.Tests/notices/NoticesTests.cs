using Client.Tests.UI;
using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.InboxMessage.Types;

namespace Client.Tests.Notices;

public class NoticesTests
{
    [Fact]
    public void Toasts_are_told_in_turn_and_none_ends_another()
    {
        using var screen = Opened.With(static () => new CanvasNotifications());
        Tell("Pip");
        screen.Host.Seconds(1);
        Tell("Fern");
        screen.Host.Seconds(1);
        screen.Host.Find("Pip brought you 5 <sprite=1>");
        screen.Host.Seconds(3);
        screen.Host.Find("Fern brought you 5 <sprite=1>");
        screen.Host.Seconds(4);
        Assert.False(screen.Host.Stage.Roots[^1].Find<Node>(static node => node.Name == "Toast")!.Active);

        void Tell(string name) =>
            screen.Send(MessageTypes.AddInGameNotification, new NotificationMessageData(Words.BroughtYouGems, [name, "5"], 3, NotificationPriority.High));
    }

    /// <summary>A friend's second kind of card is its own, and another friend's gems are theirs.</summary>
    [Fact]
    public void Gifts_are_told_by_friend_and_kind()
    {
        using var screen = Opened.With(static () => new InGameNotificationsManager());
        var heard = screen.Hear<NotificationMessageData>(MessageTypes.AddInGameNotification);
        screen.Send(MessageTypes.OfflineEventSent);
        var friend = Guid.NewGuid();
        foreach (var card in new[] { CardTypes.Footman, CardTypes.Bowman, CardTypes.Footman })
            MessageManager.SendMessage(MessageTypes.DonationReceived, new EventMessage { Donation = new() { PlayerId = friend, PlayerName = "<b>Pip", CardType = (int)card } }, now: true);
        foreach (var name in new[] { "Fern", "Rook", "Fern" })
            MessageManager.SendMessage(MessageTypes.ReferralGemsReceived, new EventMessage { Referral = new() { ReferrerShortId = "ME", ReferredName = name } }, now: true);
        screen.Host.Seconds(3);

        Assert.Equal(["2", "1"], heard.Take(2).Select(static notice => notice.tagValues[2]));
        Assert.Equal(["Fern", "Rook"], heard.Skip(2).Select(static notice => notice.tagValues[0]));
        Assert.DoesNotContain("<b>", heard[0].tagValues[0]);

        // The server tells again whatever wasn't acknowledged.
        heard.ForEach(static notice => notice.OnShown!());
        Assert.Equal(6, screen.Asked.Count(static name => name == "SendAck"));
    }

    [Fact]
    public void What_came_while_the_player_was_away_is_told_window_after_window()
    {
        using var screen = Opened.With(static () => new InGameNotificationsManager());
        foreach (var card in new[] { CardTypes.Footman, CardTypes.Bowman, CardTypes.Footman })
            screen.Send(MessageTypes.DonationReceived, new EventMessage { Donation = new() { PlayerId = Guid.NewGuid(), PlayerName = "Pip", CardType = (int)card } });
        screen.Send(MessageTypes.ReferralGemsReceived, new EventMessage { Referral = new() { ReferredName = "Fern" } });
        screen.Send(MessageTypes.OfflineEventSent);

        List<string> told = [];
        screen.Host.While(static () => Window.Current != null, () =>
        {
            told.Add(Window.Current is CanvasCardReceived cards ? $"{cards.Total} cards" : Window.Current!.Name);
            Window.CloseWindow();
        });

        Assert.Equal(["2 cards", "1 cards", "CanvasReferralGemsReceived"], told);
    }

    [Fact]
    public void An_invitation_goes_with_its_last_second_here_and_on_the_server()
    {
        using var screen = Inbox(static game => game.ClanData = null);
        var invitation = screen.Game.Inbox.Messages.Single(static message => message.Type == InboxMessageTypes.Invite);
        screen.Game.Later = Const.MillisecondsToDateTime(invitation.Date).AddSeconds(ConfigData.config.ClanInviteDurationSeconds + 2) - SampleGame.Now;
        screen.Host.Seconds(1);

        Assert.Equal(["DeleteInbox"], screen.Asked);
        Assert.Equal(invitation, screen.Game.Requests[0].Arguments[0]);
        Assert.Throws<InvalidOperationException>(() => screen.Host.Find("Join"));
    }

    [Fact]
    public void A_full_clan_does_not_cost_the_invitation()
    {
        using var screen = Inbox(static game => game.ClanData = null);
        screen.Host.Tap("Join");
        Assert.Null(Window.Current);

        // The clan hasn't answered yet.
        screen.Send(MessageTypes.ShowInbox);
        screen.Host.Seconds(0.5f);
        screen.Host.Tap("Join");
        Assert.Equal(["RequestJoinClan"], screen.Asked);

        var invitation = screen.Game.Inbox.Messages.Single(static message => message.Type == InboxMessageTypes.Invite);
        screen.Game.ClanData = new ClanData { ClanId = invitation.Invite.ClanId };
        screen.Send(MessageTypes.UpdateData);
        Assert.Equal(["RequestJoinClan", "DeleteInbox"], screen.Asked);
    }

    [Fact]
    public void The_news_stay_open_after_a_press_beside_them_and_close_with_the_back_key()
    {
        var news = new CanvasNews { Read = static () => Task.FromResult<NewsPage?>(null) };
        using var screen = Opened.With(() => news);
        screen.Send(MessageTypes.ShowCanvasNews);
        screen.Host.Seconds(0.5f);

        screen.Host.Tap(360, 1270);
        Assert.True(news.IsOpen);
        Window.CloseWindow();
        Assert.False(news.IsOpen);
    }

    [Fact]
    public void Letters_are_new_until_the_inbox_was_open()
    {
        using var screen = Opened.With(static () => new CanvasPlayerInbox());
        screen.Send(MessageTypes.UpdateData);
        Assert.True(ServiceProvider.userHistory.HasUnreadLetters);
        screen.Send(MessageTypes.ShowInbox);
        Assert.False(ServiceProvider.userHistory.HasUnreadLetters);

        var letter = screen.Game.Inbox.Messages[0].Clone();
        letter.Date = Const.DateTimeToMilliseconds(screen.Game.Date);
        var first = screen.Host.Find<InboxDisplayerBase>();
        screen.Send(MessageTypes.OnReceiveInboxMessange, letter);
        Assert.NotSame(first, screen.Host.Find<InboxDisplayerBase>());
        // It came before the player's eyes.
        Assert.False(ServiceProvider.userHistory.HasUnreadLetters);

        Window.CloseWindow();
        letter = letter.Clone();
        letter.Date += 2000;
        screen.Send(MessageTypes.OnReceiveInboxMessange, letter);
        Assert.True(ServiceProvider.userHistory.HasUnreadLetters);
    }

    private static Opened Inbox(Action<SampleGame> prepare)
    {
        var screen = Opened.With(game =>
        {
            prepare(game);
            return new CanvasPlayerInbox();
        });
        screen.Send(MessageTypes.UpdateData);
        screen.Send(MessageTypes.ShowInbox);
        screen.Host.Seconds(0.5f);
        return screen;
    }
}
