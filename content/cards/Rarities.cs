using Content.Battle;
using Simulation.Cards;
using Simulation.Ids;

namespace Content.Cards;

/// <summary>What it takes to level a card up. A rare card's first step costs what a common one's third does.</summary>
internal static class Rarities
{
    // By the shown level that is left.
    private static readonly int[] gold = [5, 20, 50, 150, 400, 1000, 2000, 4000, 8000, 15000, 25000, 40000];
    private static readonly int[] experience = [4, 5, 6, 10, 25, 50, 100, 200, 400, 600, 800, 1600];

    public static RarityCollection Build() => new()
    {
        BaseRarity = (int)RarityTypes.Normal,
        Data =
        {
            [(int)RarityTypes.Normal] = Rarity(RarityTypes.Normal, price: 10, thanks: 5, weight: 1),
            [(int)RarityTypes.Rare] = Rarity(RarityTypes.Rare, price: 100, thanks: 50, weight: 10),
            [(int)RarityTypes.Epic] = Rarity(RarityTypes.Epic, price: 1000, thanks: 500, weight: 20),
            [(int)RarityTypes.Legendary] = Rarity(RarityTypes.Legendary, price: 20000, thanks: 0, weight: 0),
        },
    };

    private static RarityData Rarity(RarityTypes type, int price, int thanks, int weight)
    {
        var levels = Levels.Of(type);
        return new RarityData
        {
            Type = (int)type,
            StartingLevel = levels.Starting,
            MaxLevel = levels.Count,
            // A card at level 0 isn't owned, and at the highest there is nothing left to pay.
            UpgradeCost = { 0, gold.Skip(levels.Starting - 1), 0 },
            ExperienceGain = { 0, experience.Skip(levels.Starting - 1), 0 },
            ShopMaxAmount = 50,
            ShopCost = price,
            DonationGold = thanks,
            DonationXP = weight,
            DonationValue = weight,
        };
    }
}
