using Simulation.Messages;
using Simulation.States;
using Simulation.Units;
using Simulation.Utils;

namespace Simulation.Tests;

/// <summary>A battle whose players hold still while a test puts units on the board.</summary>
internal sealed class Stage
{
    public static readonly Guid[] Players = [new(1, 0, 0, new byte[8]), new(2, 0, 0, new byte[8])];

    /// <param name="deck">Played by both sides; the hand of a deck of four is the deck.</param>
    public Stage(int matchType = BattleContent.NormalMatch, int rating = 1000, params int[] deck)
    {
        BattleContent.Load();
        Simulator = new Simulator(new BattleConfig { MatchType = matchType, PlayerInfos = { Player(0), Player(1) } });

        PlayerInfo Player(int team) => new()
        {
            PlayerId = Players[team],
            Team = team,
            Level = 1,
            // The second is a little stronger.
            Rating = rating + team * 40,
            ArenaLevel = 1,
            NextChest = 3,
            Deck = { deck.Select(card => new Card { Type = card, Level = 1 }) },
        };
    }

    public Simulator Simulator { get; }

    /// <summary>The snapshot of the last step.</summary>
    public SimulationStepState State { get; private set; } = new(-1);

    /// <summary>A unit that acts from the next step on.</summary>
    public Unit Place(int type, int team, int x, int y) =>
        Simulator.GenerateUnit(type, 0, startInactive: false, 1, team, -1, new Vector2i(x, y), isTower: false);

    public SimulationStepState Step(int steps = 1, params PlayerInput[] inputs)
    {
        for (var i = 0; i < steps; i++)
            State = Simulator.Step(i == 0 ? inputs : null, generateState: true)!;
        return State;
    }

    public UnitStepState See(Unit unit) => State.units.Single(state => state.id == unit.Id);

    public static PlayerInput Play(int team, int card, int x = 1000, int y = 900) =>
        new() { PlayerId = Players[team], Value = card, Position = Definitions.At(x, y), InputId = 7 };
}
