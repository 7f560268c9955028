using Server.Accounts;
using Server.Clans;
using Simulation.Messages;
using static Simulation.Messages.Ranking.Types;

namespace Server.Progress;

/// <summary>Who stands where, now and at the end of the last season.</summary>
internal sealed class Rankings(World world, ClanBook clans, ClanHall hall, Gifts gifts)
{
    /// <summary>Beyond the last page the answer is an empty one.</summary>
    public Ranking GetPage(Account account, Ranking request)
    {
        var country = request.Category == RankingCategories.Local ? account.Profile.CountryCode : "";
        var ranking = request.Type == RankingTypes.Clans ? RankClans(country) : RankPlayers(country, player => player.Rating);
        ranking.Category = request.Category;
        ranking.CreatePositionIndex();
        return ranking.GetPage(request.Page, request.Type == RankingTypes.Clans ? account.Profile.ClanId : account.Id)
            ?? new Ranking { Type = request.Type, Category = request.Category, CountryCode = country, Page = request.Page, Results = new RankingResult() };
    }

    public Ranking LastSeason() => RankPlayers("", player => player.RatingPreviousSeason);

    /// <summary>Once a season, for whoever ended it on a place that has a prize.</summary>
    public bool ClaimAward(Account account, DataMessage request, DataMessage answer)
    {
        var last = account.Season.SeasonNumber - 1;
        var place = LastSeason().Results.Players.ToList().FindIndex(rank => rank.PlayerId == account.Id);
        if (request.Season.SeasonNumber != last || account.Player.SeasonAward == last
            || !ConfigData.config.RankingAwards.TryGetValue(place, out var award))
            return false;

        account.Player.SeasonAward = last;
        gifts.Give(account, award.Type, type: 0, award.Amount, account.Profile.ArenaLevel);
        return true;
    }

    private Ranking RankPlayers(string country, Func<ProfileData, int> rating)
    {
        var ranking = new Ranking { Type = RankingTypes.Players, CountryCode = country, Results = new RankingResult() };
        var ranked = world.Accounts.All
            .Select(account => account.Profile)
            .Where(player => rating(player) > 0 && (country.Length == 0 || player.CountryCode == country))
            .OrderByDescending(rating)
            .ThenBy(player => player.ShortId, StringComparer.Ordinal)
            .Take(ConfigData.config.RankingPlayers);
        foreach (var player in ranked)
        {
            ranking.Results.Players.Add(new RankPlayer
            {
                PlayerId = player.PlayerId,
                Rating = rating(player),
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

    private Ranking RankClans(string country)
    {
        var ranking = new Ranking { Type = RankingTypes.Clans, CountryCode = country, Results = new RankingResult() };
        var ranked = clans.All
            .Select(clan => hall.Describe(clan, withMembers: false))
            .Where(clan => country.Length == 0 || clan.CountryCode == country)
            .OrderByDescending(clan => clan.Rating)
            .ThenBy(clan => clan.ShortId, StringComparer.Ordinal)
            .Take(ConfigData.config.RankingClans);
        foreach (var clan in ranked)
        {
            ranking.Results.Clans.Add(new RankClan
            {
                ClanId = clan.ClanId,
                Rating = clan.Rating,
                Name = clan.Name,
                Icon = clan.Icon,
                Members = clan.MemberCount,
                CountryCode = clan.CountryCode,
                Position = ranking.Results.Clans.Count + 1,
            });
        }

        return ranking;
    }
}
