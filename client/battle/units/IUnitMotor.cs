using System.Numerics;
using Simulation.States;

namespace OrvClient.Battles;

/// <summary>How the board shows one unit. Heights and depths are those of the world.</summary>
public interface IUnitMotor
{
    /// <summary>As it was drawn last.</summary>
    UnitStepState State { get; }

    /// <summary>Where its shots leave.</summary>
    float ShotHeight { get; }

    /// <summary>Where it is hit.</summary>
    float HitHeight { get; }

    /// <summary>Who flies is nearer than all that stands.</summary>
    float ZOrder { get; }

    /// <summary>How far it is drawn from its own place, in units of the view; see <see cref="ElbowRoom"/>.</summary>
    Vector2 Aside { get; }

    void Init(
        UnitStepState unit, bool rotate, UnitPrefabData unitPrefabData, UnitSkin unitSkin, PositionTransformer positionTransformer,
        TeamColorPrefabData teamColor, TeamColorPrefabData enemyTeamColor);

    /// <summary>One drawn step.</summary>
    void Step(UnitStepState unit, bool rotate);

    /// <summary>Falls, and is gone when the task ends.</summary>
    Task DieAsync();

    /// <summary>Gone at once.</summary>
    void Destroy();

    /// <summary>The battle is over.</summary>
    void Finish(bool win);
}
