using Simulation.Arenas;
using Simulation.Ids;
using Simulation.Messages;

namespace Content.Progress;

/// <summary>The ladder: six arenas, and above them the leagues.</summary>
internal static class Ladder
{
    private static readonly (ArenaTypes Type, int Trophies, int Gold, int Donations)[] ladder =
    [
        (ArenaTypes.One, 0, 40, 20),
        (ArenaTypes.Two, 100, 60, 30),
        (ArenaTypes.Three, 500, 80, 40),
        (ArenaTypes.Four, 900, 110, 60),
        (ArenaTypes.Five, 1400, 140, 80),
        (ArenaTypes.Six, 2000, 180, 100),
    ];

    // About a month apart for somebody who plays an hour a day, so that the last one stays something to aim at.
    private static readonly int[] leagues = [2600, 3200, 4000, 5000];

    public static ArenaCollection Arenas()
    {
        var arenas = new ArenaCollection();
        for (var level = 0; level < ladder.Length; level++)
        {
            var (type, trophies, gold, donations) = ladder[level];
            arenas.Data.Add((int)type, new ArenaData
            {
                Type = (int)type,
                Trophies = trophies,
                Level = level,
                GoldForWin = gold,
                DailyDonationLimit = donations,
                DonationData =
                {
                    [(int)RarityTypes.Normal] = Requests(copies: 10 + 4 * level, give: 2 + level / 2, perDay: 0),
                    [(int)RarityTypes.Rare] = Requests(copies: 2 + level, give: 1, perDay: 2),
                    [(int)RarityTypes.Epic] = Requests(copies: 1, give: 1, perDay: 1),
                    // Legendary cards can't be asked for.
                    [(int)RarityTypes.Legendary] = Requests(copies: 0, give: 0, perDay: 0),
                },
            });
        }

        return arenas;
    }

    public static LeagueCollection Leagues()
    {
        var collection = new LeagueCollection();
        for (var league = 0; league < leagues.Length; league++)
            collection.Data.Add(new LeagueData { Trophies = leagues[league], PrefabDataID = league + 1 });
        return collection;
    }

    private static ArenaDonationData Requests(int copies, int give, int perDay) => new()
    {
        RequestAmount = copies,
        DonateAmount = give,
        RequestsPerCycle = perDay,
        Condition = new GenericCondition(),
    };
}
