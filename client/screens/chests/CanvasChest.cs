using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Chests;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// What is in a chest and what it takes to open it. Over a slot of the home section it leaves the shelf free: another chest
/// may be pressed at once.
/// </summary>
public sealed class CanvasChest : Window
{
    private const float AboveShelf = 20;

    /// <summary>How much the bar of the sections covers.</summary>
    private const float BottomBar = 120;

    /// <summary>After so long, no answer is expected any more.</summary>
    private const float PatienceSeconds = 10;

    private readonly ChestDisplayer chestDisplayer = new();
    private readonly LanguageUpdater languageArena = Kit.QuietText(Words.Arena, 28);
    private readonly Label textGold = Kit.Value("", 32).On(SKTextAlign.Left);
    private readonly Node iconGold = Kit.Icon(Treasure.Gold, 46);
    private readonly Label textTotalCards = Kit.Value("", 32).On(SKTextAlign.Left);
    private readonly Node surelyHolds;
    private readonly Node objectTextProbability = Kit.QuietText(Words.CardsByChance, 26).High(126);
    private readonly Node objectTextAnotherUnlock = Kit.QuietText(Words.AnotherUnlocks, 24);
    private readonly Node objectTextUnlockingTakes = Kit.QuietText(Words.UnlocksIn, 26);
    private readonly Countdown textTimer = Kit.Countdown(44);
    private readonly Node panelOpenNow;
    private readonly TwoLineButton buttonAction = new TwoLineButton(Buttons.Main) { Grow = 1 }.High(124);
    private readonly BlockButton buttonAd = Kit.Button(Words.WatchAFilm, Signs.Film).High(92);
    private readonly Label textButtonAd = Kit.BrightValue("", 38).On(SKTextAlign.Right);
    private readonly TwoLineButton buttonVelkinPass = new TwoLineButton(Palette.Violet, Signs.Ticket).High(92);
    private readonly Node panelPadlock;
    private readonly Frame frame;
    private readonly ImageHSBA peak = new(MenuPictures.Peak) { Name = "Peak" };
    private readonly ReboundButton lowerFog;
    private ChestInfoMessage? chestInfoMessage;
    private Routine? awaitedAnswer;

    /// <summary>A film or an answer is awaited: the buttons rest and the window stays.</summary>
    private bool blockInterface;

    public CanvasChest()
    {
        (chestDisplayer.languageArena, chestDisplayer.textGold, chestDisplayer.textTotalCards) = (languageArena, textGold, textTotalCards);
        Rarity[] rarities = [Rarity.Rare, Rarity.Epic, Rarity.Legendary];
        chestDisplayer.textsRaritiesCards = [.. rarities.Select(static _ => Kit.BrightValue("", 32))];
        chestDisplayer.iconsRarities = [.. rarities.Select((rarity, i) => new CardBack(rarity, chestDisplayer.textsRaritiesCards[i], top: 80).Place(0, 0, 96, 126))];
        chestDisplayer.languageName = new();

        var tray = Kit.Tray(objectTextUnlockingTakes, textTimer, objectTextAnotherUnlock).Sized(287, 124);
        (tray.Spacing, tray.Alignment) = (2, Alignment.MiddleCenter);
        panelOpenNow = tray;
        (buttonVelkinPass.Title.Color, buttonVelkinPass.Title.FontSize, buttonVelkinPass.Value.FontSize) = (Palette.Gold.Light, 28, 24);
        textButtonAd.Color = Palette.Gold.Light;
        buttonAd.Label.Align = SKTextAlign.Left;
        buttonAd.Label.FontSize = 32;
        buttonAd.Face.Add(textButtonAd.Fill(right: 28));
        textGold.FitsBox = textTotalCards.FitsBox = true;
        panelPadlock = Kit.Strip(Kit.Icon(Signs.Clock), Kit.Text(Words.ItsTurnComes));

        var picture = new Node { Name = "Chest" }.Place(0, 0, 236, 262);
        picture.Add(new ImageHSBA(MenuPictures.ChestRays).Place(-22, -40, 280, 280), chestDisplayer.Place(18, 0, 200, 200), languageArena.Place(0, 222, 236, 40));
        var amounts = Kit.Row(
            iconGold, textGold.Sized(122, 46), Kit.Icon(Signs.Cards, 46), textTotalCards.Sized(72, 46)).High(56);
        surelyHolds = Kit.Row(chestDisplayer.iconsRarities).High(126);
        var content = Kit.Tray(Kit.QuietText(Words.Contains, 26), amounts, surelyHolds, objectTextProbability);
        content.Grow = 1;
        content.High(262);

        frame = Kit.Frame(null,
            Kit.Row(picture, content).High(262),
            buttonAd, buttonVelkinPass, panelPadlock,
            // At the bottom, where a finger finds it in every chest.
            Kit.Row(panelOpenNow, buttonAction.Landmark("open chest")).High(124));
        frame.Padding = new(36, 60, 36, 36);
        frame.Ribbon.Active = true;
        chestDisplayer.languageName = frame.Title;
        lowerFog = new(new Picture(ConfigExtraData.PopUpSettings.colorBackground)) { Name = "LowerFog", Animated = false, HasSound = false };
        lowerFog.onClick += Hide;
        Add(lowerFog, peak, frame);

        buttonAction.onClick += OnClickButtonAction;
        buttonAd.onClick += OnClickButtonAd;
        buttonVelkinPass.onClick += OnClickPass;
    }

