using Google.Protobuf.Collections;
using Simulation.Display;
using Simulation.Messages;

namespace Simulation.Effects;

public sealed partial class SpawnerParameters : IDisplayInfo
{
    public const int SPAWNTIME_MIN = 0;
    public const int SPAWNUNITS_MIN = 1;
    public const int SPAWNCOUNT_MIN = 1;

    public const DisplayInfoTypes AVAILABLE_INFOS =
        DisplayInfoTypes.UnitList | DisplayInfoTypes.UnitGroup | DisplayInfoTypes.SpawnTime;

    private const int DeepestListing = 1;

    private List<UnitToSpawn>? unitsToSpawn;

    /// <summary>
    /// The units in the order in which they appear. Units of one step receive their ids in this
    /// order, so it decides the battle, ties included. Computed once a definition.
    /// </summary>
    public List<UnitToSpawn> GetUnitsToSpawn() => unitsToSpawn ??= ComputeUnitsToSpawn();

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        // Units may spawn each other in circles.
        if (spawnDeep > DeepestListing)
            return [];

        var infos = new List<DisplayInfo>();
        if (SpawnTime > 0)
            DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.SpawnTime, SpawnTime);

        var units = new List<DisplayInfo>();
        foreach (var unit in Units)
        {
            var (index, indexNext) = DisplayInfoUtils.GetIndexLevel(level, unit.Levels.Count);
            var rows = unit.GetUnitInfo(unit.Levels[index], unit.Levels[indexNext], spawnDeep + 1);
            DisplayInfo.Add(units, showDisplayInfo, DisplayInfoTypes.UnitGroup, rows);
        }

        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.UnitList, units);
        return infos;
    }

    private List<UnitToSpawn> ComputeUnitsToSpawn()
    {
        var queues = new Queue<Queue<UnitToSpawn>>();
        foreach (var unit in Units)
        {
            var sorted = new List<UnitToSpawn>(unit.UnitParameters.Count);
            foreach (var parameters in unit.UnitParameters)
                sorted.Add(new UnitToSpawn(unit.Type, unit.Levels, parameters.Delay, parameters.Position));

            // Not a stable sort: content relies on where it leaves equal steps.
            sorted.Sort((a, b) => a.spawnStep.CompareTo(b.spawnStep));
            queues.Enqueue(new Queue<UnitToSpawn>(sorted));
        }

        while (queues.Count > 1)
            queues.Enqueue(Merge(queues.Dequeue(), queues.Dequeue()));

        return queues.TryDequeue(out var merged) ? [.. merged] : [];
    }

    /// <summary>On equal steps the second queue goes first.</summary>
    private static Queue<UnitToSpawn> Merge(Queue<UnitToSpawn> first, Queue<UnitToSpawn> second)
    {
        var merged = new Queue<UnitToSpawn>(first.Count + second.Count);
        while (first.TryPeek(out var a) && second.TryPeek(out var b))
            merged.Enqueue(a.spawnStep < b.spawnStep ? first.Dequeue() : second.Dequeue());

        foreach (var rest in first.Count > 0 ? first : second)
            merged.Enqueue(rest);
        return merged;
    }

    public sealed class UnitToSpawn(int unitType, RepeatedField<int> levels, int spawnStep, Position offset)
    {
        public readonly int unitType = unitType;
        public readonly RepeatedField<int> levels = levels;
        public readonly int spawnStep = spawnStep;
        public readonly Position offset = offset;
    }
}
