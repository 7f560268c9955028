namespace Simulation.Utils;

/// <summary>The outcome of a battle for one player.</summary>
public enum BattleResults
{
    Win = 0,
    Draw = 1,
    Lose = 2,
}
