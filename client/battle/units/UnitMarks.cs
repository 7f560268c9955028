using System.Globalization;
using Engine;
using Look;
using OrvClient.UI;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>Health, levels and the towers' hit points over all units, in one drawing and above everybody.</summary>
public sealed class UnitMarks : WorldNode
{
    private const float BarWidth = 38;
    private const float TowerWidth = 66;
    private const float BarHeight = 8;
    private const float Rim = 1.6f;
    private const float Badge = 20;
    private const int MostLevels = 20;
    private const float Digit = 13;

    private static readonly SKColor hollow = new(0xFF4A4662);

    private readonly IReadOnlyDictionary<int, IUnitMotor> units;
    private readonly AtlasRun run;

    public UnitMarks(IReadOnlyDictionary<int, IUnitMotor> units, SKColor own, SKColor other)
    {
        this.units = units;
        run = new(Texture.Bake(MostLevels * Badge + Badge, 120, canvas => Bake(canvas, [own, other]), Sprite.Scale));
        Scale = new(1 / UnitMotorBase.Pixel);
        Depth = -50;
    }

    protected override float Overhang => 2000;

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        // Towers last: their hit points decide the battle.
        Mark(towers: false);
        Mark(towers: true);
        run.Draw(canvas, opacity);
    }

    protected override void Free() => run.Dispose();

    private void Mark(bool towers)
    {
        foreach (var (_, view) in (Dictionary<int, IUnitMotor>)units)
        {
            if (view is not UnitMotorBase { IsDead: false } unit || unit is TowerMotor != towers)
                continue;
            var place = unit.AnchoredPosition * UnitMotorBase.Pixel;
            var width = towers ? TowerWidth : BarWidth;
            var (x, y) = (place.X - width / 2, -place.Y - unit.Lift - unit.Figure.Altitude - unit.Figure.Height);
            // The highest tower reaches up to the rim of the screen.
            if (unit is TowerMotor { IsCentral: true, TeamInScreen: 1 })
                y = -place.Y + 34;

            if (unit.ShowsHealth)
            {
                run.Add(Bar(0, width), x, y);
                Fill(1, width, unit.HealthBefore, x, y);
                Fill(2 + unit.TeamInScreen, width, unit.Health, x, y);
                if (towers)
                    Write(unit.State.hpCurrent, place.X, y - Digit - 1);
            }

            if (unit.ShowsLevel)
                run.Add(
                    SKRect.Create(Math.Clamp(unit.DisplayLevel, 0, MostLevels) * Badge, 60 + unit.TeamInScreen * Badge, Badge, Badge),
                    unit.ShowsHealth ? x - Badge + 5 : place.X - Badge / 2, y + BarHeight / 2 - Badge / 2);
        }
    }

    /// <summary>Small bars on the left, those of towers on the right.</summary>
    private static SKRect Bar(int row, float width) => SKRect.Create(width == BarWidth ? 0 : 60, row * 12, width, BarHeight);

    private void Fill(int row, float width, float part, float x, float y)
    {
        var bar = Bar(row, width);
        bar.Right = bar.Left + (part <= 0 ? 0 : Rim + (width - 2 * Rim) * part);
        run.Add(bar, x, y);
    }

    private void Write(int hitPoints, float middle, float y)
    {
        var number = Math.Max(1, hitPoints);
        var digits = 1;
        for (var rest = number / 10; rest > 0; rest /= 10)
            digits++;
        const float advance = Digit * 0.68f;
        for (var x = middle + digits * advance / 2 - Digit / 2 - advance / 2; digits-- > 0; number /= 10, x -= advance)
            run.Add(SKRect.Create(140 + number % 10 * Digit, 0, Digit, Digit + 2), x, y);
    }

    private static void Bake(SKCanvas canvas, SKColor[] teams)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var width in new[] { BarWidth, TowerWidth })
        {
            Box(Bar(0, width), Palette.Ink, 4);
            Box(Inner(0), hollow, 2.4f);
            Box(Inner(1), SKColors.White, 2.4f);
            for (var team = 0; team < teams.Length; team++)
            {
                var inner = Inner(2 + team);
                Box(inner, teams[team], 2.4f);
                Box(new(inner.Left + 1, inner.Top + 0.6f, inner.Right - 1, inner.Top + 2), SKColors.White.WithAlpha(95), 0.7f);
            }

            SKRect Inner(int row) => SKRect.Inflate(Bar(row, width), -Rim, -Rim);
        }

        for (var digit = 0; digit < 10; digit++)
            Number(canvas, digit.ToString(CultureInfo.InvariantCulture), 140 + digit * Digit + Digit / 2, Digit / 2 + 1, 13);
        for (var team = 0; team < teams.Length; team++)
        {
            for (var level = 0; level <= MostLevels; level++)
            {
                var middle = new SKPoint(level * Badge + Badge / 2, 60 + team * Badge + Badge / 2);
                paint.Color = Palette.Ink;
                canvas.DrawCircle(middle, 7.5f, paint);
                paint.Color = Brush.Mix(teams[team], Palette.Ink, 0.15f);
                canvas.DrawCircle(middle, 6, paint);
                Number(canvas, level.ToString(CultureInfo.InvariantCulture), middle.X, middle.Y, level > 9 ? 8.5f : 10);
            }
        }

        void Box(SKRect box, SKColor color, float round)
        {
            paint.Color = color;
            canvas.DrawRoundRect(box, round, round, paint);
        }
    }

    private static void Number(SKCanvas canvas, string text, float x, float y, float size)
    {
        using var font = new SKFont(Typefaces.Main, size);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = size * 0.22f, StrokeJoin = SKStrokeJoin.Round, Color = Palette.Ink };
        canvas.DrawText(text, x, y + size * 0.36f, SKTextAlign.Center, font, paint);
        paint.IsStroke = false;
        paint.Color = SKColors.White;
        canvas.DrawText(text, x, y + size * 0.36f, SKTextAlign.Center, font, paint);
    }
}
