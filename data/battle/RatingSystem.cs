using Simulation.Arenas;
using Simulation.Messages;

namespace Simulation.Utils;

public static class RatingSystem
{
    /// <summary>
    /// The trophies that a battle brings or costs; both grow with the opponent's strength. Nobody
    /// ends below the beginning of their arena.
    /// </summary>
    public static int GetRatingDelta(int arenaLevel, int ratingPlayer, int ratingOpponent, BattleResults result) =>
        GetRatingDelta(ConfigData.config.RatingConfig, ArenaData.arenasByLevel[arenaLevel], ratingPlayer, ratingOpponent, result);

    /// <summary>The same by the content that a battle began with.</summary>
    public static int GetRatingDelta(RatingConfig config, ArenaData arena, int ratingPlayer, int ratingOpponent, BattleResults result)
    {
        if (result == BattleResults.Draw)
            return 0;

        var zone = config.GetZone(ratingPlayer);
        var change = result == BattleResults.Win
            ? Change(zone.Win.Min, zone.Win.Variant, config.DeltaFactorWin)
            : Change(zone.Lose.Max, -zone.Lose.Variant, config.DeltaFactorLose);

        return Math.Max(change, arena.Trophies - ratingPlayer);

        int Change(int againstWeakest, int span, float factor)
        {
            // Single precision, one operation at a time: client and server must round alike.
            var strength = (factor * 0.5f - ratingPlayer + ratingOpponent) / factor;
            return (int)MathF.Floor(againstWeakest + Math.Clamp(strength, 0f, 1f) * span);
        }
    }
}
