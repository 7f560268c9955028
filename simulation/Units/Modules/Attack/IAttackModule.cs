namespace Simulation.Units.Modules.Attack;

/// <summary>How a unit attacks. All times are counted in steps.</summary>
internal interface IAttackModule
{
    /// <summary>From one attack to the next.</summary>
    int Interval { get; }

    /// <summary>The attack is heard in this step.</summary>
    bool IsSoundStep { get; }

    /// <summary>Progress of the wind-up from 0 to 1, -1 after it.</summary>
    float PreAttackPercent { get; }

    /// <returns>Whether the unit goes on attacking or moves.</returns>
    UnitStates Step(int currentStep);

    bool IsInRange(ITargetable? target);

    void SetSpeedMultiplier(int percent);

    void Stun();

    UnitSubStates GetSubState();
}
