using System.Threading.Channels;
using Google.Protobuf;
using Server.Accounts;
using Server.Battles;
using Server.Storage;
using Simulation;
using Simulation.Chests;
using Simulation.Messages;
using Simulation.Opponent;
using Simulation.States;
using Simulation.Utils;
using static Simulation.Messages.BattleMessage.Types;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Tests;

public sealed class BattleTests : IDisposable
{
    private static readonly TimeSpan step = TimeSpan.FromMilliseconds(100);
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    private readonly Place place = new();

    public void Dispose() => place.Dispose();

    [Fact]
    public void A_server_can_be_told_twice_to_end()
    {
        using var other = new Place();
        other.Server.Dispose();
        other.Server.Dispose();
    }

    [Fact]
    public async Task An_opponents_profile_shows_the_deck_and_the_levels_that_fight()
    {
        using var player = await Player.SignUpAsync(place);
        using var fighter = new Fighter(place, player, await FindMatchAsync(player));
        await fighter.JoinAsync();
        await fighter.BeginAsync();
        var opponent = fighter.First.BattleConfig.PlayerInfos[1];

        var request = new DataMessage { Type = DataMessageTypes.ProfileData, ProfileData = new ProfileData { PlayerId = opponent.PlayerId } };
        var shown = (await player.AskAsync(request, DataMessageTypes.ProfileData)).ProfileData;
        Assert.Equal(opponent.Deck.Select(card => (card.Type, card.Level)), shown.CurrentDeck.Cards.Select(card => (card, shown.Cards[card].Level)));
        Assert.Equal((opponent.Level, opponent.ArenaLevel, opponent.Rating), (shown.Level, shown.ArenaLevel, shown.Rating));
    }

    [Fact]
    public async Task An_upgrade_never_strengthens_the_opponent()
    {
        var before = await MeetAsync(upgrades: 0);
        var after = await MeetAsync(upgrades: 5);
        Assert.Equal(before, after);

        static async Task<(PlayerInfo Opponent, Skill? Skill)> MeetAsync(int upgrades)
        {
            using var place = new Place();
            using var player = await Player.SignUpAsync(place);
            place.Server.Execute("give Robin trophies 1500");
            place.Server.Execute("give Robin gold 1000000");
            var level = player.Profile.Level;
            foreach (var card in player.Profile.CurrentDeck.Cards)
            {
                place.Server.Execute($"give Robin card {card} 10000");
                for (var i = 0; i < upgrades; i++)
                    await player.AskAsync(new DataMessage { Type = DataMessageTypes.UpgradeCard, UpgradeCard = new UpgradeCard { CardType = card } }, DataMessageTypes.UpgradeCard);
            }

            Assert.Equal(upgrades > 0, player.Profile.Level > level);
            await FindMatchAsync(place, player);
            var battle = Assert.Single(place.Server.Battles.All);
            return (battle.Config.PlayerInfos[1], battle.Skill);
        }
    }

    [Fact]
    public async Task Whoever_wins_on_end_meets_better_opponents_only_in_the_first_arena()
    {
        var newcomer = await MeetAsync(trophies: 60, BattleResults.Lose, BattleResults.Win);
        var winner = await MeetAsync(trophies: 60, BattleResults.Win, BattleResults.Win);
        // Who has won in practice only is still new.
        Assert.Equal(await MeetAsync(trophies: 60), await MeetAfterAsync(Const.UNRANKEDBATTLE_MATCH, trophies: 60, BattleResults.Win, BattleResults.Win));
        Assert.True(winner.Levels > newcomer.Levels && winner.Skill!.Slips < newcomer.Skill!.Slips, $"{winner}, {newcomer}");
        Assert.Equal(await MeetAsync(trophies: 300), await MeetAsync(trophies: 300, BattleResults.Win, BattleResults.Win));

        static Task<(int Levels, Skill? Skill)> MeetAsync(int trophies, params BattleResults[] latest) => MeetAfterAsync(Const.NORMALBATTLE_MATCH, trophies, latest);

        static async Task<(int Levels, Skill? Skill)> MeetAfterAsync(int matchType, int trophies, params BattleResults[] latest)
        {
            using var place = new Place();
            using var player = await Player.SignUpAsync(place);
            place.Edit(player.Id, account => account.MatchResults.Results.Add(latest.Select(result => new MatchEnded
            {
                MatchType = matchType,
                Results = { new MatchResult { Profile = new ProfileData { PlayerId = player.Id }, Result = (int)result } },
            })));
            using var again = await player.ReturnAsync(place);
            place.Server.Execute($"give Robin trophies {trophies}");
            await FindMatchAsync(place, again);
            var battle = Assert.Single(place.Server.Battles.All);
            return (battle.Config.PlayerInfos[1].Deck.Sum(card => card.Level), battle.Skill);
        }
    }

