using Simulation.Display;

namespace Simulation.Effects;

public sealed partial class RepeaterParameters : IDisplayInfo
{
    public const int DELAY_MIN = 0;
    public const int EXECUTION_MIN = 1;
    public const int INTERVAL_MIN = 1;

    public const DisplayInfoTypes AVAILABLE_INFOS =
        DisplayInfoTypes.Duration
        | DisplayInfoTypes.Interval
        | DisplayInfoUtils.INFOS_PER_SECOND
        | DisplayInfoUtils.INFOS_OVER_TIME;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var (index, indexNext) = DisplayInfoUtils.GetIndexLevel(level, Interval.Count);
        var interval = Interval[index];
        var intervalNext = Interval[indexNext];
        var executions = Infinite ? 0 : Executions[index];
        var executionsNext = Infinite ? 0 : Executions[indexNext];

        var infos = new List<DisplayInfo>();
        if (!Infinite)
        {
            var duration = executions * interval;
            DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.Duration, duration, executionsNext * intervalNext);
        }

        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.Interval, interval, intervalNext);

        var totals = new DamageAndHealPerSecondsParameters();
        DisplayInfoUtils.AddEffects(infos, EffectDefinitions, level, spawnDeep, inArea, totals);
        DisplayInfoUtils.AddDamageAndHealPerSecond(
            infos, showDisplayInfo, totals, interval, intervalNext, executions, executionsNext);

        // Without an end there is no sum: the caller gets that of one execution.
        if (!Infinite)
            totals.Multiply(executions, executionsNext);
        parameters?.Add(totals);
        return infos;
    }
}
