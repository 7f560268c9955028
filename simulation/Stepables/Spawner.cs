/*
 * Works through a list of units, each with the step in which it is due, and has the simulator
 * create them around the target's position of that moment. Units due in the same step come out
 * together. It is finished when the index reaches the end of the list, so an empty list is
 * finished from the start.
 */
using Simulation.Effects;
using Simulation.Maps;
using Simulation.States;
using Simulation.Utils;

namespace Simulation.Stepables;

/// <summary>Puts the units of a card or effect on the board, one after the other.</summary>
internal sealed class Spawner(
    SpawnerParameters parameters, IPosition target, int team, int level, int inputId, Simulator simulator) : IStepable
{
    private readonly List<SpawnerParameters.UnitToSpawn> unitsToSpawn = parameters.GetUnitsToSpawn();
    private int currentStep;
    private int currentIndex;

    public bool Finished => currentIndex == unitsToSpawn.Count;

    public void Step()
    {
        if (Finished)
            return;

        // The list must be in order of spawnStep: a unit whose step has passed would never match
        // and would hold up those behind it.
        while (!Finished && unitsToSpawn[currentIndex].spawnStep == currentStep)
            Spawn(unitsToSpawn[currentIndex++]);
        currentStep++;
    }

    public FXStepState? GetFXStepState() => null;

    private void Spawn(SpawnerParameters.UnitToSpawn unit) =>
        simulator.GenerateUnit(
            unit.unitType,
            parameters.SpawnTime,
            startInactive: false,
            unit.levels[level - 1],
            team,
            inputId,
            target.Position + Turn(unit.offset.ToVector2i()),
            isTower: false);

    /// <summary>
    /// Without a facing to turn by, the team decides: team 0 keeps (3, 5), the other gets (-3, -5).
    /// </summary>
    private Vector2i Turn(Vector2i offset)
    {
        if (parameters.RelativeToUnitDirection && target.Unit is { } unit)
        {
            var direction = unit.Direction.Normalized100;
            if (direction != Vector2i.zero)
                return PhysicsUtils.Turn(offset, direction);
        }

        return team == 0 ? offset : offset * -1;
    }
}
