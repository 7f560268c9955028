using Simulation.Display;
using Simulation.Units;
using Simulation.Units.Modules;
using static Simulation.Units.Modules.MovementDefinition.Types;

namespace Content.Battle;

/// <summary>How a unit takes up room and gets about. Speeds are hundredths of a cell a step.</summary>
internal sealed record Body(UnitCategories Categories, MovementDefinition Movement)
{
    public static Body Walks(int speed, int size, int weight) =>
        new(UnitCategories.Land, Move(MovementModules.Land, speed, size, weight));

    public static Body Flies(int speed, int size, int weight) =>
        new(UnitCategories.Fly, Move(MovementModules.Air, speed, size, weight));

    public static Body Stands(int size) =>
        new(UnitCategories.Building, Move(MovementModules.Building, 0, size, weight: 1000));

    public static Body IsTower(int size) => Stands(size) with { Categories = UnitCategories.Building | UnitCategories.Towers };

    /// <summary>Lies in the grass: nobody aims at it, and feet go over it. Only what hits a whole area finds it.</summary>
    public static Body Lurks(int size) =>
        new(UnitCategories.Land | UnitCategories.NoTarget | UnitCategories.NoHeal, Move(MovementModules.Building, 0, size, weight: 1));

    /// <summary>Walks, and after a run-up charges until it hits.</summary>
    public static Body Charges(int speed, int charge, int runUp, int size, int weight) => new(UnitCategories.Land, new MovementDefinition
    {
        Type = MovementModules.Charge,
        ChargeParameters = new ChargeParameters
        {
            CollisionShape = CollisionShape.Circle,
            WalkVelocity = speed,
            ChargeVelocity = charge,
            WalkSteps = runUp,
            Radius = size,
            Weight = weight,
        },
        ShowDisplayInfo = (long)(DisplayInfoTypes.NormalMovementGroup | DisplayInfoTypes.ChargeMovementGroup | DisplayInfoTypes.MovementSpeed),
    });

    private static MovementDefinition Move(MovementModules type, int speed, int size, int weight) => new()
    {
        Type = type,
        MovementParameters = new MovementParameters
        {
            CollisionShape = CollisionShape.Circle,
            Velocity = speed,
            Radius = size,
            Weight = weight,
        },
        ShowDisplayInfo = (long)(DisplayInfoTypes.NormalMovementGroup | DisplayInfoTypes.MovementSpeed),
    };
}
