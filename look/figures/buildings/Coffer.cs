using System.Numerics;
using SkiaSharp;

namespace Look;

/// <summary>
/// A large chest, built of planks and iron like everything on the board. Its parts lie on one field of 80 × 80, so that the
/// lid can open and what is in it can sink: behind the <see cref="Front"/> lie the treasure, the inside and the open lid.
/// </summary>
/// <param name="arch">How high its lid is.</param>
/// <param name="ornament">On the front of the lid; the joint lies in the middle of its lower edge.</param>
public sealed class Coffer(Tone wood, Tone metal, float arch, Action<Joint> ornament)
{
    private const float Half = 27;
    private const float Deep = 17;
    private const float High = 25;

    /// <summary>Turned a little, so that it has a side.</summary>
    private const float Facing = -24;

    /// <summary>As thick as the lines of the cards that come out of it.</summary>
    private const float Border = 0.75f;

    /// <summary>Sculpted larger than it is painted: the shade on what stands on the ground shall reach only its foot.</summary>
    private const float Zoom = 2;

    private static readonly Tone pit = new(0x4A3046, 0x3D2740, 0x311F38, 0x24162E);

    private readonly Tone side = wood with { Light = wood.Face, Face = wood.Shade, Shade = Brush.Mix(wood.Shade, wood.Deep, 0.6f) };
    private readonly Tone hoop = metal with { Shines = false };
    private readonly Tone top = wood with { Face = Brush.Mix(wood.Face, wood.Light, 0.35f) };

    public static readonly Coffer First = new(Palette.Green, Palette.Wood, 12, Bow);
    public static readonly Coffer Wood = new(Palette.Wood, Palette.Slate, 12, static lid => Lock(lid, Palette.Slate));
    public static readonly Coffer Silver = new(Palette.Blue, Palette.Steel, 16, static lid => Lock(lid, Palette.Steel));
    public static readonly Coffer Gold = new(Palette.Red, Palette.Gold, 18, Crest);
    public static readonly Coffer Magical = new(Palette.Violet, Palette.Gold, 18, Star);

