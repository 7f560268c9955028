using Engine;
using Language;
using Look;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI.Cards;

/// <summary>
/// The full card tile of the windows about one card. It can also stand for gold or gems, and keep texts back until an
/// animation has revealed them. Its texts are labels that a window places where it likes.
/// </summary>
public class CardDisplay : UI
{
    private static readonly Sprite spriteGold = Heap(Hoards.GoldPile);
    private static readonly Sprite spriteGems = Heap(Hoards.GemPile);
    private static readonly Sprite spriteFewGems = Heap(Hoards.GemHeap);
    private static readonly Sprite spriteOneGem = Heap(Treasure.Gems);

    /// <summary>What stands for gold and gems, for those who want to have it baked in time.</summary>
    public static readonly IReadOnlyList<Sprite> Riches = [spriteGold, spriteGems, spriteFewGems, spriteOneGem];

    private readonly CardFace face;
    private bool activeCard = true;
    private bool canUpgrade;
    private bool locked;
    private RarityData? rarityData;
    private SKColor rarityRGB = SKColors.White;
    private int amountNextLevel;
    private (Words? Name, Words? Rarity, int Most, int Total, int Plus, string Post, bool HasColor) saved;

    // Shown only where a window has placed them.
    public LanguageUpdater? textName;
    public LanguageUpdater? textRarity;
    public LanguageUpdater? textDescription;
    public LanguageUpdater? textType;
    public Label? textPlusAmount;

    /// <summary>Shows the level behind the name.</summary>
    public bool useLvlInName;

    /// <summary>The bar of copies: the card's own, or one that a window has placed beside a card without.</summary>
    public AnimatedSliderAndText? sliderAmountCards;

    public CardDisplay(bool hasBar = true)
    {
        face = new(hasBar);
        sliderAmountCards = hasBar ? face.Bar : null;
        Add(face);
        this.Sized(150, 190);
    }

    public CardFace Face => face;

    public ColorShift GetBorderColor => face.Border.CustomColor?.hsbShift ?? ImageHSBA.COLOR_NORMAL;

    public void Init(CardData cardData, bool canUpgrade, bool locked, bool setActive)
    {
        (this.canUpgrade, this.locked) = (canUpgrade, locked);
        RarityData.TryGet(cardData.RarityType, out rarityData);
        if (!ConfigExtraData.TryGetCard(cardData.Type, out var cardPrefabData) || !ConfigExtraData.TryGetRarity(cardData.RarityType, out var rarityPrefabData))
            return;

        face.Show(cardPrefabData, rarityPrefabData);
        face.TextCost.Text = $"{cardData.ElixirCost}";
        face.Level.Active = false;
        sliderAmountCards?.Active = canUpgrade;
        rarityRGB = rarityPrefabData.customColor.rgbColor;
        Say(textName, cardPrefabData.cardName);
        Say(textDescription, cardPrefabData.cardDescription);
        Say(textType, cardPrefabData.cardGroupType);
        Say(textRarity, rarityPrefabData.rarityName);
        if (textRarity != null)
            textRarity.Color = rarityRGB;
        SetLook(isGrey: false);
        if (setActive)
            Active = true;
    }

    /// <param name="maxLevel">The card has reached the last level of its rarity.</param>
    public void Refresh(Card card, bool disableOnLevel0, bool maxLevel, int plusAmount)
    {
        var level = rarityData?.DisplayLevel(card.Level) ?? 0;
        face.Level.Active = card.Level > 0;
        face.TextLevel.Text = $"{level}";
        ShowLevelInName(level);
        amountNextLevel = maxLevel ? 0 : RarityData.AmountToUpgrade(card.Level);
        sliderAmountCards?.Initialized(0, amountNextLevel, plusAmount, 0, card.Amount, maxLevel ? "" : $"/{amountNextLevel}", !maxLevel);
        SetLook(isGrey: disableOnLevel0 && card.Level == 0);
    }

    public void SetActiveCard(bool state)
    {
        activeCard = state;
        SetLook(isGrey: false);
    }

    /// <summary>In a friendly battle, cards have a level of their own.</summary>
    public void ShowInLvlFB(bool state, int lvl)
    {
        var level = rarityData?.DisplayLevel(lvl) ?? 0;
        ShowLevelInName(level);
        sliderAmountCards?.Active = !state && canUpgrade;
        if (!state)
            return;
        face.Level.Active = true;
        face.TextLevel.Text = $"{level}";
    }

    public void Empty() => face.Empty();

