using Simulation.Arenas;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.States;
using Simulation.Units;
using Simulation.Utils;
using static Simulation.Tests.BattleContent;
using static Simulation.Tests.Definitions;

namespace Simulation.Tests;

public class SimulatorTests
{
    private const int Chat = (int)PlayerInput.Types.PlayerInputTypes.Chat;
    private const int SelectCard = (int)PlayerInput.Types.PlayerInputTypes.SelectCard;

    private readonly Stage stage = new(deck: [Knight, Fireball, Rain, Golem]);

    [Fact]
    public void Begins_with_every_tower_and_zone()
    {
        var state = stage.Step();

        Assert.Equal(0, state.step);
        Assert.Equal([0, 1, 2, 3, 4, 5], state.units.Select(unit => unit.id));
        Assert.Equal(UnitSubStates.Inactive, state.units[0].state);
        Assert.All(state.restrictedZone!.Value, zones => Assert.Equal([true, true, true], zones));
    }

    [Fact]
    public void A_card_is_paid_for_before_the_next_input_is_judged()
    {
        var state = stage.Step(1, Stage.Play(0, Knight), Stage.Play(0, Fireball), Stage.Play(1, Knight));

        Assert.Equal([Stage.Players[0], Stage.Players[1]], state.validInputs.Select(input => (Guid)input.PlayerId));
        Assert.All(state.validInputs, input => Assert.Equal(Knight, input.Value));
        Assert.Equal([2, 2], state.playerStepState!.Value.Select(player => player.elixir));

        // Each side plays from its own end of the board.
        var knights = stage.Step(2).units.Where(unit => unit.type == Knight).ToList();
        Assert.Equal([new Vector2i(1000, 900), new Vector2i(2199, 899)], knights.Select(unit => unit.position));
        Assert.All(knights, unit => Assert.Equal(7, unit.inputId));
    }

    [Theory]
    [InlineData(0, Knight, 1000, 0, true)]
    [InlineData(0, Knight, 1000, 3, false)]
    [InlineData(0, Golem, 1000, 0, false)]
    [InlineData(0, Archers, 1000, 0, false)]
    [InlineData(0, 0, 1000, 0, false)]
    [InlineData(0, Knight, 1700, 0, false)]
    [InlineData(0, Knight, 3200, 0, false)]
    [InlineData(0, Fireball, 1700, 0, true)]
    [InlineData(SelectCard, Golem, null, 0, true)]
    [InlineData(0, Knight, null, 0, false)]
    [InlineData(Chat, 0, null, 0, true)]
    [InlineData(9, Knight, 1000, 0, false)]
    public void Accepts_what_the_rules_allow(int type, int card, int? x, int pendingElixir, bool expected)
    {
        foreach (var team in new[] { 0, 1 })
        {
            var input = Stage.Play(team, card, x ?? 0);
            input.Type = (PlayerInput.Types.PlayerInputTypes)type;
            if (x == null)
                input.Position = null;

            Assert.Equal(expected, stage.Simulator.ValidateInput(input, pendingElixir));
        }
    }

    [Fact]
    public void Strangers_are_refused_and_stop_nothing()
    {
        var strangers = new[] { Stage.Play(0, Knight), Stage.Play(0, Knight), Stage.Play(0, Knight) };
        strangers[0].PlayerId = Guid.NewGuid();
        strangers[1].PlayerId = null;
        strangers[2].PlayerId = new GuidMessage { GuidBytes = Google.Protobuf.ByteString.CopyFromUtf8("short") };

        Assert.Empty(stage.Step(1, strangers).validInputs);
    }

    [Fact]
    public void A_fallen_side_tower_wakes_the_king_and_opens_its_zone_until_the_next_run()
    {
        stage.Step();
        stage.Simulator.units[1][1].ModifyHP(-5000);

        var state = stage.Step();
        Assert.Equal([1, 0], state.points!.Value);
        Assert.Equal([4], state.deadUnits);
        Assert.Equal([true, false, true], state.restrictedZone!.Value[0]);
        Assert.Equal(UnitSubStates.Spawning, stage.Step().units.Single(unit => unit.id == 3).state);
        Assert.True(stage.Simulator.ValidateInput(Stage.Play(0, Knight, 1800, 400), 0));

        stage.Simulator.Reset();
        Assert.Equal([true, true, true], stage.Step().restrictedZone!.Value[0]);
    }

    [Fact]
    public void A_fallen_king_ends_the_battle_and_pays_the_winner()
    {
        stage.Step();
        stage.Simulator.units[1][0].Destroy();

        var state = stage.Step();

        Assert.True(state.finished);
        Assert.Equal([3, 0], state.points!.Value);
        Assert.Equal([3], state.destroyedUnits);
        Assert.Equal(0, stage.Simulator.TeamWin);
        Assert.Equal(
            new PlayerResult { result = BattleResults.Win, gold = 7, ratingDelta = 32, chestType = 3, chestLevel = 1, crowns = 3, points = 3 },
            stage.Simulator.results![Stage.Players[0]]);
        Assert.Equal(
            new PlayerResult { result = BattleResults.Lose, ratingDelta = -18 },
            stage.Simulator.results[Stage.Players[1]]);

        // Only talk goes on.
        var chat = new PlayerInput { Type = PlayerInput.Types.PlayerInputTypes.Chat };
        var after = stage.Step(1, Stage.Play(0, Knight), chat);
        Assert.Equal([chat], after.validInputs);
        Assert.True(after.finished);
        Assert.Null(after.points);
    }

