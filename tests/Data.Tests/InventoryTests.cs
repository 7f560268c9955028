/*
 * Checks how emotes and avatars are sorted into those a player starts with and those on sale. The
 * lists keep file order, and an avatar's place can also depend on its card, so the card store must
 * be loaded before the initial avatars are first read.
 */
using Google.Protobuf;
using Simulation.Cards;
using Simulation.Inventory;

namespace Data.Tests;

public class InventoryTests
{
    [Fact]
    public void Sorts_items_into_given_and_sold()
    {
        var collection = new EmoteCollection
        {
            Data =
            {
                [4] = new EmoteData { Type = 4, GiveAtStart = true, AvailableInStore = true },
                [2] = new EmoteData { Type = 2 },
                [3] = new EmoteData { Type = 3, GiveAtStart = true },
            },
        };
        EmoteData.Load(collection.ToByteArray());

        // The failed load changes only the version; both lists stay.
        EmoteData.Load([0x0A, 0xFF]);

        // Item 4 is in both lists and item 2 in neither, as the two flags are independent.
        Assert.Equal([4, 3], EmoteData.Initial);
        Assert.Equal([4], EmoteData.Store);
        Assert.Equal(-1, EmoteData.Version);
    }

    [Fact]
    public void New_players_have_the_avatars_of_their_first_cards()
    {
        var collection = new AvatarCollection
        {
            Data =
            {
                [9] = new AvatarData { Type = 9, GiveAtStart = true, GetFromCardType = 3 },
                [1] = new AvatarData { Type = 1, GetFromCardType = 1 },
                [2] = new AvatarData { Type = 2, GetFromCardType = 2 },
                [3] = new AvatarData { Type = 3, GetFromCardType = 3 },
                [4] = new AvatarData { Type = 4, GetFromCardType = 404 },
                [5] = new AvatarData { Type = 5, AvailableInStore = true },
            },
        };
        AvatarData.Load(collection.ToByteArray());

        // The cards may come later, but before the first look.
        Given.Cards(
            new CardData { Type = 1, StartAmount = 1 }, new CardData { Type = 2, StartLevel = 1 }, new CardData { Type = 3 });

        // Avatar 9 is given outright, 1 and 2 because their cards have a start amount or level.
        // Card 3 has neither, and card 404 doesn't exist, which must not throw.
        Assert.Equal([9, 1, 2], AvatarData.Initial);
        Assert.Equal([5], AvatarData.Store);
        Assert.Equal([9, 3], AvatarData.CardUnlock[3]);
        // Keys stand in order of first use, and 404 is kept without a card.
        Assert.Equal([3, 1, 2, 404], AvatarData.CardUnlock.Keys);
    }
}
