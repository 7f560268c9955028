using SkiaSharp;

namespace Look;

/// <summary>What stands at the rim of the board while a battle runs.</summary>
public static class BattleHud
{
    /// <summary>Crowns still to win are seen as holes.</summary>
    private static readonly SKPaint hollow = new() { ColorFilter = SKColorFilter.CreateBlendMode(Palette.Ink.WithAlpha(110), SKBlendMode.SrcIn) };

    /// <summary>A player with the crowns won so far.</summary>
    public static void Player(SKCanvas canvas, float x, float y, PlayerLook player, int score)
    {
        var brush = new Brush(canvas);
        using var plate = Brush.Box(SKRect.Create(x + 40, y + 3, 246, 98), 20);
        brush.SoftShadow(plate, drop: 3, blur: 3);
        brush.Shape(plate, new Tone(player.Team.Face, player.Team.Shade, player.Team.Deep, player.Team.Deep), 3, 5);
        Players.Face(canvas, SKRect.Create(x, y + 2, 94, 94), player.Face, player.Team);
        Players.Flag(canvas, x + 4, y + 92, 20, player.Flag);
        Players.Name(canvas, player, x + 104, y + 21, 24);
        Players.Clan(canvas, player, x + 102, y + 48, 20);
        for (var i = 0; i < 3; i++)
        {
            var place = x + 122 + i * 42;
            if (i >= score)
                canvas.SaveLayer(hollow);
            Icon.Draw(canvas, Treasure.Score(player.Team), place, y + 78, 38);
            if (i >= score)
                canvas.Restore();
        }
    }

    public static void Clock(SKCanvas canvas, float right, float y, string time, bool isDouble)
    {
        using var plate = Brush.Box(SKRect.Create(right - 128, y, 128, 62), 18);
        new Brush(canvas).SoftShadow(plate, drop: 3, blur: 3);
        Grounds.Planks(canvas, plate, plank: 31);
        Lettering.Outlined(canvas, time, right - 64, y + 30, 40);
        if (!isDouble)
            return;

        Icon.Draw(canvas, Treasure.Elixir, right - 160, y + 28, 66);
        Lettering.Outlined(canvas, "x2", right - 160, y + 36, 28);
    }

    /// <summary>The way out, and in a replay also pause and speed. They fade while nobody needs them.</summary>
    public static void Controls(SKCanvas canvas, float x, float y, string? speed = null)
    {
        using var strip = Brush.Box(SKRect.Create(x, y, 68, speed == null ? 86 : 226), 20);
        new Brush(canvas).SoftShadow(strip, drop: 3, blur: 3);
        Grounds.Planks(canvas, strip, plank: 45);
        Button(0, Buttons.Quiet);
        Icon.Draw(canvas, Signs.Leave, x + 34, y + 37, 40);
        if (speed == null)
            return;

        Button(1, Buttons.Plain);
        Icon.Draw(canvas, Signs.Pause, x + 34, y + 107, 40);
        Button(2, Buttons.Plain);
        Lettering.Outlined(canvas, speed, x + 34, y + 168, 26);
        for (var i = 0; i < 3; i++)
        {
            using var dot = Brush.Circle(x + 21 + i * 13, y + 192, 3.5f);
            new Brush(canvas, line: 2).Shape(dot, i == 0 ? Palette.Gold : Palette.Night, 0, 0);
        }

        void Button(int place, Tone tone) => Buttons.Block(canvas, SKRect.Create(x + 7, y + 9 + place * 70, 54, 62), tone);
    }
}
