using System.Collections.Concurrent;
using Engine;
using Look.Sheets;
using SkiaSharp;

namespace Look.Tests;

public class PictureTests
{
    [Fact]
    public void Every_sheet_can_be_drawn()
    {
        var empty = new ConcurrentBag<string>();
        Parallel.ForEach(Sheet.All, sheet =>
        {
            using var image = sheet.Paint();
            using var pixels = image.PeekPixels();
            if (pixels.GetPixelSpan<uint>().ToArray().Distinct().Count() < 100)
                empty.Add(sheet.Name);
        });

        Assert.Empty(empty);
    }

    [Fact]
    public void An_arena_looks_the_same_every_time() => Assert.Equal(Arena(), Arena());

    /// <summary>Players recognise each other by these colours, so cloth must show them exactly.</summary>
    [Fact]
    public void Cloth_takes_the_colour_of_the_team()
    {
        using var surface = SKSurface.Create(new SKImageInfo(1, 1));
        foreach (var color in TeamPaint.Colors)
        {
            using var paint = TeamPaint.Paint(color);
            paint.Color = Palette.Team.Face;
            surface.Canvas.DrawPaint(paint);

            using var pixels = surface.PeekPixels();
            var seen = pixels.GetPixelColor(0, 0);
            Assert.True(Math.Abs(seen.Red - color.Red) + Math.Abs(seen.Green - color.Green) + Math.Abs(seen.Blue - color.Blue) < 6, $"{color} became {seen}.");
        }
    }

    /// <summary>It is baked small and shown large: a free pixel would be a seam at the window's edge.</summary>
    [Fact]
    public void The_room_for_treasures_fills_its_last_pixel()
    {
        using var room = Texture.Bake(180, 320, static canvas => Glows.Room(canvas, SKRect.Create(180, 320), Palette.Violet, 90, 118), scale: 0.77f);
        using var pixels = room.Image.PeekPixels();
        Assert.Equal(255, pixels.GetPixelColor(pixels.Width - 1, pixels.Height - 1).Alpha);
    }

    [Fact]
    public void Everybody_is_on_the_sheets()
    {
        Assert.Empty(Missing(typeof(Troops), Troops.All).Concat(Missing(typeof(Cards), Cards.All)).Concat(Missing(typeof(Avatars), Avatars.All)));

        static IEnumerable<string> Missing<T>(Type list, IReadOnlyList<T> all) => list.GetFields()
            .Where(field => field.FieldType == typeof(T) && !all.Contains((T)field.GetValue(null)!))
            .Select(field => $"{list.Name}.All lacks {field.Name}");
    }

    [Fact]
    public void Every_figure_has_all_its_motions_from_every_side()
    {
        Parallel.ForEach((Troop[])[.. Troops.All, .. Buildings.All, Towers.Keeper, Towers.Side], troop =>
        {
            using var sheet = new SpriteSheet(troop, 0.25f);
            foreach (var motion in Enum.GetValues<Motion>())
            {
                for (var facing = 0; sheet.Has(motion) && facing < SpriteSheet.Facings; facing++)
                    Assert.Equal(troop.Still ? 1 : Pose.Frames(motion), sheet.Frames(motion, facing).Count);
            }

            Assert.Equal(!troop.Still && !troop.Stays, sheet.Has(Motion.Walk));
        });
    }

    [Fact]
    public void A_released_figure_looks_the_same_when_it_is_needed_again()
    {
        using var sheet = new SpriteSheet(Troops.Squire, 0.25f);
        var before = Figure();
        sheet.Dispose();
        Assert.Equal(before, Figure());

        byte[] Figure()
        {
            using var pixels = sheet.Frames(Motion.Walk, 1)[0].Figure.Image.PeekPixels();
            return pixels.GetPixelSpan().ToArray();
        }
    }

    private static byte[] Arena()
    {
        using var surface = SKSurface.Create(new SKImageInfo(360, 640));
        using var ground = new Ground(surface.Canvas, Theme.Meadow);
        surface.Canvas.Scale(0.5f);
        ground.Paint(SKRect.Create(720, 1280));
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }
}
