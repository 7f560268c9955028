using SkiaSharp;

namespace Look;

/// <summary>A picture's place on its sheet, and the point on it that stands on the ground. Both in pixels.</summary>
public readonly record struct Cell(SKRect Place, SKPoint Foot);

/// <summary>
/// All frames of one troop, baked into two pictures of the same size: the figure, and its cloth in pure red tones.
/// Five facings are baked; the other three are theirs, mirrored.
/// </summary>
public sealed class SpriteSheet : IDisposable
{
    public const int Facings = 5;

    private const int Gap = 1;

    private readonly Dictionary<Motion, Cell[][]> motions = [];

    /// <summary>Scale is the number of screen pixels to one unit of the 720 × 1280 view.</summary>
    public SpriteSheet(Troop troop, float scale)
    {
        Scale = scale;
        Pose[] poses = troop.Still ? [default] : [.. troop.Motions.SelectMany(Poses)];
        var sculptures = poses.Select(troop.Stand).ToArray();
        var cells = Arrange(sculptures, out var size);
        Figure = Paint(sculptures, cells, size, (painter, sculpture) => painter.PaintFigure(sculpture));
        Cloth = Paint(sculptures, cells, size, (painter, sculpture) => painter.PaintCloth(sculpture));
        foreach (var sculpture in sculptures)
            sculpture.Dispose();

        var next = 0;
        foreach (var motion in troop.Motions)
            motions[motion] = [.. Enumerable.Range(0, Facings).Select(_ => troop.Still ? cells : cells[next..(next += Pose.Frames(motion))])];
    }

    public SKImage Figure { get; }
    public SKImage Cloth { get; }

    /// <summary>Pixels of the sheet to one unit of the view.</summary>
    public float Scale { get; }

    public bool Has(Motion motion) => motions.ContainsKey(motion);

    /// <summary>The frames of a motion seen from one side: 0 looks at the viewer, 2 to the right, 4 away.</summary>
    public IReadOnlyList<Cell> Frames(Motion motion, int facing) => motions[motion][facing];

    /// <summary>Direction 0 looks at the viewer, 2 to the right, 4 away, 6 to the left.</summary>
    public void Draw(SKCanvas canvas, SKPoint ground, Motion motion, int frame, int direction, SKPaint team, SKPaint? figure = null)
    {
        var mirrored = direction >= Facings;
        var frames = Frames(Has(motion) ? motion : Motion.Idle, mirrored ? 8 - direction : direction);
        var (place, foot) = frames[frame % frames.Count];
        canvas.Save();
        canvas.Translate(ground.X, ground.Y);
        canvas.Scale((mirrored ? -1 : 1) / Scale, 1 / Scale);
        var target = SKRect.Create(-foot.X, -foot.Y, place.Width, place.Height);
        canvas.DrawImage(Figure, place, target, new SKSamplingOptions(SKFilterMode.Linear), figure);
        canvas.DrawImage(Cloth, place, target, new SKSamplingOptions(SKFilterMode.Linear), team);
        canvas.Restore();
    }

    public void Dispose()
    {
        Figure.Dispose();
        Cloth.Dispose();
    }

    private static IEnumerable<Pose> Poses(Motion motion) =>
        from facing in Enumerable.Range(0, Facings)
        from frame in Enumerable.Range(0, Pose.Frames(motion))
        select new Pose(motion, frame / (float)Pose.Frames(motion), facing * 45);

    /// <summary>Rows from left to right, each as high as its highest frame.</summary>
    private Cell[] Arrange(Sculpture[] sculptures, out SKSizeI size)
    {
        var cells = new Cell[sculptures.Length];
        var width = sculptures.Length == 1 ? (int)(sculptures[0].Bounds.Width * Scale) + 2 : (int)(900 * Scale);
        float x = 0, y = 0, row = 0;
        for (var i = 0; i < sculptures.Length; i++)
        {
            var box = sculptures[i].Bounds;
            var left = MathF.Floor(box.Left * Scale);
            var top = MathF.Floor(box.Top * Scale);
            var frame = new SKSize(MathF.Ceiling(box.Right * Scale) - left, MathF.Ceiling(box.Bottom * Scale) - top);
            if (x + frame.Width > width)
            {
                x = 0;
                y += row + Gap;
                row = 0;
            }

            cells[i] = new Cell(SKRect.Create(x, y, frame.Width, frame.Height), new SKPoint(-left, -top));
            x += frame.Width + Gap;
            row = Math.Max(row, frame.Height);
        }

        size = new SKSizeI(width, (int)(y + row));
        return cells;
    }

    private SKImage Paint(Sculpture[] sculptures, Cell[] cells, SKSizeI size, Action<Painter, Sculpture> paint)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        using var painter = new Painter(surface.Canvas);
        for (var i = 0; i < sculptures.Length; i++)
        {
            var (place, foot) = cells[i];
            surface.Canvas.Save();
            surface.Canvas.ClipRect(place);
            surface.Canvas.Translate(place.Left + foot.X, place.Top + foot.Y);
            surface.Canvas.Scale(Scale);
            paint(painter, sculptures[i]);
            surface.Canvas.Restore();
        }

        return surface.Snapshot();
    }
}
