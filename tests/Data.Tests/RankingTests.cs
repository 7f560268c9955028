/*
 * Checks how a Ranking is cut into pages and how the asker's own rank is attached to them. The
 * page size comes from the static configuration set in the constructor, which xUnit runs before
 * each test case. GetPage finds an own rank only after CreatePositionIndex has run.
 */
using Simulation.Messages;
using static Simulation.Messages.Ranking.Types;

namespace Data.Tests;

public class RankingTests
{
    public RankingTests() => Given.Config(new ConfigData { RankingResultPageSize = 10 });

    [Theory]
    [InlineData(RankingTypes.Players)]
    [InlineData(RankingTypes.Clans)]
    public void Hands_out_25_ranks_in_pages_of_10_with_the_asker_s_own(RankingTypes type)
    {
        var ids = Enumerable.Range(0, 25).Select(_ => Guid.NewGuid()).ToArray();
        var ranking = new Ranking { Type = type, CountryCode = "ES", Results = new RankingResult() };
        if (type == RankingTypes.Players)
            ranking.Results.Players.Add(ids.Select(id => new RankPlayer { PlayerId = id }));
        else
            ranking.Results.Clans.Add(ids.Select(id => new RankClan { ClanId = id }));

        Assert.Null(Own(ranking.GetPage(0, ids[24])));
        ranking.CreatePositionIndex();
        var pages = Enumerable.Range(0, 4).Select(page => ranking.GetPage(page, ids[24])).ToArray();

        // A missing page turns the sum into null, so page 3, past the last of the 25 ranks, must
        // be null and not an empty page.
        Assert.Equal([10, 10, 5, null], pages.Select(page => page?.Results.Players.Count + page?.Results.Clans.Count));
        // The asker is 25th, on page 2, yet page 0 carries the own rank.
        Assert.Equal(ids[24], Own(pages[0])?.Id.Guid);
        Assert.Equal((type, 2, "ES"), (pages[2]!.Type, pages[2]!.Page, pages[2]!.CountryCode));
        // Askers share the same results instance, so changing it for one would change it for the
        // others.
        Assert.Same(pages[1]!.Results, ranking.GetPage(1, Guid.Empty)!.Results);
        Assert.Null(ranking.GetPage(-1, Guid.Empty));

        static IRank? Own(Ranking? page) => (IRank?)page?.OwnPlayerRank ?? page?.OwnClanRank;
    }

    [Fact]
    public void An_empty_ranking_has_no_pages() => Assert.Null(new Ranking().GetPage(0, Guid.Empty));
}