    private static PlayerData PlayerData => ServiceProvider.gameService.PlayerData;

    private ChestSlot? Slot =>
        chestInfoMessage is { } info && info.slot >= 0 && info.slot < PlayerData.Slots.Count ? PlayerData.Slots[info.slot] : null;

    public override void Hide()
    {
        if (!blockInterface)
            base.Hide();
    }

    protected override void Created()
    {
        this.Listen<ChestInfoMessage>(MessageTypes.ShowChestInfo, ShowChestInfo);
        this.Listen(MessageTypes.UpdateData, OnRefresh);
        ButtonSlotChest.onRefreshSlot += OnRefresh;
        ButtonSlotChest.onOpenSlot += OnOpenSlot;
    }

    protected override void Update()
    {
        base.Update();
        lowerFog.Opacity = imageFogPopUp.Opacity;
    }

    protected override void Vanished() => blockInterface = false;

    protected override void Destroyed()
    {
        ButtonSlotChest.onRefreshSlot -= OnRefresh;
        ButtonSlotChest.onOpenSlot -= OnOpenSlot;
    }

    private void ShowChestInfo(ChestInfoMessage message)
    {
        chestInfoMessage = message;
        chestDisplayer.Initialize(null, (int)chestInfoMessage.chestTypes, chestInfoMessage.level);
        surelyHolds.Active = chestDisplayer.HasSpecialCards;
        objectTextProbability.Active = !chestDisplayer.HasSpecialCards;
        if (Singleton.Instance is { IsTutorialRunning: true, Tutorial: { } tutorial })
            ShowContents(tutorial.NextChest);
        Show();
        Refresh();
    }

    private void ShowContents(ChestContents contents)
    {
        iconGold.Active = textGold.Active = contents.Gold > 0;
        textGold.Text = $"{contents.Gold}";
        textTotalCards.Text = $"x{contents.Cards.Sum(static card => card.Amount)}";
    }

    /// <summary>Its chest got ready while the window was open, and the player took it from the shelf.</summary>
    private void OnOpenSlot(int slot)
    {
        if (IsOpen && slot == chestInfoMessage?.slot)
            Hide();
    }

    private void OnRefresh()
    {
        if (ActiveInTree)
            Refresh();
    }

    private void Refresh()
    {
        blockInterface = false;
        awaitedAnswer?.Stop();
        if (chestInfoMessage == null)
        {
            Log.Error("[Refresh] chestInfoMessage is null");
            return;
        }

        var isInSlot = Slot != null;
        PlaceOver(isInSlot);
        frame.ButtonClose.Active = !isInSlot;
        panelOpenNow.Active = buttonAd.Active = buttonVelkinPass.Active = panelPadlock.Active = false;
        buttonAction.Value.Color = chestInfoMessage.colorButton;
        textTimer.Stop();
        if (Slot is not { } slot)
        {
            buttonAction.Tone = Buttons.Main;
            buttonAction.Show(null, null, chestInfoMessage.textButton);
            return;
        }

        if (!ChestData.TryGet(slot.Type, out var chest))
        {
            if (slot.HasChest)
                Log.Error($"[Refresh] chestType invalido: {slot.Type}");
            else
                // It was already being opened when the player looked at it once more.
                Log.Warning($"[Refresh] Slot vacio: {chestInfoMessage.slot}");
            Hide();
            return;
        }

        var now = ServiceProvider.gameService.Date;
        if (slot.IsOpening(now))
            ShowUnlocking(slot, chest, now);
        else if (slot.CanOpen(now))
            ShowReady();
        else if (ButtonSlotChest.SlotOpening != -1)
            ShowWaiting();
        else
            ShowLocked();
    }

