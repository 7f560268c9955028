namespace Simulation.States;

/// <param name="elixirPercent">Progress towards the next point, from 0 to 1.</param>
public sealed record PlayerStepState(Guid playerId, int elixir, float elixirPercent)
{
    public PlayerCards cards { get; init; } = PlayerCards.None;
}
