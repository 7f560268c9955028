using SkiaSharp;

namespace Look;

/// <summary>
/// Paints an arena's ground: 18 × 32 cells whose upper left corner is the origin, and the wild land around them.
/// Everything random is drawn from one seed, so that an arena always looks the same.
/// </summary>
public sealed partial class Ground(SKCanvas canvas, Theme theme) : IDisposable
{
    public const int Cell = 32;
    public const int Width = 18 * Cell;
    public const int Height = 32 * Cell;

    private const float UpperShore = 15 * Cell;
    private const float LowerShore = 17 * Cell;
    private const float LeftLane = 3.5f * Cell;
    private const float RightLane = 14.5f * Cell;
    private const float HalfBridge = 1.6f * Cell;

    /// <summary>Where the river can be seen beside its bridges.</summary>
    public static readonly IReadOnlyList<SKRect> Water =
    [
        new(-3 * Cell, UpperShore + 16, LeftLane - HalfBridge, LowerShore - 6),
        new(LeftLane + HalfBridge, UpperShore + 16, RightLane - HalfBridge, LowerShore - 6),
        new(RightLane + HalfBridge, UpperShore + 16, Width + 3 * Cell, LowerShore - 6),
    ];

    /// <summary>Where the lanterns beside the river stand.</summary>
    public static readonly IReadOnlyList<SKPoint> Lamps =
    [
        new(-14, UpperShore - 22), new(Width + 14, UpperShore - 22), new(-14, LowerShore + 30), new(Width + 14, LowerShore + 30),
    ];

