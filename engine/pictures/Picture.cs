using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>How much of a picture is shown as its FillAmount grows.</summary>
public enum Fillings { Whole, FromLeft, FromRight, FromBottom, FromTop, Clockwise, Counterclockwise }

/// <summary>A band of light over a picture: where its middle is and how wide it is, as shares of the width, and how bright.</summary>
public readonly record struct Shine(float Location, float Width, float Intensity);

/// <summary>A texture in its rectangle, or a plain colour without one.</summary>
public class Picture : Node
{
    private static readonly SKColorFilter white = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);

    private SKColorFilter? filter;
    private bool ownsFilter;
    private bool isFiltered;
    private SKPath? wedge;

    // The texture in its filtered colours, and how often it was drawn before there was one.
    private (Texture? From, SKColorFilter? Filter, Texture? Texture) recoloured;
    private int drawnFiltered;

    public Picture() { }

    /// <summary>A picture in the texture's own size, to be placed.</summary>
    public Picture(Texture? texture)
    {
        Texture = texture;
        if (texture == null)
            return;
        AnchorMin = AnchorMax = new(0.5f);
        Size = texture.Size;
    }

    /// <summary>A plain colour over the whole rectangle.</summary>
    public Picture(SKColor color)
    {
        IsPlain = true;
        Color = color;
    }

    /// <summary>Nothing is drawn without one, unless the picture is plain.</summary>
    public Texture? Texture
    {
        get;
        set
        {
            isFiltered &= field != null == (value != null);
            field = value;
        }
    }

    /// <summary>Fills the rectangle with Color.</summary>
    public bool IsPlain { get; set; }

    /// <summary>Multiplies the colours; white leaves them.</summary>
    public SKColor Color
    {
        get;
        set
        {
            isFiltered &= field == value;
            field = value;
        }
    } = SKColors.White;

    public ColorShift Shift
    {
        get;
        set
        {
            isFiltered &= field == value;
            field = value;
        }
    } = ColorShift.Neutral;

    /// <summary>Draws the texture as large as fits without stretching it.</summary>
    public bool KeepsAspect { get; set; }
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }

    public Fillings Filling { get; set; }

    /// <summary>The part that is shown, 0 to 1.</summary>
    public float FillAmount
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ForgetWedge();
        }
    } = 1;

    /// <summary>Clips move it, so that something gleams.</summary>
    public Shine Shine { get; set; }

    /// <summary>Lies on whole pixels of the screen. For pictures that stand still.</summary>
    protected virtual bool IsSharp => false;

    public override float PreferredWidth => Texture?.Size.X ?? base.PreferredWidth;
    public override float PreferredHeight => Texture?.Size.Y ?? base.PreferredHeight;

    protected override float Overhang =>
        Texture is { Margin: > 0 } texture ? texture.Margin * MathF.Max(1, MathF.Max(Width / texture.Size.X, Height / texture.Size.Y)) : 0;

    protected override void Resized() => ForgetWedge();

    protected override void Free()
    {
        ForgetWedge();
        ForgetRecoloured();
        if (ownsFilter)
            filter?.Dispose();
        filter = null;
        isFiltered = ownsFilter = false;
        // Other code may still hold the node, and mustn't keep the texture with it.
        Texture = null;
    }

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        var place = new SKRect(0, 0, Width, Height);
        if (Texture == null && !IsPlain || place.IsEmpty || Filling != Fillings.Whole && FillAmount <= 0)
            return;

        if (KeepsAspect && Texture != null)
            place = place.AspectFit(new(Texture.Size.X, Texture.Size.Y));
        var shown = Filter() == null || Texture == null ? Texture : Recolour(canvas, Texture);
        var paint = Paints.Picture(opacity * Shift.Opacity * Color.Alpha / 255, shown == Texture ? filter : null);
        var isCut = Filling != Fillings.Whole && FillAmount < 1;
        if (isCut || FlipX || FlipY)
            canvas.Save();
        if (isCut)
            Cut(canvas, place);
        if (FlipX || FlipY)
            canvas.Scale(FlipX ? -1 : 1, FlipY ? -1 : 1, place.MidX, place.MidY);

        if (shown == null)
        {
            paint.Color = Color.WithAlpha(paint.Color.Alpha);
            canvas.DrawRect(place, paint);
        }
        else
        {
            shown.Draw(canvas, place, paint, IsSharp);
        }

        if (Shine.Intensity > 0 && Texture != null)
            Gleam(canvas, place, opacity);

        if (isCut || FlipX || FlipY)
            canvas.Restore();
    }

    /// <summary>The same picture in white, seen through a slanted gap that is brightest in its middle.</summary>
    private void Gleam(SKCanvas canvas, SKRect place, float opacity)
    {
        const float slant = 20;
        var middle = place.Left + place.Width * Shine.Location;
        for (var band = 3; band > 0; band--)
        {
            var half = place.Width * Shine.Width * band / 6;
            canvas.Save();
            canvas.RotateDegrees(slant, middle, place.MidY);
            canvas.ClipRect(new(middle - half, place.Top - place.Height, middle + half, place.Bottom + place.Height), antialias: true);
            canvas.RotateDegrees(-slant, middle, place.MidY);
            Texture!.Draw(canvas, place, Paints.Picture(opacity * Shine.Intensity / 3, white));
            canvas.Restore();
        }
    }

    private void Cut(SKCanvas canvas, SKRect place)
    {
        if (Filling is Fillings.Clockwise or Fillings.Counterclockwise)
        {
            canvas.ClipPath(wedge ??= Wedge(place), antialias: true);
            return;
        }
        // The margin belongs to the side that is always shown.
        var shown = place;
        shown.Inflate(Overhang, Overhang);
        switch (Filling)
        {
            case Fillings.FromLeft: shown.Right = place.Left + place.Width * FillAmount; break;
            case Fillings.FromRight: shown.Left = place.Right - place.Width * FillAmount; break;
            case Fillings.FromBottom: shown.Top = place.Bottom - place.Height * FillAmount; break;
            case Fillings.FromTop: shown.Bottom = place.Top + place.Height * FillAmount; break;
        }
        canvas.ClipRect(shown, antialias: true);
    }

    /// <summary>A slice of the cake that begins at the top.</summary>
    private SKPath Wedge(SKRect place)
    {
        var radius = new Vector2(place.Width, place.Height).Length() / 2 + Overhang;
        var circle = new SKRect(place.MidX - radius, place.MidY - radius, place.MidX + radius, place.MidY + radius);
        using var path = new SKPathBuilder();
        path.MoveTo(place.MidX, place.MidY);
        path.ArcTo(circle, -90, Filling == Fillings.Clockwise ? 360 * FillAmount : -360 * FillAmount, false);
        path.Close();
        return path.Detach();
    }

    private void ForgetWedge()
    {
        wedge?.Dispose();
        wedge = null;
    }

    /// <summary>
    /// A graphics card filters colours in passing, but the processor takes ten times as long for it as for the picture. So
    /// it does it once, if the colours stay.
    /// </summary>
    private Texture Recolour(SKCanvas canvas, Texture texture)
    {
        const int isStill = 3;
        if (canvas.Context != null || texture.Image.Handle == 0)
            return texture;
        if (recoloured.From != texture || recoloured.Filter != filter)
        {
            ForgetRecoloured();
            recoloured = (texture, filter, null);
        }
        if (recoloured.Texture == null && ++drawnFiltered < isStill)
            return texture;
        return recoloured.Texture ??= texture.With(filter!);
    }

    private void ForgetRecoloured()
    {
        recoloured.Texture?.Dispose();
        recoloured = default;
        drawnFiltered = 0;
    }

    /// <summary>The shift first, then the tint.</summary>
    private SKColorFilter? Filter()
    {
        if (isFiltered)
            return filter;
        if (ownsFilter)
            filter?.Dispose();

        isFiltered = true;
        filter = Shift.Filter;
        var tint = Color.WithAlpha(255);
        ownsFilter = tint != SKColors.White && Texture != null;
        if (!ownsFilter)
            return filter;
        var tinting = SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate);
        if (filter == null)
            return filter = tinting;
        var shift = filter;
        filter = SKColorFilter.CreateCompose(tinting, shift);
        tinting.Dispose();
        return filter;
    }
}
