using Simulation.Ids;
using Simulation.Messages;

namespace Content.Progress;

/// <summary>The numbers that client and server share.</summary>
internal static class Config
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    public static ConfigData Build() => new()
    {
        DayCycleSeconds = Day,
        RatingConfig = Rating(),
        DailyChallenges = Challenges.Build(),

        CrownsPerTier = 5,
        SeasonFreeTiers = 8,
        GemPerTier = 15,
        BankGoldTier = 25,
        MaxBankGold = 2000,
        SeasonPassRewardGold = 100,
        ClanSeasonPassRewardSeconds = 7 * Day,
        TierUnlockPattern = { 1 },

        RankingPlayers = 100,
        RankingClans = 100,
        RankingResultPageSize = 20,
        RankingAwards = { [0] = Award(0, 500), [1] = Award(1, 300), [2] = Award(2, 200) },

        CreateClanCost = 500,
        ClanMaxMembers = 50,
        ClanResultPageSize = 20,
        ClanResultMaxPageCount = 10,
        ClanMaxChatMessages = 100,
        ClanMaxChatMessageCharacters = 160,
        ChatMessagesMergeSeconds = 2 * Minute,
        MinimumClanMembershipSeconds = Minute,
        ClanMinCoolDownDonationSeconds = 10 * Minute,
        RequestDonationPeriod = Hour,
        ClanInviteDurationSeconds = 3 * Day,
        ClanMinBroadcastIntervalSeconds = Day,
        ClanMaxSecondsInBlackList = Day,
        ClanMaxRequestJoin = 20,
        ClanMaxInvites = 20,
        InboxMaxTitleCharacters = 40,
        InboxMaxTextCharacters = 400,
        ClanPermissionsByType =
        {
            [(int)ClanMemberTypes.Owner] = new ClanPermissions
            {
                CanPromote = { ClanMemberTypes.Partner, ClanMemberTypes.Elder, ClanMemberTypes.Normal },
                CanDemote = { ClanMemberTypes.Partner, ClanMemberTypes.Elder, ClanMemberTypes.Normal },
                IsUnique = true,
                PreviousRank = ClanMemberTypes.Partner,
                CanSendBroadcast = true,
                CanInvite = true,
                CanEditProfile = true,
                CanRespondRequests = true,
            },
            [(int)ClanMemberTypes.Partner] = new ClanPermissions
            {
                CanPromote = { ClanMemberTypes.Normal },
                CanDemote = { ClanMemberTypes.Elder, ClanMemberTypes.Normal },
                // There is one owner: promoting a partner hands the clan over.
                CanBePromoted = true,
                NextRank = ClanMemberTypes.Owner,
                PreviousRank = ClanMemberTypes.Elder,
                CanSendBroadcast = true,
                CanInvite = true,
                CanEditProfile = true,
                CanRespondRequests = true,
            },
            [(int)ClanMemberTypes.Elder] = new ClanPermissions
            {
                CanDemote = { ClanMemberTypes.Normal },
                CanBePromoted = true,
                NextRank = ClanMemberTypes.Partner,
                PreviousRank = ClanMemberTypes.Normal,
                CanInvite = true,
                CanRespondRequests = true,
            },
            [(int)ClanMemberTypes.Normal] = new ClanPermissions
            {
                CanBePromoted = true,
                NextRank = ClanMemberTypes.Elder,
                PreviousRank = ClanMemberTypes.Normal,
                ExpelledIfDemoted = true,
            },
        },

        ReferrerReward = 50,
        ReferredReward = 50,
        ReferrerRewardLimit = 10,
        RateUsRewardType = ContentTypes.Gems,
        RateUsRewardAmount = 20,
        RateUsResourceType = (int)ResourceTypes.Gem_heap,
        ChangeNamesCostType = ContentTypes.Gems,
        ChangeNameCostAmount = 100,
        ChangeNameResourceType = (int)ResourceTypes.Gem_heap,
        ChangeNamePeriod = 7 * Day,
    };

    /// <summary>
    /// Winning against a stronger player gains more, and losing to one costs less: that is why the ranges of a
    /// loss run backwards. Beginners climb faster than they fall.
    /// </summary>
    private static RatingConfig Rating() => new()
    {
        DeltaFactorWin = 600,
        DeltaFactorLose = 600,
        Zones =
        {
            // The first arena is for learning: a defeat costs little.
            Zone(0, 99, win: Range(30, 45), lose: Range(-5, -10)),
            Zone(100, 499, win: Range(30, 45), lose: Range(-10, -30)),
            Zone(500, 1999, win: Range(25, 45), lose: Range(-10, -30)),
            Zone(2000, int.MaxValue, win: Range(15, 35), lose: Range(-10, -30)),
        },
    };

    private static RatingZone Zone(int from, int to, IntRange win, IntRange lose) => new() { Rating = Range(from, to), Win = win, Lose = lose };

    private static IntRange Range(int min, int max) => new() { Min = min, Max = max };

    private static RankingAward Award(int position, int gems) => new()
    {
        Position = position,
        Amount = gems,
        Type = ContentTypes.Gems,
        ResourceType = (int)Rewards.GemLook(gems),
    };
}
