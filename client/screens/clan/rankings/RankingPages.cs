using Engine;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Messages;
using static Simulation.Messages.Ranking.Types;

namespace OrvClient.UI;

/// <summary>Rankings with made-up players.</summary>
internal static class RankingPages
{
    private static readonly string[] names = ["Ash", "Saffron", "Quill", "Juniper", "Marlow", "Tansy", "Hazel", "Old Moss", "Rook", "Fern"];
    private static readonly string[] clanNames = ["Fox & Friends", "Lanterns", "Stone Bridge", "Sun Seekers", "Hedgehogs", "Harbour 9", "", "Muddy Paws", "Keepers", "Moonshine"];

    public static readonly (string Name, Func<Node> Build)[] All =
    [
        ("Rankings", Rankings),
        ("Season winners", static () => new Shown<CanvasSeasonWinners>(new(), static _ =>
        {
            Remember(ownPlace: 3);
            SampleGame.Update(MessageTypes.ShowSeasonWinners);
        })),
        ("Season reward", static () => new Shown<CanvasSeasonWinnersReward>(new(), static _ =>
        {
            Remember(ownPlace: 3);
            SampleGame.Update(MessageTypes.LoginSucceeded);
        })),
    ];

    /// <summary>Answers for rankings as the server does, page by page.</summary>
    public static Ranking Page(RankingTypes type, RankingCategories category, int page, int ownPlace)
    {
        var size = ConfigData.config.RankingResultPageSize;
        var answer = new Ranking { Type = type, Category = category, Page = page, Results = new RankingResult() };
        for (var i = page * size; i < Math.Min((page + 1) * size, 90); i++)
        {
            if (type == RankingTypes.Players)
                answer.Results.Players.Add(Player(i + 1, isOwn: i + 1 == ownPlace));
            else
                answer.Results.Clans.Add(Clan(i + 1));
        }

        if (type == RankingTypes.Players)
            answer.OwnPlayerRank = Player(ownPlace, isOwn: true);
        return answer;
    }

    /// <summary>Puts the player among the winners of the last season.</summary>
    public static void Remember(int ownPlace)
    {
        var ranking = Page(RankingTypes.Players, RankingCategories.World, 0, ownPlace);
        ranking.Results.Clans.Add(Page(RankingTypes.Clans, RankingCategories.World, 0, 0).Results.Clans);
        ServiceProvider.userHistory.seasonRanking.Set(ranking, ServiceProvider.gameService.Season.SeasonNumber - 1);
    }

    private static Node Rankings()
    {
        SampleGame.Current.Answer("GetRankings", static asked =>
            SampleGame.Update(MessageTypes.Ranking, Page((RankingTypes)asked[0]!, (RankingCategories)asked[1]!, (int)asked[2]!, ownPlace: 61)));
        return new Shown<CanvasRanking>(new CanvasRanking().Fill(top: 92, bottom: 120), static ranking => ranking.Show());
    }

    private static RankPlayer Player(int place, bool isOwn) => new()
    {
        PlayerId = isOwn ? ServiceProvider.gameService.ProfileData.PlayerId : Guid.NewGuid(),
        Name = names[place % names.Length],
        Rating = 4900 - place * 23,
        Level = 13 - place % 4,
        Avatar = (int)AvatarTypes.Archer,
        TeamColor = place % 5,
        ClanName = clanNames[place % clanNames.Length],
        ClanIcon = place % 7 * 100 + place % 8,
        CountryCode = place % 2 == 0 ? "IE" : "JP",
        Variation = place % 5 - 2,
        IsNew = place % 11 == 0,
        Position = place,
    };

    private static RankClan Clan(int place) => new()
    {
        ClanId = Guid.NewGuid(),
        Name = clanNames[place % clanNames.Length] is { Length: > 0 } name ? name : "Paws",
        Icon = place % 7 * 100 + place % 8,
        Rating = 78888 - place * 410,
        Members = 50 - place % 9,
        Variation = place % 5 - 2,
        Position = place,
    };
}
