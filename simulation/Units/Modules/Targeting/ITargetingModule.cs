namespace Simulation.Units.Modules.Targeting;

/// <summary>Chooses what a unit heads for.</summary>
internal interface ITargetingModule
{
    ITargetable? GetTarget();
}
