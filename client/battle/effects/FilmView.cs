using System.Numerics;
using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>A film on its place on the board. It plays once and goes, or loops.</summary>
public class FilmView : WorldNode
{
    private IReadOnlyList<Texture> frames = [];
    private Film? film;
    private float time;

    public FilmView(Film? film = null)
    {
        Scale = new(1 / UnitMotorBase.Pixel);
        Film = film;
    }

    /// <summary>Begins anew when it is changed.</summary>
    public Film? Film
    {
        get => film;
        set
        {
            film = value;
            frames = value == null ? [] : Reels.Of(value);
            time = 0;
        }
    }

    /// <summary>Above the ground, in units of the view.</summary>
    public float Lift { get; set; }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Turn { get; set; }

    public float Zoom { get; set; } = 1;

    /// <summary>Dyes what was drawn in pure reds.</summary>
    public SKColorFilter? Dye { get; set; }

    /// <summary>Turns over the film in its own time, undyed.</summary>
    public Film? Overlay { get; set; }

    public bool IsReversed { get; set; }

    /// <summary>How long the film lasts; its own time by default.</summary>
    public float? Seconds { get; set; }

    /// <summary>Of the shadow on the ground below; none by default.</summary>
    public float Shadow { get; set; }

    /// <summary>Which picture of the film is shown.</summary>
    public int PictureIndex => film!.Loops ? Advanced(frames.Count) % frames.Count : Math.Min(Advanced(frames.Count), frames.Count - 1);

    public bool HasEnded => film is { Loops: false } && time >= Length;

    /// <summary>How often a loop has begun anew.</summary>
    protected int Round => film is { Loops: true } ? (int)(time / Length) : 0;

    protected SKPaint Paint { get; } = new() { IsAntialias = true };

    private float Length => Seconds ?? film?.Seconds ?? 0;

    /// <summary>Where it stands in the world, and how deep.</summary>
    public Vector3 Ground
    {
        get => new(AnchoredPosition, Depth);
        set
        {
            AnchoredPosition = new(value.X, value.Y);
            Depth = value.Z;
        }
    }

    protected override float Overhang => 400;

    protected override void Update()
    {
        time += Stage.Delta;
        if (HasEnded)
            Ended();
    }

    /// <summary>The last picture has been shown.</summary>
    protected virtual void Ended() => Destroy();

    /// <summary>How many pictures lie behind it, in a film of so many.</summary>
    protected virtual int Advanced(int count) => (int)(time / Length * count);

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        if (frames.Count == 0)
            return;

        Paint.Color = SKColors.White.WithAlpha((byte)(255 * opacity));
        if (Shadow > 0)
        {
            Paint.Color = Palette.Ink.WithAlpha((byte)(70 * opacity));
            canvas.DrawOval(0, 0, Shadow, Shadow * 0.5f, Paint);
            Paint.Color = SKColors.White.WithAlpha((byte)(255 * opacity));
        }

        Paint.ColorFilter = Dye;
        var index = PictureIndex;
        var half = film!.Size / 2 * Zoom;
        canvas.Save();
        canvas.Translate(0, -Lift);
        if (Turn != 0)
            canvas.RotateDegrees(-Turn);
        frames[IsReversed ? frames.Count - 1 - index : index].Draw(canvas, new(-half, -half, half, half), Paint);
        Paint.ColorFilter = null;
        if (Overlay is { } overlay)
        {
            var pictures = Reels.Of(overlay);
            pictures[(int)(time / overlay.Seconds * pictures.Count) % pictures.Count].Draw(canvas, new(-half, -half, half, half), Paint);
        }

        canvas.Restore();
    }

    protected override void Free() => Paint.Dispose();
}