    private void ShowUnlocking(ChestSlot slot, ChestData chest, DateTime now)
    {
        panelOpenNow.Active = objectTextUnlockingTakes.Active = textTimer.Active = true;
        objectTextAnotherUnlock.Active = false;
        buttonAction.Tone = Buttons.Confirm;
        textTimer.Start(slot.SecondsRemainingToOpen(now), Refresh, ShowPrice);
        buttonAd.Active = slot.DiscountTimeCount < chest.DiscountTimeMaxAmount;
        textButtonAd.Text = $"-{TimerUtils.ConvertSecondsToText(chest.DiscountTimeSeconds).Trim()}";
    }

    private void ShowWaiting()
    {
        panelOpenNow.Active = objectTextAnotherUnlock.Active = true;
        objectTextUnlockingTakes.Active = textTimer.Active = false;
        buttonAction.Tone = Buttons.Confirm;
        ShowPrice(chestDisplayer.SecondsToUnlock);
        panelPadlock.Active = chestInfoMessage!.slot == PlayerData.ChestSlotInQueue;
        if (!panelPadlock.Active)
            ShowPass();
    }

    /// <summary>Its time has come while the window was open; the next in line may be on its way already.</summary>
    private void ShowReady()
    {
        buttonAction.Tone = Buttons.Main;
        buttonAction.Show(null, Words.Open);
    }

    private void ShowLocked()
    {
        buttonAction.Tone = Buttons.Main;
        buttonAction.Show(Words.StartUnlocking, null, $"{TextConst.stringTimer} {TimerUtils.ConvertSecondsToText(chestDisplayer.SecondsToUnlock).Trim()}");
        if (!ServiceProvider.gameService.ProfileData.HasPass && !Singleton.Instance.IsTutorialRunning)
            ShowPass();
    }

    private void ShowPrice(int secondsLeft) =>
        buttonAction.Show(Words.OpenNow, null, $"{ChestData.GemsToOpen(secondsLeft)} {TextConst.stringGem}");

    /// <summary>Holders of the season pass may put a chest in line. Others hear of it.</summary>
    private void ShowPass()
    {
        buttonVelkinPass.Active = true;
        buttonVelkinPass.Show(Words.SeasonPass, ServiceProvider.gameService.ProfileData.HasPass ? Words.UnlockNext : Words.NextUnlocksByItself);
    }

    private void PlaceOver(bool isInSlot)
    {
        peak.Active = lowerFog.Active = isInSlot;
        if (!isInSlot)
        {
            this.Fill();
            frame.AnchorMin = frame.AnchorMax = frame.Pivot = new(0.5f);
            frame.AnchoredPosition = default;
            return;
        }

        // The shelf stays bright between both parts of the fog.
        this.Place(0, 0, Engine.Stage.View.X, ShelfOfChests.Top);
        (frame.AnchorMin, frame.AnchorMax, frame.Pivot) = (new(0.5f, 0), new(0.5f, 0), new(0.5f, 0));
        frame.AnchoredPosition = new(0, AboveShelf);
        peak.Place(ShelfOfChests.MiddleOf(chestInfoMessage!.slot) - 34, ShelfOfChests.Top - AboveShelf - 20, 68, 54);
        var below = Engine.Stage.View.Y - BottomBar - 18;
        lowerFog.Place(0, below, Engine.Stage.View.X, Engine.Stage.View.Y - below);
    }

    private void OnClickButtonAction()
    {
        if (blockInterface)
            return;
        chestInfoMessage?.onClick?.Invoke();
        Hide();
    }

    private void OnClickPass()
    {
        if (blockInterface)
            return;
        if (ServiceProvider.gameService.ProfileData.HasPass)
            ServiceProvider.gameService.EnqueueChestSlot(chestInfoMessage!.slot);
        else
            MessageManager.SendMessage(MessageTypes.ShowPopUpVelkinPass, now: true);
        Hide();
    }

    private void OnClickButtonAd()
    {
        if (blockInterface)
            return;
        blockInterface = true;
        Singleton.Instance.AdsManager.ShowVideoReward(OnRewardVideo, () => blockInterface = false);
    }

    private void OnRewardVideo()
    {
        blockInterface = PlayerData.IsAnyChestOpening(ServiceProvider.gameService.Date, out var slot) && slot == chestInfoMessage?.slot;
        if (!blockInterface)
            return;
        awaitedAnswer?.Stop();
        awaitedAnswer = Run(CloseUnanswered());
        ServiceProvider.gameService.DiscountTimeChestSlot(slot);
    }

    private IEnumerator CloseUnanswered()
    {
        yield return Wait.RealSeconds(PatienceSeconds);
        blockInterface = false;
        Hide();
    }
}
