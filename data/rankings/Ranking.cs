namespace Simulation.Messages;

// A ranking that holds every entry hands itself out page by page.
public sealed partial class Ranking
{
    public const string GLOBAL_RANKING = "WORLD";

    private Lazy<RankingResult>[]? pages;
    private Dictionary<Guid, int>? positionIndex;

    private IReadOnlyList<IRank> Entries => Type switch
    {
        Types.RankingTypes.Players when Results is not null => Results.Players,
        Types.RankingTypes.Clans when Results is not null => Results.Clans,
        _ => [],
    };

    /// <summary>Lets pages name the asker's own entry. Not while pages are handed out.</summary>
    public void CreatePositionIndex() => positionIndex = Entries.Index().ToDictionary(
        entry => (Guid)entry.Item.Id,
        entry => entry.Index);

    /// <summary>
    /// Null beyond the last page. May be called from several threads; what it returns shares its
    /// entries with this ranking.
    /// </summary>
    /// <param name="id">The asking player, or that player's clan.</param>
    public Ranking? GetPage(int page, Guid id)
    {
        var allPages = LazyInitializer.EnsureInitialized(ref pages, CreatePages);
        if (page < 0 || page >= allPages.Length)
            return null;

        var answer = new Ranking
        {
            Type = Type,
            Category = Category,
            CountryCode = CountryCode,
            Page = page,
            Results = allPages[page].Value,
        };
        if (positionIndex is not null && positionIndex.TryGetValue(id, out var position))
        {
            answer.OwnPlayerRank = Entries[position] as RankPlayer;
            answer.OwnClanRank = Entries[position] as RankClan;
        }

        return answer;
    }

    private Lazy<RankingResult>[] CreatePages()
    {
        var size = ConfigData.config.RankingResultPageSize;
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(size);
        var count = (Entries.Count + size - 1) / size;
        return
        [
            .. Enumerable.Range(0, count).Select(page => new Lazy<RankingResult>(() => CreatePage(page * size, size))),
        ];
    }

    private RankingResult CreatePage(int first, int size) => new()
    {
        Players = { Results.Players.Skip(first).Take(size) },
        Clans = { Results.Clans.Skip(first).Take(size) },
    };
}
