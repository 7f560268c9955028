namespace Simulation.Opponent;

/// <summary>How well a computer player plays. All see the same and hold the same cards.</summary>
/// <param name="ThinkingTime">Steps from one look at the board to the next.</param>
/// <param name="Slips">How often out of a hundred times it plays just any card.</param>
/// <param name="Patience">The elixir at which it opens an attack.</param>
/// <param name="Support">The elixir at which it sends help after a unit that is on its way.</param>
/// <param name="Calm">The danger that it leaves to the towers alone, in hundredths of an elixir point.</param>
/// <param name="Foresight">Whether it aims at where enemies will be.</param>
public sealed record Skill(int ThinkingTime, int Slips, int Patience, int Support, int Calm, bool Foresight)
{
    /// <summary>For somebody's first battles: cards dropped without a plan beat it one time in six.</summary>
    public static readonly Skill Novice = new(ThinkingTime: 50, Slips: 50, Patience: 8, Support: 8, Calm: 150, Foresight: false);

    // Each is harder to beat than the one before by about the same.
    public static readonly Skill Beginner = new(ThinkingTime: 40, Slips: 40, Patience: 7, Support: 7, Calm: 100, Foresight: false);
    public static readonly Skill Trained = new(ThinkingTime: 30, Slips: 28, Patience: 8, Support: 5, Calm: 100, Foresight: false);

    // Measured against the other two: helping early and keeping calm win more than anything else.
    public static readonly Skill Master = new(ThinkingTime: 10, Slips: 0, Patience: 9, Support: 4, Calm: 200, Foresight: true);

    // With more mercy than this, players would notice that the computer doesn't try.
    private const int MostMercy = 12;

    /// <summary>Somebody between this player and a better one.</summary>
    /// <param name="share">How much of the way there, from 0 to 1.</param>
    public Skill Towards(Skill better, double share)
    {
        return new Skill(
            Between(ThinkingTime, better.ThinkingTime),
            Between(Slips, better.Slips),
            Between(Patience, better.Patience),
            Between(Support, better.Support),
            Between(Calm, better.Calm),
            share < 0.5 ? Foresight : better.Foresight);

        int Between(int from, int to) => (int)Math.Round(from + ((to - from) * share));
    }

    /// <summary>The same player against somebody who has lost a few times since the last win: slower, and with less of a plan.</summary>
    public Skill After(int losses)
    {
        // One loss hardly counts, a third one much: a beginner then wins one battle in three and seldom loses four on
        // end.
        var mercy = Math.Min(MostMercy, losses * (losses + 1) / 2);
        return this with
        {
            ThinkingTime = ThinkingTime * (4 + mercy) / 4,
            Slips = Math.Min(90, Slips + (5 * mercy / 2)),
            Calm = Calm + (25 * mercy),
        };
    }
}
