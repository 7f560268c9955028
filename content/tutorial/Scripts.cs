using Simulation.Ids;
using Simulation.Tutorial;

namespace Content.Tutorial;

/// <summary>
/// What the tutorial's opponents do. Their decks hold at most four cards, so that every card is always in hand.
/// Places are seen from their own side.
/// </summary>
internal static class Scripts
{
    private const int LeftLane = 350;
    private const int RightLane = 1450;

    /// <summary>By the number of the tutorial step that holds the battle.</summary>
    public static readonly IReadOnlyDictionary<int, BattleTutorial> ByStep = new Dictionary<int, BattleTutorial>
    {
        // Somebody to beat: he stays out of the way while the player learns to place troops.
        [0] = new BattleTutorial
        {
            Deck = { (int)CardTypes.Goblin_Gang },
            FixedInputs = { Play(400, CardTypes.Goblin_Gang, 300, LeftLane) },
            RepeatInputs =
            {
                Play(400, CardTypes.Goblin_Gang, 300, RightLane),
                Play(400, CardTypes.Goblin_Gang, 300, LeftLane),
            },
        },

        // Comes over the bridge at once, on the lane that the player is told to defend.
        [3] = new BattleTutorial
        {
            Deck = { (int)CardTypes.Goblin_Gang },
            FixedInputs = { Play(20, CardTypes.Goblin_Gang, 1250, RightLane) },
            RepeatInputs = { Play(450, CardTypes.Goblin_Gang, 300, LeftLane) },
        },

        // The first real opponent. He leaves time to think: a card every 15 seconds is enough.
        [6] = new BattleTutorial
        {
            Deck = { (int)CardTypes.Footman, (int)CardTypes.Goblin_Gang, (int)CardTypes.Bowman, (int)CardTypes.Pikemen },
            FixedInputs = { Play(60, CardTypes.Footman, 1000, LeftLane) },
            RepeatInputs =
            {
                Play(330, CardTypes.Bowman, 800, LeftLane),
                Play(420, CardTypes.Goblin_Gang, 1200, RightLane),
                Play(480, CardTypes.Pikemen, 900, RightLane),
                Play(480, CardTypes.Footman, 1000, LeftLane),
            },
        },
    };

    private static BattleInput Play(int stepsLater, CardTypes card, int x, int y) =>
        new() { StepDelta = stepsLater, CardType = (int)card, X = x, Y = y };
}
