using Simulation;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Opponent;
using Simulation.States;
using Simulation.Units;
using Simulation.Utils;

namespace Content.Tests;

[Collection(nameof(LoadedContent))]
public sealed class OpponentTests
{
    private const int Battles = 100;

    private static readonly Guid[] players = [new(1, 0, 0, new byte[8]), new(2, 0, 0, new byte[8])];

    /// <summary>First decks, and then those of players who have found all cards.</summary>
    public static TheoryData<Skill, Skill, bool, int> Pairs => new()
    {
        { Skill.Beginner, Skill.Novice, false, 80 },
        { Skill.Trained, Skill.Beginner, false, 60 },
        { Skill.Master, Skill.Trained, false, 55 },
        { Skill.Master, Skill.Beginner, false, 75 },
        { Skill.Trained, Skill.Beginner, true, 60 },
        { Skill.Master, Skill.Trained, true, 55 },
    };

    [Theory]
    [MemberData(nameof(Pairs))]
    public void The_better_player_wins_most_battles(Skill better, Skill worse, bool hasAllCards, int percent)
    {
        var points = 0;
        Parallel.For(0, Battles, seed =>
        {
            // Both ends of the board.
            var team = seed % 2;
            var winner = Fight(team == 0 ? [better, worse] : [worse, better], Configure(seed, hasAllCards));
            Interlocked.Add(ref points, winner == team ? 2 : winner < 0 ? 1 : 0);
        });

        Assert.InRange(points * 100 / (2 * Battles), percent, 100);
    }

    /// <summary>Any card, anywhere, every eight seconds: whoever plays so is still finding out what cards are.</summary>
    [Fact]
    public void A_slow_beginner_wins_about_a_third_of_the_first_ten_battles()
    {
        const int beginners = 40;
        var wins = 0;
        Parallel.For(0, beginners, beginner =>
        {
            var (won, lost) = (0, 0);
            for (var battle = 0; battle < 10; battle++)
            {
                var skill = (won < 3 ? Skill.Novice : Skill.Beginner).After(lost);
                var isWon = FightSlowly(skill, Configure((beginner * 10) + battle), everySteps: 80, waits: won == 0);
                (won, lost) = isWon ? (won + 1, 0) : (won, lost + 1);
            }

            Interlocked.Add(ref wins, won);
        });

        Assert.InRange(wins * 100 / (10 * beginners), 27, 45);
    }

    [Fact]
    public void Even_a_beginner_throws_no_spell_at_an_empty_field()
    {
        for (var seed = 0; seed < 20; seed++)
        {
            var simulator = new Simulator(Configure(seed));
            var beginner = new ComputerPlayer(simulator, players[0], Skill.Beginner, new BattleRandom(seed));
            PlayerInput[] inputs = [];
            for (var step = 0; step < 600; step++)
            {
                inputs = beginner.Play(simulator.Step(inputs, generateState: true)!) is { } input ? [input] : [];
                Assert.DoesNotContain(inputs, play => CardData.Data[play.Value].EffectDefinition.SpawnerParameters == null && play.Position.X < simulator.Size.x / 2);
            }
        }
    }

    [Fact]
    public void Spells_without_a_target_fall_on_the_weaker_towers()
    {
        var config = Configure(seed: 0);
        config.PlayerInfos[0].Deck.Clear();
        config.PlayerInfos[0].Deck.Add(new[] { CardTypes.Fireball, CardTypes.Poison, CardTypes.Arrow_Volley, CardTypes.Zap }.Select(type => new Card { Type = (int)type, Level = 1 }));
        var simulator = new Simulator(config);
        var computer = new ComputerPlayer(simulator, players[0], Skill.Master, new BattleRandom(0));
        var spells = new List<PlayerInput>();
        PlayerInput[] inputs = [];
        for (var step = 0; step < 600; step++)
        {
            inputs = computer.Play(simulator.Step(inputs, generateState: true)!) is { } spell ? [spell] : [];
            spells.AddRange(inputs);
        }

        var middle = simulator.Size.y / 2;
        Assert.NotEmpty(spells);
        Assert.All(spells, spell => Assert.True(Math.Abs(spell.Position.Y - middle) > middle / 3, $"{spell}"));
    }

