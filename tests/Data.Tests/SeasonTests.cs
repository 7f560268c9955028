/*
 * Covers how SeasonData generates a season from editor data and decides whether a pass holds.
 * Generate turns the period settings into an end date and picks one reward variant per tier; the
 * rewards are then read through GetRewardList. The pass checks depend on the season loaded into
 * static state, so loading comes first.
 */
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.Utils;
using static Simulation.Seasons.SeasonEditorData.Types;

namespace Data.Tests;

public class SeasonTests
{
    /// <summary>
    /// Day counts run from StartDate: twice 28 days after January 1 is February 26, and on January
    /// 29 the next period is already running. Ends fall at midnight although the start is at 06:00;
    /// the day before the start returns the start itself, time included. Day-of-week 7 lands on the
    /// second Sunday and 3 on the first Wednesday, in line with week * 7 + weekday, counting Sunday
    /// as 0.
    /// </summary>
    [Theory]
    [InlineData(PeriodTypes.NumberOfDays, 28, "2024-02-10", "2024-02-26")]
    [InlineData(PeriodTypes.NumberOfDays, 28, "2024-01-29", "2024-02-26")]
    [InlineData(PeriodTypes.NumberOfDays, 28, "2024-01-01", "2024-01-29")]
    [InlineData(PeriodTypes.MonthlyOnDayNumber, 15, "2024-03-10", "2024-03-15")]
    [InlineData(PeriodTypes.MonthlyOnDayNumber, 15, "2024-03-15", "2024-04-15")]
    [InlineData(PeriodTypes.MonthlyOnDayNumber, 15, "2024-01-31", "2024-02-13")]
    [InlineData(PeriodTypes.MonthlyOnDayNumber, 1, "2027-01-31", "2027-02-01")]
    [InlineData(PeriodTypes.MonthlyOnDayNumber, 1, "2027-01-29", "2027-02-01")]
    [InlineData(PeriodTypes.MonthlyOnDayOfWeek, 7, "2024-03-05", "2024-03-10")]
    [InlineData(PeriodTypes.MonthlyOnDayOfWeek, 7, "2024-03-10", "2024-04-14")]
    [InlineData(PeriodTypes.MonthlyOnDayOfWeek, 3, "2024-03-01", "2024-03-06")]
    [InlineData(PeriodTypes.NumberOfDays, 28, "2023-12-31", "2024-01-01 06:00")]
    public void Ends_with_the_running_period(PeriodTypes type, uint number, string today, string end)
    {
        var editor = new SeasonEditorData
        {
            StartDate = Const.DateTimeToSeconds(Utc("2024-01-01 06:00")),
            PeriodType = type,
            PeriodNumber = number,
            TierTemplates = { new SeasonTierTemplate { FreeTemplates = { Variant(1) }, PassTemplates = { Variant(2) } } },
        };

        // Adding 13 hours puts the clock past a midnight boundary on the same day, so March 15
        // gives April 15.
        var season = SeasonData.Generate(1, editor, template: 0, seasonStartDate: 0, seasonNumber: 1, Utc(today).AddHours(13));

        Assert.Equal(Utc(end), Const.SecondsToDateTime(season.EndDate));
    }

    [Theory]
    [InlineData(1, 1, 11)]
    [InlineData(2, 0, 10)]
    public void Takes_one_variant_of_every_tier(int template, int taken, int reward)
    {
        var tier = new SeasonTierTemplate
        {
            FreeTemplates = { Variant(10), Variant(11) },
            PassTemplates = { Variant(20), Variant(21) },
        };
        var editor = new SeasonEditorData { TierTemplates = { tier, tier }, PeriodNumber = 1 };

        var season = SeasonData.Generate(1, editor, template, 0, 1, Utc("2024-01-01"));
        // This edit must leave the template's Amount at 0, so the generated rewards have to be
        // copies.
        season.Tiers[0].FreeRewards[0].PotentialRewards[0].Amount = 99;

        // The template number wraps at the variant count: 2 with two variants takes index 0.
        Assert.Equal(taken, season.Template);
        var free = season.GetRewardList(pass: false);
        var pass = season.GetRewardList(pass: true);
        Assert.Equal(reward, free.GetElements(1)[0].PotentialRewards[0].Type);
        Assert.Equal(reward + 10, pass.GetElements(1)[0].PotentialRewards[0].Type);
        Assert.Equal(0, tier.FreeTemplates[taken].Elements[0].PotentialRewards[0].Amount);
        Assert.Equal([false, true, true, false], new[] { -1, 0, 1, 2 }.Select(free.IsValid));
    }

    [Fact]
    public void A_pass_holds_in_its_own_season_only()
    {
        Given.Season(5);
        Assert.Equal([false, true, false], new[] { 4, 5, 0 }.Select(SeasonData.HasPass));
        Assert.True(new Chat { PassSeasonNumber = 4, TargetPassSeasonNumber = 5 } is { HasPass: false, TargetHasPass: true });

        // Load must not throw for a missing folder, and number 0 must not count as a pass
        // afterwards.
        SeasonData.Load("/no such folder/");
        Assert.False(SeasonData.HasPass(0));
    }

    private static RewardElementTemplate Variant(int reward) => new()
    {
        Elements = { new RewardElement { PotentialRewards = { new PotentialReward { Type = reward } } } },
    };

    /// <summary>
    /// Parse leaves the kind unspecified; SpecifyKind marks the value as UTC without shifting it,
    /// so results don't depend on the local time zone.
    /// </summary>
    private static DateTime Utc(string text) =>
        DateTime.SpecifyKind(DateTime.Parse(text, System.Globalization.CultureInfo.InvariantCulture), DateTimeKind.Utc);
}
