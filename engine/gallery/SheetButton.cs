using SkiaSharp;

namespace Engine;

/// <summary>A plate that darkens under the finger.</summary>
internal sealed class SheetButton : Picture, IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    private readonly Action click;

    public SheetButton(string text, Action click, SKColor? color = null) : base(Sheet.Plate)
    {
        this.click = click;
        Normal = color ?? Sheet.Sky;
        Color = Normal;
        TouchSize = 80;
        Label = new(text, 32) { Outline = Sheet.Ink };
        Add(Label);
    }

    public Label Label { get; }
    private SKColor Normal { get; }

    public void OnPointerDown(PointerEvent e) => Color = new((byte)(Normal.Red * 0.7f), (byte)(Normal.Green * 0.7f), (byte)(Normal.Blue * 0.7f));
    public void OnPointerUp(PointerEvent e) => Color = Normal;
    public void OnPointerExit(PointerEvent e) => Color = Normal;
    public void OnPointerClick(PointerEvent e) => click();
}
