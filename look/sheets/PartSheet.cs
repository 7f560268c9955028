using Engine;
using SkiaSharp;

namespace Look.Sheets;

/// <summary>What screens are made of: the parts that stretch, wide and high, and those that are baked at their size.</summary>
public static class PartSheet
{
    public static void Draw(SKCanvas canvas)
    {
        Grounds.Quilt(canvas, SKRect.Create(720, 1280));
        using var paint = new SKPaint();
        Texture[] stretched =
        [
            Parts.Window(1), Parts.Paper(1), Parts.Tray(1), Parts.Row(1), Parts.Trough(1), Parts.TextField(1), Parts.TextField(1, isActive: true),
            Parts.Bubble(1), Parts.Tabs(1), Parts.OpenTab(1), Parts.Hollow(1), Parts.Plate(1, TeamPaint.Tone(TeamPaint.Blue)),
        ];
        for (var i = 0; i < stretched.Length; i++)
        {
            var (x, y) = (20 + i % 2 * 350, 24 + i / 2 * 92);
            stretched[i].Draw(canvas, SKRect.Create(x, y, 230, 74), paint);
            stretched[i].Draw(canvas, SKRect.Create(x + 252, y, 74, 74), paint);
        }

        Parts.Toast(1).Draw(canvas, SKRect.Create(20, 590, 200, 68), paint);
        Parts.Badge(1).Draw(canvas, SKRect.Create(240, 606, 44, 36), paint);
        Parts.Badge(1).Draw(canvas, SKRect.Create(300, 606, 80, 36), paint);
        Players.Frame(canvas, SKRect.Create(400, 584, 84, 84), TeamPaint.Tone(TeamPaint.Red));
        Menus.Seam(canvas, SKRect.Create(500, 590, 10, 70));

        Tone[] tones = [Buttons.Main, Buttons.Confirm, Buttons.Cancel, Buttons.Plain, Buttons.Quiet, Buttons.Disabled];
        for (var i = 0; i < tones.Length; i++)
        {
            Buttons.Block(canvas, SKRect.Create(20 + i * 116, 690, 104, 84), tones[i]);
            Buttons.Block(canvas, SKRect.Create(20 + i * 116, 790, 104, 84), tones[i], isPressed: true);
            Buttons.Round(canvas, 62 + i * 84, 930, 72, tones[i]);
        }

        var bar = SKRect.Create(20, 990, 420, 36);
        Bars.Wells(canvas, bar);
        Bars.Filling(canvas, bar, 0.66f, Bars.ComingElixir);
        Bars.Filling(canvas, bar, 0.6f, Bars.Elixir);
        Bars.Divisions(canvas, bar, 10);
        Bars.Knob(canvas, 480, 1008, 26);
        Panels.Ribbon(canvas, 600, 940, 150, Palette.Violet);
        Menus.Slot(canvas, SKRect.Create(20, 1060, 150, 150), Palette.Wood);
        Menus.Slot(canvas, SKRect.Create(186, 1060, 150, 150), Palette.Gold, shines: true);
        Bubbles.Chat(canvas, SKRect.Create(380, 1060, 130, 60), isOwn: false);
        Bubbles.Chat(canvas, SKRect.Create(550, 1060, 130, 60), isOwn: true);
        Bubbles.Speech(canvas, SKRect.Create(380, 1150, 130, 60), new SKPoint(420, 1234));
        Bubbles.Speech(canvas, SKRect.Create(550, 1170, 130, 60), new SKPoint(630, 1146), Bubbles.Hint);
    }
}