    [Theory]
    [InlineData(0, 5, 0)]
    [InlineData(1, 7, 1)]
    [InlineData(2, 0, 0)]
    public void The_winner_is_paid_in_the_arena_that_the_match_names(int rewardLevel, int gold, int chestLevel)
    {
        var winner = new PlayerInfo { PlayerId = Stage.Players[0], ArenaLevel = 1, NextChest = 3 };
        var match = new MatchData { GivesGold = true, GivesChest = true, RewardLevel = (MatchData.Types.RewardLevelTypes)rewardLevel };

        var results = Rewards.GenerateResults(new() { ArenaLevel = 0, PlayerInfos = { winner } }, match, ArenaData.arenasByLevel, rating: null, teamWin: 0, [3, 0]);

        Assert.Equal(new PlayerResult { result = BattleResults.Win, gold = gold, chestType = 3, chestLevel = chestLevel, points = 3 }, results[Stage.Players[0]]);
    }

    [Theory]
    [InlineData(1798, 1799)]
    [InlineData(1900, 1901)]
    [InlineData(null, 2399)]
    public void Time_ends_a_battle_once_the_crowns_differ_or_overtime_is_over(int? towerFalls, int expectedEnd)
    {
        while (!stage.Step().finished)
        {
            if (stage.State.step == towerFalls)
                stage.Simulator.units[0][2].Destroy();
        }

        Assert.Equal(expectedEnd, stage.State.step);
        Assert.Equal(towerFalls == null ? -1 : 1, stage.Simulator.TeamWin);
        var result = stage.Simulator.results![Stage.Players[0]];
        Assert.Equal((towerFalls == null ? BattleResults.Draw : BattleResults.Lose, 0, 0), (result.result, result.gold, result.chestType));
    }

    [Fact]
    public void A_rating_outside_every_zone_stays_and_the_result_still_appears()
    {
        var champions = new Stage(rating: 5000);
        champions.Step();
        champions.Simulator.units[1][0].Destroy();
        champions.Step();

        var result = champions.Simulator.results![Stage.Players[0]];
        Assert.Equal((BattleResults.Win, 0), (result.result, result.ratingDelta));
    }

    [Fact]
    public void Elixir_comes_twice_as_fast_late_in_the_battle()
    {
        stage.Step(1200);
        stage.Step(1, Stage.Play(0, Golem), Stage.Play(1, Golem));
        Assert.Equal([4, 4], Elixir());

        stage.Step(13);
        Assert.Equal([5, 5], Elixir());
        stage.Step(14);
        Assert.Equal([6, 6], Elixir());

        IEnumerable<int> Elixir() => stage.State.playerStepState!.Value.Select(player => player.elixir);
    }

    [Fact]
    public void Both_sides_troops_stand_alike_as_each_sees_them()
    {
        var archers = new Stage(deck: [Archers]);
        archers.Step(1, Stage.Play(0, Archers), Stage.Play(1, Archers));
        archers.Step(2);

        var (own, other) = (Places(0), Places(1));
        Assert.Equal(3, own.Length);
        Assert.Equal(own, other.Select(place =>
        {
            archers.Simulator.RotatePosition(ref place);
            return place;
        }));

        Vector2i[] Places(int team) => [.. archers.State.units.Where(unit => unit.type == Archers && unit.team == team).Select(unit => unit.position)];
    }

    [Fact]
    public void Levels_are_capped_as_players_see_them()
    {
        var capped = new Stage(CappedMatch, deck: [Knight]);

        // Level 1 of this rarity shows as 6; the cap of 7 means level 2.
        Assert.Equal(2, capped.Simulator.playersDictionary[Stage.Players[0]].deck[Knight]);
    }

    [Fact]
    public void Players_may_do_the_same_while_the_past_is_computed_again()
    {
        stage.Step(60);
        stage.Step(1, Stage.Play(0, Knight));
        Assert.True(stage.Simulator.ValidateInput(Stage.Play(0, Fireball), 0));

        stage.Simulator.Reset();
        for (var i = 0; i < 10; i++)
            stage.Simulator.Step(null, generateState: i >= 5, isPast: true);

        Assert.False(stage.Simulator.ValidateInput(Stage.Play(0, Fireball), 1));
        Assert.True(stage.Simulator.ValidateInput(Stage.Play(0, Fireball), 0));
    }

    [Theory]
    [InlineData(0, 1120, 930, 1150, 950)]
    [InlineData(1, 1120, 930, 1150, 950)]
    [InlineData(1, -5, 2000, 50, 1750)]
    [InlineData(0, 1700, 100, 1450, 150)]
    public void A_placement_snaps_to_a_free_cell_s_centre(int team, int x, int y, int expectedX, int expectedY)
    {
        var position = At(x, y);

        stage.Simulator.GetValidPosition(position, 0, team, restricted: true, spell: false);

        Assert.Equal(At(expectedX, expectedY), position);
    }
}
