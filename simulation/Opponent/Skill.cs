namespace Simulation.Opponent;

/// <summary>How well a computer player plays. All see the same and hold the same cards.</summary>
/// <param name="ThinkingTime">Steps from one look at the board to the next.</param>
/// <param name="Slips">How often out of a hundred times it plays just any card.</param>
/// <param name="Patience">The elixir at which it opens an attack when nobody presses it.</param>
/// <param name="Foresight">Whether it aims at where enemies will be.</param>
public sealed record Skill(int ThinkingTime, int Slips, int Patience, bool Foresight)
{
    public static readonly Skill Beginner = new(ThinkingTime: 35, Slips: 35, Patience: 7, Foresight: false);
    public static readonly Skill Trained = new(ThinkingTime: 18, Slips: 10, Patience: 8, Foresight: false);
    public static readonly Skill Master = new(ThinkingTime: 6, Slips: 0, Patience: 9, Foresight: true);
}
