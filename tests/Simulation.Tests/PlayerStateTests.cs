using Simulation.Messages;

namespace Simulation.Tests;

public class PlayerStateTests
{
    [Fact]
    public void Deals_the_same_cards_after_every_reset()
    {
        var player = Player(1, 2, 3, 4, 5, 6, 7, 8);
        AssertCards(player, [4, 7, 2, 1], [3, 5, 8, 6]);

        player.ConsumeCard(2);
        AssertCards(player, [4, 7, 3, 1], [5, 8, 6, 2]);

        player.Reset();
        AssertCards(player, [4, 7, 2, 1], [3, 5, 8, 6]);
    }

    [Fact]
    public void A_small_deck_leaves_a_slot_empty_and_returns_each_card_to_its_own()
    {
        var player = Player(1, 0, 2, 3);
        var hand = player.cards.currentCards;
        Assert.Equal(0, hand[3]);

        player.ConsumeCard(hand[1]);

        AssertCards(player, hand, []);
    }

    [Fact]
    public void Refuses_what_no_server_sends()
    {
        Assert.Throws<ArgumentException>(() => Player(1, 2, 1));
        Assert.Throws<ArgumentOutOfRangeException>(() => new PlayerState(new PlayerInfo { Level = 14 }, 5, 28));
        Assert.Throws<IndexOutOfRangeException>(() => Player(1, 2, 3, 4).ConsumeCard(5));
    }

    private static PlayerState Player(params int[] cards) =>
        new(new PlayerInfo { Level = 1, Deck = { cards.Select(card => new Card { Type = card, Level = 1 }) } }, 5, 28);

    private static void AssertCards(PlayerState player, IEnumerable<int> hand, IEnumerable<int> queue)
    {
        Assert.Equal(hand, player.cards.currentCards);
        Assert.Equal(queue, player.cards.queueCards);
    }
}
