using System.Collections.Concurrent;
using SkiaSharp;

namespace Look.Sheets;

/// <summary>A moment of a battle. Places are cells of the board, seen from our side.</summary>
public sealed class Battlefield(SKCanvas canvas, float top = 44)
{
    private const float Left = 72;

    private static readonly ConcurrentDictionary<Troop, Lazy<SpriteSheet>> sheets = new();
    private readonly List<(float Y, Action Draw)> things = [];

    public Marks Marks { get; } = new(canvas);

    /// <summary>Where a cell lies on the screen.</summary>
    public SKPoint Place(float x, float y) => new(Left + x * Ground.Cell, top + y * Ground.Cell);

    public void Put(Troop troop, float x, float y, bool red, int direction, Motion motion = Motion.Idle, int frame = 0, float health = 1)
    {
        At(x, y, 0, () =>
        {
            using var team = TeamPaint.Paint(red ? TeamPaint.Red : TeamPaint.Blue);
            Shadow.Draw(canvas, default, troop.Shadow);
            Sheet(troop).Draw(canvas, new SKPoint(0, -troop.Altitude), motion, frame, direction, team);
        });

        if (troop.Crew != null)
            Put(troop.Crew, x, y, red, direction, motion, frame);
        if (health < 1)
        {
            At(x, y, 100, () =>
            {
                canvas.Translate(0, -troop.Height - troop.Altitude);
                Marks.HealthBar(health, Math.Min(1, health + 0.12f), red ? TeamPaint.Red : TeamPaint.Blue, troop.Still ? 64 : 36);
            });
        }
    }

    public void Show(Film film, float x, float y, int frame) => At(x, y, film.Loops && film.Size > 120 ? -100 : 50, () =>
    {
        using var paint = new SKPaint();
        film.Bake(1)[frame].Draw(canvas, SKRect.Create(-film.Size / 2, -film.Size / 2, film.Size, film.Size), paint);
    });

    /// <summary>What stands lower on the board is drawn later; above moves a thing in that order, not in its place.</summary>
    public void At(float x, float y, float above, Action draw) => things.Add((y + above, () =>
    {
        var place = Place(x, y);
        canvas.Save();
        canvas.Translate(place.X, place.Y);
        draw();
        canvas.Restore();
    }));

    public void Turned(float degrees, Action draw)
    {
        canvas.RotateDegrees(degrees);
        draw();
    }

    public void Draw(Theme theme)
    {
        canvas.Save();
        canvas.Translate(Left, top);
        using (var arena = new Ground(canvas, theme))
            arena.Paint(new SKRect(-Left, -top, 720 - Left, 1280 - top));
        canvas.Restore();
        foreach (var (_, draw) in things.OrderBy(thing => thing.Y))
            draw();
    }

    private static SpriteSheet Sheet(Troop troop) => sheets.GetOrAdd(troop, troop => new(() => new SpriteSheet(troop, scale: 1))).Value;
}
