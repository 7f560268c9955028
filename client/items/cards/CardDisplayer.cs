using System.Numerics;
using Engine;
using Language;
using Look;
using Simulation.Cards;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The card tile of the collection, the store, chests and rewards.</summary>
public class CardDisplayer : UI
{
    private readonly ReboundButton button;
    private readonly CardFace face;
    private readonly LanguageUpdater comingSoonPoster = Kit.Title(Words.ComingSoon, 20);
    private readonly Node poster = new() { Name = "Poster", Rotation = 8 };
    private readonly Label textAmount = Kit.BrightValue("", 30);
    private readonly Node corner = new() { Name = "Corner", Pivot = new(1) };
    private Notification? textNew;
    private int upgradeAmount;
    private Routine? flight;

    /// <summary>Stands before the amount.</summary>
    public string preTextsAmount = "x";
    public Action<CardDisplayer>? onClicked;

    /// <param name="hasBar">Shows how many copies are missing for the next level.</param>
    /// <param name="hasAmount">Shows how many copies are given, as in chests and the store.</param>
    public CardDisplayer(bool hasBar = true, bool hasAmount = false)
    {
        face = new(hasBar);
        poster.Add(new ImageHSBA(Sprites.Row(Palette.Orange)), comingSoonPoster);
        comingSoonPoster.FitsBox = true;
        poster.Active = false;
        textAmount.Active = hasAmount;
        button = new(face, textAmount, poster, corner);
        button.onClick += () =>
        {
            if (CardData?.ComingSoon != true)
                onClicked?.Invoke(this);
        };
        Add(button);
        this.Sized(150, 190);
    }

    /// <summary>A copy of the card that is shown; none in an empty tile.</summary>
    public Card? Card { get; private set; }
    public CardData? CardData { get; private set; }
    public RarityData? RarityData { get; private set; }
    public CustomColor? RarityColor { get; private set; }

    public CardFace Face => face;

    /// <summary>What is pressed, and gives way.</summary>
    public ReboundButton Button => button;

    public bool IsNew
    {
        set
        {
            Singleton.Instance.ToggleNotification(value, ref textNew, corner, new(-18, -14));
            if (textNew != null)
                textNew.Word = Words.NewCard;
        }
    }

    /// <summary>There are enough copies, and a level to reach.</summary>
    public bool CanUpgrade => Card != null && RarityData != null && Card.Level < RarityData.MaxLevel && Card.Amount >= upgradeAmount;

    public void Initialize(Action<CardDisplayer>? clicked, Card? card)
    {
        onClicked = clicked;
        button.Touchable = clicked != null;
        button.Enabled = true;
        // Before an empty tile switches the animation off, or that would count as its initial value.
        button.Initialize();
        if (card == null)
        {
            upgradeAmount = 0;
            (Card, CardData, RarityData, RarityColor) = (null, null, null, null);
            poster.Active = false;
            textAmount.Text = "";
            face.Empty();
            button.Animated = false;
            return;
        }

        button.Animated = button.AnimatedInitialValue;
        Card = card.Clone();
        if (!CardData.TryGet(card.Type, out var cardData) || !RarityData.TryGet(cardData.RarityType, out var rarityData)
            || !ConfigExtraData.TryGetCard(card.Type, out var cardPrefabData) || !ConfigExtraData.TryGetRarity(cardData.RarityType, out var rarityPrefabData))
        {
            Log.Error($"[Initialize] Card.type invalido: {card.Type}");
            return;
        }

        (CardData, RarityData, RarityColor) = (cardData, rarityData, rarityPrefabData.customColor);
        face.Show(cardPrefabData, rarityPrefabData);
        face.SetShift(ImageHSBA.COLOR_NORMAL);
        face.TextCost.Text = $"{cardData.ElixirCost}";
        poster.Active = cardData.ComingSoon;
        button.Animated &= !cardData.ComingSoon;
        Refresh(card, 0);
    }

    public void Refresh(Action<CardDisplayer>? clicked, Card card, int plusAmount)
    {
        Refresh(card, plusAmount);
        onClicked = clicked;
        button.Touchable = clicked != null;
    }

