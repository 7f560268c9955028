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
/// A place for one won chest. It shows at once what the player asked for; the server's next answer has the last word.
/// </summary>
public sealed class ButtonSlotChest : ReboundButton
{
    /// <summary>Shows all slots, and the chest window, as the player's state is now.</summary>
    public static Action? onRefreshSlot;

    /// <summary>A ready chest was pressed on the shelf, in this slot, and is being opened.</summary>
    public static Action<int>? onOpenSlot;

    private const float DropDelay = 0.5f;
    private const float DropSeconds = 0.75f;
    private const float DropHeight = 1300;

    private readonly int slotIndex;
    private readonly ImageHSBA imageBackground = new() { Name = "Hollow" };
    private readonly LanguageUpdater textEmpty = new(Words.WinAChest, 26, Palette.Wood.Light) { Wraps = true };
    private readonly ImageHSBA baseChest = new() { Name = "Base" };
    private readonly ImageHSBA topChest = new() { Name = "Lid" };
    private readonly Node chest = new() { Name = "Chest" };
    private readonly ImageHSBA padlock = new(Signs.Lock) { Name = "Padlock" };
    private readonly ImageHSBA queued = new(Signs.Clock) { Name = "Queued" };
    private readonly LanguageUpdater languageBotText = Kit.Title(null, 26);
    private readonly Label textTimer = Kit.BrightValue("", 26);
    private readonly Label textCost = Kit.BrightValue("", 28);
    private readonly ClipPlayer player;
    private readonly Clip hop;
    private ArrowController? instanceArrow;
    private ChestSlot? chestSlot;
    private Routine? timerCoroutine;
    private Routine? drop;
    private bool attached;

    public ButtonSlotChest(int slotIndex)
    {
        this.slotIndex = slotIndex;
        player = new(this) { UsesRealTime = true };
        hop = new Clip(1.6f).Move((float scale) => chest.Scale = new(2 - scale, scale), (0, 1), (0.12f, 0.9f, Ease.Out), (0.4f, 1.08f, Ease.Out), (0.7f, 1, Ease.InOut), (1.6f, 1));
        textTimer.FitsBox = languageBotText.FitsBox = true;
        chest.Pivot = new(0.5f, 0);
        chest.Add(topChest, baseChest);
        Body.Add(imageBackground, textEmpty.Fill(left: 16, right: 16), chest, padlock, queued, languageBotText, textTimer, textCost);
        onClick += OnClick;
        ShowEmpty();
    }

    public new SlotChestState CurrentState { get; private set; }

    /// <summary>The slot whose chest is unlocking now; -1 for none.</summary>
    public static int SlotOpening
    {
        get
        {
            ServiceProvider.gameService.PlayerData.IsAnyChestOpening(ServiceProvider.gameService.Date, out var slotOpening);
            return slotOpening;
        }
    }

    private static IReadOnlyList<ChestSlot> Slots => ServiceProvider.gameService.PlayerData.Slots;

