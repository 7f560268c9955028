/*
 * Ends seasons while rewards lie uncollected, and compares what the player holds at the next login
 * with what was earned. ReturnWithAsync signs a player up, changes the account and logs in again,
 * so each test starts from data that already contains the change. Then seasons end, by the console
 * command, by the clock or during a restart, and another ReturnAsync brings the new data and, in
 * Welcome, the letter that lists what was paid out.
 */
using Content;
using Server.Accounts;
using Server.Storage;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.TrophyRoad;
using static Simulation.Messages.DataMessage.Types;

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
        // Tiers count from 0: crowns for 5 tiers reach tiers 0 to 5, which makes six.
        var tiers = SeasonData.Current.Tiers.Take(ReachedTier + 1).ToArray();
        var (season, data) = (player.Season.SeasonNumber, player.Data);
        var (gold, gems) = (data.Gold + Sum(ContentTypes.Gold), data.Gems + Sum(ContentTypes.Gems) + 5 + FirstPrize);
        // The check for one more emote below rests on this.
        Assert.Contains(tiers, static tier => tier.PassRewards[0].PotentialRewards[0].Content == ContentTypes.Emote);
        if (absence == Absences.Away)
            player.Dispose();
        if (absence == Absences.ServerOff)
        {
            place.Restart(() =>
            {
                // Two months in one leap while no server runs, so both season ends have to be
                // caught up afterwards. The content is written anew for the new date.
                place.Clock.Advance(TimeSpan.FromDays(62));
                StarterContent.Write(place.Folder, place.Clock.GetUtcNow().UtcDateTime);
            });
        }
        else
        {
            using var disk = new Database(Path.Combine(place.Folder, "players.db"));
            // Takes SQLite's write lock at once, so until the ROLLBACK the server can't write, as
            // with a full disk.
            if (absence == Absences.DiskFull)
                disk.Execute("BEGIN IMMEDIATE");
            for (var month = 0; month < 2; month++)
            {
                place.Server.Execute($"clock {31 * Day}");
                // Timers ring for whoever moves this clock, so this second lets those ring that
                // have fallen due in the month.
                place.Clock.Advance(TimeSpan.FromSeconds(1));
            }

            if (absence == Absences.DiskFull)
            {
                // A client asks this before it lets its player in.
                using var stranger = await Player.ConnectAsync(place);
                await stranger.AskAsync(new DataMessage { Type = DataMessageTypes.DataVersion }, DataMessageTypes.DataVersion);
                disk.Execute("ROLLBACK");
            }
        }

        using var again = await player.ReturnAsync(place);
        Assert.Equal((season + 2, gems, Bank), (again.Season.SeasonNumber, again.Data.Gems, again.Data.AvailableBankGold));
        // Only a lower bound, so gold from other sources does no harm; the gems above have to
        // match exactly.
        Assert.True(again.Data.Gold >= gold);
        Assert.Equal(data.InventoryEmotes.Count + 1, again.Data.InventoryEmotes.Count);
        Assert.Contains(again.Welcome.Inbox.Messages, letter => letter.Clan.Text.Contains("Gems: ", StringComparison.Ordinal));

        // Nobody gets anything twice.
        place.Restart();
        using var last = await again.ReturnAsync(place);
        Assert.Equal((again.Data.Gold, gems), (last.Data.Gold, last.Data.Gems));

        // Free and pass rewards both count, because Earn gives the pass of the running season.
        int Sum(ContentTypes content) => tiers
            .SelectMany(static tier => tier.FreeRewards.Concat(tier.PassRewards))
            .Select(static element => element.PotentialRewards[0])
            .Where(reward => reward.Content == content)
            .Sum(static reward => reward.Amount);
    }

    /// <summary>Tiers count from 0. Of a choice, the first.</summary>
    [Theory]
    [InlineData(2, 1, true, "Gems: 10\nEmotes: 1")]
    [InlineData(2, 1, false, "Gems: 10")]
    [InlineData(14, 14, true, "Cards: 2\nFaces: 1")]
    public async Task The_letter_tells_exactly_what_the_last_tier_held(int tier, int claimedForAll, bool hasPass, string text)
    {
        using var player = await ReturnWithAsync(account =>
        {
            account.Profile.PassSeasonNumber = hasPass ? account.Season.SeasonNumber : 0;
            // For tier 2 with 1 claimed, the free and the pass reward of tier 2 are open, or only
            // the free one without a pass. For tier 14 with 14 claimed, only the pass reward is.
            account.Season.TotalCrowns = tier * ConfigData.config.CrownsPerTier;
            (account.Season.Free.LastReward, account.Season.Pass.LastReward) = (claimedForAll, tier - 1);
        });
        var reward = SeasonData.Current.Tiers[tier].PassRewards[0].PotentialRewards[0];
        var first = reward.PickerElements.Count > 0 ? reward.PickerElements[0].PotentialRewards[0] : reward;
        place.Server.Execute("season");

        using var again = await player.ReturnAsync(place);
        Assert.EndsWith($":\n{text}", Assert.Single(again.Welcome.Inbox.Messages).Clan.Text, StringComparison.Ordinal);
        // Without the pass the reward must be missing, hence the comparison with hasPass.
        Assert.Equal(hasPass, first.Content == ContentTypes.Cards ? again.Profile.Cards.ContainsKey(first.Type) : again.Data.InventoryEmotes.Contains(first.Type));
    }

    [Theory]
    [InlineData(3300, "Gold: 1000\nGems: 50\nEmotes: 1")]
    [InlineData(3040, null)]
    public async Task The_road_keeps_waiting_unless_the_new_season_leads_back_behind_a_reward(int trophies, string? text)
    {
        using var player = await ReturnWithAsync(account =>
        {
            account.Profile.Rating = trophies;
            account.Season.Free.LastReward = 0;
            // The index of the last reward below 2800, so the later ones are open up to the
            // player's trophies. With 3300 the season's end pays by letter; with 3040 no letter
            // comes.
            account.Player.TrophyRoadState.LastReward = TrophyRoadData.Current.Rewards.Count(static step => step.Trophies < 2800) - 1;
        });
        place.Server.Execute("season");

        using var again = await player.ReturnAsync(place);
        // No letter gives null, which the second case expects; two letters would throw.
        Assert.Equal(text, again.Welcome.Inbox.Messages.SingleOrDefault()?.Clan.Text.Split(":\n")[1]);
    }

    [Fact]
    public async Task Nobody_moves_up_to_a_prize_when_the_winners_have_gone_on()
    {
        using var late = await ReturnWithAsync(static account =>
        {
            account.Profile.Rating = 6000;
            account.Player.TrophyRoadState.LastReward = TrophyRoadData.Current.Rewards.Count - 1;
        });
        // Leaves before the others come: with 6000 trophies behind 9000, 8000 and 7000, this
        // player is fourth when the first season ends, and nothing may be paid for that later.
        late.Dispose();
        var winners = new List<Player>();
        foreach (var (name, trophies) in new[] { ("Ash", 9000), ("Birch", 8000), ("Cedar", 7000) })
        {
            winners.Add(await Player.SignUpAsync(place, name));
            place.Server.Execute($"give {name} trophies {trophies}");
        }

        for (var season = 0; season < 3; season++)
            place.Server.Execute("season");
        winners.ForEach(static winner => winner.Dispose());

        using var again = await late.ReturnAsync(place);
        Assert.Equal(late.Data.Gems, again.Data.Gems);
    }

    private static void Earn(Account account)
    {
        account.Profile.Rating = 9000;
        account.Profile.PassSeasonNumber = account.Season.SeasonNumber;
        account.Season.TotalCrowns = ReachedTier * ConfigData.config.CrownsPerTier;
        account.Season.BankGold = Bank;
        // The last index: the road has nothing left to pay and can't blur the expected sums.
        account.Player.TrophyRoadState.LastReward = TrophyRoadData.Current.Rewards.Count - 1;
        account.Player.DayCycleStats.ChestGold = 100;
        account.Player.DailyChallengesState.DailyChallenges[0].Id = HundredGoldFromChests;
    }

    private async Task<Player> ReturnWithAsync(Action<Account> change)
    {
        using var player = await Player.SignUpAsync(place);
        place.Edit(player.Id, change);
        // The first connection closes on leaving; the returned player belongs to the caller, who
        // has to dispose of it.
        return await player.ReturnAsync(place);
    }
}
