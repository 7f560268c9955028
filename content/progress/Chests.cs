using Simulation.Chests;
using Simulation.Ids;

namespace Content.Progress;

/// <summary>
/// Five chests: the free one, everybody's first, and three that are worth waiting for. As nobody is to be sold
/// anything, the waits are about as long as a battle or a few: then a slot is free for almost every win.
/// </summary>
internal static class Chests
{
    private const int Arenas = 6;
    private const int Minute = 60;

    public static ChestCollection Build() => new()
    {
        TutorialChest = (int)ChestTypes.TutorialBasic,
        FreeChest = (int)ChestTypes.Wood,
        FutureChestVersion = 1,
        Data =
        {
            // Out of a hundred cards so many are rare, epic and legendary.
            [(int)ChestTypes.Wood] = Chest(ChestTypes.Wood, seconds: 60 * Minute, cards: 6, gold: 20, gems: 2, rare: 8, epic: 0, legendary: 0, inCycle: 0),
            [(int)ChestTypes.Silver] = Chest(ChestTypes.Silver, seconds: 3 * Minute, cards: 12, gold: 50, gems: 0, rare: 10, epic: 1, legendary: 0, inCycle: 18),
            [(int)ChestTypes.Gold] = Chest(ChestTypes.Gold, seconds: 10 * Minute, cards: 30, gold: 180, gems: 0, rare: 20, epic: 3, legendary: 0, inCycle: 6),
            [(int)ChestTypes.Magical] = Chest(ChestTypes.Magical, seconds: 40 * Minute, cards: 60, gold: 450, gems: 10, rare: 25, epic: 8, legendary: 1, inCycle: 1),
            [(int)ChestTypes.TutorialBasic] = Chest(ChestTypes.TutorialBasic, seconds: 3, cards: 10, gold: 25, gems: 0, rare: 0, epic: 0, legendary: 0, inCycle: 0),
        },
    };

    public static ChestNames Names() => new()
    {
        Names =
        {
            [(int)ChestTypes.Wood] = "Wooden Chest",
            [(int)ChestTypes.Silver] = "Silver Chest",
            [(int)ChestTypes.Gold] = "Golden Chest",
            [(int)ChestTypes.Magical] = "Magical Chest",
            [(int)ChestTypes.TutorialBasic] = "Starter Chest",
        },
    };

    private static ChestData Chest(ChestTypes type, int seconds, int cards, int gold, int gems, int rare, int epic, int legendary, int inCycle)
    {
        var chest = new ChestData
        {
            Type = (int)type,
            FutureChestAmount = inCycle,
            RarityParameters =
            {
                [(int)RarityTypes.Normal] = Share(100 - rare - epic - legendary, stacks: 3),
                [(int)RarityTypes.Rare] = Share(rare, stacks: 2),
                [(int)RarityTypes.Epic] = Share(epic, stacks: 1),
                [(int)RarityTypes.Legendary] = Share(legendary, stacks: 1),
            },
            SecondsToUnlock = seconds,
            FallbackChestType = (int)ChestTypes.Silver,
            DiscountTimeSeconds = 3 * Minute,
            DiscountTimeMaxAmount = 3,
        };
        for (var arena = 0; arena < Arenas; arena++)
        {
            // A fifth more from arena to arena, except in everybody's first chest.
            var percent = type == ChestTypes.TutorialBasic ? 100 : 100 + 20 * arena;
            chest.LevelData.Add(new ChestLevelData
            {
                CardAmount = cards * percent / 100,
                GoldMin = gold * percent / 100,
                GoldMax = (type == ChestTypes.TutorialBasic ? gold : gold * 3 / 2) * percent / 100,
                GemsChance = gems > 0 ? 50 : 0,
                GemMin = gems > 0 ? 1 : 0,
                GemMax = gems,
            });
        }

        return chest;
    }

    private static RarityParameters Share(int percent, int stacks) => percent == 0
        ? new RarityParameters()
        : new RarityParameters { Factor = Math.Max(1, 100 / percent), MinStacks = 1, MaxStacks = stacks };
}