    /// <summary>Shows another level or amount of the same card.</summary>
    /// <param name="plusAmount">Copies that are being added.</param>
    /// <param name="plusPercent">How many of them have been counted.</param>
    public void Refresh(Card? card, int plusAmount, float plusPercent = 0)
    {
        if (card == null || RarityData == null)
        {
            Initialize(null, card);
            return;
        }

        Card = card.Clone();
        var level = RarityData.DisplayLevel(card.Level);
        face.Level.Active = level != 0;
        face.TextLevel.Text = $"{level}";
        textAmount.Text = $"{preTextsAmount}{plusAmount}";

        upgradeAmount = RarityData.AmountToUpgrade(card.Level);
        var isLast = card.Level >= RarityData.MaxLevel;
        face.Bar.Initialized(0, upgradeAmount, plusAmount, plusPercent, plusAmount + card.Amount, isLast ? "" : $"/{upgradeAmount}", !isLast);
    }

    /// <summary>Greys the tile out.</summary>
    /// <param name="interactive">Whether it can still be pressed.</param>
    public void Lock(bool interactive)
    {
        button.Enabled = interactive;
        face.SetShift(ImageHSBA.COLOR_DESATURATED);
    }

    public void Unlock()
    {
        button.Enabled = true;
        face.SetShift(ImageHSBA.COLOR_NORMAL);
    }

    /// <summary>Hops, as when it has just arrived. A locked tile takes on its colours meanwhile.</summary>
    public void PlayAnimation()
    {
        button.Body.Pop();
        face.BlendToColor();
    }

    // What is shown first compares as the greatest, see CardGrid. No two cards are equal, or they would swap places.

    public static int CompareByLevel(CardDisplayer x, CardDisplayer y) =>
        Chain(Level(x) - Level(y), Rarity(y) - Rarity(x), Mana(y) - Mana(x), Arena(y) - Arena(x), Type(y) - Type(x));

    public static int CompareByArena(CardDisplayer x, CardDisplayer y) =>
        Chain(Arena(y) - Arena(x), Rarity(y) - Rarity(x), Level(x) - Level(y), Mana(y) - Mana(x), Type(y) - Type(x));

    public static int CompareByMana(CardDisplayer x, CardDisplayer y) =>
        Chain(Mana(y) - Mana(x), Arena(y) - Arena(x), Rarity(y) - Rarity(x), Level(x) - Level(y), Type(y) - Type(x));

    public static int CompareByRarity(CardDisplayer x, CardDisplayer y) =>
        Chain(Rarity(y) - Rarity(x), Level(x) - Level(y), Mana(y) - Mana(x), Arena(y) - Arena(x), Type(y) - Type(x));

    public static int CompareByRarityDescending(CardDisplayer x, CardDisplayer y) =>
        Chain(Rarity(x) - Rarity(y), Level(x) - Level(y), Mana(y) - Mana(x), Arena(y) - Arena(x), Type(y) - Type(x));

    /// <summary>Comes to its place from another one on the screen.</summary>
    /// <param name="from">The middle of the card there, in the view.</param>
    /// <param name="width">How wide it was.</param>
    public void FlyFrom(Vector2 from, float width)
    {
        flight?.Stop();
        flight = button.FlyFrom(from, width);
    }

    protected override void Resized()
    {
        textAmount.Fill(top: Height * 0.72f, bottom: 8);
        textAmount.FontSize = Math.Min(30, Width / 2);
        poster.Place(-2, Height * 0.45f, Width + 4, 44);
        comingSoonPoster.Fill(left: 8, right: 8, bottom: 4);
        // The badge never hides the card: it shrinks with it, and goes before it gets too small to read.
        corner.Scale = new(Math.Min(1, Width / 150));
        corner.Active = corner.Scale.X > 0.5f;
    }

    private static int Chain(params ReadOnlySpan<int> comparisons)
    {
        foreach (var comparison in comparisons)
        {
            if (comparison != 0)
                return comparison;
        }

        return 0;
    }

    private static int Type(CardDisplayer tile) => tile.Card!.Type;
    private static int Level(CardDisplayer tile) => tile.RarityData!.DisplayLevel(tile.Card!.Level);
    private static int Rarity(CardDisplayer tile) => tile.CardData!.RarityType;
    private static int Mana(CardDisplayer tile) => tile.CardData!.ElixirCost;
    private static int Arena(CardDisplayer tile) => tile.CardData!.AvailableAtArena;
}
