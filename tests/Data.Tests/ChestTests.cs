/*
 * Checks the gem price of opening a chest, how a number of cards is split for one rarity, and what
 * a second load of the chest store leaves in place.
 */
using Google.Protobuf;
using Simulation.Chests;

namespace Data.Tests;

public class ChestTests
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(599, 1)]
    [InlineData(600, 2)]
    [InlineData(3599, 6)]
    [InlineData(3600, 7)]
    public void Opening_at_once_costs_a_gem_for_every_10_minutes_begun(int seconds, int gems) =>
        Assert.Equal(gems, ChestData.GemsToOpen(seconds));

    /// <summary>
    /// 25 cards by factor 10 are 2.5: 2 are sure and 0.5 is the chance of one more. A maximum of 2
    /// cards cuts that chance to 0, while a maximum of 0 means no limit. No cards, factor 0, a
    /// minimum of 0 stacks or one above the maximum are refused, with both results 0.
    /// </summary>
    [Theory]
    [InlineData(25, 10, 1, 2, 0, 2, 0.5)]
    [InlineData(25, 10, 1, 2, 2, 2, 0)]
    [InlineData(25, 10, 1, 2, 3, 2, 0.5)]
    [InlineData(5, 20, 1, 1, 0, 0, 0.25)]
    [InlineData(0, 10, 1, 2, 0, null, 0)]
    [InlineData(25, 0, 1, 2, 0, null, 0)]
    [InlineData(25, 10, 0, 2, 0, null, 0)]
    [InlineData(25, 10, 3, 2, 0, null, 0)]
    public void Splits_cards_into_sure_ones_and_a_chance(
        int cards, int factor, int minStacks, int maxStacks, int maxCards, int? guaranteed, double extraChance)
    {
        var rarity = new RarityParameters
        {
            Factor = factor,
            MinStacks = minStacks,
            MaxStacks = maxStacks,
            MaxCards = maxCards,
        };

        Assert.Equal(guaranteed.HasValue, rarity.TryGetAmounts(cards, out var actualGuaranteed, out var actualChance));

        Assert.Equal(guaranteed ?? 0, actualGuaranteed);
        Assert.Equal(extraChance, actualChance, precision: 10);
    }

    [Fact]
    public void Knows_the_time_between_free_chests()
    {
        var free = new ChestData { Type = 1, SecondsToUnlock = 14400 };
        ChestData.Load(new ChestCollection { FreeChest = 1, TutorialChest = 10, Data = { [1] = free } }.ToByteArray());

        // Free chest 2 has no data in this collection, so the time known from chest 1 stays.
        ChestData.Load(new ChestCollection { FreeChest = 2 }.ToByteArray());

        Assert.Equal(2, ChestData.FreeChest);
        Assert.Equal(14400, ChestData.SecondsBetweenFreeChests);
    }
}
