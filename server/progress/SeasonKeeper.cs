using Google.Protobuf;
using Server.Accounts;
using Server.Content;
using Simulation.Arenas;
using Simulation.Files;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.Utils;
using static Simulation.Messages.EventMessage.Types;

namespace Server.Progress;

/// <summary>Runs the seasons: their end, their tiers and the bonus bank beyond the last one.</summary>
internal sealed class SeasonKeeper(World world, ServedContent content, Leftovers leftovers, Mailbox mailbox)
{
    private const int NoReward = -1;
    private const uint SecondsPerDay = 86400;

    // Seconds that a press may be on its way.
    private const int LongestPress = 30;

    private static SeasonData current => SeasonData.Current;

    private static ConfigData config => ConfigData.config;

    /// <summary>The player's progress at the beginning of the current season.</summary>
    public Season Begin() => new()
    {
        SeasonNumber = current.SeasonNumber,
        Free = new RewardState { LastReward = NoReward, Unlocked = OpenTier() },
        Pass = new RewardState { LastReward = NoReward },
    };

    /// <summary>What a season held or will hold: the variants of the rewards follow each other in a circle.</summary>
    public static IList<SeasonTier> TiersOf(int season)
    {
        var variant = VariantOf(season);
        return [.. SeasonEditorData.Current.TierTemplates.Select(tier => tier.GetReward(variant))];
    }

    /// <summary>Ends what the calendar has ended: several seasons may have passed while nobody played.</summary>
    public void Turn()
    {
        // Not for a mere correction: around midnight, it would end the same season twice.
        if (world.Seconds + SecondsPerDay < current.StartDate)
            GoBack();
        while (world.Seconds >= current.EndDate)
            EndSeason(current.EndDate);

        // Before any player begins the new one.
        leftovers.HandOverSeasons();
    }

    /// <summary>Players who are online get the new season without doing anything.</summary>
    public void CatchUpPlayers()
    {
        foreach (var session in world.Online.Values.Where(session => session.Account!.Season.SeasonNumber != current.SeasonNumber).ToArray())
            CatchUp(session.Account!);
    }

    public void CatchUp(Account account)
    {
        Turn();

        // A clock that was ahead has been set right: the player has been through this season's beginning already.
        account.Season.SeasonNumber = Math.Min(account.Season.SeasonNumber, current.SeasonNumber);
        account.Player.SeasonAward = Math.Min(account.Player.SeasonAward, current.SeasonNumber - 1);
        if (account.Season.SeasonNumber != current.SeasonNumber)
            Reset(account);

        if (OpenTier() <= account.Season.Free.Unlocked)
            return;
        account.Season.Free.Unlocked = OpenTier();
        mailbox.Post(account, new EventMessage { Type = EventMessageTypes.TierUnlocked });
    }

    /// <summary>The next season follows at once, with the next variant of the rewards. Players notice when they next do something.</summary>
    public void EndSeason(uint time)
    {
        Serve(SeasonData.Generate(
            ServedContent.NextVersion(current.Version),
            SeasonEditorData.Current,
            current.Template + 1,
            time,
            current.SeasonNumber + 1,
            Const.SecondsToDateTime(time)));
    }

    public void AddCrowns(Account account, int crowns)
    {
        var season = account.Season;
        var before = season.CurrentTier;
        season.TotalCrowns += crowns;
        for (var tier = Math.Max(before + 1, current.Tiers.Count); tier <= season.CurrentTier && !IsBankFull(); tier++)
            mailbox.Post(account, new EventMessage { Type = EventMessageTypes.BankGoldAcquired });

        bool IsBankFull() => season.BankGold + (Waiting(account) * config.BankGoldTier) >= config.MaxBankGold;
    }

    /// <summary>
    /// False for a moment after a new season has begun for the player, unless he has seen it: a pass or a tier that he buys then is meant
    /// for the old one.
    /// </summary>
    public static bool KnowsSeason(Account account, World world) =>
        account.Events.All(news => news.Type != EventMessageTypes.SeasonReset || !world.IsRecent(news.Date, LongestPress));

    public bool BuyTier(Account account, DataMessage request, DataMessage answer)
    {
        if (!KnowsSeason(account, world) || account.Player.Gems < config.GemPerTier || account.Season.CurrentTier >= account.Season.Free.Unlocked)
            return false;

        account.Player.Gems -= config.GemPerTier;
        AddCrowns(account, config.CrownsPerTier);
        return true;
    }

