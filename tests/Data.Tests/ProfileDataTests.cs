/*
 * Covers the emblem, clan and pass values that a profile derives from its stored fields. The pass
 * check compares the profile with the season held in static SeasonData, so each step loads the
 * season state it needs first.
 */
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.Utils;

namespace Data.Tests;

public class ProfileDataTests
{
    /// <summary>
    /// The emblem is icon * 100 + color: 12 and 3 make 1203. Splitting truncates toward zero, so
    /// -105 gives -1 and -5.
    /// </summary>
    [Theory]
    [InlineData(1203, 12, 3)]
    [InlineData(7, 0, 7)]
    [InlineData(-105, -1, -5)]
    public void One_number_holds_the_emblem(int clanIcon, int icon, int color)
    {
        var profile = new ProfileData { ClanIcon = clanIcon };
        var player = new PlayerInfo();
        player.SetEmblem(icon, color);

        Assert.Equal((icon, color), (profile.EmblemIcon, profile.EmblemColor));
        Assert.Equal(clanIcon, player.ClanIcon);
    }

    [Fact]
    public void Joins_and_leaves_a_clan()
    {
        var clan = new ClanData { ClanId = Guid.NewGuid(), Name = "Wolves", Icon = 1203 };
        var profile = new ProfileData { WeekDonations = 4, DayDonations = 5 };

        profile.SetClan(clan, Const.SecondsToDateTime(70));
        // Comparing the whole profile also proves that WeekDonations falls from 4 to 0 while
        // DayDonations stays 5.
        Assert.Equal(
            new ProfileData
            {
                ClanId = clan.ClanId,
                ClanName = "Wolves",
                ClanIcon = 1203,
                ClanMemberType = ClanMemberTypes.Normal,
                ClanJoinDate = 70,
                ClanLastDemote = 70,
                ClanLastPromote = 70,
                DayDonations = 5,
            },
            profile);

        profile.LeaveClan();
        Assert.True(profile.ClanId.IsEmpty);
        Assert.Equal(("", 0, ClanMemberTypes.Owner), (profile.ClanName, profile.ClanIcon, profile.ClanMemberType));
        Assert.Equal(5, profile.DayDonations);
    }

    [Fact]
    public void The_pass_holds_for_its_season_only()
    {
        // The length after 0x0A never ends, so these bytes can't be parsed. Load must not throw,
        // and the unset pass number must not count as a pass.
        SeasonData.Load([0x0A, 0xFF]);
        Assert.False(new ProfileData().HasPass);

        Given.Season(4);
        Assert.Equal([false, true], new[] { 3, 4 }.Select(season => new ProfileData { PassSeasonNumber = season }.HasPass));
    }
}