    public void ChangeState(SlotChestState state)
    {
        if (chestSlot == null)
            return;
        if (state == SlotChestState.Empty || !chestSlot.HasChest)
        {
            // Gone at once, before the server says so.
            chestSlot.Type = ChestData.NONE;
            CancelTimer();
            ShowEmpty();
            CurrentState = SlotChestState.Empty;
            return;
        }

        if (!ConfigExtraData.TryGetChest(chestSlot.Type, out var record))
        {
            Log.Error($"[ChangeState] Tipo de cofre no reconocido: {chestSlot.Type}");
            return;
        }

        var isOpen = state == SlotChestState.Open;
        var isOpening = state == SlotChestState.Opening;
        Interactable = true;
        textEmpty.Visible = false;
        chest.Visible = true;
        imageBackground.Sprite = isOpen ? MenuPictures.ReadySlot : isOpening ? MenuPictures.OpeningSlot : MenuPictures.Slot;
        (topChest.Sprite, baseChest.Sprite) = (isOpen ? record.topOpen : record.topClose, record.baseChest);
        // The lid stands behind what it covered.
        if (isOpen)
            topChest.ToBack();
        else
            topChest.ToFront();
        PlaceChest(isOpen ? 126 : isOpening ? 98 : 106, isOpening ? 92 : 76);
        padlock.Visible = state == SlotChestState.Close;
        queued.Visible = state == SlotChestState.Queued;
        textTimer.Visible = textCost.Visible = isOpening;
        languageBotText.Visible = !isOpening;
        languageBotText.Word = isOpen ? Words.Open : Words.Arena;
        languageBotText.PostText = isOpen ? "" : $" {chestSlot.ArenaLevel + 1}";
        languageBotText.FontSize = isOpen ? 32 : 26;

        CancelTimer();
        if (isOpening)
            BeginTimer(chestSlot.SecondsRemainingToOpen(ServiceProvider.gameService.Date));
        if (isOpen && CurrentState != SlotChestState.Open)
            player.Play(hop, loops: true);
        else if (!isOpen)
            Rest();
        Point(state == SlotChestState.Close && ServiceProvider.gameService.ProfileData.HasPass
            && ServiceProvider.gameService.PlayerData.ChestSlotInQueue == -1 && SlotOpening != -1);
        CurrentState = state;
    }

    protected override void Created()
    {
        base.Created();
        onRefreshSlot += Refresh;
        this.Listen(MessageTypes.LoginSucceeded, OnLogin);
    }

    protected override void Appeared()
    {
        base.Appeared();
        Receive();
    }

    protected override void Destroyed()
    {
        CancelTimer();
        onRefreshSlot -= Refresh;
    }

    protected override void Resized()
    {
        padlock.Place(Width - 56, 12, 44, 44);
        queued.Place(Width - 56, 12, 44, 44);
        languageBotText.Place(8, Height - 56, Width - 16, 40);
        textTimer.Place(8, 12, Width - 16, 36);
        textCost.Place(8, Height - 56, Width - 16, 42);
    }

    private void OnLogin()
    {
        if (attached)
            return;
        attached = true;
        this.Listen(MessageTypes.UpdateData, Refresh);
        Refresh();
    }

    private void Receive()
    {
        if (ActiveInTree && drop is not { IsRunning: true } && Singleton.Instance.Homecoming?.ChestSlot == slotIndex && CurrentState != SlotChestState.Empty)
            drop = Run(Drop());
    }

    private void Refresh()
    {
        if (slotIndex >= Slots.Count)
        {
            Log.Error($"SlotIndex fuera de rango: {slotIndex}");
            return;
        }

        if (ServiceProvider.gameService.PlayerData.ChestSlotInQueue == slotIndex && SlotOpening == -1)
        {
            // The server wrote this before the last countdown ended, and no other countdown is going to start the chest.
            OnTimerEnd();
            return;
        }

        chestSlot = Slots[slotIndex];
        BlockAction = false;
        var now = ServiceProvider.gameService.Date;
        ChangeState(
            !chestSlot.HasChest ? SlotChestState.Empty
            : chestSlot.IsOpening(now) ? SlotChestState.Opening
            : ServiceProvider.gameService.PlayerData.ChestSlotInQueue == slotIndex ? SlotChestState.Queued
            : chestSlot.CanOpen(now) ? SlotChestState.Open
            : SlotChestState.Close);
        Receive();
    }

    private void OnClick()
    {
        switch (CurrentState)
        {
            case SlotChestState.Close or SlotChestState.Queued or SlotChestState.Opening:
                MessageManager.SendMessage(MessageTypes.ShowChestInfo, new ChestInfoMessage
                {
                    chestTypes = (Simulation.Ids.ChestTypes)chestSlot!.Type,
                    level = chestSlot.ArenaLevel,
                    slot = slotIndex,
                    colorButton = SKColors.White,
                    onClick = OnClickAction,
                }, now: true);
                break;

            case SlotChestState.Open:
                Open(payToOpen: false);
                onOpenSlot?.Invoke(slotIndex);
                break;
        }
    }