    private readonly Random random = new(7);
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };

    /// <summary>Land is all that the view shows, in the board's own coordinates.</summary>
    public void Paint(SKRect land)
    {
        canvas.DrawColor(theme.Wild);
        Scatter(land, 260, Tuft);
        Lawn();
        Lanes();
        River(land);
        Bridge(LeftLane);
        Bridge(RightLane);
        Scatter(new SKRect(12, 12, Width - 12, Height - 12), 150, (x, y) =>
        {
            if (!OnLane(x, y))
                Detail(x, y);
        });
        Grow(Rim(land));
        Lanterns();
        Light(land);
    }

    public void Dispose() => paint.Dispose();

    private void Lawn()
    {
        var lawn = new SKRect(-6, -6, Width + 6, Height + 6);
        Fill(Mix(theme.Wild, Palette.Ink, 0.35f));
        canvas.DrawRoundRect(new SKRect(lawn.Left, lawn.Top + 5, lawn.Right, lawn.Bottom + 6), 22, 22, paint);
        Fill(theme.Grass);
        canvas.DrawRoundRect(lawn, 22, 22, paint);

        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(lawn, 22), antialias: true);
        Fill(theme.Mown);
        for (var y = 0; y < 32; y++)
        {
            for (var x = y % 2; x < 18; x += 2)
                canvas.DrawRect(SKRect.Create(x * Cell, y * Cell, Cell, Cell), paint);
        }

        // Sun and shade lie on the grass in large soft patches.
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 18);
        paint.MaskFilter = soft;
        Scatter(lawn, 26, (x, y) =>
        {
            Fill(random.Next(2) == 0 ? SKColors.White.WithAlpha(30) : theme.Wild.WithAlpha(74));
            canvas.DrawOval(x, y, 40 + random.Next(70), 24 + random.Next(36), paint);
        });
        Stroke(Mix(theme.Wild, Palette.Ink, 0.2f).WithAlpha(150), 26);
        canvas.DrawRoundRect(lawn, 22, 22, paint);
        paint.MaskFilter = null;
        canvas.Restore();

        Stroke(Mix(theme.Grass, SKColors.White, 0.45f), 3);
        canvas.DrawRoundRect(lawn, 22, 22, paint);
    }

    private void Lanes()
    {
        using var lanes = new SKPathBuilder();
        foreach (var x in (float[])[LeftLane, RightLane])
        {
            lanes.MoveTo(Width / 2f, 3.2f * Cell);
            lanes.CubicTo(Width / 2f, 5 * Cell, x, 3.5f * Cell, x, 7 * Cell);
            lanes.LineTo(x, 25 * Cell);
            lanes.CubicTo(x, 28.5f * Cell, Width / 2f, 27 * Cell, Width / 2f, 28.8f * Cell);
        }

        using var path = lanes.Detach();
        using var worn = SKPathEffect.CreateCompose(SKPathEffect.CreateCorner(14), SKPathEffect.CreateDiscrete(22, 3.5f, 3));
        Stroke(theme.PathEdge, 60);
        paint.PathEffect = worn;
        canvas.DrawPath(path, paint);
        Stroke(theme.Path, 51);
        canvas.DrawPath(path, paint);
        Stroke(Mix(theme.Path, SKColors.White, 0.28f), 30);
        canvas.DrawPath(path, paint);
        paint.PathEffect = null;

        for (var i = 0; i < 130; i++)
        {
            var x = (i % 2 == 0 ? LeftLane : RightLane) + random.Next(-22, 23);
            var y = 7 * Cell + random.NextSingle() * 18 * Cell;
            Fill(i % 3 == 0 ? SKColors.White.WithAlpha(120) : theme.PathEdge.WithAlpha(170));
            canvas.DrawOval(x, y, 1.6f + random.Next(3) * 0.8f, 1.3f + random.Next(2) * 0.6f, paint);
        }

        foreach (var x in (float[])[LeftLane, RightLane])
        {
            for (var y = 7.5f * Cell; y < 24.5f * Cell; y += 15 + random.Next(18))
                Tuft(x + (random.Next(2) * 2 - 1) * (27 + random.Next(4)), y);
        }

        foreach (var y in (float[])[6.5f, 25.5f])
        {
            Court(LeftLane, y * Cell, 52);
            Court(RightLane, y * Cell, 52);
        }

        Court(Width / 2f, 3 * Cell, 72);
        Court(Width / 2f, 29 * Cell, 72);
    }

    /// <summary>The paved place under a tower.</summary>
    private void Court(float x, float y, float size)
    {
        Fill(theme.PathEdge);
        canvas.DrawOval(x, y + 2, size + 4, size * 0.8f + 4, paint);
        Fill(Mix(theme.Path, SKColors.White, 0.22f));
        canvas.DrawOval(x, y, size, size * 0.8f, paint);
        Stroke(theme.PathEdge, 2.5f);
        canvas.DrawOval(x, y, size * 0.84f, size * 0.66f, paint);
        for (var i = 0; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
            canvas.DrawLine(x + cos * size * 0.84f, y + sin * size * 0.66f, x + cos * size, y + sin * size * 0.8f, paint);
        }
    }

    private void River(SKRect land)
    {
        using var bank = Band(land, UpperShore - 5, LowerShore + 5);
        using var water = Band(land, UpperShore + 9, LowerShore + 2);
        Fill(Mix(theme.Grass, SKColors.White, 0.35f));
        canvas.Translate(0, -2.5f);
        canvas.DrawPath(bank, paint);
        canvas.Translate(0, 2.5f);
        Fill(theme.Bank);
        canvas.DrawPath(bank, paint);

        canvas.Save();
        canvas.ClipPath(water, antialias: true);
        Fill(theme.Water);
        canvas.DrawPath(water, paint);
        Fill(theme.Deep);
        canvas.Translate(0, 7);
        canvas.DrawPath(water, paint);
        Fill(theme.Water);
        canvas.Translate(0, 12);
        canvas.DrawPath(water, paint);
        canvas.Translate(0, -19);

        // Those that drift are brighter, see the battle's Breeze.
        Stroke(SKColors.White.WithAlpha(60), 2.4f);
        for (var i = 0; i < 34; i++)
        {
            var x = land.Left + random.NextSingle() * land.Width;
            var y = UpperShore + 18 + random.NextSingle() * 38;
            canvas.DrawLine(x, y, x + 8 + random.NextSingle() * 16, y, paint);
        }

        canvas.Restore();
        Stroke(SKColors.White.WithAlpha(170), 2);
        canvas.DrawPath(water, paint);

        foreach (var (x, y) in ((float, float)[])[(206, 26), (222, 40), (330, 22), (356, 44), (30, 42), (540, 30), (-34, 24), (612, 44)])
            Pad(x, UpperShore + y, 6 + random.Next(3));
        for (var i = 0; i < 26; i++)
        {
            var x = land.Left + random.NextSingle() * land.Width;
            if (Math.Abs(x - LeftLane) > 60 && Math.Abs(x - RightLane) > 60)
                Reed(x, i % 2 == 0 ? UpperShore + 8 : LowerShore + 4);
        }
    }

    private void Pad(float x, float y, float size)
    {
        Fill(theme.Deep);
        canvas.DrawOval(x + 1, y + 2.5f, size, size * 0.6f, paint);
        Fill(theme.Leaves.Face);
        canvas.DrawOval(x, y, size, size * 0.6f, paint);
        Fill(theme.Leaves.Light);
        canvas.DrawOval(x - 1, y - 0.8f, size * 0.6f, size * 0.3f, paint);
        if (size < 7)
            return;
        Fill(theme.Flowers[2]);
        canvas.DrawCircle(x + 1, y - 2, 2.6f, paint);
        Fill(SKColors.White);
        canvas.DrawCircle(x + 0.6f, y - 2.8f, 1.2f, paint);
    }

    private void Reed(float x, float y)
    {
        Stroke(theme.DarkLeaves.Face, 2.4f);
        for (var blade = -1; blade <= 1; blade++)
            canvas.DrawLine(x + blade * 2.5f, y, x + blade * 5, y - 11 + Math.Abs(blade) * 3, paint);
        Stroke(theme.Leaves.Light, 1);
        canvas.DrawLine(x - 0.6f, y - 2, x - 0.6f, y - 10, paint);
    }

    private void Bridge(float x)
    {
        const float half = 1.45f * Cell;
        var deck = new SKRect(x - half, UpperShore - 12, x + half, LowerShore + 12);
        Fill(Palette.Ink.WithAlpha(70));
        canvas.DrawRect(new SKRect(deck.Left + 4, deck.Top + 16, deck.Right + 9, deck.Bottom - 4), paint);

        for (var y = deck.Top; y < deck.Bottom; y += 11)
        {
            var plank = new SKRect(deck.Left + random.Next(3), y, deck.Right - random.Next(3), y + 10.5f);
            Fill(Palette.DarkWood.Face);
            canvas.DrawRoundRect(new SKRect(plank.Left, plank.Top + 2, plank.Right, plank.Bottom + 2), 3, 3, paint);
            Fill(Mix(Palette.Honey.Face, Palette.Paper.Face, 0.2f + random.NextSingle() * 0.25f));
            canvas.DrawRoundRect(plank, 3, 3, paint);
        }

        for (var side = -1; side <= 1; side += 2)
        {
            Stroke(Palette.Ink, 9);
            canvas.DrawLine(x + side * half, deck.Top - 6, x + side * half, deck.Bottom - 8, paint);
            Stroke(Palette.Wood.Face, 5);
            canvas.DrawLine(x + side * half, deck.Top - 6, x + side * half, deck.Bottom - 8, paint);
            for (var i = 0; i < 3; i++)
                Place(Props.Post, x + side * half, deck.Top + 4 + i * (deck.Height - 8) / 2, 5);
        }
    }

    private void Detail(float x, float y)
    {
        switch (random.Next(5))
        {
            case 0:
                Fill(theme.Flowers[random.Next(theme.Flowers.Length)]);
                for (var i = 0; i < 3; i++)
                    canvas.DrawCircle(x + i * 5 - random.Next(3), y + i % 2 * 4, 1.9f, paint);
                break;
            case 1:
                Fill(theme.PathEdge);
                canvas.DrawOval(x, y + 1, 4.5f, 3, paint);
                Fill(Mix(theme.Path, SKColors.White, 0.3f));
                canvas.DrawOval(x, y, 4, 2.6f, paint);
                break;
            default:
                Tuft(x, y);
                break;
        }
    }

    private void Tuft(float x, float y)
    {
        Stroke(Mix(theme.Wild, Palette.Ink, 0.08f).WithAlpha(150), 2.2f);
        for (var blade = -1; blade <= 1; blade++)
            canvas.DrawLine(x + blade * 2, y, x + blade * 4.5f, y - 5 + Math.Abs(blade) * 1.5f, paint);
    }

    /// <summary>Trees, bushes and two cottages frame the board. They are the same for whoever paints beyond it.</summary>
    private static List<Plant> Rim(SKRect land)
    {
        var random = new Random(7);
        SKPoint[] cottages = [new(-37, 330), new(Width + 38, 800)];
        var plants = new List<Plant>();
        for (var y = land.Top + 10; y < land.Bottom + 50; y += 27)
        {
            plants.Add(new(-34 - random.Next(26), y + random.Next(14), random.Next(8)));
            plants.Add(new(Width + 34 + random.Next(26), y + random.Next(14), random.Next(8)));
        }

        for (var x = 8; x < Width; x += 40)
            plants.Add(new(x + random.Next(16), -16 - random.Next(8), 4 + random.Next(4)));

        plants.RemoveAll(plant => plant.X is < 0 or > Width && plant.Y is > UpperShore - 16 and < LowerShore + 30);
        plants.RemoveAll(plant => cottages.Any(cottage => Math.Abs(cottage.X - plant.X) < 60 && plant.Y - cottage.Y is > -40 and < 62));
        plants.AddRange(cottages.Select(cottage => new Plant(cottage.X, cottage.Y, 8)));
        return plants;
    }

    /// <summary>The far ones first.</summary>
    private void Grow(IEnumerable<Plant> plants)
    {
        foreach (var (x, y, kind) in plants.OrderBy(plant => plant.Y))
        {
            var leaves = kind % 2 == 0 ? theme.Leaves : theme.DarkLeaves;
            if (kind < 4)
                Place(joint => theme.Tree(joint.Scale(0.9f + kind * 0.12f), leaves, kind % 3), x, y, 21);
            else if (kind < 7)
                Place(joint => Props.Bush(joint, leaves, kind % 3), x, y, 17);
            else if (kind == 7)
                Place(joint => Props.Rock(joint, theme.Rocks, kind % 3), x, y, 13);
            else
                Place(joint => Props.Cottage(joint, theme.Roof), x, y, 28);
        }
    }

    private void Lanterns()
    {
        foreach (var y in (float[])[UpperShore - 22, LowerShore + 30])
        {
            Place(Props.Lantern, -14, y, 7);
            Place(Props.Lantern, Width + 14, y, 7);
        }
    }

    /// <summary>Morning sun from the upper left, and a quiet rim that keeps the eye on the board.</summary>
    private void Light(SKRect land)
    {
        var centre = new SKPoint(Width * 0.42f, Height * 0.45f);
        using var sun = SKShader.CreateRadialGradient(centre, Height * 0.74f,
            [new SKColor(0xFF, 0xF2, 0xC0, 46), new SKColor(0xFF, 0xF2, 0xC0, 0), Palette.Ink.WithAlpha(62)],
            [0, 0.6f, 1], SKShaderTileMode.Clamp);
        Fill(SKColors.White);
        paint.Shader = sun;
        canvas.DrawRect(land, paint);
        paint.Shader = null;
    }

    private void Place(Action<Joint> prop, float x, float y, float shadow)
    {
        Fill(Palette.Ink.WithAlpha(60));
        canvas.DrawOval(x + 4, y + 1, shadow * 1.1f, shadow * 0.55f, paint);
        using var sculpture = new Sculpture();
        using var painter = new Painter(canvas);
        prop(Joint.Root(sculpture, 0));
        canvas.Save();
        canvas.Translate(x, y);
        canvas.SaveLayer(sculpture.Bounds, null);
        painter.PaintFigure(sculpture, Mix(theme.Wild, Palette.Ink, 0.72f));
        canvas.Restore();
        canvas.Restore();
    }

    private SKPath Band(SKRect land, float top, float bottom)
    {
        using var band = new SKPathBuilder();
        // On a fixed grid, so that the waves are the same when more land is painted.
        var (left, right) = (MathF.Floor(land.Left / 12) * 12 - 12, land.Right + 12);
        band.MoveTo(left, top);
        for (var x = left; x <= right; x += 12)
            band.LineTo(x, top + MathF.Sin(x * 0.045f) * 2.5f + MathF.Sin(x * 0.11f) * 1.2f);
        for (var x = MathF.Ceiling(right / 12) * 12; x >= left; x -= 12)
            band.LineTo(x, bottom + MathF.Sin(x * 0.05f + 2) * 2.5f + MathF.Sin(x * 0.12f) * 1.2f);
        band.Close();
        return band.Detach();
    }

    private void Scatter(SKRect area, int count, Action<float, float> draw)
    {
        for (var i = 0; i < count; i++)
            draw(area.Left + random.NextSingle() * area.Width, area.Top + random.NextSingle() * area.Height);
    }

    private static bool OnLane(float x, float y) =>
        Math.Abs(x - LeftLane) < 46 || Math.Abs(x - RightLane) < 46 || (y > UpperShore - 14 && y < LowerShore + 14)
        || (Math.Abs(x - Width / 2f) < 84 && y is < 5.5f * Cell or > 26 * Cell);

    private void Fill(SKColor color)
    {
        paint.Style = SKPaintStyle.Fill;
        paint.Color = color;
    }

    private void Stroke(SKColor color, float width)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.Color = color;
    }

    private static SKColor Mix(SKColor from, SKColor to, float amount) => Brush.Mix(from, to, amount);

    private readonly record struct Plant(float X, float Y, int Kind);
}
