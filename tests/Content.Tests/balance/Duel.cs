/*
 * Plays one battle between computer players from start to end. The constructor builds the config
 * and one player per deck from the seed; Fight then steps the simulator and hands the inputs that
 * the players give on one state to the next step. Winner, IsOvertime, Steps and Played describe
 * the whole battle only once Fight has returned.
 */
using Simulation;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Opponent;

namespace Content.Tests.Balance;

/// <summary>A whole battle between two computer players, as fast as it can be computed.</summary>
internal sealed class Duel
{
    /// <summary>
    /// Counted in steps, as Steps is compared with it.
    /// </summary>
    private const int NormalTime = 1800;

    private readonly Simulator simulator;
    private readonly ComputerPlayer[] players;

    /// <param name="level">The level that players see on all cards and towers.</param>
    public Duel(IReadOnlyList<int>[] decks, int level, int seed)
    {
        Decks = decks;
        var config = new BattleConfig();
        for (var team = 0; team < decks.Length; team++)
        {
            // With two decks, no team shares a seed with a team of another battle: battle 3 uses 6
            // and 7, battle 4 uses 8 and 9.
            config.PlayerInfos.Add(new PlayerInfo
            {
                PlayerId = new Guid(team + 1, 0, 0, new byte[8]),
                Team = team,
                Level = level,
                DeckSeed = seed * 2 + team,
                Deck =
                {
                    decks[team].Select(type => new Card
                    {
                        Type = type,
                        Level = RarityData.Data[CardData.Data[type].RarityType].DatabaseLevel(level),
                    }),
                },
            });
        }

        simulator = new Simulator(config);
        players = [.. config.PlayerInfos.Select(player => new ComputerPlayer(simulator, player.PlayerId, Skill.Master, new BattleRandom(seed * 2 + player.Team)))];
    }

    public IReadOnlyList<int>[] Decks { get; }

    /// <summary>How often each card was played, by team.</summary>
    public Dictionary<int, int>[] Played { get; } = [[], []];

    public int Steps { get; private set; }

    public bool IsOvertime => Steps >= NormalTime;

    /// <summary>The team, -1 for a draw.</summary>
    public int Winner => simulator.TeamWin;

    public void Fight()
    {
        var inputs = new List<PlayerInput>();
        for (; ; Steps++)
        {
            var state = simulator.Step(inputs, generateState: true)!;
            // Returning here skips the increment, so the finishing step is not counted: a battle
            // that ends on its first step leaves Steps at 0.
            if (state.finished)
                return;

            // The list is reused, and inputs left in it would be handed in again.
            inputs.Clear();
            for (var team = 0; team < players.Length; team++)
            {
                if (players[team].Play(state) is not { } input)
                    continue;
                inputs.Add(input);
                Played[team][input.Value] = Played[team].GetValueOrDefault(input.Value) + 1;
            }
        }
    }
}
