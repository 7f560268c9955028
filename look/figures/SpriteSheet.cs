using Engine;
using SkiaSharp;

namespace Look;

/// <summary>One picture of a figure.</summary>
/// <param name="Figure">Everything but the cloth.</param>
/// <param name="Cloth">The cloth in pure reds, to be drawn over it in the team's colour.</param>
/// <param name="Foot">Where both stand on the ground, in units from their upper left corner.</param>
public sealed record FigureFrame(Texture Figure, Texture Cloth, SKPoint Foot);

/// <summary>
/// All frames of one troop, baked into two pictures of the same size: the figure, and its cloth in pure red tones.
/// Five facings are baked; the other three are theirs, mirrored.
/// </summary>
public sealed class SpriteSheet : IDisposable
{
    public const int Facings = 5;

    private const int Gap = 1;

    private readonly Troop troop;
    private readonly float scale;
    private readonly Lock painting = new();
    private SKImage? figure;
    private SKImage? cloth;
    private Dictionary<Motion, FigureFrame[][]>? motions;

    /// <summary>Scale is the number of screen pixels to one unit of the 720 × 1280 view.</summary>
    public SpriteSheet(Troop troop, float scale)
    {
        this.troop = troop;
        this.scale = scale;
        Bake();
    }

    public bool Has(Motion motion) => troop.Motions.Contains(motion);

    /// <summary>The frames of a motion seen from one side: 0 looks at the viewer, 2 to the right, 4 away.</summary>
    public IReadOnlyList<FigureFrame> Frames(Motion motion, int facing) => Bake()[motion][facing];

    /// <summary>Direction 0 looks at the viewer, 2 to the right, 4 away, 6 to the left.</summary>
    public void Draw(SKCanvas canvas, SKPoint ground, Motion motion, int frame, int direction, SKPaint team, SKPaint? figure = null)
    {
        var mirrored = direction >= Facings;
        var frames = Frames(Has(motion) ? motion : Motion.Idle, mirrored ? 8 - direction : direction);
        var picture = frames[frame % frames.Count];
        canvas.Save();
        canvas.Translate(ground.X, ground.Y);
        if (mirrored)
            canvas.Scale(-1, 1);
        var place = SKRect.Create(-picture.Foot.X, -picture.Foot.Y, picture.Figure.Size.X, picture.Figure.Size.Y);
        using var plain = new SKPaint();
        picture.Figure.Draw(canvas, place, figure ?? plain);
        picture.Cloth.Draw(canvas, place, team);
        canvas.Restore();
    }

    /// <summary>Frees the pictures. They are baked anew when they are needed again.</summary>
    public void Dispose()
    {
        lock (painting)
        {
            figure?.Dispose();
            cloth?.Dispose();
            (figure, cloth, motions) = (null, null, null);
        }
    }

    private Dictionary<Motion, FigureFrame[][]> Bake()
    {
        lock (painting)
        {
            if (motions != null)
                return motions;

            Pose[] poses = troop.Still ? [default] : [.. troop.Motions.SelectMany(Poses)];
            var sculptures = poses.Select(pose => troop.Stand(pose, scale * 0.7f)).ToArray();
            var places = Arrange(sculptures, out var size);
            figure = Paint(sculptures, places, size, (painter, sculpture) => painter.PaintFigure(sculpture));
            cloth = Paint(sculptures, places, size, (painter, sculpture) => painter.PaintCloth(sculpture));
            FigureFrame[] frames = [.. sculptures.Zip(places, (sculpture, place) => new FigureFrame(
                new(figure, place, scale), new(cloth, place, scale), new(-Left(sculpture) / scale, -Top(sculpture) / scale)))];
            foreach (var sculpture in sculptures)
                sculpture.Dispose();

            var next = 0;
            motions = troop.Motions.ToDictionary(static motion => motion, motion => (FigureFrame[][])
                [.. Enumerable.Range(0, Facings).Select(_ => troop.Still ? frames : frames[next..(next += Pose.Frames(motion))])]);
            return motions;
        }
    }

    private static IEnumerable<Pose> Poses(Motion motion) =>
        from facing in Enumerable.Range(0, Facings)
        from frame in Enumerable.Range(0, Pose.Frames(motion))
        select new Pose(motion, frame / (float)Pose.Frames(motion), facing * 45);

    /// <summary>Rows from left to right, each as high as its highest frame.</summary>
    private SKRectI[] Arrange(Sculpture[] sculptures, out SKSizeI size)
    {
        var places = new SKRectI[sculptures.Length];
        var width = sculptures.Length == 1 ? (int)(sculptures[0].Bounds.Width * scale) + 2 : (int)(900 * scale);
        int x = 0, y = 0, row = 0;
        for (var i = 0; i < sculptures.Length; i++)
        {
            var box = sculptures[i].Bounds;
            var frame = new SKSizeI((int)MathF.Ceiling(box.Right * scale) - Left(sculptures[i]), (int)MathF.Ceiling(box.Bottom * scale) - Top(sculptures[i]));
            if (x + frame.Width > width)
            {
                x = 0;
                y += row + Gap;
                row = 0;
            }

            places[i] = SKRectI.Create(x, y, frame.Width, frame.Height);
            x += frame.Width + Gap;
            row = Math.Max(row, frame.Height);
        }

        size = new SKSizeI(width, y + row);
        return places;
    }

    private SKImage Paint(Sculpture[] sculptures, SKRectI[] places, SKSizeI size, Action<Painter, Sculpture> paint)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        using var painter = new Painter(surface.Canvas);
        for (var i = 0; i < sculptures.Length; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.ClipRect(places[i]);
            surface.Canvas.Translate(places[i].Left - Left(sculptures[i]), places[i].Top - Top(sculptures[i]));
            surface.Canvas.Scale(scale);
            paint(painter, sculptures[i]);
            surface.Canvas.Restore();
        }

        return surface.Snapshot();
    }

    /// <summary>Whole pixels keep all frames of a figure equally sharp.</summary>
    private int Left(Sculpture sculpture) => (int)MathF.Floor(sculpture.Bounds.Left * scale);

    private int Top(Sculpture sculpture) => (int)MathF.Floor(sculpture.Bounds.Top * scale);
}
