using SkiaSharp;

namespace Look;

/// <summary>Flags of countries by their two letters, as simple as a thumbnail needs them, half as long again as high.</summary>
public static class Flags
{
    private const uint White = 0xFFFFFF, Red = 0xD8323C, Blue = 0x2B4FA8, Green = 0x2A9455, Yellow = 0xFFCF33, Black = 0x2A2A33, Sky = 0x6DB4E8, Orange = 0xF58A34;

    /// <summary>Drawn on a field of 60 × 40.</summary>
    private static readonly Dictionary<string, Action<Painting>> flags = new()
    {
        ["AR"] = flag => flag.Rows(Sky, White, Sky).Disc(30, 20, 5, Yellow),
        ["AT"] = flag => flag.Rows(Red, White, Red),
        ["AU"] = flag => flag.Rows(Blue).Canton().Star(15, 31, 5, White).Star(46, 8, 3.5f, White).Star(46, 32, 3.5f, White).Star(38, 19, 3.5f, White).Star(53, 17, 3.5f, White),
        ["BE"] = flag => flag.Columns(Black, Yellow, Red),
        ["BG"] = flag => flag.Rows(White, Green, Red),
        ["BR"] = flag => flag.Rows(Green).Shape("M30 4 L55 20 L30 36 L5 20 Z", Yellow).Disc(30, 20, 9, Blue),
        ["CA"] = flag => flag.Columns(Red, White, White, Red).Shape("M30 7 L33 14 L39 12 L37 19 L42 22 L35 27 L31 26 L31 33 L29 33 L29 26 L25 27 L18 22 L23 19 L21 12 L27 14 Z", Red),
        ["CH"] = flag => flag.Rows(Red).Shape("M26 9 H34 V16 H41 V24 H34 V31 H26 V24 H19 V16 H26 Z", White),
        ["CL"] = flag => flag.Rows(White, Red).Shape("M0 0 H22 V20 H0 Z", Blue).Star(11, 10, 6, White),
        ["CN"] = flag => flag.Rows(Red).Star(13, 13, 8, Yellow).Star(27, 7, 3, Yellow).Star(30, 15, 3, Yellow).Star(27, 23, 3, Yellow),
        ["CO"] = flag => flag.Rows(Yellow, Yellow, Blue, Red),
        ["CZ"] = flag => flag.Rows(White, Red).Shape("M0 0 L27 20 L0 40 Z", Blue),
        ["DE"] = flag => flag.Rows(Black, Red, Yellow),
        ["DK"] = flag => flag.Rows(Red).Cross(20, 6, White),
        ["EE"] = flag => flag.Rows(Blue, Black, White),
        ["EG"] = flag => flag.Rows(Red, White, Black).Disc(30, 20, 4, Yellow),
        ["ES"] = flag => flag.Rows(Red, Yellow, Yellow, Red).Disc(20, 20, 4.5f, Red),
        ["FI"] = flag => flag.Rows(White).Cross(20, 8, Blue),
        ["FR"] = flag => flag.Columns(Blue, White, Red),
        ["GB"] = flag => flag.Rows(Blue).Union(0, 0, 1),
        ["GR"] = flag => flag.Rows(Blue, White, Blue, White, Blue, White, Blue, White, Blue).Shape("M0 0 H22 V22 H0 Z", Blue).Shape("M9 0 H13 V9 H22 V13 H13 V22 H9 V13 H0 V9 H9 Z", White),
        ["HU"] = flag => flag.Rows(Red, White, Green),
        ["ID"] = flag => flag.Rows(Red, White),
        ["IE"] = flag => flag.Columns(Green, White, Orange),
        ["IL"] = flag => flag.Rows(White, Blue, White, White, White, White, White, Blue, White).Line("M30 12 L37 25 H23 Z M30 28.5 L37 15.5 H23 Z", Blue, 2),
        ["IN"] = flag => flag.Rows(Orange, White, Green).Ring(30, 20, 4.5f, Blue),
        ["IS"] = flag => flag.Rows(Blue).Cross(20, 10, White).Cross(20, 5, Red),
        ["IT"] = flag => flag.Columns(Green, White, Red),
        ["JP"] = flag => flag.Rows(White).Disc(30, 20, 11, Red),
        ["KR"] = flag => flag.Rows(White).Disc(30, 20, 10, Red).Shape("M20 20 A5 5 0 0 0 30 20 A5 5 0 0 1 40 20 A10 10 0 0 1 20 20 Z", Blue)
            .Line("M9 10 L14 6 M46 6 L51 10 M9 30 L14 34 M46 34 L51 30", Black, 4),
        ["LT"] = flag => flag.Rows(Yellow, Green, Red),
        ["LV"] = flag => flag.Rows(0x9C3440, 0x9C3440, White, 0x9C3440, 0x9C3440),
        ["MA"] = flag => flag.Rows(Red).Star(30, 20, 10, Green),
        ["MX"] = flag => flag.Columns(Green, White, Red).Disc(30, 20, 5, 0x9C6B3A),
        ["NG"] = flag => flag.Columns(Green, White, Green),
        ["NL"] = flag => flag.Rows(Red, White, Blue),
        ["NO"] = flag => flag.Rows(Red).Cross(20, 10, White).Cross(20, 5, Blue),
        ["NZ"] = flag => flag.Rows(Blue).Canton().Star(46, 8, 4, Red).Star(46, 33, 4, Red).Star(38, 18, 4, Red).Star(54, 16, 4, Red),
        ["PE"] = flag => flag.Columns(Red, White, Red),
        ["PH"] = flag => flag.Rows(Blue, Red).Shape("M0 0 L30 20 L0 40 Z", White).Disc(10, 20, 5, Yellow),
        ["PL"] = flag => flag.Rows(White, Red),
        ["PT"] = flag => flag.Columns(Green, Green, Red, Red, Red).Disc(24, 20, 7, Yellow).Disc(24, 20, 4, Red),
        ["RO"] = flag => flag.Columns(Blue, Yellow, Red),
        ["RU"] = flag => flag.Rows(White, Blue, Red),
        ["SE"] = flag => flag.Rows(Blue).Cross(20, 8, Yellow),
        ["TH"] = flag => flag.Rows(Red, White, Blue, Blue, White, Red),
        ["TR"] = flag => flag.Rows(Red).Disc(23, 20, 10, White).Disc(26, 20, 8, Red).Star(37, 20, 5, White),
        ["UA"] = flag => flag.Rows(Blue, Yellow),
        ["US"] = flag => flag.Rows(Red, White, Red, White, Red, White, Red).Shape("M0 0 H27 V22.9 H0 Z", Blue)
            .Star(7, 6, 3, White).Star(20, 6, 3, White).Star(13.5f, 11.5f, 3, White).Star(7, 17, 3, White).Star(20, 17, 3, White),
        ["VN"] = flag => flag.Rows(Red).Star(30, 20, 11, Yellow),
        ["ZA"] = flag => flag.Rows(Red, Blue).Line("M-4 -4 L24 20 H64 M24 20 L-4 44", White, 14).Shape("M0 6 L17 20 L0 34 Z", Black).Line("M-4 -4 L24 20 H64 M24 20 L-4 44", Green, 8),
    };

