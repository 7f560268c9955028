using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>An amount in a trough, with its icon over the left end and a button for more in the right one.</summary>
public sealed class Counter : UI
{
    private const float Seconds = 0.7f;

    private readonly ImageHSBA icon;
    private readonly Label text = Kit.BrightValue("0", 26).On(SKTextAlign.Right);
    private readonly BlockButton? buttonAdd;
    private readonly ClipPlayer player;
    private int shown;
    private bool isKnown;
    private double waitsUntil;

    public Counter(Action<Brush> icon, Action? add)
    {
        player = new(this) { UsesRealTime = true };
        this.icon = new(icon) { Name = "Icon" };
        text.FitsBox = true;
        Add(new ImageHSBA(Sprites.Trough), text, this.icon);
        if (add == null)
            return;
        buttonAdd = new(Buttons.Confirm, null, Plus) { Name = "Add" };
        buttonAdd.onClick += add;
        Add(buttonAdd);
    }

    /// <summary>What flies to the counter ends here.</summary>
    public Node Icon => icon;

    /// <summary>The first amount is simply there.</summary>
    public int Value
    {
        get;
        set
        {
            if (field == value && isKnown)
                return;
            field = value;
            if (!isKnown || !ActiveInTree)
            {
                Show(value);
                isKnown = true;
                return;
            }

            player.Play(new Clip(Seconds)
                .Move((float amount) => Show((int)MathF.Round(amount)), (0, shown), (Seconds, value, Ease.Out))
                .Move((float scale) => icon.Scale = new(scale), (0, 1), (0.1f, 1.25f), (0.4f, 1, Ease.Overshoot))
                .At(Seconds, () => Show(Value)));
        }
    }

    /// <summary>Holds the count until what flies here arrives.</summary>
    public void Await(float seconds) => waitsUntil = Stage.RealTime + seconds;

    protected override void Update() => player.Speed = Stage.RealTime < waitsUntil ? 0 : 1;

    protected override void Resized()
    {
        icon.Place(6 - (Height + 14) / 2, -7, Height + 14, Height + 14);
        text.Fill(left: Height * 0.9f, right: buttonAdd == null ? 14 : Height + 9, bottom: 2);
        buttonAdd?.Place(Width - Height + 2, -1, Height, Height + 4);
    }

    protected override void Vanished()
    {
        player.Stop();
        icon.Scale = new(1);
        Show(Value);
    }

    private void Show(int amount)
    {
        shown = amount;
        text.Text = $"{amount}";
    }

    private static void Plus(Brush brush) => brush.Cord("M40 16 L40 64 M16 40 L64 40", Palette.Ivory, 13);
}
