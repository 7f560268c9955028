using Simulation.Messages;
using Simulation.States;
using Simulation.Utils;

namespace Simulation;

/// <summary>
/// One battle, computed step by step (100 ms each) from its configuration and the players' inputs.
/// The same inputs give the same battle on every machine.
/// </summary>
/// <remarks>
/// One thread steps it. Any thread may read the snapshots and, meanwhile, ask
/// <see cref="ValidateInput"/>, <see cref="PositionInRestrictedZone"/>, <see cref="GetValidPosition"/>
/// and <see cref="RotatePosition"/>: they answer for the last snapshot, also while earlier steps are
/// being recomputed.
/// </remarks>
public sealed class Simulator
{
    public Simulator(BattleConfig config) => throw new NotImplementedException();

    public BattleConfig battleConfig { get; } = new();

    /// <summary>The step last computed, -1 before the first.</summary>
    public int CurrentStep { get; private set; } = -1;

    /// <summary>-1 while undecided and after a draw.</summary>
    public int TeamWin { get; private set; } = -1;

    public IReadOnlyDictionary<Guid, PlayerState> playersDictionary { get; } = new Dictionary<Guid, PlayerState>();

    /// <summary>By player, once the battle has ended.</summary>
    public IReadOnlyDictionary<Guid, PlayerResult>? results { get; private set; }

    /// <summary>Back to the moment before step 0.</summary>
    public void Reset() => throw new NotImplementedException();

    /// <summary>Computes the next step.</summary>
    /// <param name="generateState">
    /// False only for steps whose snapshot the caller already holds: they are computed faster, and the
    /// end of the battle goes unnoticed until the next step with a snapshot.
    /// </param>
    public SimulationStepState? Step(IReadOnlyList<PlayerInput>? inputs, bool generateState) =>
        throw new NotImplementedException();

    /// <param name="pendingElixir">What the player has spent on inputs that are still under way.</param>
    public bool ValidateInput(PlayerInput input, int pendingElixir) => throw new NotImplementedException();

    /// <summary>Turns the board by half a turn: what one team sees at a place, the other sees here.</summary>
    public void RotatePosition(ref Vector2i position) => throw new NotImplementedException();

    /// <param name="restricted">Whether the card obeys restricted zones at all.</param>
    public bool PositionInRestrictedZone(bool restricted, Position position, int team) =>
        throw new NotImplementedException();

    /// <summary>Moves a placement to the centre of the nearest cell that allows it, in the player's own view.</summary>
    /// <param name="extraSize">Cells needed free on every side.</param>
    public void GetValidPosition(Position position, int extraSize, int team, bool restricted, bool spell) =>
        throw new NotImplementedException();
}
