using SkiaSharp;

namespace Look;

/// <summary>Where the parts of a card lie in its rectangle. The drop of elixir and the frame's peak reach over the body.</summary>
public readonly struct CardPlan
{
    private const float SmallWidth = 110;

    public CardPlan(SKRect rect, bool hasBar)
    {
        Unit = rect.Width / 150;
        IsSmall = rect.Width < SmallWidth;
        var border = IsSmall ? 6.5f : 10;
        Body = new(rect.Left + 6 * Unit, rect.Top + 12 * Unit, rect.Right - 4 * Unit, rect.Bottom - 5 * Unit);
        Bar = new(Body.Left + (IsSmall ? 24 : 36), Body.Bottom - border - (IsSmall ? 18 : 32), Body.Right - border, Body.Bottom - border);
        Window = new(Body.Left + border, Body.Top + border, Body.Right - border, hasBar ? Bar.Top - 5 : Bar.Bottom - 2);
    }

    /// <summary>The card's width / 150.</summary>
    public float Unit { get; }
    public bool IsSmall { get; }

    /// <summary>The frame without its peak.</summary>
    public SKRect Body { get; }

    /// <summary>The hole for the picture.</summary>
    public SKRect Window { get; }

    /// <summary>How many copies there are.</summary>
    public SKRect Bar { get; }
}