    [Fact]
    public async Task A_whole_match_runs_without_rollback_and_pays_at_the_next_login()
    {
        using var player = await Player.SignUpAsync(place);
        using var fighter = new Fighter(place, player, await FindMatchAsync(player));
        await fighter.JoinAsync();
        await fighter.BeginAsync();
        Assert.Equal(BattleMessageTypes.BattleConfig, fighter.First.Type);
        Assert.Equal([0, 1], fighter.First.BattleConfig.PlayerInfos.Select(info => info.Team));
        Assert.All(fighter.First.BattleConfig.PlayerInfos, info => Assert.True(info.Deck.Count == Const.DECK_SIZE && info.Name.Length > 0 && info.PlayerSessionId.Length == 0));
        // A newcomer's opponent is new, too. One card has become better in the first steps.
        Assert.All(fighter.First.BattleConfig.PlayerInfos.SelectMany(info => info.Deck), card => Assert.InRange(card.Level, 1, 2));

        // Not in the deck: the board refuses it.
        const int foreign = 63;
        fighter.Send([new PlayerInput { Type = PlayerInput.Types.PlayerInputTypes.PlayCard, PlayerId = player.Data.PlayerId, Value = foreign, Position = new Position { X = 900, Y = 400 } }]);
        var battle = Assert.Single(place.Server.Battles.All);
        Finish(fighter);
        AssertSame(battle, fighter);
        Assert.Equal(0, fighter.Rollbacks);
        Assert.InRange(fighter.Played.Count, 10, 200);

        using var again = await player.ReturnAsync(place);
        var result = battle.Results![player.Id];
        Assert.Null(again.Data.Match);
        Assert.Equal(player.Data.Gold + result.gold, again.Data.Gold);
        Assert.Equal(player.Profile.Rating + result.ratingDelta, again.Profile.Rating);
        // Unless he lost, it is the first chest, which opens in seconds.
        Assert.Contains(result.chestType, new[] { ChestData.NONE, ChestData.TutorialChest });
        Assert.Equal(result.chestType, again.Data.Slots[1].Type);
        Assert.Equal(result.crowns, again.Season.TotalCrowns);
        Assert.Equal((result.crowns, result.gold), (again.Data.DayCycleStats.Crowns, again.Data.DayCycleStats.Gold));
        Assert.Subset(fighter.Played.Select(input => input.Value).ToHashSet(), again.Data.DayCycleStats.Cards.ToHashSet());
        Assert.NotEmpty(again.Data.DayCycleStats.Cards);
        Assert.Equal(1, again.Profile.BattlePlayed);

        var record = Assert.Single(again.Welcome.MatchResults.Results);
        Assert.Equal(result.points, record.Results.Single(side => side.Profile.PlayerId == player.Id).Points);
        var replay = await again.AskAsync(new DataMessage { Type = DataMessageTypes.Replay, Replay = new Replay { Id = record.MatchId } }, DataMessageTypes.Replay);
        Assert.Equal(battle.Describe(), BattleMessage.Parser.ParseFrom(replay.Replay.BattleMessage));
        Assert.Equal(Const.CurrentReplayVersion, replay.Replay.ReplayVersion);
        using var last = await again.ReturnAsync(place);
        Assert.Equal(1, last.Welcome.MatchResults.Results[0].ViewCount);

        // The opponent has won or lost, too, and somebody else comes next.
        var opponent = battle.Config.PlayerInfos[1];
        var request = new DataMessage { Type = DataMessageTypes.ProfileData, ProfileData = new ProfileData { PlayerId = opponent.PlayerId } };
        var shown = (await last.AskAsync(request, DataMessageTypes.ProfileData)).ProfileData;
        Assert.Equal(Math.Max(0, opponent.Rating + battle.Results[opponent.PlayerId].ratingDelta), shown.Rating);
        await FindMatchAsync(last);
        Assert.NotEqual(opponent.PlayerId, place.Server.Battles.All.Single(next => next != battle).Config.PlayerInfos[1].PlayerId);
    }

