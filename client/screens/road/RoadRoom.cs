using Engine;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The trophy road, from the first arena to the last league.</summary>
internal static class RoadRoom
{
    public static readonly Room Room = new("Road")
    {
        Windows = [static () => new CanvasTrophyRoad(), static () => new LeagueReset()],
        OnHome = [static () => new ButtonTrophyRoad().Place(56, 664, 608, 96)],
        Pages =
        [
            ("Road", static () => Road(1240, claimed: 22)),
            ("Road below the first reward", static () => Road(12, claimed: -1)),
            ("Road in a league", static () => Road(3120, claimed: 41)),
            ("New arena", static () => Road(512, claimed: 11, MessageTypes.ShowGoalLevelUp)),
            ("Next reward", static () => Button(claimed: 10)),
            ("Rewards wait", static () => Button(claimed: 7)),
            ("New season", static () => Reset(rating: 3306, before: 4012)),
        ],
    };

    public static void Come(int rating, int claimed)
    {
        var (player, profile) = (SampleGame.Current.PlayerData, SampleGame.Current.ProfileData);
        (profile.Rating, profile.RatingMax) = (rating, rating + 40);
        profile.ArenaLevel = Simulation.Arenas.ArenaData.arenasByLevel.Count(arena => arena.Trophies <= rating) - 1;
        player.TrophyRoadState.LastReward = claimed;
        ServiceProvider.host.Platform.Preferences.Set(PreferenceKeys.CurrentGoal, Math.Max(0, new RoadProgress().GoalLevel - 1));
    }

    private static Node Road(int rating, int claimed, MessageTypes message = MessageTypes.ShowTrophyRoad)
    {
        Come(rating, claimed);
        return new Shown<CanvasTrophyRoad>(new(), _ => SampleGame.Update(message));
    }

    private static Node Button(int claimed)
    {
        Come(rating: 424, claimed);
        return new Shown<ButtonTrophyRoad>(new ButtonTrophyRoad().Place(56, 500, 608, 96), static _ => SampleGame.Update());
    }

    private static Node Reset(int rating, int before)
    {
        Come(rating, claimed: 10);
        SampleGame.Current.ProfileData.RatingPreviousSeason = before;
        return new Shown<LeagueReset>(new(), static _ => SampleGame.Update(MessageTypes.SeasonReset, new EventMessage()));
    }
}
