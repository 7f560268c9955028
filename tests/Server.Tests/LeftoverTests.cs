using Content;
using Server.Accounts;
using Server.Storage;
using Simulation.Messages;
using Simulation.Seasons;

namespace Server.Tests;

/// <summary>What is earned arrives, also when nobody collects it.</summary>
public sealed class LeftoverTests : IDisposable
{
    private const int Day = 86400;
    private const int HundredGoldFromChests = 7;
    private const int ReachedTier = 5;
    private const int FirstPrize = 500;
    private const int Bank = 700;

    private readonly Place place = new();

    public enum Absences
    {
        None,
        Away,
        ServerOff,
        DiskFull,
    }

    public void Dispose() => place.Dispose();

    [Theory]
    [InlineData(Absences.None)]
    [InlineData(Absences.Away)]
    [InlineData(Absences.ServerOff)]
    [InlineData(Absences.DiskFull)]
    public async Task Two_seasons_take_nothing_from_whoever_collects_nothing(Absences absence)
    {
        using var player = await ReturnWithAsync(Earn);
        var tiers = SeasonData.Current.Tiers.Take(ReachedTier + 1).ToArray();
        var (season, data) = (player.Season.SeasonNumber, player.Data);
        var (gold, gems) = (data.Gold + Sum(ContentTypes.Gold), data.Gems + Sum(ContentTypes.Gems) + 5 + FirstPrize);
        Assert.Contains(tiers, static tier => tier.PassRewards[0].PotentialRewards[0].Content == ContentTypes.Emote);
        if (absence == Absences.Away)
            player.Dispose();
        if (absence == Absences.ServerOff)
        {
            place.Restart(() =>
            {
                place.Clock.Advance(TimeSpan.FromDays(62));
                StarterContent.Write(place.Folder, place.Clock.GetUtcNow().UtcDateTime);
            });
        }
        else
        {
            using var disk = new Database(Path.Combine(place.Folder, "players.db"));
            if (absence == Absences.DiskFull)
                disk.Execute("BEGIN IMMEDIATE");
            for (var month = 0; month < 2; month++)
            {
                place.Server.Execute($"clock {31 * Day}");
                place.Clock.Advance(TimeSpan.FromSeconds(1));
            }

            if (absence == Absences.DiskFull)
                disk.Execute("ROLLBACK");
        }

        using var again = await player.ReturnAsync(place);
        Assert.Equal((season + 2, gems, Bank), (again.Season.SeasonNumber, again.Data.Gems, again.Data.AvailableBankGold));
        Assert.True(again.Data.Gold >= gold);
        Assert.Equal(data.InventoryEmotes.Count + 1, again.Data.InventoryEmotes.Count);
        Assert.Contains(again.Welcome.Inbox.Messages, letter => letter.Clan.Text.Contains("Gems: ", StringComparison.Ordinal));

        // Nobody gets anything twice.
        place.Restart();
        using var last = await again.ReturnAsync(place);
        Assert.Equal((again.Data.Gold, gems), (last.Data.Gold, last.Data.Gems));

        int Sum(ContentTypes content) => tiers
            .SelectMany(static tier => tier.FreeRewards.Concat(tier.PassRewards))
            .Select(static element => element.PotentialRewards[0])
            .Where(reward => reward.Content == content)
            .Sum(static reward => reward.Amount);
    }

    private static void Earn(Account account)
    {
        account.Profile.Rating = 9000;
        account.Profile.PassSeasonNumber = account.Season.SeasonNumber;
        account.Season.TotalCrowns = ReachedTier * ConfigData.config.CrownsPerTier;
        account.Season.BankGold = Bank;
        account.Player.DayCycleStats.ChestGold = 100;
        account.Player.DailyChallengesState.DailyChallenges[0].Id = HundredGoldFromChests;
    }

    private async Task<Player> ReturnWithAsync(Action<Account> change)
    {
        using var player = await Player.SignUpAsync(place);
        place.Edit(player.Id, change);
        return await player.ReturnAsync(place);
    }
}
