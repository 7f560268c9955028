namespace Simulation.Units.Modules.Movement;

/// <summary>Walks for a while, then runs until it hits or is stunned.</summary>
internal sealed class Charge(Unit unit, ChargeParameters parameters, Simulator simulator)
    : Land(unit, parameters.CollisionShape, parameters.WalkVelocity, parameters.Weight, parameters.Radius, simulator)
{
    private readonly int walkingSteps = parameters.WalkSteps;
    private readonly int walkVelocity = parameters.WalkVelocity;
    private readonly int chargeVelocity = parameters.ChargeVelocity;
    private int currentWalkingSteps;

    public bool isCharging { get; private set; }

    public override void Move()
    {
        if (!isCharging && currentWalkingSteps++ >= walkingSteps)
            StartCharging();
        base.Move();
    }

    public void StopCharging()
    {
        isCharging = false;
        currentWalkingSteps = 0;
        Velocity = walkVelocity;
    }

    public override UnitSubStates GetSubState() => isCharging ? UnitSubStates.Charging : UnitSubStates.Moving;

    private void StartCharging()
    {
        isCharging = true;
        Velocity = chargeVelocity;
    }
}
