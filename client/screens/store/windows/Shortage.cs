using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Something costs more than there is. Each window names one way out.</summary>
internal abstract class Shortage : Window
{
    protected readonly LanguageUpdater textMissing;
    protected readonly ImageHSBA hoard = new() { Name = "Hoard" };

    private readonly Label textAmount = Kit.BrightValue("", 56).On(SKTextAlign.Left);
    private readonly TurningRays rays = new(MenuPictures.ChestRays, speed: -8);

    protected Shortage(Words title, Words missing, Action<Brush> what, BlockButton buttonStore)
    {
        textMissing = Kit.Text(missing, 30);
        textMissing.Wraps = false;
        textAmount.Color = Palette.Pink.Light;
        var picture = new Node { Name = "Picture", Clips = true }.High(320);
        picture.Add(
            new ImageHSBA(Sprites.Tray),
            rays,
            hoard,
            textAmount.Place(342, 104, 210, 70),
            Kit.Row(Kit.Icon(what, 44), textMissing).Place(0, 256, 584, 52));
        Add(Kit.Frame(title, picture, buttonStore.High(124)));
        ShowAmount("");
    }

    /// <summary>What the player still needs.</summary>
    protected abstract int Missing { get; }

    protected override void Created()
    {
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
        this.Listen(MessageTypes.DayCycle, OnDayCycle);
    }

    /// <summary>Names the way out, as the player and the store are now.</summary>
    protected abstract void Refresh();

    /// <summary>Beside the hoard, which otherwise lies in the middle.</summary>
    protected void ShowAmount(string amount)
    {
        textAmount.Text = amount;
        var left = amount.Length > 0 ? 92 : 172;
        rays.Place(left - 50, -38, 340, 340);
        hoard.Place(left, 12, 240, 240);
    }

    /// <summary>The player may have more or less now, and the button has to lead to what there is.</summary>
    private void OnUpdateData()
    {
        if (!IsOpen)
            return;
        if (Missing <= 0)
            Hide();
        else
            Refresh();
    }

    /// <summary>What the player wanted to buy may have gone with the old day.</summary>
    private void OnDayCycle()
    {
        if (IsOpen)
            Hide();
    }
}
