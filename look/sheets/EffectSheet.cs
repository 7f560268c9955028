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
        foreach (var film in (Film[])[.. Films.All, .. TreatFilms.All, .. PrankFilms.All, Films.DeployClock(TeamPaint.Blue)])
        {
            var frames = film.Bake(1);
            var step = Math.Max(1, frames.Count / 5);
            for (var i = 0; i < frames.Count; i += step)
            {
                // Large ones are shown smaller.
                var size = MathF.Min(film.Size, 60 + film.Size * 0.5f);
                if (x + size > 1500)
                    (x, y, row) = (0, y + row, 0);
                frames[i].Draw(canvas, SKRect.Create(x, y, size, size), paint);
                x += size;
                row = Math.Max(row, size);
            }
        }

        canvas.Save();
        canvas.Translate(120, 3180);
        Aims.Reach(canvas, 100);
        canvas.Translate(180, 0);
        Aims.Square(canvas, 42);
        canvas.Translate(100, -100);
        Aims.Restricted(canvas, SKRect.Create(360, 240), SKRect.Create(160, 200), SKRect.Create(160, 0, 160, 100));
        canvas.Translate(360, 100);
        using (var blasts = new Blasts(canvas))
            blasts.Ray([new(0, 0), new(30, -24), new(64, 10), new(110, -20), new(150, 6)], 1);
        canvas.Restore();

        using var marks = new Marks(canvas);
        for (var i = 0; i < 6; i++)
        {
            canvas.Save();
            canvas.Translate(1300 + i % 3 * 60, 3160 + i / 3 * 20);
            marks.HealthBar(1 - i * 0.17f, 1 - i * 0.12f, TeamPaint.Colors[i % 2]);
            canvas.Restore();
        }
    }
}
