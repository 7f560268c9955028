using Simulation.Messages;
using Simulation.States;

namespace Simulation.Tests;

/// <summary>A battle of two players who play whatever they can pay for, all drawn from one seed.</summary>
internal sealed class RandomBattle
{
    private const int Steps = 2400;

    private readonly Random random;
    private readonly Guid[] players;
    private int nextInputId;

    public RandomBattle(int seed, int matchType = BattleContent.NormalMatch)
    {
        BattleContent.Load();
        random = new Random(seed);
        players = [NextGuid(), NextGuid()];
        Config = new BattleConfig
        {
            MatchType = matchType,
            ArenaLevel = 0,
            PlayerInfos = { NextPlayer(0), NextPlayer(1) },
        };
        Inputs = new List<PlayerInput>?[Steps];
    }

    public BattleConfig Config { get; }

    /// <summary>By step; none where nobody did anything.</summary>
    public List<PlayerInput>?[] Inputs { get; }

    /// <summary>Plays to the end and keeps the inputs.</summary>
    /// <param name="eagerness">In how many of a thousand steps a player thinks of playing.</param>
    public List<SimulationStepState> Play(Simulator simulator, int eagerness = 100)
    {
        var states = new List<SimulationStepState>();
        while (states.Count < Steps && states is [] or [.., { finished: false }])
        {
            Inputs[states.Count] = NextInputs(states.LastOrDefault(), eagerness);
            states.Add(simulator.Step(Inputs[states.Count], generateState: true)!);
        }

        return states;
    }

    private List<PlayerInput>? NextInputs(SimulationStepState? state, int eagerness)
    {
        var inputs = new List<PlayerInput>();
        for (var team = 0; team < 2; team++)
        {
            if (state?.playerStepState is { } players && random.Next(1000) < eagerness)
                inputs.Add(NextInput(players[team]));
        }

        return inputs.Count == 0 ? null : inputs;
    }

    // Not always a legal one: those must be refused alike everywhere.
    private PlayerInput NextInput(PlayerStepState player) => new()
    {
        PlayerId = player.playerId,
        Type = (PlayerInput.Types.PlayerInputTypes)(random.Next(20) == 0 ? random.Next(3) : 0),
        Value = player.cards.currentCards[random.Next(4)],
        InputId = nextInputId++,
        Position = new Position { X = random.Next(-20, 2000), Y = random.Next(1800) },
    };

    private PlayerInfo NextPlayer(int team)
    {
        var cards = BattleContent.Cards.ToArray();
        random.Shuffle(cards);
        return new PlayerInfo
        {
            PlayerId = players[team],
            Team = team,
            Level = random.Next(1, Definitions.Levels + 1),
            DeckSeed = random.Next(),
            Deck = { cards.Take(8).Select(card => new Card { Type = card, Level = random.Next(1, Definitions.Levels + 1) }) },
        };
    }

    private Guid NextGuid()
    {
        var bytes = new byte[16];
        random.NextBytes(bytes);
        return new Guid(bytes);
    }
}
