using Server.Accounts;
using Server.Clans;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.FriendlyMatchRequest.Types;
using static Simulation.Messages.FriendlyMatchResult.Types;

namespace Server.Battles;

/// <summary>Battles between clan members: offered in the chat, taken by whoever is first.</summary>
internal sealed class FriendlyMatches(World world, ClanBook clans, ClanHall hall, MatchMaker matchMaker, BattleServer battles, Mailbox mailbox)
{
    public bool Handle(Account account, FriendlyMatchMessage message)
    {
        if (clans.Of(account) is not { } clan)
            return false;

        return message.Type switch
        {
            FriendlyMatchMessage.Types.FriendlyMatchTypes.Request when message.FriendlyMatchRequest.RequestType == RequestTypes.Create => Ask(account, clan),
            FriendlyMatchMessage.Types.FriendlyMatchTypes.Request when message.FriendlyMatchRequest.RequestType == RequestTypes.Cancel => Withdraw(account),
            FriendlyMatchMessage.Types.FriendlyMatchTypes.Response when message.FriendlyMatchResponse.ResponseType == FriendlyMatchResponse.Types.ResponseTypes.Accept =>
                Accept(account, clan, message.FriendlyMatchResponse.CreatorId),
            _ => false,
        };
    }

    /// <summary>Two players who ask at the same time have found each other: neither could accept while waiting.</summary>
    private bool Ask(Account account, Clan clan)
    {
        var other = clan.Events.FriendlyMatches.Where(match => match.Type == FriendlyMatch.Types.FriendlyMatchTypes.Request)
            .Select(match => (Guid)match.FriendlyMatchRequest.CreatorId)
            .FirstOrDefault(creator => creator != account.Id && world.Online.ContainsKey(creator) && !battles.IsFighting(creator));
        return other == default ? Offer(account, clan) : Accept(account, clan, other);
    }

    /// <summary>Takes back the player's offer, also when he leaves the game: nobody could take him to the battle.</summary>
    public bool Withdraw(Account account)
    {
        if (clans.Of(account) is not { } clan || FindOffer(clan, account.Id) is not { } offer)
            return false;

        clan.Events.FriendlyMatches.Remove(offer);
        clans.Save(clan);
        Tell(clan, Stage(offer, RequestTypes.Cancel));
        return true;
    }

    public bool Offer(Account account, Clan clan)
    {
        if (FindOffer(clan, account.Id) != null || !MatchMaker.CanFight(account) || battles.IsFighting(account.Id))
        {
            mailbox.Push(account.Id, Result(ResultTypes.Failed));
            return false;
        }

        var offer = new FriendlyMatch
        {
            DateTime = world.Seconds,
            FriendlyMatchRequest = new FriendlyMatchRequest { MatchType = Const.FRIENDLYBATTLE_MATCH, CreatorId = account.Player.PlayerId },
        };
        clan.Write(offer);
        clans.Save(clan);
        Tell(clan, offer);
        return true;
    }

    public bool Accept(Account account, Clan clan, Guid creatorId)
    {
        if (FindOffer(clan, creatorId) is not { } offer || creatorId == account.Id
            || world.Accounts.Find(creatorId) is not { } creator || !(creator.IsNeighbour || world.Online.ContainsKey(creatorId))
            || !MatchMaker.CanFight(account) || !MatchMaker.CanFight(creator)
            || battles.IsFighting(creatorId) || battles.IsFighting(account.Id))
        {
            mailbox.Push(account.Id, Result(ResultTypes.Failed));
            return false;
        }

        matchMaker.Cancel(creator);
        matchMaker.Cancel(account);
        clan.Events.FriendlyMatches.Remove(offer);

        // The clients leave for the battle as soon as they are called, so they have to hear of the result before.
        var id = World.NewId();
        foreach (var player in new[] { creator, account })
            mailbox.Push(player.Id, Result(ResultTypes.Accepted, id.ToString()));
        var battle = matchMaker.Start(Const.FRIENDLYBATTLE_MATCH, creator, account, id);

        var complete = Stage(offer, RequestTypes.Complete);
        complete.FriendlyMatchRequest.PlayerId = account.Player.PlayerId;
        complete.FriendlyMatchRequest.MatchId = battle.Id.ToString();
        Tell(clan, complete);

        var start = new FriendlyMatch
        {
            Type = FriendlyMatch.Types.FriendlyMatchTypes.Start,
            DateTime = offer.DateTime,
            MatchStartedRequest = new MatchStartedRequest
            {
                MatchType = Const.FRIENDLYBATTLE_MATCH,
                MatchId = battle.Id.ToString(),
                BattleStarted = battle.StartedAt,
                Players = { new MatchPlayer { PlayerId = creator.Player.PlayerId }, new MatchPlayer { PlayerId = account.Player.PlayerId } },
            },
        };
        clan.Write(start);
        clans.Save(clan);
        Tell(clan, start);
        return true;
    }

    /// <summary>Those of an earlier server: whoever made them isn't waiting any more.</summary>
    public void ForgetOffers()
    {
        foreach (var clan in clans.All.Where(static clan => clan.Events.FriendlyMatches.Any(IsOffer)).ToArray())
        {
            clan.Events.FriendlyMatches.RemoveAll(IsOffer);
            clans.Save(clan);
        }

        static bool IsOffer(FriendlyMatch match) => match.Type == FriendlyMatch.Types.FriendlyMatchTypes.Request;
    }

    private static FriendlyMatch? FindOffer(Clan clan, Guid creator) => clan.Events.FriendlyMatches.FirstOrDefault(match =>
        match.Type == FriendlyMatch.Types.FriendlyMatchTypes.Request && match.FriendlyMatchRequest.CreatorId == creator);

    private static FriendlyMatch Stage(FriendlyMatch offer, RequestTypes stage)
    {
        var next = offer.Clone();
        next.FriendlyMatchRequest.RequestType = stage;
        return next;
    }

    private static DataMessage Result(ResultTypes result, string matchId = "") => new()
    {
        Type = DataMessageTypes.FriendlyMatch,
        FriendlyMatchMessage = new FriendlyMatchMessage
        {
            Type = FriendlyMatchMessage.Types.FriendlyMatchTypes.Result,
            FriendlyMatchResult = new FriendlyMatchResult { ResultType = result, MatchId = matchId, MatchType = Const.FRIENDLYBATTLE_MATCH },
        },
    };

    private void Tell(Clan clan, FriendlyMatch match) =>
        hall.Tell(clan, new ClanServiceMessage { Type = ClanMessageTypes.FriendlyMatch, FriendlyMatch = match });
}
