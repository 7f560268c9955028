using Server.Accounts;
using Server.Clans;
using Server.Progress;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.States;
using Simulation.Utils;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace Server.Battles;

/// <summary>Writes down how a battle ended, and gives the players what they have won.</summary>
internal sealed class Referee(World world, DayKeeper days, SeasonKeeper seasons, ReplayShelf replays, ClanBook clans, ClanHall hall, Mailbox mailbox, Letters letters)
{
    private const int Perfect = 3;

    private static readonly Text calledOff = new("A battle without an end", "Una batalla sin final");

    public void Decide(Battle battle)
    {
        MatchData.TryGet(battle.Config.MatchType, out var match);
        var record = Write(battle);
        foreach (var seat in battle.Seats)
        {
            if (seat.Account is not { } account)
            {
                CreditNeighbour(seat, battle.Results![seat.Info.PlayerId]);
                continue;
            }

            // The battle counts for the day and the season in which it ends.
            days.CatchUp(account);
            Credit(account, seat, battle.Results![account.Id], match!, battle.Config.MatchType);
            account.MatchResults.Results.Insert(0, record);
            while (account.MatchResults.Results.Count > Const.MATCHRESULT_AMOUNT)
                account.MatchResults.Results.RemoveAt(account.MatchResults.Results.Count - 1);
            account.Player.Match = null;
            account.Settle();
            world.Accounts.Save(account);
            hall.TellPresence(account);
            if (battle.IsCalledOff)
                letters.Send(account, calledOff, Explain(battle.Seats.First(other => other != seat).Info.Name));
            // A client that is still in the battle sees the result there.
            if (seat.Link != null)
                continue;
            var update = account.Update();
            update.MatchResults = account.MatchResults;
            mailbox.Push(account.Id, update);
        }

        if (clans.All.FirstOrDefault(clan => FindRunning(clan, record) != null) is { } clan)
            Report(clan, record);

        // Last: replays are dropped that no log shows any more, and the logs have only just changed.
        replays.Store(battle.Id, battle.Describe());
    }

    private static Text Explain(string opponent) => new(
        $"Your battle against {opponent} couldn't go on after a break. It counts as a draw, and nobody loses trophies.",
        $"Tu batalla contra {opponent} no ha podido seguir tras una pausa. Cuenta como empate y nadie pierde trofeos.");

    private MatchEnded Write(Battle battle)
    {
        var record = new MatchEnded
        {
            MatchType = battle.Config.MatchType,
            MatchId = battle.Id.ToString(),
            BattleStart = battle.StartedAt,
            ArenaLevel = battle.Config.ArenaLevel,
            ReplayVersion = battle.IsCalledOff ? 0 : Const.CurrentReplayVersion,
        };
        foreach (var seat in battle.Seats)
        {
            var (info, result) = (seat.Info, battle.Results![seat.Info.PlayerId]);
            record.Results.Add(new MatchResult
            {
                Profile = new ProfileData
                {
                    PlayerId = info.PlayerId,
                    Name = info.Name,
                    Avatar = info.Avatar,
                    TeamColor = info.TeamColor,
                    ClanId = world.Accounts.Find(info.PlayerId)?.Profile.ClanId,
                    ClanName = info.ClanName,
                    ClanIcon = info.ClanIcon,
                    Rating = info.Rating,
                    PassSeasonNumber = info.PassSeasonNumber,
                },
                Deck = { info.Deck },
                Result = (int)result.result,
                Gold = result.gold,
                RatingDelta = result.ratingDelta,
                ChestType = result.chestType,
                ChestLevel = result.chestLevel,
                Crowns = result.crowns,
                Points = result.points,
                Team = info.Team,
                HasPlayed = seat.History.StepInputs.Count > 0,
            });
        }

        return record;
    }

    private void Credit(Account account, Seat seat, PlayerResult result, MatchData match, int matchType)
    {
        var (player, profile) = (account.Player, account.Profile);
        player.Gold += result.gold;
        profile.Rating = Math.Max(0, profile.Rating + result.ratingDelta);
        if (result.chestType != 0 && ChestSlots.Fill(account, result.chestType, result.chestLevel))
            player.FutureChestIndex++;

        if (match.AffectsStatistics)
        {
            profile.BattlePlayed++;
            profile.BattleWin += result.result == BattleResults.Win ? 1 : 0;
            profile.BattleWinPerfect += result.result == BattleResults.Win && result.points == Perfect ? 1 : 0;
        }

        CountForToday(player.DayCycleStats, seat, result, matchType);
        seasons.AddCrowns(account, result.crowns);
    }

    /// <summary>Neighbours keep for the day what they have won and lost, for players who look them up or meet them again.</summary>
    private void CreditNeighbour(Seat seat, PlayerResult result)
    {
        if (result.ratingDelta == 0 || world.Accounts.Find(seat.Info.PlayerId) is not { } neighbour)
            return;

        neighbour.Profile.Rating = Math.Max(0, neighbour.Profile.Rating + result.ratingDelta);
        neighbour.Settle();
        world.Accounts.Save(neighbour);
    }

    private static void CountForToday(DayCycleStatsState today, Seat seat, PlayerResult result, int matchType)
    {
        today.BattleWin += result.result == BattleResults.Win ? 1 : 0;
        today.BattleWinPerfect += result.result == BattleResults.Win && result.points == Perfect ? 1 : 0;
        today.BattleLose += result.result == BattleResults.Lose ? 1 : 0;
        today.BattleEquals += result.result == BattleResults.Draw ? 1 : 0;
        today.BattleRanked += matchType == Const.NORMALBATTLE_MATCH ? 1 : 0;
        today.BattleFriendly += matchType == Const.UNRANKEDBATTLE_MATCH ? 1 : 0;
        today.BattleClan += matchType == Const.FRIENDLYBATTLE_MATCH ? 1 : 0;
        today.Trophies += Math.Max(0, result.ratingDelta);
        today.Crowns += result.crowns;
        today.Gold += result.gold;
        today.Chest += result.chestType != 0 ? 1 : 0;
        today.Avatar = seat.Info.Avatar;
        today.TeamColor = seat.Info.TeamColor;

        Remember(today.Cards, seat.PlayedCards);
        Remember(today.Emotes, seat.History.StepInputs
            .Select(step => step.Input)
            .Where(input => input is { Type: PlayerInput.Types.PlayerInputTypes.Chat, ChatType: PlayerInput.Types.ChatTypes.Emote })
            .Select(input => input.Value));
    }

    private static void Remember(ICollection<int> used, IEnumerable<int> values)
    {
        foreach (var value in values.Distinct().Where(value => !used.Contains(value)).ToArray())
            used.Add(value);
    }

    private static FriendlyMatch? FindRunning(Clan clan, MatchEnded record) =>
        clan.Events.FriendlyMatches.FirstOrDefault(match => match.MatchStartedRequest?.MatchId == record.MatchId);

    /// <summary>The result takes the place of the running battle in the clan's chat.</summary>
    private void Report(Clan clan, MatchEnded record)
    {
        clan.Events.FriendlyMatches.Remove(FindRunning(clan, record));
        var line = new Chat { MessageType = Chat.Types.ChatMessageTypes.Battle, DateTime = world.Seconds, MatchEnded = record };
        clan.Write(line);
        clans.Save(clan);
        hall.Tell(clan, new ClanServiceMessage { Type = ClanMessageTypes.Chat, Chat = line });
    }
}
