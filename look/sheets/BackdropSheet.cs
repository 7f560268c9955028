using SkiaSharp;

namespace Look.Sheets;

/// <summary>Large pictures: the loading screen, the duel, postcards and islands.</summary>
public static class BackdropSheet
{
    public static void Draw(SKCanvas canvas)
    {
        Backdrops.Loading(canvas);
        At(725, 0, () =>
        {
            canvas.ClipRect(SKRect.Create(720, 1280));
            Backdrops.Beams(canvas, TeamPaint.Tone(TeamPaint.Blue));
            At(60, 320, () => Backdrops.Duel(canvas, TeamPaint.Blue, TeamPaint.Red));
            At(160, 10, () => Icon.Draw(canvas, Logo.Draw, 200, 160, 300));
            Icon.Draw(canvas, Logo.Draw, 60, 60, 64);
            At(160, 880, () => Backdrops.Search(canvas));
        });

        At(1450, 0, () =>
        {
            Grounds.Morning(canvas, SKRect.Create(720, 1290), horizon: 700);
            At(84, 10, () => Backdrops.Mending(canvas, TeamPaint.Blue));
            At(84, 260, () => Backdrops.Friendship(canvas, TeamPaint.Blue, TeamPaint.Red));
            for (var i = 0; i < 6; i++)
            {
                At(10 + i % 2 * 350, 520 + i / 2 * 254, () =>
                {
                    canvas.Scale(0.5f);
                    Island.Draw(canvas, Theme.All[i]);
                });
            }
        });

        void At(float x, float y, Action draw)
        {
            canvas.Save();
            canvas.Translate(x, y);
            draw();
            canvas.Restore();
        }
    }
}
