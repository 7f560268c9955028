using Server.Accounts;
using Server.Clans;
using Server.Progress;
using Server.Storage;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Inventory;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.Opponent;
using Simulation.Units;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Battles;

/// <summary>Finds opponents: another player who is looking too, or the computer in the name of a neighbour.</summary>
internal sealed class MatchMaker(
    World world, BattleServer battles, Referee referee, ClanHall hall, Mailbox mailbox, TimeSpan wait, Table running)
{
    // While others are online, a player waits so many times longer: two friends who want to meet don't press at the same moment.
    private const int TimesWithCompany = 3;

    private readonly Dictionary<Guid, (int MatchType, ITimer Timer)> waiting = [];

    /// <summary>How long a player waits for another one. Longer while somebody is there who may come.</summary>
    public TimeSpan Patience { get; set; } = wait;

    /// <summary>In battles that begin from now on, the computer only watches.</summary>
    public bool IsComputerIdle { get; set; }

    public bool Request(Account account, int matchType)
    {
        if (matchType is not (Const.NORMALBATTLE_MATCH or Const.UNRANKEDBATTLE_MATCH) || !CanFight(account))
            return false;

        // A second press changes nothing.
        if (battles.FindFor(account.Id) is { } running)
        {
            mailbox.Push(account.Id, new DataMessage { Type = DataMessageTypes.MatchResponse, MatchResponse = running });
            return true;
        }

        Cancel(account);
        var other = waiting.FirstOrDefault(other => other.Value.MatchType == matchType).Key;
        if (world.Accounts.Find(other) is { } opponent)
        {
            Cancel(opponent);
            Start(matchType, opponent, account);
            return true;
        }

        // Practice battles don't wait longer: their players want to try something now.
        var mayCome = matchType == Const.NORMALBATTLE_MATCH && world.Online.Keys.Any(player => player != account.Id && !battles.IsFighting(player));
        var timer = world.Time.CreateTimer(_ => GiveUpWaiting(account), null, mayCome ? Patience * TimesWithCompany : Patience, Timeout.InfiniteTimeSpan);
        waiting.Add(account.Id, (matchType, timer));
        return true;
    }

    /// <summary>False when it is too late, because an opponent has been found. True also for a player who wasn't waiting.</summary>
    public bool Cancel(Account account)
    {
        if (!waiting.Remove(account.Id, out var search))
            return battles.FindFor(account.Id) == null;
        search.Timer.Dispose();
        return true;
    }

    /// <param name="matchType">Also the key of the match definition.</param>
    /// <param name="first">Gets the first seat.</param>
    /// <param name="second">For neighbours, in either seat, the computer plays.</param>
    /// <param name="id">For whoever has to name the battle before it begins.</param>
    public Battle Start(int matchType, Account first, Account second, Guid? id = null)
    {
        MatchData.TryGet(matchType, out var match);
        Seat[] seats = [Prepare(first, 0), Prepare(second, 1)];
        var config = new BattleConfig
        {
            MatchType = matchType,
            ArenaLevel = match!.BattleArenaLevel == MatchData.Types.BattleArenaLevelTypes.MaxPlayerArena
                ? seats.Max(seat => seat.Info.ArenaLevel)
                : world.Random.Next(ArenaData.Count),
            PlayerInfos = { seats.Select(seat => seat.Info) },
        };

        var battle = Open(id ?? World.NewId(), config, seats);
        // Otherwise it would run unseen, because nobody is told.
        world.IfNotSaved(() => battles.Remove(battle));
        foreach (var seat in seats.Where(seat => seat.Account != null))
        {
            hall.TellPresence(seat.Account!);
            mailbox.Push(seat.Account!.Id, new DataMessage { Type = DataMessageTypes.MatchResponse, MatchResponse = battles.Invite(battle, seat) });
        }

        return battle;

        Seat Prepare(Account account, int team)
        {
            if (!account.IsNeighbour)
                return new(account, Introduce(account, team, match!), Secrets.Create());

            // Players' accounts are adapted when they log in.
            account.AdaptToContent();
            return new(null, Introduce(account, team, match!), "");
        }
    }

    /// <summary>Saves the running battles when the server ends: they wait for the players to come back.</summary>
    public void Suspend()
    {
        foreach (var battle in battles.All.Where(battle => battle.Results == null))
            battle.Keep();
    }

    public void Resume()
    {
        foreach (var (id, record) in running.TakeAll().ToArray())
        {
            Battle? battle = null;
            try
            {
                var before = RunningBattle.Parser.ParseFrom(record);
                battle = Open(id, before.State.BattleConfig, [.. before.State.BattleConfig.PlayerInfos.Select(TakeSeat)]);
                battle.Replay(before);
            }
            catch (Exception exception)
            {
                // One battle without a result is better than no game.
                Console.WriteLine($"Battle {id} doesn't go on: {exception.Message}");
                if (battle == null)
                    running.Delete(id);
                else
                    battle.CallOff();
            }
        }
    }

    public static bool CanFight(Account account) => account.Profile.CurrentDeck.Cards.Any(card => card != CardData.NONE);

    private Seat TakeSeat(PlayerInfo info)
    {
        var session = info.PlayerSessionId;
        info.PlayerSessionId = "";
        return new Seat(session.Length == 0 ? null : world.Accounts.Find(info.PlayerId), info, session);
    }

    private Battle Open(Guid id, BattleConfig config, Seat[] seats)
    {
        var skill = !IsComputerIdle && seats.FirstOrDefault(seat => seat.Account != null) is { } player ? SkillAgainst(player, config.MatchType) : null;
        var battle = new Battle(world, running, id, config, seats, skill, referee.Decide, battles.Remove);
        battles.Add(battle);
        return battle;
    }

    /// <summary>The computer gets weaker with every loss since the player's last win. A draw doesn't end such a series.</summary>
    private static Skill SkillAgainst(Seat player, int matchType)
    {
        var losses = LastResults(player.Account!, matchType).TakeWhile(result => result != BattleResults.Win).Count(result => result == BattleResults.Lose);
        return Rival.At(player.Info.Rating, WinsInARow(player.Account!, matchType)).Skill.After(losses);
    }

    private static int WinsInARow(Account player, int matchType) =>
        LastResults(player, matchType).TakeWhile(result => result == BattleResults.Win).Count();

    /// <summary>The latest one first. Practice makes no ranked opponent stronger, and what is lost among friends none weaker.</summary>
    private static IEnumerable<BattleResults?> LastResults(Account player, int matchType) => player.MatchResults.Results
        .Where(battle => battle.MatchType == matchType)
        .Select(battle => (BattleResults?)battle.Results.FirstOrDefault(result => result.Profile.PlayerId == player.Id)?.Result);

    private void GiveUpWaiting(Account account) => world.DoAsync(() =>
    {
        if (waiting.TryGetValue(account.Id, out var search) && Cancel(account))
            Start(search.MatchType, account, FindNeighbour(account, search.MatchType));
    });

    private PlayerInfo Introduce(Account account, int team, MatchData match)
    {
        var profile = account.Profile;
        var info = new PlayerInfo
        {
            PlayerId = profile.PlayerId,
            Name = profile.Name,
            Team = team,
            Level = profile.Level,
            Deck = { profile.CurrentDeck.Cards.Where(card => card != CardData.NONE).Select(card => new Card { Type = card, Level = profile.Cards[card].Level }) },
            DeckSeed = world.Random.Next(),
            Rating = profile.Rating,
            ClanName = profile.ClanName,
            ClanIcon = profile.ClanIcon,
            CountryCode = profile.CountryCode,
            TeamColor = profile.TeamColor,
            Avatar = profile.Avatar,
            ArenaLevel = profile.ArenaLevel,
            PassSeasonNumber = profile.PassSeasonNumber,

            // Without a free slot there is no chest to win.
            NextChest = match.GivesChest && !account.IsNeighbour && account.Player.Slots.Any(slot => !slot.HasChest) ? ChestContent.Next(account.Player) : 0,
        };
        if (TowerSkinData.TryGet(account.Player.TowerSkin, out var skin))
        {
            info.UnitSkins[UnitData.MainTowerId] = skin.MainSkin;
            info.UnitSkins[UnitData.SecondaryTowerId] = skin.SecondarySkin;
        }

        return info;
    }

    /// <summary>From the player's arena, of about the same rating, and nobody from the last few battles.</summary>
    private Account FindNeighbour(Account player, int matchType)
    {
        var met = player.MatchResults.Results.Take(5).SelectMany(battle => battle.Results).Select(side => (Guid)side.Profile.PlayerId).ToHashSet();
        var neighbours = world.Accounts.All
            .Where(account => account.IsNeighbour && !met.Contains(account.Id))
            .OrderBy(account => Math.Abs(account.Profile.ArenaLevel - player.Profile.ArenaLevel))
            .ThenBy(account => Math.Abs(account.Profile.Rating - player.Profile.Rating))
            .Take(10)
            .ToArray();
        var neighbour = neighbours[world.Random.Next(neighbours.Length)];
        KeepUp(neighbour, Rival.At(player.Profile.Rating, WinsInARow(player, matchType)));
        return neighbour;
    }

    /// <summary>Gives the neighbour the towers and cards that opponents have at these trophies. They stay, for all to see.</summary>
    private void KeepUp(Account neighbour, Rival rival)
    {
        var profile = neighbour.Profile;
        profile.Level = (int)Math.Round(rival.Level);
        foreach (var card in profile.Cards.Values)
        {
            // A deck of 6.4 on average has three cards at level 7.
            var place = Math.Max(0, profile.CurrentDeck.Cards.IndexOf(card.Type));
            card.Level = DeckBuilder.LevelOf(card.Type, (int)(rival.Cards + ((double)place / Const.DECK_SIZE)));
        }
    }
}
