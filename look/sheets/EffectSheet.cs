using SkiaSharp;

namespace Look.Sheets;

/// <summary>Every film, picture after picture, on the lawn.</summary>
public static class EffectSheet
{
    public static void Draw(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFFA9D075));
        using var paint = new SKPaint();
        float x = 0, y = 0, row = 0;
        foreach (var film in (Film[])[.. Films.All, Films.DeployClock(TeamPaint.Blue)])
        {
            var frames = film.Bake(1);
            var step = Math.Max(1, frames.Count / 6);
            for (var i = 0; i < frames.Count; i += step)
            {
                if (x + film.Size > 1500)
                    (x, y, row) = (0, y + row, 0);
                frames[i].Draw(canvas, SKRect.Create(x, y, film.Size, film.Size), paint);
                x += film.Size;
                row = Math.Max(row, film.Size);
            }
        }

        using var marks = new Marks(canvas);
        for (var i = 0; i < 6; i++)
        {
            canvas.Save();
            canvas.Translate(1300 + i % 3 * 60, 2260 + i / 3 * 20);
            marks.HealthBar(1 - i * 0.17f, 1 - i * 0.12f, TeamPaint.Colors[i % 2]);
            canvas.Restore();
        }
    }
}