    public bool ClaimBank(Account account, DataMessage request, DataMessage answer)
    {
        account.Player.Gold += account.Player.AvailableBankGold;
        account.Player.AvailableBankGold = 0;
        return true;
    }

    /// <summary>The player has seen the news. Only now does the gold go into the bank, so that the player can watch it.</summary>
    public bool Acknowledge(Account account, DataMessage request, DataMessage answer)
    {
        var news = account.Events.FirstOrDefault(waiting => waiting.Date == request.EventId);
        if (news == null)
            return true;

        account.Events.Remove(news);
        if (news.Type != EventMessageTypes.BankGoldAcquired)
            return true;

        FillBank(account.Season, 1);
        mailbox.Push(account.Id, account.Update());
        return true;
    }

    /// <summary>The leagues move together: half of what lies above the first one stays.</summary>
    public static int RatingAfterReset(int rating)
    {
        var first = LeagueData.List.Count == 0 ? int.MaxValue : LeagueData.List[0].Trophies;
        return rating <= first ? rating : first + ((rating - first + 1) / 2);
    }

    private static int VariantOf(int season)
    {
        var variants = SeasonEditorData.Current.TierTemplates[0].FreeTemplates.Count;
        var variant = (current.Template + season - current.SeasonNumber) % variants;
        return variant < 0 ? variant + variants : variant;
    }

    private static int Waiting(Account account) => account.Events.Count(news => news.Type == EventMessageTypes.BankGoldAcquired);

    private static void FillBank(Season season, int times) =>
        season.BankGold = Math.Max(season.BankGold, Math.Min(season.BankGold + (times * config.BankGoldTier), config.MaxBankGold));

    /// <summary>The highest tier whose time has come: some are open from the start, the others follow day by day.</summary>
    private int OpenTier()
    {
        var open = config.SeasonFreeTiers;
        var days = (world.Seconds - Math.Min(current.StartDate, world.Seconds)) / SecondsPerDay;
        for (var day = 0; day < days && config.TierUnlockPattern.Count > 0; day++)
            open += config.TierUnlockPattern[day % config.TierUnlockPattern.Count];
        return Math.Min(open, current.Tiers.Count) - 1;
    }

    /// <summary>The clock was ahead and has been set right: the season that it has begun is still to come, and today's runs again.</summary>
    private void GoBack()
    {
        var (today, number) = (world.Now.Date, current.SeasonNumber);
        var end = EndAfter(today);
        for (var next = end; next <= current.StartDate; next = EndAfter(Const.SecondsToDateTime(next)))
            number--;

        var begin = today;
        while (EndAfter(begin.AddDays(-1)) == end)
            begin = begin.AddDays(-1);
        Serve(SeasonData.Generate(
            ServedContent.NextVersion(current.Version), SeasonEditorData.Current, VariantOf(number), Const.DateTimeToSeconds(begin), number, today));

        static uint EndAfter(DateTime day) => SeasonData.EndDateAfter(day, SeasonEditorData.Current);
    }

    private void Serve(SeasonData season) => content.Serve(FileLoadDefinition.seasonData, season.ToByteArray());

    private void Reset(Account account)
    {
        var profile = account.Profile;
        FillBank(account.Season, Waiting(account));
        if (profile.PassSeasonNumber == account.Season.SeasonNumber)
            account.Player.AvailableBankGold += account.Season.BankGold;
        foreach (var old in account.Events.ToArray())
        {
            if (old.Type is EventMessageTypes.BankGoldAcquired or EventMessageTypes.TierUnlocked or EventMessageTypes.SeasonReset)
                account.Events.Remove(old);
        }

        account.Season = Begin();
        profile.RatingPreviousSeason = profile.Rating;
        profile.Rating = RatingAfterReset(profile.Rating);
        profile.RatingMaxCurrentSeason = profile.Rating;
        account.Settle();
        account.Player.ArenaLevelAtSeasonStart = profile.ArenaLevel;
        mailbox.Post(account, new EventMessage { Type = EventMessageTypes.SeasonReset, SeasonNumber = account.Season.SeasonNumber });
    }
}
