using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>A value between two ends. Its knob jumps to a press and follows the finger.</summary>
public sealed class Slider : Node, IPointerDown, IDrag
{
    private const float TroughHeight = 28;

    private readonly float minValue;
    private readonly float maxValue;
    private readonly ImageHSBA trough = new(Sprites.Trough) { Name = "Trough" };
    private readonly ImageHSBA filling = new(Sprites.Filling(Palette.Sky)) { Name = "Filling", Filling = Fillings.FromLeft };
    private readonly ImageHSBA knob = new(Sprites.Knob) { Name = "Knob" };
    private float value;

    public Action<float>? onValueChanged;

    public Slider(float minValue = 0, float maxValue = 1)
    {
        ArgumentOutOfRangeException.ThrowIfLessThanOrEqual(maxValue, minValue);
        (this.minValue, this.maxValue, value) = (minValue, maxValue, minValue);
        TouchSize = 80;
        Add(trough, filling, knob);
    }

    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, minValue, maxValue);
            if (this.value == value)
                return;
            this.value = value;
            PlaceKnob();
            onValueChanged?.Invoke(value);
        }
    }

    /// <summary>How far the knob, which is as wide as the slider is high, can go.</summary>
    private float Way => Width - Height;

    public void OnPointerDown(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e) => Value = float.Lerp(minValue, maxValue, (FromView(e.Position).X - Height / 2) / Way);

    protected override void Resized()
    {
        trough.Place(0, (Height - TroughHeight) / 2, Width, TroughHeight);
        filling.Place(0, (Height - TroughHeight) / 2, Width, TroughHeight);
        PlaceKnob();
    }

    private void PlaceKnob()
    {
        var left = Way * (value - minValue) / (maxValue - minValue);
        knob.Place(left, 0, Height, Height);
        filling.FillAmount = (left + Height / 2) / Width;
    }
}
