using Server.Accounts;
using Server.Store;
using Simulation.Chests;
using Simulation.Messages;
using Simulation.Utils;

namespace Server.Progress;

/// <summary>Brings a player up to the present: what time alone changes happens here, before anything else does.</summary>
internal sealed class DayKeeper(World world, StoreKeeper store, SeasonKeeper seasons, Leftovers leftovers)
{
    public void CatchUp(Account account)
    {
        ForgetFuture(account);
        GiveFreeChests(account.Player);
        account.Player.CheckEnqueuedChests(world.Now, payToOpen: false, slotToOpen: -1);
        seasons.CatchUp(account);
        var length = (uint)ConfigData.config.DayCycleSeconds;
        var today = world.Seconds / length;
        if (account.Player.NextDayCycleTime != (today + 1) * length)
            BeginDay(account, today, length);
        account.Settle();
    }

    /// <summary>Times in the future are from a clock that was ahead. The player would have to wait for as long as it was wrong.</summary>
    private void ForgetFuture(Account account)
    {
        var (player, now) = (account.Player, world.Seconds);
        account.Profile.ClanJoinDate = Math.Min(account.Profile.ClanJoinDate, now);
        player.RegisterDate = Math.Min(player.RegisterDate, now);
        player.FreeChestNextTime = Math.Min(player.FreeChestNextTime, now);
        player.LastDonationRequest = Math.Min(player.LastDonationRequest, now);
        player.LastChangeName = Math.Min(player.LastChangeName, now);
        foreach (var slot in player.Slots)
            slot.StartedOpening = Math.Min(slot.StartedOpening, now);
        foreach (var product in account.Store.Products.Values)
            (product.LastOpen, product.StartDisplay) = (Math.Min(product.LastOpen, now), Math.Min(product.StartDisplay, now));
    }

    private void GiveFreeChests(PlayerData player)
    {
        var period = (uint)Math.Max(1, ChestData.SecondsBetweenFreeChests);
        while (player.FreeChestAmount < Const.MAX_FREE_CHESTS && world.Seconds >= player.FreeChestNextTime + period)
        {
            player.FreeChestAmount++;
            player.FreeChestNextTime += period;
        }
    }

    private void BeginDay(Account account, uint today, uint length)
    {
        var (player, profile) = (account.Player, account.Profile);
        leftovers.HandOverDay(account);
        profile.WeekDonations = account.WeekDonationsAt(world.Seconds);
        player.NextDayCycleTime = (today + 1) * length;
        account.RatingAtDayStart = profile.Rating;
        player.DayCycleStats = new DayCycleStatsState();
        player.DonationState = new DonationState();
        profile.DayDonations = 0;
        profile.ClanLastDayReset = today * length;
        player.DailyChallengesState = new DailyChallengesState { DailyChallenges = { DrawChallenges(account) } };
        store.BeginDay(account);
    }

    private IEnumerable<DailyChallenge> DrawChallenges(Account account)
    {
        PotentialChallenge[] fitting =
        [
            .. ConfigData.config.DailyChallenges?.PotentialChallenges.Values
                .Where(challenge => ConditionEvaluator.Evaluate(challenge, account.Player, account.Profile, world.Now)) ?? [],
        ];
        world.Random.Shuffle(fitting);
        return fitting.Take(Const.MAX_DAILY_CHALLENGERS).Select(challenge => new DailyChallenge
        {
            Id = challenge.Id,
            Type = (int)challenge.Type,
            Active = true,
        });
    }
}