    /// <summary>The chest window's button.</summary>
    private void OnClickAction()
    {
        var gameService = ServiceProvider.gameService;
        // The chest may have got ready since its price was last counted.
        Refresh();
        switch (CurrentState)
        {
            case SlotChestState.Close when SlotOpening == -1:
                gameService.UnlockChest(slotIndex);
                onRefreshSlot?.Invoke();
                break;

            case SlotChestState.Close or SlotChestState.Queued or SlotChestState.Opening:
                if (chestSlot!.CanOpenWithGems(gameService.Date, out var gems) && gameService.PlayerData.Gems >= gems)
                    Open(payToOpen: true);
                else
                    MessageManager.SendMessage(MessageTypes.NotEnoughGems, new IntMessage { value = gems });
                break;

            case SlotChestState.Open:
                Open(payToOpen: false);
                break;

            default:
                Log.Error("[OnClickAction] Se llamo el evento OnClickAction en el estado Empty");
                break;
        }
    }

    private void Open(bool payToOpen)
    {
        ServiceProvider.gameService.OpenChestSlot(slotIndex, payToOpen);
        BlockAction = true;
    }

    private void ShowEmpty()
    {
        Interactable = false;
        imageBackground.Sprite = MenuPictures.Slot;
        textEmpty.Visible = true;
        chest.Visible = padlock.Visible = queued.Visible = languageBotText.Visible = textTimer.Visible = textCost.Visible = false;
        instanceArrow?.Hide();
        Rest();
    }

    private void PlaceChest(float size, float middle)
    {
        chest.Pivot = new(0.5f, 0);
        chest.AnchorMin = chest.AnchorMax = new(0.5f, 1);
        chest.Size = new(size, size);
        chest.AnchoredPosition = new(0, -middle - size / 2);
    }

    /// <summary>A chest that was just won falls into its place.</summary>
    private IEnumerator Drop()
    {
        // Over everything that lies above its place.
        chest.Order = 1;
        try
        {
            foreach (var step in chest.Fall(DropHeight, DropSeconds, DropDelay))
            {
                // In every step, because each change of the player's state shows them again.
                padlock.Visible = languageBotText.Visible = false;
                yield return step;
            }
        }
        finally
        {
            chest.Order = null;
            padlock.Visible = CurrentState == SlotChestState.Close;
            languageBotText.Visible = CurrentState is SlotChestState.Close or SlotChestState.Open or SlotChestState.Queued;
        }

        padlock.Pop();
        languageBotText.Pop();
    }

    private void Rest()
    {
        player.Stop();
        chest.Scale = new(1);
    }

    private void Point(bool isPointing)
    {
        if (isPointing)
            (instanceArrow ??= new()).Designate(this);
        else
            instanceArrow?.Hide();
    }

    // On the menu, if there is one: it runs on while another section is shown.
    private void BeginTimer(int seconds) => timerCoroutine = (Above<Menu>() ?? (Node)this).Run(TimerUtils.StartTimerCoroutine(seconds, OnTimerEnd, (text, secondsLeft) =>
    {
        textTimer.Text = text;
        textCost.Text = $"{ChestData.GemsToOpen(secondsLeft)} {TextConst.stringGem}";
        // The countdown itself ends a second later.
        if (secondsLeft == 0)
            OnTimerEnd();
    }));

    private void CancelTimer()
    {
        timerCoroutine?.Stop();
        timerCoroutine = null;
    }

    private static void OnTimerEnd()
    {
        // The next chest in line begins where this one has ended.
        ServiceProvider.gameService.PlayerData.CheckEnqueuedChests(ServiceProvider.gameService.Date, payToOpen: false, slotToOpen: -1);
        onRefreshSlot?.Invoke();
    }
}
