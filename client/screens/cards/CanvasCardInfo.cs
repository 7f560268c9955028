using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using OrvClient.UI.Cards;
using Simulation.Cards;
using Simulation.Display;
using Simulation.Messages;
using Simulation.Store;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// Everything about one card, and the way to make it better. The window has a copy of the card: it compares what the server
/// says with it, and never changes what the player owns.
/// </summary>
public sealed class CanvasCardInfo : Window
{
    /// <summary>The level at which friends fight each other, as players see it.</summary>
    private const int ComparisonLevel = 9;

    private readonly CardDisplay cardDisplay = new();
    private readonly TurningRays rays = new(speed: 6);
    private readonly ImageHSBA rarityPlate = new() { Name = "Rarity" };
    private readonly LanguageUpdater textRarity = Kit.Title(null, 26);
    private readonly BlockButton buttonLevel = Kit.Quiet(Words.AtLevel, Signs.Watch);
    private readonly StatList list;
    private readonly Label experience = Kit.Value("", 32);
    private readonly Column experienceInfo;
    private readonly PriceButton buttonUpgrade = Kit.Price(Words.Upgrade);
    private readonly Row upgradeRow;
    private readonly ContainerExtraInfo containerExtraInfo = new();
    private readonly CardUpgrade presentation = new();

    private Card card = new();
    private CardData? cardData;
    private RarityData? rarityData;
    private bool mayUpgrade;
    private bool showUpgradeInfo;
    private bool showFBlvlInfo;
    private List<StatGroup> stats = [];

    public CanvasCardInfo()
    {
        textRarity.FitsBox = true;
        cardDisplay.textType = Kit.QuietText(null, 26);
        cardDisplay.textDescription = Kit.Text(null, 25).On(SKTextAlign.Left);
        cardDisplay.textDescription.FitsBox = true;
        cardDisplay.Face.ShowUpgrades();
        buttonLevel.Label.FontSize = 26;
        var light = new Node { Name = "Light", Clips = true };
        light.Add(rays.Place(-54, -16, 364, 364));
        var head = new Node { Name = "Head" }.High(262);
        head.Add(light.Place(-20, -36, 624, 300), cardDisplay.Place(4, 0, 204, 258),
            rarityPlate.Place(226, 8, 176, 48), textRarity.Place(232, 8, 164, 44), cardDisplay.textType.Place(410, 8, 170, 46),
            cardDisplay.textDescription.Place(230, 62, 352, 130), buttonLevel.Place(224, 196, 360, 64));

        list = new(tallest: 480, unit => containerExtraInfo.OnShow(unit, showUpgradeInfo));
        experienceInfo = Kit.Tray(Kit.Row(Kit.Icon(Signs.Star, 44), experience)).Sized(170, 104);
        experienceInfo.Alignment = Alignment.MiddleCenter;
        buttonUpgrade.Grow = 1;
        upgradeRow = Kit.Row(experienceInfo, buttonUpgrade.Landmark("upgrade")).High(112);

        var frame = Kit.Frame(null, head, list, upgradeRow);
        frame.Padding = new(36, 70, 36, 36);
        frame.Ribbon.Active = true;
        cardDisplay.textName = frame.Title;
        Add(frame, presentation, containerExtraInfo);
        this.Landmark("card info");

        buttonLevel.onClick += OnClickChangeLevel;
        buttonUpgrade.onClick += OnClickUpgrade;
        buttonUpgrade.onClickDisabled += ExplainUpgrade;
        presentation.onEnd = EndUpgradeAnimation;
    }

    private static IGameService Game => ServiceProvider.gameService;

    /// <summary>Whether the player has the card is the profile's to say.</summary>
    private bool CanUpgrade => mayUpgrade && Game.ProfileData.Cards.ContainsKey(card.Type);

    public void OnShow(Card shownCard, bool canUpgrade)
    {
        if (!CardData.TryGet(shownCard.Type, out cardData) || !RarityData.TryGet(cardData.RarityType, out rarityData) || presentation.IsPlaying)
            return;

        (mayUpgrade, showFBlvlInfo) = (canUpgrade, false);
        // A card without a level stands for its kind, of which the player may have some.
        card = ((canUpgrade || shownCard.Level == 0) && Game.ProfileData.Cards.TryGetValue(shownCard.Type, out var owned) ? owned : shownCard).Clone();
        // One that isn't found yet shows what it will begin with.
        card.Level = Math.Max(card.Level, 1);
        cardDisplay.Init(cardData, canUpgrade: true, locked: false, setActive: true);
        if (ConfigExtraData.TryGetRarity(cardData.RarityType, out var record))
        {
            var tone = CardFrame.Of((Rarity)cardData.RarityType);
            rarityPlate.Sprite = Sprites.Row(tone);
            rays.Sprite = Sprites.Rays(tone.Face.WithAlpha(150));
            textRarity.Word = record.rarityName;
        }

        Refresh();
        Show();
    }

    /// <summary>An upgrade is always shown to its end. Trying to close the window only makes it faster.</summary>
    public override void Hide()
    {
        if (presentation.IsPlaying)
            presentation.Hurry();
        else
            base.Hide();
    }

    protected override void Created()
    {
        this.Listen<CardDataForInfoMessage>(MessageTypes.ShowCardInfo, message => OnShow(message.Card, message.CanUpgrade));
        this.Listen(MessageTypes.UpdateData, OnPlayerUpdate);
        this.Listen(MessageTypes.CardUpgraded, presentation.Confirm);
    }

