using System.Numerics;
using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>
/// A bar with a counter. What has been added counts up: at <see cref="PlusPercent"/> 0 it shows what there was, at 1 the
/// total. <see cref="Play"/> runs from one to the other.
/// </summary>
public class AnimatedSliderAndText : UI
{
    private readonly Tone toneIncomplete;
    private readonly Tone toneComplete;
    private readonly ImageHSBA trough = new(Sprites.Trough) { Name = "Trough" };
    private ClipPlayer? player;

    private bool useColorBar = true;
    private int plusValue = 50;
    private float plusPercent;
    private int totalAmount = 120;

    /// <summary>Shows what has been added; none unless the screen has one.</summary>
    public Label? plusText;

    /// <summary>Shown while the bar is full.</summary>
    public Node? activate;
    public bool useActivate = true;

    /// <summary>Lights up with each swell of the bar; none unless the screen has one.</summary>
    public Node? brightnessImage;
    public string preText = "";
    public string postText = "";
    public int minValue;
    public int maxValue = 100;
    public Func<float, float> increaseCurve = Ease.Linear;

    public AnimatedSliderAndText(Tone? tone = null, Tone? complete = null)
    {
        toneIncomplete = tone ?? Palette.Sky;
        toneComplete = complete ?? Palette.Green;
        BarProgress = new() { Filling = Fillings.FromLeft, Name = "Filling" };
        Add(trough, BarProgress, TextMesh.Fill(left: 8, right: 8, bottom: 2));
    }

    public ImageHSBA BarProgress { get; }
    public Label TextMesh { get; } = new("", 26) { Outline = Palette.Ink, FitsBox = true };

    public int PlusValue
    {
        get => plusValue;
        set
        {
            plusValue = value;
            Refresh();
        }
    }

    public float PlusPercent
    {
        get => plusPercent;
        set
        {
            plusPercent = Math.Clamp(value, 0, 1);
            Refresh();
        }
    }

    public int TotalAmount
    {
        get => totalAmount;
        set
        {
            totalAmount = value;
            Refresh();
        }
    }

    /// <param name="useColorBar">Without it, the bar stays empty.</param>
    public void Initialized(int minValue, int maxValue, int plusValue, float plusPercent, int totalAmount, string postText, bool useColorBar)
    {
        (this.minValue, this.maxValue, this.postText, this.useColorBar) = (minValue, maxValue, postText, useColorBar);
        (this.plusValue, this.plusPercent, this.totalAmount) = (plusValue, Math.Clamp(plusPercent, 0, 1), totalAmount);
        Refresh();
    }

    /// <summary>Shows a value of so many.</summary>
    public void Show(int value, int most) => Initialized(0, most, 0, 0, value, $"/{most}", useColorBar: true);

    /// <summary>Counts up to the total while the bar swells a little.</summary>
    public void Play(float seconds = 0.8f, Action? onEnd = null)
    {
        player ??= new(this) { UsesRealTime = true };
        var beats = Math.Clamp(plusValue / 8, 1, 6);
        player.Play(new Clip(seconds)
            .Move(value => PlusPercent = value, (0, 0), (seconds, 1))
            .Move((float value) => Swell(MathF.Abs(MathF.Sin(value * beats * MathF.PI))), (0, 0), (seconds, 1))
            .At(seconds, () => onEnd?.Invoke()));
    }

    public void Refresh()
    {
        var range = Math.Abs(maxValue - minValue);
        var missing = (1 - increaseCurve(plusPercent)) * plusValue;
        TextMesh.Text = $"{preText}{(int)(Math.Abs(totalAmount) - missing)}{postText}";
        if (plusText != null)
            plusText.Text = $"+{plusValue}";

        var fill = range > 0 && useColorBar ? (Math.Abs(totalAmount) - missing) / range : 0;
        BarProgress.FillAmount = Math.Clamp(fill, 0, 1);
        BarProgress.Sprite = Sprites.Filling(fill >= 1 ? toneComplete : toneIncomplete);
        if (activate != null)
            activate.Active = useActivate && fill >= 1;
    }

    private void Swell(float part)
    {
        Scale = new Vector2(1 + 0.06f * part);
        brightnessImage?.Opacity = part;
    }
}