    [Fact]
    public async Task A_player_who_was_cut_off_comes_back_without_losing_a_card()
    {
        using var player = await Player.SignUpAsync(place);
        using var fighter = new Fighter(place, player, await FindMatchAsync(player));
        await fighter.JoinAsync();
        await fighter.BeginAsync();
        var battle = Assert.Single(place.Server.Battles.All);
        for (var i = 0; i < 500; i++)
            Advance(fighter);

        fighter.Cut();
        for (var i = 0; i < 80; i++)
            place.Clock.Advance(step);

        // The login tells where the battle still runs.
        using var again = await player.ReturnAsync(place);
        Assert.Equal(battle.Id.ToString(), again.Data.Match.GameSessionId);
        await fighter.JoinAsync(again.Data.Match);
        Assert.True(SpinWait.SpinUntil(() => battle.Seats[0].IsReturning, patience));
        place.Clock.Advance(step);
        await fighter.BeginAsync();
        Assert.Equal(BattleMessageTypes.ReconnectionMessage, fighter.First.Type);

        Finish(fighter);
        AssertSame(battle, fighter);

        // The very last card may come too late for the end.
        PlayerInput[] history = [.. battle.Seats[0].History.StepInputs.Select(step => step.Input)];
        Assert.InRange(history.Length, fighter.Played.Count - 1, fighter.Played.Count);
        Assert.Equal(fighter.Played.Take(history.Length), history);
    }

    [Fact]
    public async Task Whoever_comes_in_on_another_device_fights_on_there()
    {
        using var player = await Player.SignUpAsync(place);
        using var phone = new Fighter(place, player, await FindMatchAsync(player));
        await phone.JoinAsync();
        await phone.BeginAsync();

        using var again = await player.ReturnAsync(place);
        Assert.True((await phone.HearAsync()).PlaysElsewhere);
        using var tablet = new Fighter(place, again, again.Data.Match);
        await tablet.JoinAsync();
        Assert.True(SpinWait.SpinUntil(() => place.Server.Battles.All.Single().Seats[0].IsReturning, patience));

        // Otherwise the two would throw each other out without end.
        await phone.JoinAsync();
        Assert.True((await phone.HearAsync()).PlaysElsewhere);
        place.Clock.Advance(step);
        await tablet.BeginAsync();
        Advance(tablet);
    }

    [Fact]
    public async Task The_computer_lets_a_beginner_look_around_and_has_something_to_say()
    {
        using var player = await Player.SignUpAsync(place);
        using var fighter = new Fighter(place, player, await FindMatchAsync(player));
        await fighter.JoinAsync();
        await fighter.BeginAsync();
        var config = fighter.First.BattleConfig;
        var (remarks, early) = (0, new int[2]);
        for (var seed = 0; seed < 10; seed++)
        {
            var simulator = new Simulator(config);
            var computer = new StandIn(simulator, config, new Seat(null, config.PlayerInfos[1], ""), Skill.Beginner, new Random(seed)) { WaitsForFirstCard = true };
            var (inputs, cards) = (new List<PlayerInput>(), 0);
            while (simulator.Step(inputs, generateState: true) is { finished: false } state)
            {
                inputs = [.. computer.Act(state)];
                remarks += inputs.Count(input => input.Type == PlayerInput.Types.PlayerInputTypes.Chat);
                cards += inputs.Count(input => input.Type == PlayerInput.Types.PlayerInputTypes.PlayCard);
                if (state.step == 139)
                    early[seed % 2] += cards;
                // Every other beginner only watches.
                if (state.step == 20 && seed % 2 == 1)
                {
                    var card = new PlayerInput { PlayerId = player.Data.PlayerId, Value = state.playerStepState!.Value[0].cards.currentCards[0], Position = new Position { X = 450, Y = 950 } };
                    inputs.Add(card);
                }
            }

            Assert.InRange(cards, 5, 100);
        }

        Assert.Equal(0, early[0]);
        Assert.NotEqual(0, early[1]);
        // Something in most battles, and never a chatterbox.
        Assert.InRange(remarks, 8, 50);
    }