    /// <summary>All windows may be put away at once, as when a battle begins. An upgrade that nobody sees any more is over.</summary>
    protected override void Vanished()
    {
        if (!presentation.IsPlaying)
            return;
        presentation.Active = false;
        MessageManager.SendMessage(MessageTypes.UpgradeCardAnimationPlaying, BoolMessage.falseMessage);
    }

    private void Refresh(bool counts = false)
    {
        if (cardData == null || rarityData == null)
            return;

        var isMaxLevel = card.Level >= rarityData.MaxLevel;
        var level = showFBlvlInfo ? FriendlyLevel(rarityData) : card.Level;
        cardDisplay.Refresh(card, disableOnLevel0: false, isMaxLevel, 0);
        cardDisplay.ShowInLvlFB(showFBlvlInfo, level);
        upgradeRow.Active = CanUpgrade && !isMaxLevel;
        showUpgradeInfo = upgradeRow.Active && !showFBlvlInfo;
        if (upgradeRow.Active)
        {
            var hasCopies = card.Amount >= RarityData.AmountToUpgrade(card.Level);
            buttonUpgrade.Warns = hasCopies;
            buttonUpgrade.Show(StoreProduct.Types.CurrencyTypes.Gold, rarityData.UpgradeCost[card.Level]);
            buttonUpgrade.Interactable = !showFBlvlInfo && hasCopies;
            experience.Text = $"+{rarityData.ExperienceGain[card.Level]}";
        }

        buttonLevel.Interactable = FriendlyLevel(rarityData) != card.Level;
        buttonLevel.Label.Word = showFBlvlInfo ? Words.AtOwnLevel : Words.AtLevel;
        buttonLevel.Label.SetValue(0, $"{ComparisonLevel}");
        stats = StatGroup.OfCard(Figures(cardData, level));
        list.Show(stats, showUpgradeInfo, counts);
    }

    private static int FriendlyLevel(RarityData rarity) => Math.Clamp(rarity.DatabaseLevel(ComparisonLevel), 1, rarity.MaxLevel);

    private static List<DisplayInfo> Figures(CardData data, int level)
    {
        var effect = data.EffectDefinition;
        return effect.GetIDisplayInfo()?.GetInfo(level, (DisplayInfoTypes)effect.ShowDisplayInfo, spawnDeep: 0, inArea: false, parameters: null) ?? [];
    }

    private void OnClickChangeLevel()
    {
        showFBlvlInfo = !showFBlvlInfo;
        Refresh(counts: true);
    }

    private void OnClickUpgrade()
    {
        if (!buttonUpgrade.IsTooDear)
            Upgrade(exchangeGemPerGold: false);
        else if (Singleton.Instance.IsTutorialRunning)
            Singleton.Instance.FloatingTextManager.Show(Words.TooLittleGold, buttonUpgrade.Position, this);
        else
            MessageManager.SendMessage(MessageTypes.NotEnoughGold, new GoldInsufficientMessage { gold = rarityData!.UpgradeCost[card.Level], resulAction = Upgrade }, now: true);
    }

    private void ExplainUpgrade()
    {
        buttonUpgrade.Refuse();
        if (!showFBlvlInfo)
            Singleton.Instance.FloatingTextManager.Show(Words.TooFewCopies, buttonUpgrade.Position, this);
    }

    private void Upgrade(bool exchangeGemPerGold)
    {
        if (presentation.IsPlaying || cardData == null || rarityData == null)
            return;

        // A new level of the player waits until the card has been admired.
        MessageManager.SendMessage(MessageTypes.UpgradeCardAnimationPlaying, BoolMessage.trueMessage, now: true);
        Game.UpgradeCard(card.Type, exchangeGemPerGold);
        if (!IsReached())
        {
            MessageManager.SendMessage(MessageTypes.UpgradeCardAnimationPlaying, BoolMessage.falseMessage, now: true);
            buttonUpgrade.Refuse();
            return;
        }

        var grown = stats.SelectMany(static group => group.Rows.Select(row => (row.Info, group))).Where(static row => DisplayInfoController.Grows(row.Info));
        presentation.Play(card, cardData, rarityData, [.. grown], cardDisplay);
        MessageManager.SendMessage(MessageTypes.TutorialCardUpgraded);
    }

    /// <summary>The service puts the next level in place at once, and takes it back when the server refuses.</summary>
    private bool IsReached() => Game.ProfileData.Cards.TryGetValue(card.Type, out var owned) && owned.Level > card.Level;

    private void OnPlayerUpdate()
    {
        if (presentation.IsPlaying)
        {
            if (!IsReached())
                presentation.Refuse();
            return;
        }

        // Cards of others, and those that may be won, stay as they were shown.
        if (!ActiveInTree || !mayUpgrade || !Game.ProfileData.Cards.TryGetValue(card.Type, out var owned) || owned.Equals(card))
            return;
        card = owned.Clone();
        Refresh();
    }

    /// <param name="isUpgraded">The server has agreed.</param>
    private void EndUpgradeAnimation(bool isUpgraded)
    {
        if (Game.ProfileData.Cards.TryGetValue(card.Type, out var owned))
            card = owned.Clone();
        var gain = isUpgraded ? rarityData!.ExperienceGain[card.Level - 1] : 0;
        Refresh();
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
        // At once, all: no frame shows the new experience before its stars fly, nor this window before a new level.
        if (isUpgraded)
            MessageManager.SendMessage(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage { transform = cardDisplay, particleTypes = ParticleTypes.Exp, received = gain }, now: true);
        else
            buttonUpgrade.Refuse();
        MessageManager.SendMessage(MessageTypes.UpgradeCardAnimationPlaying, BoolMessage.falseMessage, now: true);
    }
}
