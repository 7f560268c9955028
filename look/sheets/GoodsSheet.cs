using SkiaSharp;

namespace Look.Sheets;

/// <summary>What players collect: emotes and towers.</summary>
public static class GoodsSheet
{
    /// <summary>How far each emote stays from the edges of its film; below 0 it is cut off.</summary>
    public static void Measure()
    {
        foreach (var (number, emote) in Emotes.All.Index())
        {
            var all = SKRectI.Empty;
            foreach (var film in new[] { emote.Main, emote.Idle })
            {
                foreach (var frame in (film with { Size = 224 }).Bake(1))
                {
                    using var picture = new SKBitmap(new SKImageInfo(224, 224));
                    using var canvas = new SKCanvas(picture);
                    using var paint = new SKPaint();
                    frame.Draw(canvas, SKRect.Create(224, 224), paint);
                    for (var y = 0; y < 224; y++)
                    {
                        for (var x = 0; x < 224; x++)
                        {
                            if (picture.GetPixel(x, y).Alpha > 60)
                                all = all.IsEmpty ? SKRectI.Create(x, y, 1, 1) : SKRectI.Union(all, SKRectI.Create(x, y, 1, 1));
                        }
                    }
                }
            }

            Console.WriteLine($"{number,2} left {all.Left - 56,4} top {all.Top - 56,4} right {168 - all.Right,4} bottom {168 - all.Bottom,4}");
        }
    }

    /// <summary>The moment that says it all, large, as small as in a battle, and as small as in a list.</summary>
    public static void Stills(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFF2B7F80));
        for (var i = 0; i < Emotes.All.Count; i++)
        {
            var (x, y) = (i % 4 * 330f, i / 4 * 230f);
            Bubbles.Ground(canvas, SKRect.Create(x + 8, y + 8, 214, 214));
            Icon.Draw(canvas, Emotes.All[i].Still, x + 115, y + 110, 184);
            Bubbles.Ground(canvas, SKRect.Create(x + 226, y + 8, 98, 98));
            Icon.Draw(canvas, Emotes.All[i].Still, x + 275, y + 55, 82);
            Bubbles.Ground(canvas, SKRect.Create(x + 240, y + 120, 64, 64));
            Icon.Draw(canvas, Emotes.All[i].Still, x + 272, y + 150, 50);
        }
    }

    /// <summary>Every build: whole, hurt and fallen, small and large.</summary>
    public static void Skins(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFFA9D075));
        using var keeper = new SpriteSheet(Towers.Keeper, scale: 1);
        foreach (var (row, skin) in Towers.All.Index())
        {
            using var team = TeamPaint.Paint(row % 2 == 0 ? TeamPaint.Blue : TeamPaint.Red);
            var x = 70f;
            foreach (var troop in new[] { skin.Side, skin.SideHurt, skin.SideRuin, skin.Central, skin.CentralHurt, skin.CentralRuin })
            {
                using var sheet = new SpriteSheet(troop, scale: 1);
                x += troop.Shadow > 50 ? 14 : 0;
                var ground = new SKPoint(x, 140 + row * 176);
                Shadow.Draw(canvas, ground, troop.Shadow);
                sheet.Draw(canvas, ground, Motion.Idle, 0, 0, team);
                if (troop.Crew != null)
                    keeper.Draw(canvas, new SKPoint(ground.X, ground.Y - Towers.Keeper.Altitude), Motion.Idle, 0, 1, team);
                x += troop.Shadow > 50 ? 128 : 106;
            }
        }
    }

    /// <summary>Picture after picture: eight of the main motion, three of the idle one.</summary>
    public static void Feelings(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFFFFF6E4));
        using var paint = new SKPaint();
        foreach (var (row, emote) in Emotes.All.Index())
        {
            var main = emote.Main.Bake(1.2f);
            var idle = emote.Idle.Bake(1.2f);
            var frames = emote.Tells ? main.Count : main.Count / 2;
            for (var i = 0; i < 8; i++)
                main[i * frames / 8].Draw(canvas, SKRect.Create(i * 136, row * 136, 134, 134), paint);
            for (var i = 0; i < 3; i++)
                idle[i * 4].Draw(canvas, SKRect.Create(1110 + i * 136, row * 136, 134, 134), paint);
        }
    }
}