    public void ShowGold(int playerGold, int plusAmount) => ShowRiches(spriteGold, Words.Gold, playerGold, plusAmount);

    public void ShowGems(int playerGems, int plusAmount) => ShowRiches(GemsOf(plusAmount), Words.Gems, playerGems, plusAmount);

    /// <param name="playerCard">With the new copies counted in.</param>
    /// <param name="newCard">The copies that have come.</param>
    public void ShowCard(Card playerCard, Card newCard)
    {
        if (!CardData.TryGet(playerCard.Type, out var cardData) || !RarityData.TryGet(cardData.RarityType, out var rarity))
            return;
        Refresh(playerCard, disableOnLevel0: false, playerCard.Level == rarity.MaxLevel, newCard.Amount);
        ShowPlus(newCard.Amount);
    }

    /// <summary>Fills the bar, as the animation of an upgrade begins.</summary>
    public void UpgradePreAnimation() =>
        sliderAmountCards?.Initialized(0, amountNextLevel, amountNextLevel, 1, amountNextLevel, $"/{amountNextLevel}", useColorBar: true);

    /// <summary>Fills the small tile at once, and keeps the texts of this one until <see cref="SetTexts"/>.</summary>
    public void SetAppearanceAndSaveTexts(
        TypeItem type, BasicCardDisplay basicCard, int totalAmount, int plusAmount, int rarity, int typeCard, int level, bool maxLevel)
    {
        if (!ConfigExtraData.TryGetRarity(rarity, out var rarityPrefabData))
            return;
        rarityRGB = rarityPrefabData.customColor.rgbColor;
        switch (type)
        {
            case TypeItem.Card when ConfigExtraData.TryGetCard(typeCard, out var cardPrefabData):
                var needed = maxLevel ? 0 : RarityData.AmountToUpgrade(level);
                basicCard.Face.Show(cardPrefabData, rarityPrefabData);
                basicCard.Face.Cost.Active = false;
                basicCard.Text.PreText = $"x{plusAmount}";
                saved = (cardPrefabData.cardName, rarityPrefabData.rarityName, needed, totalAmount, plusAmount, maxLevel ? "" : $"/{needed}", !maxLevel);
                break;

            case TypeItem.Gold or TypeItem.Gems:
                basicCard.Face.Show(type == TypeItem.Gold ? spriteGold : GemsOf(plusAmount), rarityPrefabData);
                basicCard.Text.PreText = $"+{plusAmount}";
                saved = (type == TypeItem.Gold ? Words.Gold : Words.Gems, null, 0, totalAmount, plusAmount, "", false);
                break;
        }
    }

    public void SetTexts()
    {
        Say(textName, saved.Name);
        Say(textRarity, saved.Rarity);
        if (textRarity != null)
            textRarity.Color = rarityRGB;
        sliderAmountCards?.Active = true;
        sliderAmountCards?.Initialized(0, saved.Most, saved.Plus, 0, saved.Total, saved.Post, saved.HasColor);
    }

    private static Sprite GemsOf(int amount) => amount switch
    {
        1 => spriteOneGem,
        < 20 => spriteFewGems,
        _ => spriteGems,
    };

    private static void Say(LanguageUpdater? label, Words? word)
    {
        if (label != null)
            label.Word = word;
    }

    private void ShowRiches(Sprite picture, Words name, int total, int plusAmount)
    {
        if (ConfigExtraData.TryGetRarity((int)RarityTypes.Normal, out var frame))
            face.Show(picture, frame);
        ShowPlus(plusAmount);
        sliderAmountCards?.Active = true;
        sliderAmountCards?.Initialized(0, 0, plusAmount, 0, total, "", useColorBar: false);
        Say(textName, name);
        Say(textRarity, null);
    }

    private void ShowPlus(int amount) => textPlusAmount?.Text = $"+{amount}";

    private void ShowLevelInName(int level)
    {
        if (useLvlInName && textName != null)
            textName.PostText = $" {Words.ShortLevel.GetText()}{level}";
    }

    private void SetLook(bool isGrey) =>
        face.SetShift(isGrey || locked || !activeCard ? ImageHSBA.COLOR_DESATURATED : ImageHSBA.COLOR_NORMAL);

    private static Sprite Heap(Action<Brush> heap) => CardSprites.Scene(new CardArt(CardGround.Sand, heap));
}

/// <summary>What a tile of a chest's content shows.</summary>
public enum TypeItem
{
    Gold = 0,
    Gems = 1,
    Card = 2,
}
