using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>An amount in a trough, with its icon over the left end and a button for more in the right one. All of it can be pressed.</summary>
public sealed class Counter : Tally, IPointerClick
{
    private readonly Label text = Kit.BrightValue("0", 26).On(SKTextAlign.Right);
    private readonly BlockButton? buttonAdd;

    public Counter(Action<Brush> icon, Action? add)
    {
        Icon = new ImageHSBA(icon) { Name = "Icon" };
        text.FitsBox = true;
        Add(new ImageHSBA(Sprites.Trough), text, Icon);
        if (add == null)
            return;
        buttonAdd = new(Buttons.Confirm, null, Plus) { Name = "Add" };
        buttonAdd.onClick += add;
        Add(buttonAdd);
    }

    public override Node Icon { get; }

    public void OnPointerClick(PointerEvent e)
    {
        Icon.Pop(1.35f);
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.Button);
        buttonAdd?.onClick?.Invoke();
    }

    protected override void Resized()
    {
        Icon.Place(6 - (Height + 14) / 2, -7, Height + 14, Height + 14);
        text.Fill(left: Height * 0.9f, right: buttonAdd == null ? 14 : Height + 9, bottom: 2);
        buttonAdd?.Place(Width - Height + 2, -1, Height, Height + 4);
    }

    protected override void Show(int amount) => text.Text = $"{amount}";

    private static void Plus(Brush brush) => brush.Cord("M40 16 L40 64 M16 40 L64 40", Palette.Ivory, 13);
}
