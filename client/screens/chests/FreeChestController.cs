using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Chests;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>The free chest: how many wait, and when the next one comes.</summary>
public sealed class FreeChestController : UI
{
    private const int Most = Const.MAX_FREE_CHESTS;

    private readonly BlockButton button = new(Buttons.Confirm);
    private readonly ImageHSBA glowChest = new(Sprites.Rays(Palette.Gold.Light)) { Name = "Glow" };
    private readonly ImageHSBA objectChest;
    private readonly Label textTimer = Kit.BrightValue("", 22);
    private readonly ImageHSBA[] points = [.. Enumerable.Range(0, Most).Select(static _ => new ImageHSBA())];
    private Routine? countdown;
    private bool initialized;
    private int secondsToUnlock;

    public FreeChestController()
    {
        objectChest = new(Chests.Wood.Closed);
        button.Face.Add(glowChest, objectChest, textTimer);
        button.Face.Add(points);
        button.onClick += OnClick;
        Add(button);
        this.Sized(108, 106);
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.LoginSucceeded, Initialize);
        this.Listen(MessageTypes.UpdateData, UpdateData);
        Initialize();
    }

    // The countdown ends while the button is hidden.
    protected override void Appeared() => UpdateData();

    /// <summary>The chest grows and shrinks while one can be opened: the time beside it is that of the next one.</summary>
    protected override void Update()
    {
        if (glowChest.Active)
            objectChest.Scale = new(1 + 0.12f * MathF.Abs(MathF.Sin((float)(Stage.RealTime * 3.2 % Math.Tau))));
    }

    protected override void Resized()
    {
        glowChest.Place(Width / 2 - 62, Height * 0.25f - 62, 124, 124);
        objectChest.Place(Width * 0.25f, -6, Width * 0.5f, Height * 0.5f);
        textTimer.Place(0, Height * 0.45f, Width, 28);
        for (var i = 0; i < points.Length; i++)
            points[i].Place(Width / 2 + (i - (points.Length - 1) / 2f) * 22 - 9, Height * 0.71f, 18, 20);
    }

    private void Initialize()
    {
        if (initialized || ServiceProvider.gameService?.PlayerData == null || !ChestData.TryGet((int)ChestTypes.Wood, out var chest))
            return;
        if (Singleton.Instance.IsTutorialRunning)
        {
            Active = false;
            return;
        }

        secondsToUnlock = chest.SecondsToUnlock;
        initialized = true;
        Active = true;
        UpdateData();
    }

    private void UpdateData()
    {
        // Data may arrive before the login has, and the next menu's service begins without any.
        if (!initialized || !ActiveInTree || ServiceProvider.gameService.PlayerData is not { } player)
            return;

        var amount = player.FreeChestAmount;
        button.BlockAction = amount < 1;
        button.Tone = amount < 1 ? Palette.Wood : Buttons.Confirm;
        objectChest.Shift = amount < 1 ? ImageHSBA.COLOR_DESATURATED : ImageHSBA.COLOR_NORMAL;
        objectChest.Scale = new(1);
        glowChest.Active = amount > 0;
        for (var i = 0; i < points.Length; i++)
            points[i].Sprite = Sprites.Round(i < amount ? Palette.Gold : Palette.Night);

        countdown?.Stop();
        textTimer.Active = amount < Most;
        if (amount >= Most)
            return;
        var missing = secondsToUnlock - TimerUtils.SecondsSince(player.FreeChestNextTime);
        if (missing < 0)
            Arrive(player);
        else
            countdown = Run(TimerUtils.StartTimerCoroutine(missing, () => Arrive(player), (text, _) => textTimer.Text = text));
    }

    /// <summary>Counts a chest whose time has come. The server will say the same later.</summary>
    private void Arrive(PlayerData player)
    {
        player.FreeChestNextTime += (uint)secondsToUnlock;
        player.FreeChestAmount++;
        UpdateData();
    }

    private void OnClick()
    {
        var player = ServiceProvider.gameService.PlayerData;
        if (!initialized || player.FreeChestAmount < 1)
            return;
        player.FreeChestAmount--;
        ServiceProvider.gameService.OpenChest((int)ChestTypes.Wood);
        button.BlockAction = true;
    }
}
