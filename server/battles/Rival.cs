using Simulation.Opponent;

namespace Server.Battles;

/// <summary>
/// How strong opponents are. That depends on the player's trophies, never on the player's cards: better cards win more battles,
/// and only the trophies they bring lead to stronger opponents.
/// </summary>
/// <param name="Cards">The average level of the deck, on the scale that players see.</param>
/// <param name="Level">Of the player, and so of the towers.</param>
internal sealed record Rival(double Cards, double Level, Skill Skill)
{
    // The first few trophies say little about a player, because beginners lose in between. So wins in a row count as more
    // trophies.
    private const int FirstTrophies = 100;
    private static readonly int[] trophiesForWins = [0, 50, 200];

    // Values between two of these are interpolated. A sudden step would be a wall: trophies don't fall below an arena's border.
    private static readonly (int Trophies, Rival Rival)[] ladder =
    [
        (0, new(1, 1, Skill.Novice)),
        (60, new(2, 1.9, Skill.Novice.Towards(Skill.Beginner, 0.2))),
        (85, new(3.7, 3.3, Skill.Novice.Towards(Skill.Beginner, 0.5))),
        (300, new(5.7, 5, Skill.Beginner.Towards(Skill.Trained, 0.25))),
        (500, new(6.1, 5.4, Skill.Beginner.Towards(Skill.Trained, 0.4))),
        (900, new(7, 6.2, Skill.Beginner.Towards(Skill.Trained, 0.65))),
        (1400, new(7.3, 6.5, Skill.Beginner.Towards(Skill.Trained, 0.9))),
        (2000, new(7.9, 7.1, Skill.Trained.Towards(Skill.Master, 0.2))),
        (2600, new(8.8, 7.7, Skill.Trained.Towards(Skill.Master, 0.6))),
        (3200, new(9.4, 8.1, Skill.Trained.Towards(Skill.Master, 0.9))),
        (4000, new(10, 8.7, Skill.Master)),
        (5000, new(10.9, 10, Skill.Master)),
        (7000, new(13, 13, Skill.Master)),
    ];

    /// <param name="winsInARow">By the player, just before.</param>
    public static Rival At(int trophies, int winsInARow) =>
        At(trophies < FirstTrophies ? trophies + trophiesForWins[Math.Min(winsInARow, trophiesForWins.Length - 1)] : trophies);

    private static Rival At(int trophies)
    {
        var next = Array.FindIndex(ladder, step => step.Trophies > trophies);
        if (next < 0)
            return ladder[^1].Rival;

        var (from, worse) = ladder[next - 1];
        var (to, better) = ladder[next];
        var share = (double)(trophies - from) / (to - from);
        return new Rival(
            worse.Cards + ((better.Cards - worse.Cards) * share),
            worse.Level + ((better.Level - worse.Level) * share),
            worse.Skill.Towards(better.Skill, share));
    }
}
