using Simulation.Messages;
using Simulation.States;
using Simulation.Utils;

namespace Simulation;

/// <summary>One player of a battle: the deck, how it lies, and the elixir that pays for it.</summary>
public sealed class PlayerState
{
    private readonly int deckSeed;

    public PlayerState(PlayerInfo info, int initialElixir, int initialElixirInterval)
    {
        playerId = info.PlayerId;
        team = info.Team;
        level = info.Level;
        if (level < 1 || level > Const.PLAYER_MAX_LEVEL)
            throw new ArgumentOutOfRangeException(nameof(level), level, $"Player level invalid, playerId: {playerId}");

        deck = GenerateDeck(info.Deck);
        deckSeed = info.DeckSeed;
        elixir = new Elixir(initialElixir, initialElixirInterval);
        ShuffleDeck();
    }

    public Guid playerId { get; }

    public int team { get; }

    /// <summary>Also the level of the team's towers.</summary>
    public int level { get; internal set; }

    /// <summary>Card type to card level, 1 being the lowest. Its order is what the shuffle starts from.</summary>
    public OrderedDictionary<int, int> deck { get; }

    public Elixir elixir { get; }

    /// <summary>Hand and queue. Every change makes a new value, so a reader keeps a consistent one.</summary>
    public PlayerCards cards { get; private set; } = PlayerCards.None;

    public void Reset()
    {
        elixir.Reset();
        ShuffleDeck();
    }

    /// <summary>The next card of the queue takes the place of the played one, which queues up behind the others.</summary>
    public void ConsumeCard(int card)
    {
        var slot = cards.currentCards.IndexOf(card);
        if (slot < 0)
            throw new IndexOutOfRangeException("The user played a card that isn't available");

        var queue = cards.queueCards.Add(card);
        cards = new PlayerCards(cards.currentCards.SetItem(slot, queue[0]), queue.RemoveAt(0));
    }

    internal PlayerStepState GetStepState() => new(playerId, elixir.Value, elixir.ValuePercent) { cards = cards };

    public override string ToString()
    {
        var hand = string.Concat(cards.currentCards.Select((card, slot) => $"c{slot}: {card}"));
        return $"PlayerState ID: {playerId} Elixir: {elixir.Value} CurrentCards: {hand}";
    }

    private static OrderedDictionary<int, int> GenerateDeck(IEnumerable<Card> cards)
    {
        var deck = new OrderedDictionary<int, int>();
        foreach (var card in cards)
        {
            if (card.Type != 0)
                deck.Add(card.Type, card.Level);
        }

        return deck;
    }

    // The seed starts anew each time, so every run of a battle deals the same cards.
    private void ShuffleDeck()
    {
        var random = new BattleRandom(deckSeed);
        var shuffled = deck.Keys.ToArray();
        for (var n = shuffled.Length; n > 1; n--)
        {
            var k = random.Next(n);
            (shuffled[k], shuffled[n - 1]) = (shuffled[n - 1], shuffled[k]);
        }

        var hand = new int[PlayerCards.HandSize];
        var dealt = Math.Min(shuffled.Length, hand.Length);
        Array.Copy(shuffled, hand, dealt);
        cards = new PlayerCards([.. hand], [.. shuffled[dealt..]]);
    }
}
