using Simulation.Arenas;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient.Utils;

public static class ProfileDataExtension
{
    /// <summary>How many goals of the trophy road, arenas and then leagues, lie below the one that the player has reached.</summary>
    public static int GetGoalLevel(this ProfileData profile) => profile.ArenaLevel + LeagueData.GetIndexFromTrophies(profile.Rating) + 1;

    /// <summary>The level that the experience already reaches. At the highest, the bar is full.</summary>
    public static void GetFixLevel(this ProfileData profile, out int fixLevel, out int fixCurrentExp, out int fixNextMaxExp)
    {
        var needed = Const.EXPERIENCE_PER_LEVEL;
        fixLevel = Math.Clamp(profile.Level, 1, Const.PLAYER_MAX_LEVEL);
        fixCurrentExp = profile.Experience;
        while (fixLevel < Const.PLAYER_MAX_LEVEL && fixCurrentExp >= needed[fixLevel - 1])
        {
            fixCurrentExp -= needed[fixLevel - 1];
            fixLevel++;
        }

        fixNextMaxExp = needed[Math.Min(fixLevel, needed.Length) - 1];
        if (fixLevel == Const.PLAYER_MAX_LEVEL)
            fixCurrentExp = fixNextMaxExp;
    }
}
