using Server.Accounts;
using Server.Clans;
using Simulation.Messages;
using Simulation.Seasons;
using static Simulation.Messages.Ranking.Types;

namespace Server.Progress;

/// <summary>Who stands where, now and at the end of the last season.</summary>
internal sealed class Rankings(World world, ClanBook clans, Gifts gifts)
{
    /// <summary>
    /// As it stands now, with all who have any trophies, and with the places won since yesterday. Beyond the last page
    /// the answer is an empty one.
    /// </summary>
    public Ranking GetPage(Account account, Ranking request)
    {
        var country = request.Category == RankingCategories.Local ? account.Profile.CountryCode : "";
        var isAboutClans = request.Type == RankingTypes.Clans;
        var ranking = Rank(account => account.Profile.Rating);
        ranking.Category = request.Category;
        ranking.CreatePositionIndex();
        var page = ranking.GetPage(request.Page, isAboutClans ? account.Profile.ClanId : account.Id)
            ?? new Ranking { Type = request.Type, Category = request.Category, CountryCode = country, Page = request.Page, Results = new RankingResult() };
        Compare(page, Rank(RatingYesterday));
        return page;

        Ranking Rank(Func<Account, int> rating) => isAboutClans ? RankClans(country, rating) : RankPlayers(country, rating);
    }

    /// <summary>Players and clans in one, as many as are shown for a season that is over.</summary>
    public Ranking LastSeason()
    {
        var last = SeasonData.Current.SeasonNumber - 1;
        var ranking = RankPlayers("", account => RatingAfter(last, account));
        ranking.Results = new RankingResult
        {
            Players = { ranking.Results.Players.Take(ConfigData.config.RankingPlayers) },
            Clans = { RankClans("", account => RatingAfter(last, account)).Results.Clans.Take(ConfigData.config.RankingClans) },
        };
        return ranking;
    }

    /// <summary>Gives the prize, once a season, to a player who ended it on a place that has one.</summary>
    public bool ClaimAward(Account account, DataMessage request, DataMessage answer)
    {
        var last = account.Season.SeasonNumber - 1;
        return request.Season.SeasonNumber == last && account.Player.SeasonAward != last && Award(account, last);
    }

    /// <summary>What the player has won and not claimed, in seasons that he was there for.</summary>
    public void HandOutAwards(Account account, int until)
    {
        var (player, present) = (account.Player, account.Season.SeasonNumber);
        for (var season = Math.Max(player.SeasonAward + 1, present - 1); season <= Math.Min(present, until); season++)
        {
            Award(account, season);

            // Also without a prize: the places change when others begin later seasons, and nobody may move up then.
            player.SeasonAward = season;
        }
    }

    private bool Award(Account account, int season)
    {
        var place = RankPlayers("", other => RatingAfter(season, other)).Results.Players.ToList().FindIndex(rank => rank.PlayerId == account.Id);
        if (!ConfigData.config.RankingAwards.TryGetValue(place, out var award))
            return false;

        account.Player.SeasonAward = season;
        gifts.Give(account, award.Type, type: 0, award.Amount, account.Profile.ArenaLevel);
        return true;
    }

    /// <summary>A player who hasn't been here since the season ended still has its trophies.</summary>
    private static int RatingAfter(int season, Account account) =>
        account.Season?.SeasonNumber <= season ? account.Profile.Rating : account.Profile.RatingPreviousSeason;

    /// <summary>A player who hasn't been here today still has yesterday's trophies.</summary>
    private int RatingYesterday(Account account)
    {
        var day = (uint)ConfigData.config.DayCycleSeconds;
        return account.Player.NextDayCycleTime == ((world.Seconds / day) + 1) * day ? account.RatingAtDayStart : account.Profile.Rating;
    }

    private static void Compare(Ranking page, Ranking yesterday)
    {
        var places = yesterday.Results.Players.Concat<IRank>(yesterday.Results.Clans).ToDictionary(rank => (Guid)rank.Id, rank => rank.Position);

        foreach (var rank in page.Results.Players.Concat<IRank>(page.Results.Clans).Append(page.OwnPlayerRank).Append(page.OwnClanRank).OfType<IRank>())
        {
            rank.IsNew = !places.TryGetValue(rank.Id, out var place);
            rank.Variation = rank.IsNew ? 0 : place - rank.Position;
        }
    }

    private Ranking RankPlayers(string country, Func<Account, int> rating)
    {
        var ranking = new Ranking { Type = RankingTypes.Players, CountryCode = country, Results = new RankingResult() };
        var ranked = world.Accounts.All
            .Select(account => (Player: account.Profile, Rating: rating(account)))
            .Where(rank => rank.Rating > 0 && (country.Length == 0 || rank.Player.CountryCode == country))
            .OrderByDescending(rank => rank.Rating)
            .ThenBy(rank => rank.Player.ShortId, StringComparer.Ordinal);
        foreach (var (player, points) in ranked)
        {
            ranking.Results.Players.Add(new RankPlayer
            {
                PlayerId = player.PlayerId,
                Rating = points,
                Name = player.Name,
                Level = player.Level,
                ClanName = player.ClanName,
                ClanIcon = player.ClanIcon,
                TeamColor = player.TeamColor,
                Avatar = player.Avatar,
                CountryCode = player.CountryCode,
                PassSeasonNumber = player.PassSeasonNumber,
                Position = ranking.Results.Players.Count + 1,
            });
        }

        return ranking;
    }

    private Ranking RankClans(string country, Func<Account, int> rating)
    {
        var ranking = new Ranking { Type = RankingTypes.Clans, CountryCode = country, Results = new RankingResult() };
        var ranked = clans.All
            .Where(clan => country.Length == 0 || clan.Data.CountryCode == country)
            .Select(clan => (clan.Data, Members: clans.Members(clan).ToArray()))
            .Select(clan => (clan.Data, clan.Members, Rating: clan.Members.Sum(rating)))
            .Where(clan => clan.Rating > 0)
            .OrderByDescending(clan => clan.Rating)
            .ThenBy(clan => clan.Data.ShortId, StringComparer.Ordinal);
        foreach (var (clan, members, total) in ranked)
        {
            ranking.Results.Clans.Add(new RankClan
            {
                ClanId = clan.ClanId,
                Rating = total,
                Name = clan.Name,
                Icon = clan.Icon,
                Members = members.Length,
                CountryCode = clan.CountryCode,
                Position = ranking.Results.Clans.Count + 1,
            });
        }

        return ranking;
    }
}
