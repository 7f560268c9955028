using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>What others have sent and what the player is told.</summary>
internal static class NoticesRoom
{
    public static readonly Room Room = new("Notices")
    {
        Windows =
        [
            static () => new CanvasFloatingErrorText(), static () => new InGameNotificationsManager(), static () => new CanvasNotifications(),
            static () => new CanvasPlayerInbox(), static () => new CanvasNews(),
        ],
        Pages =
        [
            ("Inbox", static () => new Shown<CanvasPlayerInbox>(new(), static _ => ShowInbox())),
            ("Empty inbox", static () =>
            {
                ServiceProvider.gameService.Inbox.Messages.Clear();
                return new Shown<CanvasPlayerInbox>(new(), static _ => ShowInbox());
            }),
            ("News", static () => new Shown<CanvasNews>(new() { Read = SampleNews }, static _ => MessageManager.SendMessage(MessageTypes.ShowCanvasNews, now: true))),
            ("Toasts", static () => new Shown<CanvasNotifications>(new(), static _ => ShowToasts())),
            ("Gems from friends", static () => new CanvasReferralGemsReceived(
                [.. new[] { "Pip", "Fern", "Thistle", "Rook" }.Select(static name => (new Referral { ReferredName = name }, 100))])),
        ],
    };

    private static void ShowInbox()
    {
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
        MessageManager.SendMessage(MessageTypes.ShowInbox, now: true);
    }

    private static void ShowToasts()
    {
        MessageManager.SendMessage(MessageTypes.AddInGameNotification, new NotificationMessageData(Words.GaveYouCards, ["Bramble", Words.Gooseknight.GetText(), "4"], 3, NotificationPriority.Medium), now: true);
        MessageManager.SendMessage(MessageTypes.AddInGameNotification, new NotificationMessageData(Words.BroughtYouGems, ["Pip", "100"], 3, NotificationPriority.High), now: true);
    }

    private static Task<NewsPage?> SampleNews() => Task.FromResult<NewsPage?>(new()
    {
        Articles =
        {
            new NewsArticle
            {
                Title = "The owls are awake",
                Paragraphs = { "A new season begins tonight. Its pass holds the tower of ice, two faces and a very sleepy emote." },
                Picture =
                {
                    new NewsFigure { Content = ContentTypes.Cards, Type = (int)CardTypes.Bowman },
                    new NewsFigure { Content = ContentTypes.TowerSkin, Type = (int)TowerSkinTypes.Ice },
                    new NewsFigure { Content = ContentTypes.Cards, Type = (int)CardTypes.Footman },
                },
            },
            new NewsArticle
            {
                Title = "Ovenback eats less",
                Paragraphs = { "He has a little less health and a little more appetite.", "All other changes are on the next page." },
                Picture = { new NewsFigure { Content = ContentTypes.Cards, Type = (int)CardTypes.Stone_Golem } },
                Link = new NewsLink { Text = "All changes", Address = "https://localhost/changes" },
            },
        },
    });
}