    [Fact]
    public async Task A_card_that_is_sent_again_is_played_once()
    {
        using var player = await Player.SignUpAsync(place);
        using var fighter = new Fighter(place, player, await FindMatchAsync(player));
        await fighter.JoinAsync();
        await fighter.BeginAsync();
        var card = new PlayerInput { Value = 7, InputId = 3, Position = new Position { X = 450, Y = 950 } };
        fighter.Send([card, new PlayerInput(card) { InputId = 4 }, card]);
        Advance(fighter);
        fighter.Send([card]);
        Advance(fighter);

        // What comes behind it shows that it has been handled.
        fighter.Send([new PlayerInput(card) { InputId = 5 }]);
        var seat = Assert.Single(place.Server.Battles.All).Seats[0];
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                place.Clock.Advance(step);
                return seat.History.StepInputs.Any(step => step.Input.InputId == 5);
            },
            patience));
        Assert.Equal([3, 4, 5], seat.History.StepInputs.Select(step => step.Input.InputId));
    }

    [Fact]
    public async Task Whoever_sends_an_old_card_again_and_again_is_cut_off()
    {
        using var player = await Player.SignUpAsync(place);
        using var fighter = new Fighter(place, player, await FindMatchAsync(player));
        await fighter.JoinAsync();
        await fighter.BeginAsync();
        fighter.Send([.. Enumerable.Repeat(new PlayerInput { Value = 7, Position = new Position() }, 1000)]);
        await Assert.ThrowsAsync<ChannelClosedException>(fighter.HearAsync);
    }

    [Fact]
    public async Task Who_has_left_a_battle_is_told_how_it_ended()
    {
        using var player = await Player.SignUpAsync(place);
        using var fighter = new Fighter(place, player, await FindMatchAsync(player));
        await fighter.JoinAsync();
        await fighter.BeginAsync();
        var battle = Assert.Single(place.Server.Battles.All);

        fighter.Cut();
        Assert.True(SpinWait.SpinUntil(() => battle.Seats[0].Link == null, patience));
        using var home = await player.ReturnAsync(place);
        Assert.NotNull(home.Data.Match);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            place.Clock.Advance(step);
            return battle.Results != null;
        }, patience));

        DataMessage told;
        do
            told = await home.HearAsync(DataMessageTypes.UpdateData);
        while (home.Profile.BattlePlayed == 0);
        Assert.Null(home.Data.Match);
        Assert.Equal(battle.Id.ToString(), Assert.Single(told.MatchResults.Results).MatchId);
    }

    [Fact]
    public async Task A_battle_that_is_over_stays_until_its_slowest_player_has_left()
    {
        using var player = await Player.SignUpAsync(place);
        using var fighter = new Fighter(place, player, await FindMatchAsync(player));
        await fighter.JoinAsync();
        await fighter.BeginAsync();
        FinishAlone();
        var battle = Assert.Single(place.Server.Battles.All);
        for (var i = 0; i < 600; i++)
            place.Clock.Advance(step);
        Assert.Contains(battle, place.Server.Battles.All);

        fighter.Cut();
        Assert.True(SpinWait.SpinUntil(() => battle.Seats[0].Link == null, patience));
        Assert.True(SpinWait.SpinUntil(() =>
        {
            place.Clock.Advance(step);
            return place.Server.Battles.All.Count == 0;
        }, patience));
    }

    [Fact]
    public async Task A_battle_waits_while_the_server_is_off()
    {
        using var player = await Player.SignUpAsync(place);
        using var before = new Fighter(place, player, await FindMatchAsync(player));
        await before.JoinAsync();
        await before.BeginAsync();
        for (var i = 0; i < 400; i++)
            Advance(before);

        place.Restart();
        using var again = await player.ReturnAsync(place);
        using var after = new Fighter(place, again, again.Data.Match);
        await after.JoinAsync();
        await after.BeginAsync();
        Assert.Equal(before.State.step, after.State.step);
        Assert.Equal(before.State.units, after.State.units);

        var battle = Assert.Single(place.Server.Battles.All);
        Finish(after);
        AssertSame(battle, after);
        Assert.Equal(0, after.Rollbacks);
    }

    [Fact]
    public async Task A_battle_outlives_a_server_that_dies_behind_an_input()
    {
        using var player = await Player.SignUpAsync(place);
        using var before = new Fighter(place, player, await FindMatchAsync(player));
        await before.JoinAsync();
        await before.BeginAsync();
        for (var i = 0; i < 13; i++)
            Advance(before);
        Talk(before);

        // What the disk holds now. An orderly end writes the battle once more.
        var (id, kept) = (Assert.Single(place.Server.Battles.All).Id, Array.Empty<byte>());
        using (var database = new Database(Path.Combine(place.Folder, "players.db")))
        {
            Assert.True(SpinWait.SpinUntil(() =>
            {
                kept = database.Battles.Find(id) ?? [];
                return RunningBattle.Parser.ParseFrom(kept).State?.ReconnectionMessage.GetStepInputs().Count > 0;
            }, patience));
        }

        place.Restart(() =>
        {
            using var vault = new Vault(place.Folder, place.Time);
            vault.Database.Battles.Write(id, kept);
            vault.Database.Commit();
        });

        using var again = await player.ReturnAsync(place);
        using var after = new Fighter(place, again, again.Data.Match);
        await after.JoinAsync();
        await after.BeginAsync();
        Talk(after);
        Finish(after);
        Assert.False(Assert.Single(place.Server.Battles.All).IsCalledOff);

        void Talk(Fighter fighter)
        {
            fighter.Send([new PlayerInput { Type = PlayerInput.Types.PlayerInputTypes.Chat, ChatType = PlayerInput.Types.ChatTypes.Text }]);
            var seat = Assert.Single(place.Server.Battles.All).Seats[0];
            Assert.True(SpinWait.SpinUntil(() => seat.Inputs.Count > 0, patience));
            Advance(fighter);
        }
    }

    [Fact]
    public async Task A_battle_that_other_rules_have_overtaken_costs_nobody_anything()
    {
        using var newcomer = await Player.SignUpAsync(place);
        // What is told about it takes the place of the oldest.
        place.Edit(newcomer.Id, account =>
        {
            account.MatchResults.Results.Add(Enumerable.Range(0, Const.MATCHRESULT_AMOUNT).Select(_ => new MatchEnded()));
            account.Inbox.Messages.Add(Enumerable.Range(0, Const.INBOX_AMOUNT).Select(_ => new InboxMessage()));
        });
        using var player = await newcomer.ReturnAsync(place);
        using var fighter = new Fighter(place, player, await FindMatchAsync(player));
        await fighter.JoinAsync();
        await fighter.BeginAsync();
        for (var i = 0; i < 100; i++)
            Advance(fighter);

        var id = Guid.Empty;
        place.Restart(() =>
        {
            using var vault = new Vault(place.Folder, place.Time);
            (id, var battle) = Assert.Single(vault.Database.Battles.ReadAll());

            // As earlier versions kept it: without a word about the board.
            vault.Database.Battles.Write(id, new Replay { BattleMessage = RunningBattle.Parser.ParseFrom(battle).State.ToByteString() }.ToByteArray());
            vault.Database.Commit();
        });
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                place.Clock.Advance(step);
                return place.Server.Battles.All.Count == 0;
            },
            patience));

        using var again = await player.ReturnAsync(place);
        Assert.Null(again.Data.Match);
        Assert.Equal(player.Profile.Rating, again.Profile.Rating);
        Assert.Equal((1, 0), (again.Profile.BattlePlayed, again.Profile.BattleWin));
        Assert.Equal((Const.MATCHRESULT_AMOUNT, Const.INBOX_AMOUNT), (again.Welcome.MatchResults.Results.Count, again.Welcome.Inbox.Messages.Count));
        var record = again.Welcome.MatchResults.Results[0];
        Assert.Equal((id.ToString(), 0), (record.MatchId, record.ReplayVersion));
        Assert.All(record.Results, side => Assert.Equal(((int)BattleResults.Draw, 0), (side.Result, side.RatingDelta)));
        Assert.Contains(record.Results[1].Profile.Name, again.Welcome.Inbox.Messages[0].Clan.Text, StringComparison.Ordinal);

        place.Restart();
        Assert.Empty(place.Server.Battles.All);
    }

    [Fact]
    public async Task Nobody_wins_because_a_friend_is_gone_the_next_day()
    {
        using var one = await Player.SignUpAsync(place, "One");
        using var two = await Player.SignUpAsync(place, "Two");
        one.Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest() });
        await one.AskAsync(new DataMessage { Type = DataMessageTypes.Date }, DataMessageTypes.Date);
        two.Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest() });
        await two.HearAsync(DataMessageTypes.MatchResponse);

        place.Restart();
        Assert.Null(Assert.Single(place.Server.Battles.All).Results);
        place.Restart(() => place.Clock.Advance(TimeSpan.FromDays(1)));
        Assert.Equal([BattleResults.Draw, BattleResults.Draw], Assert.Single(place.Server.Battles.All).Results?.Values.Select(side => side.result));
    }

    [Fact]
    public async Task Two_players_meet_and_see_the_same_battle()
    {
        using var one = await Player.SignUpAsync(place, "One");
        using var two = await Player.SignUpAsync(place, "Two");
        one.Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest() });
        await one.AskAsync(new DataMessage { Type = DataMessageTypes.Date }, DataMessageTypes.Date);
        place.Clock.Advance(TimeSpan.FromSeconds(5));
        two.Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest() });

        using var first = new Fighter(place, one, (await one.HearAsync(DataMessageTypes.MatchResponse)).MatchResponse);
        using var second = new Fighter(place, two, (await two.HearAsync(DataMessageTypes.MatchResponse)).MatchResponse);
        await first.JoinAsync();
        await second.JoinAsync();
        await first.BeginAsync();
        await second.BeginAsync();
        Assert.Equal(first.First, second.First);

        var battle = Assert.Single(place.Server.Battles.All);
        while (!first.State.finished || !second.State.finished)
        {
            place.Clock.Advance(step);
            first.Step();
            second.Step();
        }

        AssertSame(battle, first);
        AssertSame(battle, second);
        Assert.Equal(0, first.Rollbacks + second.Rollbacks);
    }

    [Fact]
    public async Task Nobody_enters_a_battle_with_the_wrong_ids_or_plays_for_another()
    {
        using var player = await Player.SignUpAsync(place);
        var match = await FindMatchAsync(player);
        using var stranger = await Player.SignUpAsync(place, "Mallory");
        (Player Player, MatchResponse Ids)[] forged =
        [
            (stranger, new(match) { GameSessionId = Guid.NewGuid().ToString() }),
            (stranger, new(match) { PlayerSessionId = "" }),
            (stranger, new(match)),
            // Everybody sees the player's id.
            (player, new(match) { PlayerSessionId = "" }),
        ];
        foreach (var (pretender, ids) in forged)
        {
            using var intruder = new Fighter(place, pretender, ids);
            await intruder.JoinAsync();
            Assert.Equal(BattleMessageTypes.BattleInvalid, (await intruder.HearAsync()).Type);
        }

        using var fighter = new Fighter(place, player, match);
        await fighter.JoinAsync();
        await fighter.BeginAsync();
        var talk = new PlayerInput { Type = PlayerInput.Types.PlayerInputTypes.Chat, PlayerId = stranger.Data.PlayerId, ChatType = PlayerInput.Types.ChatTypes.Text };
        // Nor does anybody show an emote that isn't theirs.
        fighter.Send([new(talk) { ChatType = PlayerInput.Types.ChatTypes.Emote, Value = 64 }, talk]);

        // An acknowledged message may still wait to be handled, and the clock may wake the battle on another thread.
        var seat = Assert.Single(place.Server.Battles.All).Seats[0];
        Assert.True(SpinWait.SpinUntil(() => seat.Inputs.Count > 0, patience));
        Advance(fighter);
        Assert.True(SpinWait.SpinUntil(() => seat.History.StepInputs.Count > 0, patience));
        var input = Assert.Single(seat.History.StepInputs);
        Assert.True(input.Input.PlayerId == player.Id);
    }

    [Fact]
    public async Task A_full_disk_keeps_nobody_from_a_battle()
    {
        using var player = await Player.SignUpAsync(place);
        using var disk = new Database(Path.Combine(place.Folder, "players.db"));
        disk.Execute("BEGIN IMMEDIATE");
        var match = await FindMatchAsync(player);

        // Nor from coming back to it.
        using var again = await player.ReturnAsync(place);
        Assert.Equal(match.GameSessionId, again.Data.Match.GameSessionId);
        disk.Execute("ROLLBACK");
    }

    [Fact]
    public async Task Two_who_meet_on_a_full_disk_both_hear_of_it()
    {
        using var one = await Player.SignUpAsync(place, "One");
        using var two = await Player.SignUpAsync(place, "Two");
        using var disk = new Database(Path.Combine(place.Folder, "players.db"));
        disk.Execute("BEGIN IMMEDIATE");

        // A free chest is due, and can't be given.
        place.Server.Execute("clock 40000");
        var search = new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest() };
        one.Send(search);
        await one.AskAsync(new DataMessage { Type = DataMessageTypes.Date }, DataMessageTypes.Date);
        var match = (await two.AskAsync(search, DataMessageTypes.MatchResponse)).MatchResponse;
        Assert.Equal(match.GameSessionId, (await one.HearAsync(DataMessageTypes.MatchResponse)).MatchResponse.GameSessionId);
        disk.Execute("ROLLBACK");
    }

    [Fact]
    public async Task A_result_waits_for_the_disk()
    {
        using var player = await Player.SignUpAsync(place);
        await FindMatchAsync(player);
        using (var disk = new Database(Path.Combine(place.Folder, "players.db")))
        {
            disk.Execute("BEGIN IMMEDIATE");
            place.Server.Execute("draw");
            for (var i = 0; i < 5; i++)
                place.Clock.Advance(step);
            // This is refused together with the result.
            await player.AskAsync(new DataMessage { Type = DataMessageTypes.ChangeCountry, ProfileData = new ProfileData { CountryCode = "IE" } }, DataMessageTypes.UpdateData);
            disk.Execute("ROLLBACK");
        }

        for (var i = 0; player.Profile.BattlePlayed == 0; i++)
        {
            Assert.True(i < 50, "The result is lost.");
            place.Clock.Advance(step);
            await player.AskAsync(new DataMessage { Type = DataMessageTypes.Date }, DataMessageTypes.Date);
        }
    }

    [Fact]
    public async Task A_search_can_be_called_off()
    {
        using var player = await Player.SignUpAsync(place);
        player.Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest() });
        var answer = await player.AskAsync(new DataMessage { Type = DataMessageTypes.MatchRequestCancel }, DataMessageTypes.MatchResponse);
        Assert.Null(answer.MatchResponse);

        // The client waits for an answer, also when there was nothing to call off.
        answer = await player.AskAsync(new DataMessage { Type = DataMessageTypes.MatchRequestCancel }, DataMessageTypes.MatchResponse);
        Assert.Null(answer.MatchResponse);

        place.Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.Empty(place.Server.Battles.All);
    }

    [Fact]
    public async Task A_search_ends_when_the_player_comes_in_from_elsewhere()
    {
        using var player = await Player.SignUpAsync(place);
        player.Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest() });
        await player.AskAsync(new DataMessage { Type = DataMessageTypes.Date }, DataMessageTypes.Date);

        using var elsewhere = await Player.ConnectAsync(place);
        await elsewhere.LoginAsync(new PlayerData { PlayerId = player.Data.PlayerId, DeviceId = player.Device });
        await player.HearTheEndAsync();
        place.Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.Empty(place.Server.Battles.All);
    }

    [Fact]
    public async Task A_battle_counts_for_the_day_on_which_it_ends()
    {
        using var player = await Player.SignUpAsync(place);
        await FindMatchAsync(player);
        place.Server.Execute("clock 86400");
        FinishAlone();

        using var again = await player.ReturnAsync(place);
        var today = again.Data.DayCycleStats;
        Assert.Equal(1, today.BattleWin + today.BattleLose + today.BattleEquals);
    }

    [Fact]
    public async Task The_battle_log_leads_to_the_opponents_clan()
    {
        using var player = await Player.SignUpAsync(place);
        // Among weaker neighbours, some have none.
        place.Server.Execute("give Robin trophies 2000");
        await FindMatchAsync(player);
        FinishAlone();

        using var again = await player.ReturnAsync(place);
        var opponent = Assert.Single(again.Welcome.MatchResults.Results).Results[1].Profile;
        var request = new ClanServiceMessage { Type = ClanServiceMessage.Types.ClanMessageTypes.ClanProfile, ClanId = opponent.ClanId };
        var shown = await again.AskAsync(new DataMessage { Type = DataMessageTypes.Clan, ClanMessage = request }, DataMessageTypes.Clan);
        Assert.Equal(opponent.ClanName, shown.ClanMessage.ClanData.Name);
    }

    [Fact]
    public async Task Whoever_withdraws_consent_in_a_battle_stays_forgotten()
    {
        using var player = await Player.SignUpAsync(place);
        await FindMatchAsync(player);
        player.Send(new DataMessage { Type = DataMessageTypes.RevokeGdpr });
        await player.HearTheEndAsync();
        FinishAlone();

        place.Restart();
        using var again = await player.ReturnAsync(place);
        Assert.Null(again.Welcome.PlayerData);
    }

    /// <summary>Nobody comes to the battle, which then takes its course.</summary>
    private void FinishAlone()
    {
        var battle = Assert.Single(place.Server.Battles.All);
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                if (battle.Results == null)
                    place.Clock.Advance(TimeSpan.FromSeconds(1));
                return battle.Results != null;
            },
            patience));
    }

    private Task<MatchResponse> FindMatchAsync(Player player) => FindMatchAsync(place, player);

    private static async Task<MatchResponse> FindMatchAsync(Place place, Player player)
    {
        player.Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest() });
        await player.AskAsync(new DataMessage { Type = DataMessageTypes.Date }, DataMessageTypes.Date);
        place.Clock.Advance(TimeSpan.FromSeconds(2));
        return (await player.HearAsync(DataMessageTypes.MatchResponse)).MatchResponse;
    }

    private void Advance(Fighter fighter)
    {
        place.Clock.Advance(step);
        fighter.Step();
    }

    private void Finish(Fighter fighter)
    {
        while (!fighter.State.finished)
            Advance(fighter);
    }

    private static void AssertSame(Battle battle, Fighter fighter)
    {
        // The clock may have woken the battle on another thread.
        Assert.True(SpinWait.SpinUntil(() => battle.Results != null, patience));
        SimulationStepState server = battle.LastState!, client = fighter.State;
        Assert.Equal((server.step, server.finished), (client.step, client.finished));
        Assert.Equal(server.points!.Value, client.points!.Value);
        Assert.Equal(server.units, client.units);
    }
}
