using Engine;
using SkiaSharp;

namespace Look.Sheets;

/// <summary>The parts that stretch, wide and high.</summary>
public static class PartSheet
{
    public static void Draw(SKCanvas canvas)
    {
        Grounds.Quilt(canvas, SKRect.Create(720, 900));
        using var paint = new SKPaint();
        Texture[] parts =
        [
            Parts.Window(1), Parts.Paper(1), Parts.Tray(1), Parts.Row(1), Parts.Trough(1), Parts.TextField(1), Parts.TextField(1, isActive: true), Parts.Bubble(1),
        ];
        for (var i = 0; i < parts.Length; i++)
        {
            var y = 24 + i * 108;
            parts[i].Draw(canvas, SKRect.Create(24, y, 440, 92), paint);
            parts[i].Draw(canvas, SKRect.Create(490, y, 92, 92), paint);
        }

        Parts.Toast(1).Draw(canvas, SKRect.Create(610, 40, 96, 68), paint);
        Parts.Badge(1).Draw(canvas, SKRect.Create(610, 150, 44, 36), paint);
        Parts.Badge(1).Draw(canvas, SKRect.Create(610, 200, 80, 36), paint);
    }
}
