using Google.Protobuf.Collections;
using Simulation.Effects;
using Simulation.Units.Modules;

namespace Simulation.Display;

public static class DisplayInfoUtils
{
    public const DisplayInfoTypes INFOS_PER_SECOND =
        DisplayInfoTypes.DamagePerSecond
        | DisplayInfoTypes.HealPerSecond
        | DisplayInfoTypes.DamagePerSecondToTower
        | DisplayInfoTypes.HealPerSecondToTower;

    public const DisplayInfoTypes INFOS_OVER_TIME =
        DisplayInfoTypes.DamageOverTime
        | DisplayInfoTypes.HealOverTime
        | DisplayInfoTypes.DamageOverTimeToTower
        | DisplayInfoTypes.HealOverTimeToTower;

    private const float StepsPerSecond = 10f;

    /// <summary>
    /// Where a list of values per level holds this level and the next. The last level is its own next.
    /// </summary>
    public static (int Index, int IndexNext) GetIndexLevel(int level, int max) => (level - 1, Math.Min(level, max - 1));

    /// <summary>The rows of inner effects, each with its own mask.</summary>
    public static void AddEffects(
        List<DisplayInfo> infos,
        RepeatedField<EffectDefinition> effects,
        int level,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        foreach (var effect in effects)
        {
            var show = (DisplayInfoTypes)effect.ShowDisplayInfo;
            if (effect.GetIDisplayInfo() is { } listing)
                infos.AddRange(listing.GetInfo(level, show, spawnDeep, inArea, parameters));
        }
    }

    /// <summary>
    /// The rows of an attack: its range, its pace with what else its kind tells of it, its effects, and
    /// what they do in a second.
    /// </summary>
    public static List<DisplayInfo> ListAttack(
        IAttackParameters attack,
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        params ReadOnlySpan<(DisplayInfoTypes Type, int Value)> furtherPace)
    {
        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.AttackRange, attack.Radius);
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.AttackSpeed, attack.Interval);
        foreach (var (type, value) in furtherPace)
            DisplayInfo.Add(infos, showDisplayInfo, type, value);

        var totals = new DamageAndHealPerSecondsParameters();
        AddEffects(infos, attack.EffectDefinitionsTarget, level, spawnDeep, inArea, totals);
        AddEffects(infos, attack.EffectDefinitionsOrigin, level, spawnDeep, inArea, totals);
        AddDamageAndHealPerSecond(infos, showDisplayInfo, totals, attack.Interval, attack.Interval, 0, 0);
        return infos;
    }

    /// <param name="infos">Receives the rows.</param>
    /// <param name="showDisplayInfo">The rows to show.</param>
    /// <param name="totals">What one execution does.</param>
    /// <param name="interval">Steps between executions.</param>
    /// <param name="intervalNextLevel">The same at the next level.</param>
    /// <param name="execution">Number of executions, 0 for an effect without end.</param>
    /// <param name="executionNext">The same at the next level.</param>
    public static void AddDamageAndHealPerSecond(
        List<DisplayInfo> infos,
        DisplayInfoTypes showDisplayInfo,
        DamageAndHealPerSecondsParameters totals,
        int interval,
        int intervalNextLevel,
        int execution,
        int executionNext)
    {
        if (interval == 0 && intervalNextLevel == 0)
            return;

        if (totals.totalDamage != 0 || totals.totalDamageNext != 0)
        {
            AddOverTime(DisplayInfoTypes.DamageOverTime, totals.totalDamage, totals.totalDamageNext);
            AddOverTime(DisplayInfoTypes.DamageOverTimeToTower, totals.totalDamageToTower, totals.totalDamageNextToTower);
            AddPerSecond(DisplayInfoTypes.DamagePerSecond, totals.totalDamage, totals.totalDamageNext);
            AddPerSecond(DisplayInfoTypes.DamagePerSecondToTower, totals.totalDamageToTower, totals.totalDamageNextToTower);
        }

        if (totals.totalHeal != 0 || totals.totalHealNext != 0)
        {
            AddOverTime(DisplayInfoTypes.HealOverTime, totals.totalHeal, totals.totalHealNext);
            AddOverTime(DisplayInfoTypes.HealOverTimeToTower, totals.totalHealToTower, totals.totalHealNextToTower);
            AddPerSecond(DisplayInfoTypes.HealPerSecond, totals.totalHeal, totals.totalHealNext);
            AddPerSecond(DisplayInfoTypes.HealPerSecondToTower, totals.totalHealToTower, totals.totalHealNextToTower);
        }

        void AddOverTime(DisplayInfoTypes type, int total, int totalNext)
        {
            if ((execution != 0 || executionNext != 0) && (total != 0 || totalNext != 0))
                DisplayInfo.Add(infos, showDisplayInfo, type, execution * total, executionNext * totalNext);
        }

        void AddPerSecond(DisplayInfoTypes type, int total, int totalNext)
        {
            if (total != 0 || totalNext != 0)
                DisplayInfo.Add(infos, showDisplayInfo, type, Rate(total, interval), Rate(totalNext, intervalNextLevel));
        }
    }

    /// <summary>In single precision, as players know the figures: 120 every 12 steps shows as 99.</summary>
    private static int Rate(int total, int interval) => interval == 0 ? 0 : (int)(total / (interval / StepsPerSecond));
}
