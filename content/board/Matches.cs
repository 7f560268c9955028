using Simulation.Matches;
using static Simulation.Matches.MatchData.Types;

namespace Content.Board;

/// <summary>The kinds of battle. All last three minutes and a fourth if need be; elixir flows faster from the second on.</summary>
internal static class Matches
{
    public const int Normal = 0;
    public const int Tutorial = 1;
    public const int Friendly = 2;
    public const int Unranked = 3;

    // A friendly battle is about skill: all cards and towers have this level.
    private const int FriendlyLevel = 9;

    public static MatchCollection Build()
    {
        var normal = Match(Normal);
        normal.AffectsRating = true;
        normal.GivesGold = true;
        normal.GivesChest = true;
        normal.GivesCrowns = true;
        normal.AffectsStatistics = true;

        // Guided plays come faster than elixir would.
        var tutorial = Match(Tutorial);
        tutorial.InitialElixir = 10;
        tutorial.GivesChest = true;

        var friendly = Match(Friendly);
        friendly.StartRules.Add(new RuleDefinition
        {
            Type = RuleDefinition.Types.RuleTypes.LevelCap,
            LevelCapParameters = new LevelCapParameters
            {
                CardLevel = new IntCap { Min = FriendlyLevel, Max = FriendlyLevel },
                PlayerLevel = new IntCap { Min = FriendlyLevel, Max = FriendlyLevel },
            },
        });

        var unranked = Match(Unranked);
        unranked.GivesGold = true;
        unranked.GivesCrowns = true;

        return new MatchCollection { Data = { [Normal] = normal, [Tutorial] = tutorial, [Friendly] = friendly, [Unranked] = unranked } };
    }

    private static MatchData Match(int type) => new()
    {
        Type = type,
        MapType = Boards.Lawn,
        TotalSteps = 1800,
        ExtraSteps = 600,
        InitialElixir = 5,
        InitialElixirInterval = 28,
        ModeChanges = { new MatchModeChange { Step = 1200, ModeType = ModeTypes.DoubleElixir } },
        BattleArenaLevel = BattleArenaLevelTypes.MaxPlayerArena,
        RewardLevel = RewardLevelTypes.PlayerArena,
    };
}