    public static IEnumerable<string> Codes => flags.Keys;

    /// <summary>A country without a flag here gets a plain white one.</summary>
    public static void Draw(SKCanvas canvas, SKRect rect, string code)
    {
        var brush = new Brush(canvas, line: 2.5f);
        using var cloth = Brush.Box(rect, 4);
        brush.Outline(cloth);
        canvas.Save();
        canvas.ClipPath(cloth, antialias: true);
        canvas.Translate(rect.Left, rect.Top);
        canvas.Scale(rect.Width / 60, rect.Height / 40);
        flags.GetValueOrDefault(code, flag => flag.Rows(White))(new Painting(canvas));
        canvas.Restore();
        brush.Edge(cloth, SKColors.White.WithAlpha(90), 2);
    }

    /// <summary>What flags are made of.</summary>
    private sealed class Painting(SKCanvas canvas)
    {
        public Painting Rows(params ReadOnlySpan<uint> colors)
        {
            for (var i = 0; i < colors.Length; i++)
                Fill(SKRect.Create(0, 40f * i / colors.Length, 60, 40f / colors.Length + 0.5f), colors[i]);
            return this;
        }

        public Painting Columns(params ReadOnlySpan<uint> colors)
        {
            for (var i = 0; i < colors.Length; i++)
                Fill(SKRect.Create(60f * i / colors.Length, 0, 60f / colors.Length + 0.5f, 40), colors[i]);
            return this;
        }

        /// <summary>A cross that stands a little towards the pole.</summary>
        public Painting Cross(float x, float width, uint color)
        {
            Fill(SKRect.Create(x - width / 2, 0, width, 40), color);
            Fill(SKRect.Create(0, 20 - width / 2, 60, width), color);
            return this;
        }

        public Painting Disc(float x, float y, float radius, uint color)
        {
            using var paint = Paint(color);
            canvas.DrawCircle(x, y, radius, paint);
            return this;
        }

        public Painting Ring(float x, float y, float radius, uint color)
        {
            using var paint = Paint(color);
            paint.IsStroke = true;
            paint.StrokeWidth = 1.6f;
            canvas.DrawCircle(x, y, radius, paint);
            return this;
        }

        public Painting Star(float x, float y, float size, uint color)
        {
            using var star = Forms.Star(x, y, 5, size, size * 0.42f);
            using var paint = Paint(color);
            canvas.DrawPath(star, paint);
            return this;
        }

        public Painting Shape(string svg, uint color)
        {
            using var path = Brush.Path(svg);
            using var paint = Paint(color);
            canvas.DrawPath(path, paint);
            return this;
        }

        public Painting Line(string svg, uint color, float width)
        {
            using var path = Brush.Path(svg);
            using var paint = Paint(color);
            paint.IsStroke = true;
            paint.StrokeWidth = width;
            canvas.DrawPath(path, paint);
            return this;
        }

        public Painting Canton() => Union(0, 0, 0.5f);

        public Painting Union(float x, float y, float scale)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(scale);
            canvas.ClipRect(SKRect.Create(60, 40));
            Line("M0 0 L60 40 M60 0 L0 40", White, 8).Line("M0 0 L60 40 M60 0 L0 40", Red, 3);
            Line("M30 0 V40 M0 20 H60", White, 13).Line("M30 0 V40 M0 20 H60", Red, 7);
            canvas.Restore();
            return this;
        }

        private void Fill(SKRect rect, uint color)
        {
            using var paint = Paint(color);
            paint.IsAntialias = false;
            canvas.DrawRect(rect, paint);
        }

        private static SKPaint Paint(uint color) => new() { IsAntialias = true, Color = new SKColor(0xFF000000 | color) };
    }
}
