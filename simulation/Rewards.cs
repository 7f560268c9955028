using Simulation.Arenas;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.States;
using Simulation.Utils;
using static Simulation.Matches.MatchData.Types;

namespace Simulation;

/// <summary>What the end of a battle brings its players.</summary>
internal static class Rewards
{
    /// <param name="teamWin">-1 for a draw.</param>
    /// <param name="points">Crowns by team.</param>
    public static Dictionary<Guid, PlayerResult> GenerateResults(
        BattleConfig config, MatchData match, IReadOnlyList<ArenaData> arenas, RatingConfig? rating, int teamWin, int[] points)
    {
        var results = new Dictionary<Guid, PlayerResult>();
        for (var i = 0; i < config.PlayerInfos.Count; i++)
        {
            var player = config.PlayerInfos[i];
            var result = teamWin < 0 ? BattleResults.Draw : teamWin == player.Team ? BattleResults.Win : BattleResults.Lose;
            var hasWon = result == BattleResults.Win;
            int? arenaLevel = match.RewardLevel switch
            {
                RewardLevelTypes.BattleArena => config.ArenaLevel,
                RewardLevelTypes.PlayerArena => player.ArenaLevel,
                _ => null,
            };

            results[player.PlayerId] = new PlayerResult
            {
                result = result,
                crowns = match.GivesCrowns ? points[player.Team] : 0,
                points = points[player.Team],
                gold = hasWon && match.GivesGold && arenaLevel is { } level ? arenas[level].GoldForWin : 0,
                chestType = hasWon && match.GivesChest ? player.NextChest : 0,
                chestLevel = hasWon && match.GivesChest ? arenaLevel ?? 0 : 0,

                // Only the first two players duel.
                ratingDelta = match.AffectsRating && i < 2
                    ? GetRatingDelta(rating, arenas[player.ArenaLevel], player, config.PlayerInfos[1 - i], result)
                    : 0,
            };
        }

        return results;
    }

    // A rating that no zone covers stays as it is; the players still learn how the battle ended.
    private static int GetRatingDelta(RatingConfig? rating, ArenaData arena, PlayerInfo player, PlayerInfo opponent, BattleResults result) =>
        rating != null && rating.Zones.Any(zone => zone.Rating.In(player.Rating))
            ? RatingSystem.GetRatingDelta(rating, arena, player.Rating, opponent.Rating, result)
            : 0;
}
