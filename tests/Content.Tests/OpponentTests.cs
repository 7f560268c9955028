using Simulation;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Opponent;

namespace Content.Tests;

[Collection(nameof(LoadedContent))]
public sealed class OpponentTests
{
    private const int Battles = 100;

    private static readonly Guid[] players = [new(1, 0, 0, new byte[8]), new(2, 0, 0, new byte[8])];

    public static TheoryData<Skill, Skill, int> Pairs => new()
    {
        { Skill.Beginner, Skill.Novice, 80 },
        { Skill.Trained, Skill.Beginner, 60 },
        { Skill.Master, Skill.Trained, 55 },
        { Skill.Master, Skill.Beginner, 75 },
    };

    [Theory]
    [MemberData(nameof(Pairs))]
    public void The_better_player_wins_most_battles(Skill better, Skill worse, int percent)
    {
        var points = 0;
        Parallel.For(0, Battles, seed =>
        {
            // Both ends of the board.
            var team = seed % 2;
            var winner = Fight(team == 0 ? [better, worse] : [worse, better], seed);
            Interlocked.Add(ref points, winner == team ? 2 : winner < 0 ? 1 : 0);
        });

        Assert.InRange(points * 100 / (2 * Battles), percent, 100);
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

    private static BattleConfig Configure(int seed)
    {
        var config = new BattleConfig();
        for (var team = 0; team < 2; team++)
        {
            config.PlayerInfos.Add(new PlayerInfo
            {
                PlayerId = players[team],
                Team = team,
                Level = 1,
                DeckSeed = seed,
                Deck = { CardData.List.Where(card => card.IsOwnedFromStart).Select(card => new Card { Type = card.Type, Level = 1 }) },
            });
        }

        return config;
    }

    private static int Fight(Skill[] skills, int seed)
    {
        var simulator = new Simulator(Configure(seed));
        ComputerPlayer[] computers = [.. players.Select((player, team) => new ComputerPlayer(simulator, player, skills[team], new BattleRandom(seed + team)))];
        var inputs = new List<PlayerInput>();
        while (true)
        {
            var state = simulator.Step(inputs, generateState: true)!;
            if (state.finished)
                return simulator.TeamWin;

            inputs.Clear();
            foreach (var computer in computers)
            {
                if (computer.Play(state) is { } input)
                    inputs.Add(input);
            }
        }
    }
}
