using System.Collections;
using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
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
        this.Listen<EventDonation>(MessageTypes.DonationReceived, OnDonation);
        this.Listen<Referral>(MessageTypes.ReferralGemsReceived, OnReferral);
        this.Listen(MessageTypes.OfflineEventSent, OnOfflineEventSent);
    }

    private void OnDonation(EventDonation donation)
    {
        if (notifications.OfType<Donation>().FirstOrDefault(notice => notice.Donor == donation.PlayerId && notice.Card.CardType == donation.CardType) is { } waiting)
        {
            waiting.Card.Amount++;
            return;
        }

        var name = Singleton.Instance.GetPlayerName(donation.HasPass, donation.PlayerId, donation.PlayerName);
        notifications.Add(new Donation(donation.PlayerId, new DonatorCardData(name, donation.CardType, 1)));
    }

    private void OnReferral(Referral? referral)
    {
        if (referral == null)
            return;
        var gems = Singleton.Instance.GetReferralAmmount(referral);
        if (notifications.OfType<Gems>().FirstOrDefault(notice => notice.Referral.ReferredName == referral.ReferredName) is { } waiting)
            waiting.Ammount += gems;
        else
            notifications.Add(new Gems(referral, gems));
    }

    private void OnOfflineEventSent()
    {
        var donations = notifications.OfType<Donation>().Select(static notice => notice.Card).ToList();
        var referrals = notifications.OfType<Gems>().Select(static notice => (notice.Referral, notice.Ammount)).ToList();
        notifications.Clear();
        CanvasCardReceived.Show(this, donations);
        if (referrals.Count > 0)
        {
            var gems = new CanvasReferralGemsReceived(referrals);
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

    private abstract class Notice
    {
        public abstract NotificationMessageData GetMessage();
    }

    private sealed class Donation(Guid donor, DonatorCardData card) : Notice
    {
        public Guid Donor { get; } = donor;
        public DonatorCardData Card { get; } = card;

        public override NotificationMessageData GetMessage() =>
            new(Words.GaveYouCards, [Card.PlayerName, Card.GetCardName(withColor: true), $"{Card.Amount}"], Duration, NotificationPriority.Medium);
    }

    private sealed class Gems(Referral referral, int ammount) : Notice
    {
        public Referral Referral { get; } = referral;
        public int Ammount { get; set; } = ammount;

        public override NotificationMessageData GetMessage()
        {
            var name = Singleton.Instance.GetPlayerName(Referral.HasPass, null, Referral.ReferredName);
            return new(Words.BroughtYouGems, [name, $"{Ammount}"], Duration, NotificationPriority.High);
        }
    }
}
