using System.Collections;
using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>
/// Tells about cards that clan members have given and gems that friends have brought. What came while the player was away
/// is told at once; afterwards each has a notice of its own. What belongs together and still waits becomes one.
/// </summary>
public sealed class InGameNotificationsManager : Node
{
    private const float Duration = 3;

    private readonly List<Notice> notifications = [];
    private bool isTelling;

    /// <summary>Seconds before each notice.</summary>
    public float cardDonationDelayTime = 0.5f;

    protected override void Created()
    {
        this.Listen<EventMessage>(MessageTypes.DonationReceived, OnDonation);
        this.Listen<EventMessage>(MessageTypes.ReferralGemsReceived, OnReferral);
        this.Listen(MessageTypes.OfflineEventSent, OnOfflineEventSent);
    }

    private void OnDonation(EventMessage news)
    {
        var donation = news.Donation;
        if (notifications.OfType<Donation>().FirstOrDefault(notice => notice.Donor == donation.PlayerId && notice.Card.CardType == donation.CardType) is { } waiting)
        {
            waiting.Card.Amount++;
            waiting.News.Add(news);
            return;
        }

        var name = Singleton.Instance.GetPlayerName(donation.HasPass, donation.PlayerId, donation.PlayerName);
        notifications.Add(new Donation(news, name));
    }

    private void OnReferral(EventMessage news)
    {
        var referral = news.Referral;
        var gems = Singleton.Instance.GetReferralAmmount(referral);
        if (notifications.OfType<Gems>().FirstOrDefault(notice => notice.Referral.ReferredName == referral.ReferredName) is { } waiting)
        {
            waiting.Ammount += gems;
            waiting.News.Add(news);
        }
        else
        {
            notifications.Add(new Gems(news, gems));
        }
    }

    private void OnOfflineEventSent()
    {
        var donations = notifications.OfType<Donation>().Select(static notice => notice.Card).ToList();
        var referrals = notifications.OfType<Gems>().ToList();
        notifications.Clear();
        CanvasCardReceived.Show(this, donations);
        if (referrals.Count > 0)
        {
            var gems = new CanvasReferralGemsReceived([.. referrals.Select(static notice => (notice.Referral, notice.Ammount))]);
            gems.onShoPopUp += () => referrals.ForEach(static notice => notice.Acknowledge());
            Add(gems);
            gems.Show(exclusive: true);
        }

        if (isTelling)
            return;
        isTelling = true;
        Run(Tell());
    }

    private IEnumerator Tell()
    {
        while (true)
        {
            if (notifications.Count == 0)
            {
                yield return null;
                continue;
            }

            var next = notifications[0];
            notifications.RemoveAt(0);
            yield return Wait.Seconds(cardDonationDelayTime);
            MessageManager.SendMessage(MessageTypes.AddInGameNotification, next.GetMessage());
        }
    }

    /// <summary>The server keeps the news until the player has been told, and sends them again with the next login.</summary>
    private abstract class Notice(EventMessage news)
    {
        public List<EventMessage> News { get; } = [news];

        public abstract NotificationMessageData GetMessage();

        public void Acknowledge()
        {
            foreach (var news in News)
                ServiceProvider.gameService.SendAck(news, news.Date);
        }
    }

    private sealed class Donation : Notice
    {
        public Donation(EventMessage news, string donor)
            : base(news) =>
            Card = new(donor, news.Donation.CardType, 1) { OnTold = Acknowledge };

        public Guid Donor => News[0].Donation.PlayerId;
        public DonatorCardData Card { get; }

        public override NotificationMessageData GetMessage() =>
            new(Words.GaveYouCards, [Card.PlayerName, Card.GetCardName(withColor: true), $"{Card.Amount}"], Duration, NotificationPriority.Medium) { OnShown = Acknowledge };
    }

    private sealed class Gems(EventMessage news, int ammount) : Notice(news)
    {
        public Referral Referral => News[0].Referral;
        public int Ammount { get; set; } = ammount;

        public override NotificationMessageData GetMessage()
        {
            var name = Singleton.Instance.GetPlayerName(Referral.HasPass, null, Referral.ReferredName);
            return new(Words.BroughtYouGems, [name, $"{Ammount}"], Duration, NotificationPriority.High) { OnShown = Acknowledge };
        }
    }
}
