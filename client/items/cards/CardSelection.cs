using System.Numerics;
using Engine;
using Language;
using Look;
using Simulation.Store;

namespace OrvClient.UI;

/// <summary>
/// Grows out of a pressed card: the card again, and what can be done with it. The screen that owns it decides what that
/// is. It belongs into the node that scrolls with the cards, as its last child.
/// </summary>
public sealed class CardSelection : UI
{
    private const float PanelWidth = 236;
    private const float heightOneButton = 340;
    private const float heightTwoButton = 414;
    private const float animationDuration = 0.2f;

    // The card in the panel, which lies over the pressed one and is a little larger.
    private const float CardWidth = 168;
    private const float CardHeight = 213;
    private const float CardTop = 22;
    private const float Growth = 1.09f;

    private readonly bool allowUpgrade;
    private readonly CardDisplayer cardDisplayer = new();
    private readonly PriceButton buttonUpgrade = Kit.Price(Words.Upgrade);
    private readonly BlockButton buttonInfo = Kit.Button(Words.Info);
    private readonly BlockButton buttonUse;
    private Action<CardDisplayer>? onClickInfo;
    private Action<CardDisplayer>? onClickUse;
    private Action? onShow;
    private Action? onHide;
    private bool initialized;
    private float normalScale = 1;
    private float delta = 1;

    /// <param name="use">What the golden button says.</param>
    /// <param name="allowUpgrade">Shows the price of an upgrade in place of Info, where there are enough copies.</param>
    public CardSelection(Words? use = null, bool allowUpgrade = true)
    {
        this.allowUpgrade = allowUpgrade;
        buttonUse = Kit.Gold(use ?? Words.Use).Landmark("use");
        // For the tutorial, both are one button.
        buttonInfo.Landmark("info");
        buttonUpgrade.Landmark("info");
        if (allowUpgrade)
            cardDisplayer.Face.ShowUpgrades();
        (StartsHidden, Touchable, IgnoresLayout) = (true, true, true);
        Add(new ImageHSBA(Sprites.Window) { Name = "Ground" }, cardDisplayer.Place((PanelWidth - CardWidth) / 2, CardTop, CardWidth, CardHeight),
            buttonInfo.Place(24, 238, 188, 76), buttonUpgrade.Place(24, 238, 188, 76), buttonUse.Place(24, 322, 188, 76),
            new AutoHideClickOutside(this) { onHide = Hide });
    }

    /// <summary>Only the tutorial leads here. Info and Upgrade are one button to it.</summary>
    public ReboundButton? ButtonInfo => !Singleton.Instance.IsTutorialRunning ? null : buttonUpgrade.Active ? buttonUpgrade : buttonInfo;

    public ReboundButton? ButtonUse => Singleton.Instance.IsTutorialRunning ? buttonUse : null;

    /// <summary>Once. The handlers get the panel's own tile, with a copy of the card.</summary>
    public void Initialize(Action<CardDisplayer> clickedInfo, Action<CardDisplayer>? clickedUse = null, Action? shown = null, Action? hidden = null)
    {
        if (initialized)
            return;
        initialized = true;
        (onClickInfo, onClickUse, onShow, onHide) = (clickedInfo, clickedUse, shown, hidden);
        buttonInfo.onClick += OnClickedInfo;
        buttonUpgrade.onClick += OnClickedInfo;
        buttonUse.onClick += OnClickedUse;
    }

    /// <param name="activeButtonUse">The card can be put to use, not only looked at.</param>
    public void Show(CardDisplayer cardDisplayerClicked, bool activeButtonUse)
    {
        if (cardDisplayerClicked.Card is not { } card)
            return;

        Singleton.Instance.SoundPlayer.PlaySound(Sounds.CardPick);
        var canUpgrade = allowUpgrade && cardDisplayerClicked.CanUpgrade;
        buttonInfo.Active = !canUpgrade;
        buttonUpgrade.Active = canUpgrade;
        if (canUpgrade)
            buttonUpgrade.Show(StoreProduct.Types.CurrencyTypes.Gold, cardDisplayerClicked.RarityData!.UpgradeCost[card.Level]);
        cardDisplayer.Initialize(null, card);
        buttonUse.Active = activeButtonUse;
        LieOver(cardDisplayerClicked, activeButtonUse ? heightTwoButton : heightOneButton);

        StartsHidden = false;
        Active = true;
        onShow?.Invoke();
        delta = 0;
        Swell();
    }

    public void Hide()
    {
        Active = false;
        onHide?.Invoke();
    }

    public void AddActionOnShow(Action? action) => onShow += ForTutorial(action);

    public void RemoveActionOnShow(Action? action) => onShow -= ForTutorial(action);

    public void AddActionOnHide(Action? action) => onHide += ForTutorial(action);

    public void RemoveActionOnHide(Action? action) => onHide -= ForTutorial(action);

    protected override void Update()
    {
        if (delta >= 1)
            return;
        delta = Math.Min(1, delta + Stage.RealDelta / animationDuration);
        Swell();
    }

    private static Action? ForTutorial(Action? action) => Singleton.Instance.IsTutorialRunning ? action : null;

    private void Swell() => Scale = new(normalScale * (0.3f + 0.7f * Ease.Overshoot(delta)));

    /// <summary>As large as the tile asks for, and never beyond the sides or the end.</summary>
    private void LieOver(CardDisplayer tile, float height)
    {
        AnchorMin = AnchorMax = new(0, 1);
        Size = new(PanelWidth, height);
        // It grows out of the middle of the card.
        Pivot = new(0.5f, 1 - (CardTop + CardHeight / 2) / height);
        normalScale = tile.Width * Growth / CardWidth;
        // Code that scrolls to the panel has to see its full size.
        Scale = new(normalScale);
        AnchoredPosition = Parent!.FromView(tile.ToView(tile.Size / 2)) - new Vector2(0, Parent.Height);
        this.StayInside();
    }

    private void OnClickedInfo()
    {
        onClickInfo?.Invoke(cardDisplayer);
        Hide();
    }

    private void OnClickedUse()
    {
        onClickUse?.Invoke(cardDisplayer);
        Hide();
    }
}