    [Fact]
    public void A_light_that_mends_others_isnt_put_where_nobody_fights()
    {
        var lights = 0;
        for (var seed = 0; seed < 10; seed++)
        {
            var config = Configure(seed);
            foreach (var player in config.PlayerInfos)
                player.Deck[0] = new Card { Type = (int)CardTypes.Healing_Totem, Level = 1 };
            Fight([Skill.Master, Skill.Master], config, (state, input) =>
            {
                var team = input.PlayerId == players[0] ? 0 : 1;
                if (input.Value != (int)CardTypes.Healing_Totem || state.playerStepState!.Value[team].elixir == 10)
                    return;

                lights++;
                Assert.Contains(state.units, unit => unit.team == team && !((UnitCategories)UnitData.Data[unit.type].Categories).HasFlag(UnitCategories.Building));
            });
        }

        Assert.NotEqual(0, lights);
    }

    private static BattleConfig Configure(int seed, bool hasAllCards = false)
    {
        // As players have them: first decks at the very beginning, all cards from the level on that all have.
        var level = hasAllCards ? 9 : 1;
        var deck = CardData.ListWithoutCoomingSoon.Where(card => hasAllCards || card.IsOwnedFromStart)
            .Select(card => new Card { Type = card.Type, Level = Math.Max(1, RarityData.Data[card.RarityType].DatabaseLevel(level)) }).ToArray();
        if (hasAllCards)
            new Random(seed).Shuffle(deck);

        var config = new BattleConfig();
        for (var team = 0; team < 2; team++)
        {
            config.PlayerInfos.Add(new PlayerInfo
            {
                PlayerId = players[team],
                Team = team,
                Level = level,
                DeckSeed = seed,
                Deck = { deck.Take(Const.DECK_SIZE) },
            });
        }

        return config;
    }

    private static bool FightSlowly(Skill skill, BattleConfig config, int everySteps, bool waits)
    {
        var simulator = new Simulator(config);
        var random = new Random(config.PlayerInfos[0].DeckSeed);
        var computer = new ComputerPlayer(simulator, players[1], skill, new BattleRandom(config.PlayerInfos[1].DeckSeed));
        var inputs = new List<PlayerInput>();
        for (var inputId = 0; ;)
        {
            var state = simulator.Step(inputs, generateState: true)!;
            if (state.finished)
                return simulator.TeamWin == 0;

            inputs.Clear();
            if (state.step % everySteps == everySteps - 1)
            {
                var hand = state.playerStepState!.Value[0];
                var position = new Position { X = random.Next(simulator.Size.x), Y = random.Next(simulator.Size.y) };
                foreach (var card in hand.cards.currentCards.Where(card => card != CardData.NONE && CardData.Data[card].ElixirCost <= hand.elixir).Take(1))
                {
                    var data = CardData.Data[card];
                    simulator.GetValidPosition(position, 0, 0, data.Restricted, data.EffectDefinition.SpawnerParameters == null);
                    inputs.Add(new PlayerInput { PlayerId = players[0], Value = card, Position = position, InputId = inputId++ });
                }
            }

            if ((!waits || inputId > 0) && computer.Play(state) is { } play)
                inputs.Add(play);
        }
    }

    private static int Fight(Skill[] skills, BattleConfig config, Action<SimulationStepState, PlayerInput>? played = null)
    {
        var simulator = new Simulator(config);
        ComputerPlayer[] computers = [.. players.Select((player, team) => new ComputerPlayer(simulator, player, skills[team], new BattleRandom(config.PlayerInfos[team].DeckSeed + team)))];
        var inputs = new List<PlayerInput>();
        while (true)
        {
            var state = simulator.Step(inputs, generateState: true)!;
            if (state.finished)
                return simulator.TeamWin;

            inputs.Clear();
            foreach (var computer in computers)
            {
                if (computer.Play(state) is not { } input)
                    continue;
                inputs.Add(input);
                played?.Invoke(state, input);
            }
        }
    }
}
