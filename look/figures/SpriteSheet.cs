using SkiaSharp;

namespace Look;

/// <summary>
/// All frames of one troop, baked into two pictures of the same size: the figure, and its cloth in pure red tones.
/// Five facings are baked; the other three are theirs, mirrored.
/// </summary>
public sealed class SpriteSheet : IDisposable
{
    private const int Facings = 5;
    private const int Motions = 4;
    private const int Gap = 1;

    private readonly SKRect[] places;
    private readonly SKPoint[] feet;
    private readonly float scale;

    /// <summary>Scale is the number of screen pixels to one unit of the 720 × 1280 view.</summary>
    public SpriteSheet(Troop troop, float scale)
    {
        this.scale = scale;
        var sculptures = new Sculpture[troop.Still ? 1 : Facings * Motions * Pose.Frames];
        places = new SKRect[sculptures.Length];
        feet = new SKPoint[sculptures.Length];
        for (var i = 0; i < sculptures.Length; i++)
        {
            var pose = new Pose((Motion)(i / (Facings * Pose.Frames)), i % Pose.Frames / (float)Pose.Frames, i / Pose.Frames % Facings * 45);
            sculptures[i] = new Sculpture();
            troop.Sculpt(Joint.Root(sculptures[i], pose.Facing), pose);
        }

        var size = Arrange(sculptures);
        Figure = Paint(sculptures, size, (painter, sculpture) => painter.PaintFigure(sculpture));
        Cloth = Paint(sculptures, size, (painter, sculpture) => painter.PaintCloth(sculpture));
        foreach (var sculpture in sculptures)
            sculpture.Dispose();
    }

    public SKImage Figure { get; }
    public SKImage Cloth { get; }

    /// <summary>Direction 0 looks at the viewer, 2 to the right, 4 away, 6 to the left.</summary>
    public void Draw(SKCanvas canvas, SKPoint ground, Motion motion, int frame, int direction, SKPaint team, SKPaint? figure = null)
    {
        var mirrored = direction >= Facings;
        var i = ((int)motion * Facings + (mirrored ? 8 - direction : direction)) * Pose.Frames + frame;
        if (places.Length == 1)
            (i, mirrored) = (0, false);

        var place = places[i];
        canvas.Save();
        canvas.Translate(ground.X, ground.Y);
        canvas.Scale((mirrored ? -1 : 1) / scale, 1 / scale);
        var target = SKRect.Create(-feet[i].X, -feet[i].Y, place.Width, place.Height);
        canvas.DrawImage(Figure, place, target, new SKSamplingOptions(SKFilterMode.Linear), figure);
        canvas.DrawImage(Cloth, place, target, new SKSamplingOptions(SKFilterMode.Linear), team);
        canvas.Restore();
    }

    public void Dispose()
    {
        Figure.Dispose();
        Cloth.Dispose();
    }

    /// <summary>Rows from left to right, each as high as its highest frame.</summary>
    private SKSizeI Arrange(Sculpture[] sculptures)
    {
        var width = sculptures.Length == 1 ? (int)(sculptures[0].Bounds.Width * scale) + 2 : (int)(900 * scale);
        float x = 0, y = 0, row = 0;
        for (var i = 0; i < sculptures.Length; i++)
        {
            var box = sculptures[i].Bounds;
            var left = MathF.Floor(box.Left * scale);
            var top = MathF.Floor(box.Top * scale);
            var frame = new SKSize(MathF.Ceiling(box.Right * scale) - left, MathF.Ceiling(box.Bottom * scale) - top);
            if (x + frame.Width > width)
            {
                x = 0;
                y += row + Gap;
                row = 0;
            }

            places[i] = SKRect.Create(x, y, frame.Width, frame.Height);
            feet[i] = new SKPoint(-left, -top);
            x += frame.Width + Gap;
            row = Math.Max(row, frame.Height);
        }

        return new SKSizeI(width, (int)(y + row));
    }

    private SKImage Paint(Sculpture[] sculptures, SKSizeI size, Action<Painter, Sculpture> paint)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        using var painter = new Painter(surface.Canvas);
        for (var i = 0; i < sculptures.Length; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.ClipRect(places[i]);
            surface.Canvas.Translate(places[i].Left + feet[i].X, places[i].Top + feet[i].Y);
            surface.Canvas.Scale(scale);
            paint(painter, sculptures[i]);
            surface.Canvas.Restore();
        }

        return surface.Snapshot();
    }
}
