/*
 * Turns the type in a definition into a new module and hands it the parameters that belong to that
 * type. A type without a case throws, so a new module needs its case here. The order matters for a
 * unit: its movement has to be created and stored in it before its attack, because a charge attack
 * works on that same movement object.
 */
using Simulation.Units.Modules.Attack;
using Simulation.Units.Modules.Movement;
using Simulation.Units.Modules.Targeting;

namespace Simulation.Units.Modules;

/// <summary>Gives a unit the ways to move, choose and attack that its definition names.</summary>
internal static class ModuleFactory
{
    /// <summary>
    /// Charge reads a parameter block of its own while the others share one, so a definition must
    /// fill the block that its type reads.
    /// </summary>
    public static IMovementModule CreateMovement(MovementDefinition definition, Unit unit, Simulator simulator) =>
        definition.Type switch
        {
            MovementDefinition.Types.MovementModules.Land => new Land(unit, definition.MovementParameters, simulator),
            MovementDefinition.Types.MovementModules.Building =>
                new Movement.Building(unit, definition.MovementParameters),
            MovementDefinition.Types.MovementModules.Air => new Air(unit, definition.MovementParameters, simulator),
            MovementDefinition.Types.MovementModules.Charge => new Charge(unit, definition.ChargeParameters, simulator),
            _ => throw new NotImplementedException($"Movement Module not implemented: {definition.Type}"),
        };

    /// <summary>
    /// Two types lead to the same class with the same arguments, so any difference between such
    /// units has to come from their targeting parameters.
    /// </summary>
    public static ITargetingModule CreateTargeting(TargetingDefinition definition, Unit unit, Simulator simulator) =>
        definition.Type switch
        {
            TargetingDefinition.Types.TargetingModules.AllWithWaypoints =>
                new AllWithWaypoint(unit, definition.TargetingParameters, simulator),
            TargetingDefinition.Types.TargetingModules.Building or TargetingDefinition.Types.TargetingModules.NoWaypoints =>
                new NoWaypoints(unit, definition.TargetingParameters, simulator),
            _ => throw new NotImplementedException($"Targeting Module not implemented: {definition.Type}"),
        };

    /// <summary>
    /// The unit's level and team must be set by now, since attacks build their effects from them,
    /// and SpecialProc also reads the position. The cast ties ChargeAttack to a Charge movement: a
    /// unit that moves by Land would throw an InvalidCastException here.
    /// </summary>
    public static IAttackModule CreateAttack(AttackDefinition definition, Unit unit, Simulator simulator) =>
        definition.Type switch
        {
            AttackDefinition.Types.AttackModules.Normal => new Normal(unit, definition.NormalParameters, simulator),
            AttackDefinition.Types.AttackModules.SpecialProc =>
                new SpecialProc(unit, definition.SpecialProcParameters, simulator),
            AttackDefinition.Types.AttackModules.Accelerating =>
                new Accelerating(unit, definition.AcceleratingParameters, simulator),
            AttackDefinition.Types.AttackModules.ChargeAttack =>
                new ChargeAttack(unit, (Charge)unit.Movement, definition.ChargeAttackParameters, simulator),
            _ => throw new NotImplementedException($"Attack Module not implemented: {definition.Type}"),
        };
}