    public void Front(SKCanvas canvas, SKRect rect)
    {
        // It is heavy: the boards under it are dark.
        using var shadow = new SKPaint { Color = Palette.Ink.WithAlpha(110), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, rect.Width * 0.014f) };
        canvas.DrawOval(rect.Left + rect.Width * 0.5f, rect.Top + rect.Height * 0.8f, rect.Width * 0.43f, rect.Height * 0.13f, shadow);
        Paint(canvas, rect, SculptFront);
    }

    /// <summary>Dark, and deep enough for a treasure.</summary>
    public void Inside(SKCanvas canvas, SKRect rect) => Paint(canvas, rect, chest =>
    {
        chest.Solid(pit, new Ball(-Half, 4, -Deep, 1), new Ball(Half, 4, -Deep, 1), new Ball(Half, High, -Deep, 1), new Ball(-Half, High, -Deep, 1),
            new Ball(-Half, High, Deep, 1), new Ball(Half, High, Deep, 1), new Ball(-Half, 4, Deep, 1));
        chest.Nearer(30).Rod(hoop, 2.2f, new(-Half - 1, High, Deep + 1), new(-Half - 1, High, -Deep - 1), new(Half + 1, High, -Deep - 1));
    });

    public void Lid(SKCanvas canvas, SKRect rect) => Paint(canvas, rect, chest =>
    {
        var lid = chest.Move(0, High + 1, 0);
        var staves = Staves();
        for (var i = 1; i < staves.Length; i++)
        {
            var (lower, upper) = (staves[i - 1], staves[i]);
            Plank(lid.Nearer(i), i > staves.Length / 3 ? top : wood, lower with { X = -Half }, upper with { X = -Half }, lower with { X = Half }, upper with { X = Half });
        }

        lid.Plate(side, 0.05f, [.. staves.Select(static place => place with { X = Half + 0.8f })]);
        foreach (var x in (float[])[-Half, -Half * 0.55f, Half * 0.55f, Half])
            Band(lid, staves, x);
        lid.Nearer(70).Rod(hoop, 2.6f, new(-Half - 1, 0.6f, Deep + 1), new(Half + 1, 0.6f, Deep + 1), new(Half + 1, 0.6f, -Deep - 1));
        ornament(lid.Move(0, 0, Deep + 3).Nearer(90));
    });

    public void OpenLid(SKCanvas canvas, SKRect rect) => Paint(canvas, rect, chest =>
    {
        // Thrown back about its hinges, it shows its lining.
        var lid = chest.Move(0, High + 1, -Deep).Nod(-96).Move(0, 0, Deep);
        var staves = Staves();
        lid.Solid(side, [.. staves.SelectMany(static place => new[] { new Ball(-Half, place.Y, place.Z, 1.4f), new Ball(Half, place.Y, place.Z, 1.4f) })]);
        var mouth = lid.Nearer(20);
        mouth.Plate(pit, 0.16f, new(-Half + 2, 0, -Deep + 2), new(Half - 2, 0, -Deep + 2), new(Half - 2, 0, Deep - 2), new(-Half + 2, 0, Deep - 2));
        for (var i = -2; i <= 2; i++)
            mouth.Nearer(1).Thread(wood.Deep, 0.7f, new(-Half + 4, 0, i * 5.4f), new(Half - 4, 0, i * 5.4f));
        mouth.Nearer(4).Rod(hoop, 2.4f, new(-Half, 0, -Deep), new(-Half, 0, Deep), new(Half, 0, Deep), new(Half, 0, -Deep), new(-Half, 0, -Deep));
    });

    /// <summary>Gold with some gems and cards in it.</summary>
    public static void Treasure(SKCanvas canvas, SKRect rect) => Paint(canvas, rect, chest =>
    {
        var heap = chest.Move(0, High - 8, 0);
        heap.Solid(Palette.Gold, new Ball(-16, 0, 0, 8, 5, 12), new Ball(0, 4, -2, 12, 8, 12), new Ball(16, 0, 0, 8, 5, 12));
        foreach (var (x, z, lean, tone) in new[] { (-12f, -7f, 14f, Palette.Sky), (13f, -8f, -16f, Palette.Violet) })
        {
            var card = heap.Move(x, 8, z).Tilt(lean).Nearer(6);
            card.Solid(Palette.Ivory, new Ball(-5, 0, 0, 1), new Ball(5, 0, 0, 1), new Ball(5, 13, 0, 1), new Ball(-5, 13, 0, 1));
            card.Nearer(2).Solid(tone, new Ball(-3.4f, 1, 0.6f, 0.6f), new Ball(3.4f, 1, 0.6f, 0.6f), new Ball(3.4f, 11.4f, 0.6f, 0.6f), new Ball(-3.4f, 11.4f, 0.6f, 0.6f));
        }

        for (var i = 0; i < 34; i++)
        {
            // The golden section spreads them evenly without order.
            var (x, z) = ((i * 0.618f % 1 - 0.5f) * 44, (i / 34f - 0.5f) * 28);
            var y = 11 - x * x * 0.018f - z * z * 0.012f;
            var coin = heap.Move(x, y, z).Nod(20 + i * 37 % 50).Tilt(i * 53 % 60 - 30).Nearer(12);
            coin.Solid(Palette.Gold, new Ball(0, 0, 0, 4.4f, 1, 4.4f));
            coin.Move(0, 1, 0).Nod(-90).Spot(Palette.Gold.Shade, 2.4f, 2.4f);
        }

        foreach (var (x, z, tone) in new[] { (-15f, 8f, Palette.Pink), (4f, 9f, Palette.Teal), (18f, 5f, Palette.Red) })
        {
            var gem = heap.Move(x, 11 - x * x * 0.018f, z).Nearer(26);
            gem.Solid(tone with { Shines = true }, new Ball(0, -2, 0, 0.8f), new Ball(0, 2.4f, 0, 4, 0.6f, 4), new Ball(0, 4.6f, 0, 2.4f, 0.4f, 2.4f));
        }
    });

    private void SculptFront(Joint chest)
    {
        for (var i = 0; i < 3; i++)
        {
            var (low, high) = (High * i / 3 + 0.6f, High * (i + 1) / 3);
            Plank(chest, wood, new(-Half, low, Deep), new(-Half, high, Deep), new(Half, low, Deep), new(Half, high, Deep));
            Plank(chest, side, new(Half, low, Deep), new(Half, high, Deep), new(Half, low, -Deep), new(Half, high, -Deep));
            Grain(chest, low + 3, Deep + 1, i);
        }

        foreach (var x in (float[])[-Half, -Half * 0.55f, Half * 0.55f, Half])
            Post(chest, x, Deep);
        Post(chest, Half, -Deep);
        chest.Nearer(50).Rod(hoop, 2.4f, new(-Half - 1, High, Deep + 1), new(Half + 1, High, Deep + 1), new(Half + 1, High, -Deep - 1));
    }

    /// <summary>From the lower front edge of the lid to the back.</summary>
    private Vector3[] Staves()
    {
        const int count = 7;
        var staves = new Vector3[count + 1];
        for (var i = 0; i <= count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / count);
            // Nearer to a box than to a barrel.
            staves[i] = new(0, arch * MathF.Pow(MathF.Abs(sin), 0.6f), Deep * MathF.Sign(cos) * MathF.Pow(MathF.Abs(cos), 0.7f));
        }

        return staves;
    }

    private void Band(Joint lid, Vector3[] staves, float x)
    {
        var band = lid.Nearer(44 + x / Half);
        // Further back, the lid hides it.
        band.Rod(hoop, 2.1f, [.. staves.Take(5).Select(place => new Vector3(x, place.Y + 0.8f, place.Z * 1.04f))]);
        foreach (var i in (int[])[1, 3])
            band.Nearer(3).Ball(metal, x, staves[i].Y + 1.6f, staves[i].Z * 1.08f + 1, 1.1f);
    }

    private void Post(Joint chest, float x, float z)
    {
        var post = chest.Move(x, 0, z).Nearer(24);
        post.Solid(metal, new Ball(0, 1, 0, 2.4f, 1, 1.6f), new Ball(0, High - 1, 0, 2.4f, 1, 1.6f));
        foreach (var y in (float[])[5, 13, 20])
            post.Nearer(3).Ball(metal, 0, y, 1.6f, 1.1f);
    }

    private static void Plank(Joint at, Tone tone, Vector3 lower, Vector3 upper, Vector3 otherLower, Vector3 otherUpper) => at.Solid(tone,
        Round((lower + upper) / 2), Round(lower), Round(upper), Round(otherLower), Round(otherUpper), Round((otherLower + otherUpper) / 2));

    private static Ball Round(Vector3 corner) => new(corner.X, corner.Y, corner.Z, 0.8f);

    private void Grain(Joint chest, float y, float z, int row)
    {
        var plank = chest.Nearer(3);
        for (var i = 0; i < 3; i++)
        {
            var x = -Half + 6 + (i * 17 + row * 7) % 40;
            plank.Thread(wood.Shade, 0.6f, new(x, y + i % 2 * 2.6f, z), new(x + 8, y + i % 2 * 2.6f, z));
        }
    }

    private static void Bow(Joint lid)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            lid.Solid(Palette.Gold, new Ball(side * 2, 1, 0, 2), new Ball(side * 9, 5, 0, 4), new Ball(side * 10, -1, 0, 2.6f));
            lid.Solid(Palette.Gold, new Ball(side * 2, 0, -1, 1.6f), new Ball(side * 6, -10, -1, 2));
        }

        lid.Nearer(8).Ball(Palette.Gold, 0, 1, 1, 3.6f);
    }

    private static void Lock(Joint lid, Tone metal)
    {
        lid.Solid(metal, new Ball(-5, 4, 0, 1.4f), new Ball(5, 4, 0, 1.4f), new Ball(5, -5, 0, 1.4f), new Ball(0, -9, 0, 1.4f), new Ball(-5, -5, 0, 1.4f));
        Keyhole(lid.Move(0, -1.4f, 1.5f));
    }

    private static void Crest(Joint lid)
    {
        lid.Plate(Palette.Gold, 0.12f,
            new(-9, 9, 0), new(-4, 5, 0), new(0, 11, 0), new(4, 5, 0), new(9, 9, 0), new(8, -5, 0), new(0, -11, 0), new(-8, -5, 0));
        Keyhole(lid.Move(0, -1, 1.5f));
    }

    private static void Star(Joint lid)
    {
        var points = new Vector3[10];
        for (var i = 0; i < points.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            points[i] = new Vector3(sin, cos, 0) * (i % 2 == 0 ? 13 : 7);
        }

        lid.Plate(Palette.Gold, 0.2f, points);
        lid.Nearer(8).Solid(Palette.Teal with { Shines = true }, new Ball(0, 0, 1, 4, 4.4f, 2));
    }

    private static void Keyhole(Joint plate)
    {
        plate.Spot(Palette.Ink, 1.9f, 1.9f);
        plate.Move(0, -2.4f, 0).Spot(Palette.Ink, 0.9f, 2.6f);
    }

    private static void Paint(SKCanvas canvas, SKRect rect, Action<Joint> sculpt)
    {
        var scale = rect.Width / Icon.Field;
        using var sculpture = new Sculpture(scale / Zoom * canvas.TotalMatrix.MapVector(1, 0).Length);
        sculpt(Joint.Root(sculpture, Facing).Scale(Zoom));
        using var painter = new Painter(canvas, Border * Zoom);
        canvas.Save();
        canvas.Scale(scale / Zoom);
        canvas.Translate(Icon.Field * Zoom * 0.48f, Icon.Field * Zoom * 0.83f);
        canvas.SaveLayer(sculpture.Bounds, null);
        painter.PaintFigure(sculpture);
        canvas.Restore();
        canvas.Restore();
    }
}
