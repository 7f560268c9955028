using SkiaSharp;

namespace Look.Sheets;

/// <summary>What single screens are built of: the market, the road, the pass, the room in which treasures are unpacked.</summary>
public static class SceneSheet
{
    public static void Draw(SKCanvas canvas)
    {
        Road(canvas);
        At(canvas, 740, Market);
        At(canvas, 1480, Treasure);
        At(canvas, 2220, Pass);
    }

    private static void Road(SKCanvas canvas)
    {
        const float step = 210;
        for (var i = 0; i < 6; i++)
        {
            var theme = i < 3 ? Theme.Blossom : Theme.Meadow;
            var rect = SKRect.Create(0, i * step, 720, step + 20);
            RoadLand.Meadow(canvas, rect, theme, i);
            RoadLand.Stretch(canvas, rect, theme, isRight: i % 2 == 0);
        }

        RoadLand.Border(canvas, SKRect.Create(0, 3 * step, 720, 40), Theme.Blossom);
        for (var i = 0; i < 6; i++)
            RoadLand.Plants(canvas, SKRect.Create(i % 2 == 0 ? 0 : 360, i * step, 360, step + 20), i < 3 ? Theme.Blossom : Theme.Meadow, isRight: i % 2 != 0, i);
        RoadLand.Fog(canvas, SKRect.Create(720, 320));
    }

    private static void Market(SKCanvas canvas)
    {
        Grounds.Quilt(canvas, SKRect.Create(720, 1280));
        Stalls.Back(canvas, SKRect.Create(20, 40, 680, 400));
        Tone[] tones = [Palette.Sky, Palette.Violet, Palette.Green];
        for (var i = 0; i < tones.Length; i++)
        {
            Stalls.Ware(canvas, SKRect.Create(40 + i * 216, 136, 204, 280), tones[i]);
            Stalls.Burst(canvas, SKRect.Create(40 + i * 216, 120, 80, 80), Palette.Red);
        }

        Stalls.Awning(canvas, SKRect.Create(16, 16, 688, 88), Palette.Red);

        using var paint = new SKPaint();
        Talk.Bubble(1, isOwn: false).Draw(canvas, SKRect.Create(60, 480, 480, 120), paint);
        Talk.Bubble(1, isOwn: true).Draw(canvas, SKRect.Create(180, 620, 480, 120), paint);
        canvas.Translate(160, 820);
        Guide.Draw(canvas, Motion.Idle, 0);
    }

    private static void Treasure(SKCanvas canvas)
    {
        Glows.Room(canvas, SKRect.Create(720, 1280), Palette.Violet, 360, 470);
        Glows.Stage(canvas, SKRect.Create(110, 760, 500, 220));
        Glows.Halo(canvas, SKRect.Create(60, 560, 600, 320), Palette.Ivory.Light);
        Glows.Shaft(canvas, SKRect.Create(60, 260, 600, 560), Palette.Gold.Light.WithAlpha(230));
        Glows.Sparks(canvas, SKRect.Create(60, 300, 600, 500), Palette.Gold.Light);
        Glows.Confetti(canvas, SKRect.Create(20, 1000, 680, 260));
    }

    private static void Pass(SKCanvas canvas)
    {
        Glows.Room(canvas, SKRect.Create(720, 1280), Palette.Blue, 360, 500);
        PassLook.Cloth(canvas, SKRect.Create(60, 0, 600, 700));
        for (var i = 0; i < 3; i++)
        {
            PassLook.Cell(canvas, SKRect.Create(90, 40 + i * 210, 250, 180), isPass: false);
            PassLook.Cell(canvas, SKRect.Create(380, 40 + i * 210, 250, 180), isPass: true);
        }

        Icon.Draw(canvas, PassLook.Pot, 360, 960, 360);
    }

    private static void At(SKCanvas canvas, float x, Action<SKCanvas> draw)
    {
        canvas.Save();
        canvas.Translate(x, 0);
        canvas.ClipRect(SKRect.Create(720, 1280));
        draw(canvas);
        canvas.Restore();
    }
}
