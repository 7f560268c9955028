using Simulation.Files;
using Simulation.Messages;
using Simulation.Utils;

namespace Simulation.Seasons;

public sealed partial class SeasonData : IVersioned
{
    public const int ID = 18;
    public const string FILE = "seasons.bin";

    private const int DaysPerWeek = 7;

    private static readonly ContentRecord<SeasonData> record = new(nameof(SeasonData));

    /// <summary>Empty, with version -1, before the first load and after a failed one.</summary>
    public static SeasonData Current => record.Current;

    public static void Load(byte[] data) => record.Load(data);

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => record.Load(path + FILE);

    /// <summary>Whether a pass bought in a season holds in the current one.</summary>
    public static bool HasPass(int passSeasonNumber) =>
        Current.Version != -1 && Current.SeasonNumber == passSeasonNumber;

    /// <summary>A season that runs from its start to the next end of a period.</summary>
    public static SeasonData Generate(
        int version,
        SeasonEditorData seasonEditorData,
        int template,
        uint seasonStartDate,
        int seasonNumber,
        DateTime utcNow)
    {
        var variant = template < seasonEditorData.TierTemplates[0].FreeTemplates.Count ? template : 0;
        return new SeasonData
        {
            Version = version,
            Template = variant,
            StartDate = seasonStartDate,
            EndDate = EndDateAfter(utcNow.Date, seasonEditorData),
            SeasonNumber = seasonNumber,
            Tiers = { seasonEditorData.TierTemplates.Select(tier => tier.GetReward(variant)) },
        };
    }

    /// <summary>
    /// The given weekday, from Sunday as 0, in a week of the month of <paramref name="today"/>, from 0
    /// as its first such day. Weeks that the month lacks run on into the next.
    /// </summary>
    public static DateTime NextDay(DateTime today, int dayOfWeek, uint week)
    {
        var first = today.Date.AddDays(1 - today.Day);
        var firstOccurrence = (dayOfWeek - (int)first.DayOfWeek + DaysPerWeek) % DaysPerWeek;
        return first.AddDays(firstOccurrence + (DaysPerWeek * (long)week));
    }

    /// <summary>When the season ends that a day belongs to.</summary>
    public static uint EndDateAfter(DateTime today, SeasonEditorData editor)
    {
        var anchorDay = Const.SecondsToDateTime(editor.StartDate).Date;
        if (anchorDay > today)
            return editor.StartDate;

        return editor.PeriodType switch
        {
            SeasonEditorData.Types.PeriodTypes.NumberOfDays =>
                Const.DateTimeToSeconds(EndOfPeriod(anchorDay, today, editor.PeriodNumber)),
            SeasonEditorData.Types.PeriodTypes.MonthlyOnDayNumber =>
                Const.DateTimeToSeconds(NextDayOfMonth(today, editor.PeriodNumber)),
            SeasonEditorData.Types.PeriodTypes.MonthlyOnDayOfWeek =>
                Const.DateTimeToSeconds(NextWeekdayOfMonth(today, editor.PeriodNumber)),
            _ => 0,
        };
    }

    /// <summary>The rewards of one track: for everybody, or for those with the pass.</summary>
    public IRewardList GetRewardList(bool pass) => new SeasonRewardList(pass, Tiers);

    private static DateTime EndOfPeriod(DateTime anchorDay, DateTime today, uint days)
    {
        ArgumentOutOfRangeException.ThrowIfZero(days);
        var elapsed = (today - anchorDay).Days;
        return anchorDay.AddDays(elapsed - (elapsed % days) + days);
    }

    private static DateTime NextDayOfMonth(DateTime today, uint day)
    {
        if (today.Day < day)
            return today.AddDays(day - today.Day);

        // Where the next month is shorter, its last day stands for today's. That may lead back into this month.
        var end = today.AddMonths(1).AddDays((long)day - today.Day);
        var next = today.AddDays(1 - today.Day).AddMonths(1);
        return end < next ? next.AddDays((long)day - 1) : end;
    }

    private static DateTime NextWeekdayOfMonth(DateTime today, uint period)
    {
        var dayOfWeek = (int)(period % DaysPerWeek);
        var week = period / DaysPerWeek;
        var end = NextDay(today, dayOfWeek, week);
        return today < end ? end : NextDay(today.AddMonths(1), dayOfWeek, week);
    }
}
