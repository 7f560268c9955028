using Engine;
using Language;
using Look;
using OrvClient.UI.Cards;
using Simulation.Cards;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A player's eight cards and what they cost on average. A press tells about a card.</summary>
public sealed class DisplayPlayerDeck : UI
{
    private const int Cards = 8;
    private const int InRow = 4;

    private readonly ButtonCardInfo[] cardDisplayers = [.. Enumerable.Range(0, Cards).Select(static _ => new ButtonCardInfo())];
    private readonly ImageHSBA elixir = Kit.Icon(Treasure.Elixir);
    private readonly Label textAvarageCost = Kit.Value("", 28);

    public DisplayPlayerDeck()
    {
        this.High(376);
        Add(new ImageHSBA(Sprites.Tray));
        Add(cardDisplayers);
        Add(Kit.Text(Words.Deck, 26).On(SKTextAlign.Left).Place(20, 8, 300, 36), elixir, textAvarageCost);
    }

    public void Refresh(ProfileData profileData)
    {
        var deck = profileData.CurrentDeck.Cards;
        var (shown, cost) = (0, 0);
        for (var i = 0; i < Cards; i++)
        {
            var tile = cardDisplayers[i];
            if (i >= deck.Count || !profileData.Cards.TryGetValue(deck[i], out var card) || !CardData.TryGet(card.Type, out var cardData))
            {
                tile.Active = false;
                continue;
            }

            tile.Active = true;
            tile.Init(card, cardData, locked: false);
            shown++;
            cost += cardData.ElixirCost;
        }

        textAvarageCost.Text = shown == 0 ? "" : ((float)cost / shown).ToString("0.0", LanguageConfig.Instance.Numbers);
    }

    protected override void Resized()
    {
        var width = (Width - 24) / InRow;
        for (var i = 0; i < Cards; i++)
            cardDisplayers[i].Place(12 + i % InRow * width + 4, 50 + i / InRow * 160, width - 8, 158);
        elixir.Place(Width - 108, 4, 42, 42);
        textAvarageCost.Place(Width - 66, 8, 56, 36);
    }
}
