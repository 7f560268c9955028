using Server.Accounts;
using Server.Clans;
using Server.Progress;
using Server.Store;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace Server;

/// <summary>
/// What players do with their own things. A request is a claim: its handler checks everything before it changes anything, and a
/// player who is refused is told the true state.
/// </summary>
internal sealed class Claims
{
    private readonly Disturbances disturbances;
    private readonly ClanHall hall;
    private readonly Dictionary<DataMessageTypes, Rule> rules;

    public Claims(World world, Disturbances disturbances, Gifts gifts, RewardTracks tracks, StoreKeeper store, SeasonKeeper seasons, Rankings rankings, ClanHall hall)
    {
        (this.disturbances, this.hall) = (disturbances, hall);
        var chests = new ChestSlots(world, gifts);
        var belongings = new Belongings(world, gifts);
        rules = new()
        {
            [DataMessageTypes.ChestSlot] = new(chests.Use, DataMessageTypes.UpdateData),
            [DataMessageTypes.OpenChest] = new(chests.OpenFree, DataMessageTypes.OpenChest),
            [DataMessageTypes.UpgradeCard] = new(belongings.UpgradeCard, DataMessageTypes.UpgradeCard),
            [DataMessageTypes.BuyItem] = new(store.Buy, DataMessageTypes.BuyItem),
            [DataMessageTypes.DayCycle] = new(store.Show, DataMessageTypes.DayCycle),
            [DataMessageTypes.TrophyRoadRequest] = new(tracks.ClaimRoad, DataMessageTypes.TrophyRoadResponse),
            [DataMessageTypes.SeasonFreeRequest] = new(tracks.ClaimSeason, DataMessageTypes.SeasonFreeResponse),
            [DataMessageTypes.SeasonPassRequest] = new(tracks.ClaimSeason, DataMessageTypes.SeasonPassResponse),
            [DataMessageTypes.DailyChallenges] = new(tracks.ClaimChallenge, DataMessageTypes.DailyChallengesResponse),
            [DataMessageTypes.BuyTier] = new(seasons.BuyTier, DataMessageTypes.BuyTier),
            [DataMessageTypes.ClaimAvailableBankGold] = new(seasons.ClaimBank, DataMessageTypes.UpdateData),
            [DataMessageTypes.RankingAward] = new(rankings.ClaimAward, DataMessageTypes.UpdateData),
            [DataMessageTypes.ChangeTowerSkin] = new(belongings.ChangeTowerSkin, DataMessageTypes.UpdateData),
            [DataMessageTypes.ChangeProfile] = new(belongings.ChangeProfile, DataMessageTypes.UpdateData, ShowsInClan: true),
            [DataMessageTypes.RateUs] = new(belongings.RateUs, DataMessageTypes.UpdateData),
            [DataMessageTypes.SaveDecks] = new(belongings.SaveDecks, DataMessageTypes.UpdateData),
            [DataMessageTypes.SaveEmoteDeck] = new(belongings.SaveEmoteDeck, DataMessageTypes.UpdateData),
            [DataMessageTypes.ChangeCountry] = new(belongings.ChangeCountry, Answer: null, ShowsInClan: true),
            [DataMessageTypes.ChangeName] = new(belongings.ChangeName, Answer: null, ShowsInClan: true),
            [DataMessageTypes.DeleteInbox] = new(belongings.DeleteInbox, Answer: null),
            [DataMessageTypes.EventAck] = new(seasons.Acknowledge, Answer: null),
        };
    }

    /// <summary>Changes the account and fills the answer, or returns false and has changed nothing.</summary>
    private delegate bool Handler(Account account, DataMessage request, DataMessage answer);

    /// <returns>False when the request is not about the player's own things.</returns>
    public bool Handle(Session session, Account account, DataMessage request)
    {
        if (!rules.TryGetValue(request.Type, out var rule))
            return false;

        var answer = new DataMessage { Type = rule.Answer ?? DataMessageTypes.UpdateData };
        var isAllowed = !disturbances.IsRefused(request.Type) && rule.Handler(account, request, answer);
        if (isAllowed)
            account.Settle();
        else if (answer.RewardResponse == null)
            Refuse(request, answer);
        if (isAllowed && rule.ShowsInClan)
            hall.TellPresence(account);
        if (isAllowed && rule.Answer == null)
            return true;

        if (isAllowed || answer.RewardResponse == null)
        {
            session.Send(account.WriteState(answer));
            return true;
        }

        // Clients look at nothing else in a refused claim. The state follows as an empty chest, because that also
        // closes the chest that the client may have begun to open.
        session.Send(answer);
        session.Send(account.WriteState(new DataMessage { Type = DataMessageTypes.OpenChest }));
        return true;
    }

    /// <inheritdoc cref="Handle"/>
    public bool Refuse(Session session, Account account, DataMessage request)
    {
        if (!rules.TryGetValue(request.Type, out var rule))
            return false;

        var answer = new DataMessage { Type = rule.Answer ?? DataMessageTypes.UpdateData };
        Refuse(request, answer);
        session.Send(account.WriteState(answer));
        return true;
    }

    private static void Refuse(DataMessage request, DataMessage answer)
    {
        answer.Type = answer.Type switch
        {
            // A client takes every answer of these types for a success, so a refusal only tells the state.
            DataMessageTypes.UpgradeCard or DataMessageTypes.BuyTier => DataMessageTypes.UpdateData,
            // A client ignores these unless they carry an error. An empty chest tells the state, and closes a chest that has begun to open.
            DataMessageTypes.TrophyRoadResponse or DataMessageTypes.SeasonFreeResponse or DataMessageTypes.SeasonPassResponse => DataMessageTypes.OpenChest,
            _ => answer.Type,
        };

        // Several purchases may be under way: this is the one that has failed.
        answer.BuyItem = request.BuyItem;
        answer.BuyItem?.Response = BuyItem.Types.ResponseTypes.Failed;
    }

    /// <param name="Answer">The answer's type; null for requests that are only answered when refused.</param>
    /// <param name="ShowsInClan">The other members see the change.</param>
    private sealed record Rule(Handler Handler, DataMessageTypes? Answer, bool ShowsInClan = false);
}
