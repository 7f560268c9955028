namespace Simulation.Rules;

/// <summary>Changes the players before the battle begins.</summary>
internal interface IRule
{
    void Apply(PlayerState[] players);
}
