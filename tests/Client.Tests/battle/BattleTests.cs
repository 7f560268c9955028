using System.Numerics;
using Client.Tests.UI;
using Engine;
using Look;
using OrvClient;
using OrvClient.Battles;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Inventory;
using Simulation.Maps;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;
using static Simulation.Messages.PlayerInput.Types;

namespace Client.Tests.Battles;

/// <summary>What is drawn of a battle.</summary>
public class BattleTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_own_side_is_at_the_bottom_for_either_team(int team)
    {
        using var ground = new BattleGround(() => new SampleBattle(firstStep: 300, team: team));
        ground.Until(step: 310);

        var towers = ground.Battle.Board.Children.OfType<TowerMotor>().ToLookup(static tower => tower.TeamInScreen, static tower => tower.Position);
        Assert.Equal((3, 3), (towers[0].Count(), towers[1].Count()));
        Assert.All(towers[0], static place => Assert.InRange(place.Y, 200, 712));
        Assert.All(towers[1], static place => Assert.InRange(place.Y, 712, 1224));
        // Three cells from the own end of the board, in its middle.
        Assert.Equal(new Vector2(360, 296), Round(towers[0].MinBy(static place => place.Y)));
        Assert.All(ground.Battle.Board.Children.OfType<UnitMotor>(), unit => Assert.Equal(unit.State.team == team ? 0 : 1, unit.TeamInScreen));

        static Vector2 Round(Vector2 place) => new(MathF.Round(place.X), MathF.Round(place.Y));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void A_card_s_clock_runs_where_its_troop_appears(int team, bool isReplay)
    {
        CardTypes[] loners =
        [
            CardTypes.Footman, CardTypes.Bowman, CardTypes.Siege_Cannon, CardTypes.Centaur, CardTypes.Flying_Machine, CardTypes.Pyromancer, CardTypes.Stone_Golem, CardTypes.Spiderbot,
        ];
        using var ground = new BattleGround(() => new SampleBattle(firstStep: isReplay ? 600 : 0, team, deck: [.. loners.Select(static card => (int)card)]), isReplay);
        var board = ground.Battle.Board;
        var clocks = new HashSet<ClockMotor>();
        var troops = new HashSet<UnitMotor>();
        ground.Until(() =>
        {
            clocks.UnionWith(board.Children.OfType<ClockMotor>());
            foreach (var troop in board.Children.OfType<UnitMotor>().Where(troops.Add))
                Assert.Contains(clocks, clock => Vector2.Distance(clock.Position, troop.Position) < 10);
            return troops.Count(static troop => troop.TeamInScreen == 1) >= 3;
        }, "three troops of the opponent");
    }

    [Fact]
    public void An_opponent_who_looks_like_me_wears_another_colour()
    {
        Given.Start();
        foreach (var own in TeamColorData.List)
        {
            foreach (var other in TeamColorData.List)
            {
                var hud = new BattleHudController(isReplay: false);
                hud.Init(new(), 1, null, new() { TeamColor = own.Type }, new() { TeamColor = other.Type });
                var (mine, theirs) = (hud.teamColor0.customColor.rgbColor, hud.teamColor1.customColor.rgbColor);
                Assert.False(Sight.TakesForAnother(mine, theirs), $"{(TeamColorTypes)own.Type} meets {(TeamColorTypes)other.Type}.");
                if (!Sight.TakesForAnother(mine, TeamPaint.Colors[other.Type]))
                    Assert.Equal(TeamPaint.Colors[other.Type], theirs);
            }
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void What_rolls_forward_keeps_its_lane(int team)
    {
        using var ground = new BattleGround(() => new SampleBattle(team: team));
        ground.Until(step: 1);
        foreach (var x in new[] { 60, 190, 300, 420, 530, 650 })
        {
            var finger = new Vector2(x, 1000);
            var aim = ground.Battle.positionTransformer.ScreenToBoard(finger);
            var place = ground.Battle.positionTransformer.ScreenToBoardSnap(finger, (int)CardTypes.The_Rock);
            Assert.Equal(Math.Clamp(aim.y / Const.CELL_SIZE, 0, 17), place.y / Const.CELL_SIZE);
            Assert.InRange(place.x, 1300, 1500);
        }
    }

    [Fact]
    public void The_camera_waits_in_a_pause_and_comes_near_after_it()
    {
        var world = new World { CameraSize = 20 };
        var zoom = new CameraZoom(world);
        world.Add(zoom);
        using var host = new TestHost(world);
        host.Stage.TimeScale = 0;
        zoom.PlayZoomIn();
        host.Frames(80);
        Assert.Equal(21.6f, world.CameraSize, tolerance: 0.01f);
        host.Stage.TimeScale = 1;
        host.Frames(80);
        Assert.Equal(20, world.CameraSize, tolerance: 0.01f);
    }

    [Fact]
    public void The_greeting_shows_both_faces_whole()
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        ground.Frames(60);

        var faces = ground.Host.Find<BattleIntro>().Children.OfType<ContainerPlayerInfo>().Select(static info => info.Find<AvatarDisplayer>()!.Corners);
        Assert.All(faces, static face => Assert.True(face.LowerLeft.X > 0 && face.UpperRight.X < 720));
    }

    [Fact]
    public void Units_arrive_with_each_step_and_never_go_too_far()
    {
        using var ground = new BattleGround(static () => new SampleBattle(firstStep: 900));
        ground.Until(step: 905);
        var farthest = 0f;
        for (var frame = 0; frame < 300; frame++)
        {
            var before = ground.Battle.Board.Children.OfType<UnitMotor>().ToDictionary(static unit => unit, static unit => unit.AnchoredPosition);
            ground.Frames();
            foreach (var (unit, place) in before.Where(static unit => unit.Key is { IsAlive: true, IsDead: false }))
                farthest = Math.Max(farthest, Vector2.Distance(place, unit.AnchoredPosition));
        }

        // Six frames share a step; one of them may take a little more.
        Assert.InRange(farthest, 0.01f, Leap(ground.Battle.Worker.Course, 900, ground.Battle.GetCurrentStep()) / 6 * 1.2f);
    }

    /// <summary>The farthest that a unit came in one step, in cells.</summary>
    private static float Leap(Course course, int from, int to) => Enumerable.Range(from, to - from).Max(step =>
    {
        var before = course[step - 1]!.units.ToDictionary(static unit => unit.id, static unit => unit.position);
        return course[step]!.units.Where(unit => before.ContainsKey(unit.id)).Max(unit => (unit.position - before[unit.id]).Magnitude) / 100f;
    });

    [Theory]
    [InlineData(0, "3:00", "")]
    [InlineData(1200, "1:00", "60")]
    [InlineData(1500, "0:30", "30")]
    [InlineData(1700, "0:10", "10")]
    [InlineData(1800, "0:00", "")]
    [InlineData(1820, "0:58", "+60 s")]
    [InlineData(2400, "0:00", "")]
    public void The_clock_counts_down_and_announces(int step, string time, string announcement)
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        ground.Until(step: 2);
        var hud = ground.Host.Find<BattleHudController>();

        hud.SetCurrentTime(step);
        ground.Host.Frames(10);

        Assert.Equal(time, hud.Time);
        Assert.Equal(announcement, hud.Find<BattleAnnouncer>()!.Find<Label>(static label => label.Active)?.Text is { } shown && shown.Any(char.IsDigit) ? shown : "");
    }

    [Fact]
    public void The_last_ten_seconds_rise_in_pitch()
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        ground.Until(step: 2);
        var (hud, mixer) = (ground.Host.Find<BattleHudController>(), ground.Host.Stage.Mixer);
        Singleton.Instance.SoundPlayer.MuteMusic();
        var pitches = new List<int>();
        for (var step = 1700; step < 1800; step += 10)
        {
            // Until all that was heard before has ended.
            mixer.Mix(new float[Sound.Rate * 4]);
            hud.SetCurrentTime(step);
            var heard = new float[Sound.Rate / 5];
            mixer.Mix(heard);
            // How often the left side's wave rises through zero.
            pitches.Add(Enumerable.Range(1, heard.Length / 2 - 1).Count(i => heard[2 * i - 2] < 0 && heard[2 * i] >= 0));
        }

        Assert.Equal(pitches.Distinct().Order(), pitches);
    }

    [Fact]
    public void Each_crown_counts_when_it_lands()
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        ground.Until(step: 2);
        var hud = ground.Host.Find<BattleHudController>();
        var way = TowerDeath.FallTime + ScoreAnimation.Seconds;
        // Then no more steps come that know better.
        ground.Host.Frames(20);

        hud.ShowPoints(1, 0, atOnce: false);
        ground.Host.Seconds(way / 2);
        hud.ShowPoints(2, 0, atOnce: false);
        Assert.Equal(0, hud.panelTeam0.Score);
        ground.Host.Seconds(way * 0.6f);
        Assert.Equal(1, hud.panelTeam0.Score);
        ground.Host.Seconds(way / 2);
        Assert.Equal(2, hud.panelTeam0.Score);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Whoever_gives_way_stays_on_the_bridge(int team)
    {
        CardTypes[] broad =
        [
            CardTypes.Stone_Golem, CardTypes.Water_Golem, CardTypes.Troll_Warrior, CardTypes.Spiderbot, CardTypes.Hedgehog, CardTypes.Lumberjack, CardTypes.Necromancer, CardTypes.Mega_Ray,
        ];
        using var ground = new BattleGround(() => new SampleBattle(firstStep: 600, team, deck: [.. broad.Select(static card => (int)card)]));
        var farthest = 0;
        ground.Until(() =>
        {
            foreach (var troop in ground.Battle.Board.Children.OfType<UnitMotor>().Where(static troop => !troop.IsDead && troop.State.position.x is > 1550 and < 1650))
            {
                var across = ground.Battle.positionTransformer.WorldPosToBoard(troop.AnchoredPosition).y;
                farthest = Math.Max(farthest, Math.Min(Math.Abs(across - 350), Math.Abs(across - 1450)));
            }

            return ground.Battle.GetCurrentStep() > 1200;
        });
        Assert.InRange(farthest, 50, 130);
    }

    [Fact]
    public void A_player_s_plate_hides_nobody()
    {
        using var ground = new BattleGround(static () => new SampleBattle(playsItself: false));
        ground.Until(step: 2);
        var plate = ground.Host.Find<BattleHudController>().panelTeam0;
        var card = plate.Children[0];
        var middle = plate.ToView(plate.Size / 2);

        ground.Carry(ground.Hand.First(), middle);
        ground.Frames(20);
        Assert.InRange(card.Opacity, 0.1f, 0.5f);
        ground.Host.Move(middle + new Vector2(0, 400));
        ground.Frames(20);
        Assert.Equal(1, card.Opacity);
    }

    [Theory]
    [InlineData(0, 30, "+30")]
    [InlineData(1, 0, "0")]
    [InlineData(2, -12, "-12")]
    [InlineData(2, 0, "0", false)]
    public void The_result_tells_what_the_battle_has_brought(int result, int ratingDelta, string trophies, bool isForTrophies = true)
    {
        using var ground = new BattleGround(() =>
        {
            foreach (var match in MatchData.Data.Values)
                match.AffectsRating = isForTrophies;
            return new SampleBattle();
        });
        ground.Until(step: 2);

        MessageManager.SendMessage(MessageTypes.BattleResult, new BattleResultMessage { result = result, ratingDelta = ratingDelta, team0Point = 1, gold = 40, chestType = 2 }, now: true);
        ground.Host.Seconds(5);

        var panel = ground.Host.Find<PanelBattleResult>();
        Assert.Equal(isForTrophies, panel.Find<Label>(text => text.ActiveInTree && text.Text == trophies) != null);
        Assert.Equal(1, panel.Children.Count(static part => part.Name == "Crown"));
        Assert.Equal(result == 0 ? 2 : 0, panel.Children.Count(static part => part.Name == "Reward"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_players_and_not_watchers_come_home_with_trophies(bool isReplay)
    {
        using var ground = new BattleGround(static () => new SampleBattle(firstStep: 100), isReplay);
        ground.Until(step: 2);
        MessageManager.SendMessage(MessageTypes.BattleResult, new BattleResultMessage { result = (int)BattleResults.Win, ratingDelta = 30 }, now: true);
        ground.Host.Seconds(5);
        ground.Host.Tap("Continue");
        Assert.Equal(isReplay ? null : 30, Singleton.Instance.Homecoming?.Trophies);
    }

    [Fact]
    public void A_chest_that_is_stored_before_the_result_is_shown_still_falls_into_its_slot_at_home()
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        ground.Until(step: 2);
        var slots = ServiceProvider.gameService.PlayerData.Slots;
        var free = slots.ToList().FindIndex(static slot => !slot.HasChest);

        // As in the first steps, which have no server.
        slots[free].Type = 2;
        MessageManager.SendMessage(MessageTypes.BattleResult, new BattleResultMessage { result = (int)BattleResults.Win, chestType = 2 }, now: true);
        ground.Host.Seconds(5);
        ground.Host.Tap("Continue");

        Assert.Equal(free, Singleton.Instance.Homecoming?.ChestSlot);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Only_a_battle_for_chests_tells_that_there_is_no_room(bool givesChest, int told)
    {
        using var ground = new BattleGround(() =>
        {
            foreach (var match in MatchData.Data.Values)
                match.GivesChest = givesChest;
            return new SampleBattle();
        });
        ground.Until(step: 2);

        MessageManager.SendMessage(MessageTypes.BattleResult, new BattleResultMessage { result = 0, gold = 40 }, now: true);
        ground.Host.Seconds(5);

        ground.Host.Find("+40");
        Assert.Equal(told, ground.Host.Find<PanelBattleResult>().Children.Count(static part => part.Name == "Reward") - 1);
    }

    [Fact]
    public void The_back_key_asks_during_the_battle_and_goes_on_after_it()
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        ground.Until(step: 2);
        bool IsAsked() => ground.Battle.Find<PopupQuit>()!.Active;

        // Not behind the loading screen.
        var loader = Singleton.Instance.LoaderSceneManager;
        (loader.Active, loader.Touchable) = (true, true);
        ground.Host.Key(Keys.Escape);
        Assert.False(IsAsked());
        loader.Active = false;

        ground.Host.Key(Keys.Escape);
        Assert.True(IsAsked());
        MessageManager.SendMessage(MessageTypes.BattleResult, new BattleResultMessage { result = 1 }, now: true);
        Assert.False(IsAsked());
        ground.Host.Key(Keys.Escape);
        Assert.Equal((false, true), (IsAsked(), ground.Battle.Worker.Running));

        ground.Host.Seconds(5);
        ground.Host.Key(Keys.Escape);
        Assert.Equal((false, false), (IsAsked(), ground.Battle.Worker.Running));
    }

    [Fact]
    public void A_battle_plays_to_its_end_and_the_loser_s_troops_fall()
    {
        using var ground = new BattleGround(static () => new SampleBattle(firstStep: 2200, seed: 3));
        ground.Until(() => ground.Host.Stage.Roots[0].Find<PanelBattleResult>() != null);
        Assert.True(ground.Battle.GetCurrentStep() <= 2400);

        // Nothing stays where one has fallen, not even a shadow. Winners who stand there have theirs.
        var units = ground.Battle.Board.Children.OfType<UnitMotor>().ToLookup(static unit => unit.IsDead, static unit => unit.Position);
        var places = units[true].Where(place => units[false].All(other => Vector2.Distance(place, other) > 20)).ToArray();
        Assert.NotEmpty(places);
        ground.Frames(30);
        using var shown = ground.Host.Picture();
        ground.Host.Find<UnitShadows>().Visible = false;
        using var bare = ground.Host.Picture();
        Assert.All(places, place => Assert.Equal(Pixel(bare, place), Pixel(shown, place)));
        ground.Until(() => ground.Service.IsFinished);

        static SKColor Pixel(SKImage image, Vector2 place)
        {
            using var pixels = image.PeekPixels();
            return pixels.GetPixelColor((int)place.X, image.Height - (int)place.Y);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_lost_link_comes_back_before_the_result_is_shown(bool hasHistory)
    {
        using var ground = new BattleGround(static () => new SampleBattle(firstStep: 1700));
        bool IsOver() => ground.Battle.Find<PanelBattleResult>() != null;
        ground.Until(step: 1710);
        ground.Service.HasConnection = false;
        ground.Until(() => ground.Battle.Worker.Course.End?.Step == ground.Battle.GetCurrentStep());
        ground.Service.HasConnection = true;
        ground.Frames(100);
        Assert.False(IsOver());

        // The server tells what has happened, but the link is lost again before the worker has heard of it.
        var message = ground.Service.BattleMessage;
        message.ReconnectionMessage = message.ReconnectionMessage.Clone();
        MessageManager.SendMessage(MessageTypes.BattleConfig);
        ground.Host.Frames();
        ground.Service.HasConnection = false;
        ground.Host.Frames();
        ground.Service.HasConnection = true;
        ground.Frames(100);
        Assert.False(IsOver());

        // Without a history, nothing has happened.
        message.ReconnectionMessage = hasHistory ? message.ReconnectionMessage.Clone() : null;
        MessageManager.SendMessage(MessageTypes.BattleConfig);
        ground.Until(IsOver);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_link_that_was_lost_while_the_battle_loaded_shows_its_plug(bool hasConnection)
    {
        using var ground = new BattleGround(() => new SampleBattle { HasConnection = hasConnection });
        ConnectedController Plug() => ground.Battle.Find<ConnectedController>()!;
        Assert.Equal(hasConnection, !Plug().Active);

        MessageManager.SendMessage(MessageTypes.ConnectionState, BoolMessage.trueMessage, now: true);
        Assert.False(Plug().Active);
    }

    [Fact]
    public void A_card_that_was_on_its_way_when_the_program_was_closed_leaves_no_ghost()
    {
        StepInputs sent = null!;
        using var ground = new BattleGround(() =>
        {
            sent = new SampleBattle(firstStep: 400).BattleMessage.ReconnectionMessage.PlayerInputLists[0].StepInputs[^1];
            return new SampleBattle(firstStep: sent.Step - 5);
        });
        ground.Until(() => ground.Hand.Any());
        var card = ground.Hand.First(card => card.CardType == sent.Input.Value);
        ground.Carry(card, new(190, 520));
        Assert.Equal((true, card.CardIsRestricted), (card.Ghost.IsShown, ground.Battle.Board.Children.OfType<RestrictedZoneController>().Single().Visible));

        ground.Until(sent.Step);
        Assert.DoesNotContain(card, ground.Hand);
        Assert.False(card.Ghost.IsShown);
        ground.Frames(2);
        Assert.False(ground.Battle.Board.Children.OfType<RestrictedZoneController>().Single().Visible);
    }

    [Fact]
    public void A_card_s_name_hides_nobody_who_flies()
    {
        int[] flying = [(int)CardTypes.Flying_Machine, (int)CardTypes.Bats, .. CardData.List.Select(static card => card.Type).Except([(int)CardTypes.Flying_Machine, (int)CardTypes.Bats])];
        using var ground = new BattleGround(() => new SampleBattle(playsItself: false, deck: flying));
        BattleCardButton? Flyer() => ground.Hand.FirstOrDefault(card => flying.Take(2).Contains(card.CardType));
        ground.Until(() => Flyer() != null);
        var card = Flyer()!;
        ground.Carry(card, new(190, 520));

        var name = card.Ghost.Find<Node>(static node => node.Name == "Title")!;
        var top = card.Ghost.ToView(new(0, card.Ghost.Find<GhostMotor>()!.Top)).Y;
        Assert.All(name.Children, line => Assert.True(line.Corners.LowerLeft.Y > top - 1));
    }

    [Fact]
    public void A_battle_that_can_t_be_computed_leaves_a_way_back()
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        ground.Until(step: 2);
        // The sample server fails, too.
        ground.Host.AllowsErrors = true;
        Simulation.Units.UnitData.Data.Clear();

        ground.Until(() => ground.Battle.Find<CanvasBattleLost>() != null);
        Assert.Equal("Continue", ground.Battle.Find<CanvasBattleLost>()!.Find<BlockButton>(static button => button.Label.Text != "")!.Label.Text);
        // The next login leads home, and not into the broken battle again.
        Assert.True(ServiceProvider.host.Platform.Preferences.Has("leftBattle"));

        ground.Host.Key(Keys.Escape);
        ground.Frames(30);
        ground.Host.Tap("No");
        Assert.False(ground.Battle.Find<PopupQuit>()!.Active);
    }

    [Fact]
    public void Late_inputs_change_the_board_without_holding_up_a_frame()
    {
        using var ground = new BattleGround(static () => new SampleBattle(firstStep: 1500) { Delay = 25 });
        ground.Until(step: 1510);
        var first = ground.Battle.Worker.Course;
        for (var i = 0; i < 900; i++)
        {
            ground.Hang(frames: 1);
            // The worker rests now: whatever changed the battle would be the frame itself.
            var course = ground.Battle.Worker.Course;
            ground.Host.Frames();
            Assert.Same(course, ground.Battle.Worker.Course);
        }

        Assert.NotSame(first, ground.Battle.Worker.Course);
        Assert.InRange(ground.Battle.GetCurrentStep(), 1560, 1800);
        // What is drawn is what the server knows.
        Assert.Equal(ground.Service.LivingUnits, ground.Battle.Board.Children.OfType<UnitMotorBase>().Count(static unit => !unit.IsDead), 3.0);
    }

    [Fact]
    public void A_zone_opens_with_its_tower_and_closes_when_the_tower_stands_again()
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        ground.Until(step: 2);
        var zones = ground.Host.Stage.Roots[0].Find<RestrictedZoneController>()!;
        bool[] Closed() => [zones.IsRestricted(14, 2), zones.IsRestricted(16, 2), zones.IsRestricted(16, 15), zones.IsRestricted(31, 9)];

        Assert.Equal([false, true, true, true], Closed());
        zones.ChangeRestricteZone([true, false, true]);
        Assert.Equal([false, false, true, true], Closed());
        zones.ChangeRestricteZone([true, true, true]);
        Assert.Equal([false, true, true, true], Closed());
    }

    [Fact]
    public void Ruins_stay_under_troops_and_go_when_their_tower_stands_again()
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        ground.Until(step: 2);
        MapData.TryGet(MatchData.Data.Values.First().MapType, out var map);
        var ruins = new TowerRuins(ground.Battle, map!);
        var tower = map!.TeamData[0].TeamUnits[0];
        int With(int unit)
        {
            ruins.Show(new(1) { units = [new() { type = unit, position = tower.Position.ToVector2i() }] });
            return ground.Battle.Board.Children.OfType<TowerRuin>().Count(static ruin => ruin.IsAlive);
        }

        Assert.Equal((6, 5), (With((int)UnitTypes.Footman), With(tower.Type)));
    }

    [Fact]
    public void A_replay_plays_pauses_hurries_and_begins_again()
    {
        using var ground = new BattleGround(static () => new SampleBattle(firstStep: 2400), isReplay: true);
        ground.Until(step: 50);
        var strip = ground.Host.Find<BattleSpeedController>();
        BlockButton Button(string name) => strip.Find<BlockButton>(button => button.Name == name)!;
        int StepsIn(int frames)
        {
            var before = ground.Battle.GetCurrentStep();
            ground.Frames(frames);
            return ground.Battle.GetCurrentStep() - before;
        }

        ground.Host.Tap(Button("Pause"));
        ground.Frames(12);
        Assert.Equal(0, StepsIn(60));
        ground.Host.Tap(Button("Pause"));
        Assert.InRange(StepsIn(60), 8, 11);
        foreach (var (speed, steps) in new[] { ("x2", 20), ("x4", 40), ("x1", 10) })
        {
            ground.Host.Tap(Button("Speed"));
            ground.Host.Find(speed);
            ground.Frames(12);
            Assert.InRange(StepsIn(60), steps - 3, steps + 3);
        }

        // To the end, and again from the beginning.
        ground.Host.Tap(Button("Speed"));
        ground.Host.Tap(Button("Speed"));
        var first = ground.Battle;
        ground.Until(() => ground.Host.Stage.Roots[0].Find<PanelBattleResult>() != null);
        ground.Frames(400);
        ground.Host.Tap("Watch again");
        // It loads beside the frames, however fast they pass.
        ground.Host.Until(() => ground.Battle != first);
        ground.Until(step: 5);
        Assert.True(ground.Battle.GetCurrentStep() < 100);
        strip = ground.Host.Find<BattleSpeedController>();

        // After five seconds without use the first touch only shows the strip.
        ground.Frames(400);
        ground.Host.Tap(Button("Pause"));
        Assert.True(ground.Battle.IsRunning());
        ground.Frames(400);
        ground.Host.Tap(360, 640);
        ground.Host.Tap(Button("Pause"));
        Assert.False(ground.Battle.IsRunning());
        Assert.Equal(2, ground.Battle.Children.OfType<PanelPlayerCards>().Count());
    }

    [Theory]
    [InlineData(0, 15)]
    [InlineData(1, -15)]
    public void A_replay_s_card_rises_under_the_finger_but_is_never_played(int side, float rise)
    {
        using var ground = new BattleGround(static () => new SampleBattle(firstStep: 100), isReplay: true);
        ground.Until(step: 2);
        var card = ground.Host.Find($"Hand {side}").Find<BattleCardButton>(static card => card.Active)!;
        ground.Host.Tap(card);
        ground.Host.Seconds(0.5f);
        Assert.Equal(new Vector2(0, rise), card.AnchoredPosition);

        ground.Carry(card, new(190, 520));
        Assert.True(card.Ghost.IsShown);
        ground.Host.Release(new(190, 520));
        ground.Host.Seconds(0.5f);
        Assert.Equal((true, false, new Vector2(0, rise)), (card.Active, card.Ghost.IsShown, card.AnchoredPosition));
    }

    [Fact]
    public void Dots_between_emotes_and_phrases_tell_which_page_is_open()
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        var chat = ground.Host.Find<ChatBattleManager>();
        ground.Host.Tap(chat.Find<BlockButton>()!);
        ground.Host.Seconds(0.5f);
        var dots = ground.Host.Find<PointsPagesController>().Find<Row>()!.Children;
        var (emotes, phrase) = (ground.Host.Find<EmoteContainerInGame>(), ground.Host.Find<BlockButton>(static button => button.Label.Text == "Wow!"));
        Assert.All(dots, dot => Assert.InRange(dot.Corners.LowerLeft.Y, phrase.Corners.UpperLeft.Y, emotes.Corners.LowerLeft.Y - dot.Height));
        Assert.Equal([true, false], Lit());

        ground.Host.Drag(emotes, -400, 0);
        ground.Host.Seconds(1);
        Assert.Equal([false, true], Lit());
        ground.Host.Tap("Left");
        Assert.Equal([true, false], Lit());

        IEnumerable<bool> Lit() => dots.Select(static dot => ((ImageHSBA)dot).Sprite == Sprites.Dot(Palette.Gold));
    }

    [Fact]
    public void Chat_is_seen_at_once_and_muting_works_both_ways()
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        ground.Until(step: 40);
        var chat = ground.Host.Find<ChatBattleManager>();
        var own = ground.Host.Find<IngameChatReceiver>(static receiver => receiver.Name == "Chat 0");
        var other = ground.Host.Find<IngameChatReceiver>(static receiver => receiver.Name == "Chat 1");

        Say("Wow!");
        Assert.NotNull(own.Find<TextEmoteDisplayer>(static phrase => phrase.Active));
        Assert.False(chat.ChatOpened);
        Hear();
        Assert.NotNull(other.Find<TextEmoteDisplayer>(static phrase => phrase.Active));
        ground.Frames(200);

        ground.Host.Tap(chat.Find<BlockButton>()!);
        ground.Host.Tap(chat.Find<BlockButton>(static button => button.Name == "Mute")!);
        ground.Frames(2);
        Hear();
        MessageManager.AttachListener(MessageTypes.ChatIngameSend, static _ => Assert.Fail("A muted player talks."));
        Say("Wow!");
        Assert.Null(own.Find<TextEmoteDisplayer>(static phrase => phrase.Active));
        Assert.Null(other.Find<TextEmoteDisplayer>(static phrase => phrase.Active));

        // A card is picked at once, whatever the player was about to say.
        ground.Host.Tap(chat.Find<BlockButton>()!);
        var card = ground.Host.Find<BattleCardButton>();
        ground.Host.Tap(card);
        Assert.True(card.Find<ImageHSBA>(static picture => picture.Name == "Selected")!.Active);
        Assert.False(chat.ChatOpened);

        // A press outside only closes it: on the board, and on the way out of the battle.
        foreach (var (x, y) in new[] { (360, 400), (680, 124) })
        {
            ground.Host.Tap(chat.Find<BlockButton>()!);
            ground.Host.Tap(x, y);
            Assert.False(chat.ChatOpened);
        }

        ground.Host.Tap(chat.Find<BlockButton>()!);
        Assert.True(chat.ChatOpened);
        MessageManager.SendMessage(MessageTypes.BattleResult, new BattleResultMessage { result = 1 }, now: true);
        Assert.False(chat.ChatOpened);

        void Say(string phrase)
        {
            ground.Host.Tap(chat.Find<BlockButton>()!);
            ground.Host.Tap(phrase);
            ground.Frames(2);
        }

        void Hear()
        {
            MessageManager.SendMessage(MessageTypes.ChatIngameReceive, new IngameChatMessage(ChatTypes.Text, (int)TextEmoteTypes.GoodLuck, 1));
            ground.Frames(2);
        }
    }
}
