using Engine;
using SkiaSharp;

namespace Look.Sheets;

/// <summary>What baking takes on one core, at one and at two pixels a unit. Processor time doesn't care who else is busy.</summary>
public static class Costs
{
    public static void Print()
    {
        Print("An icon, 80", scale => Texture.Bake(80, 80, canvas => Icon.Draw(canvas, Signs.Settings, 40, 40, 80), scale).Image.Dispose());
        Print("A card with a figure, 150 x 190", scale => Texture.Bake(150, 190, canvas => CardSheet.Card(canvas, SKRect.Create(150, 190), 0), scale).Image.Dispose());
        Print("A button, 300 x 100", scale => Texture.Bake(300, 100, canvas => Buttons.Block(canvas, SKRect.Create(300, 100), Buttons.Main), scale).Image.Dispose());
        Print("The quilt", scale => Texture.Bake(720, 1280, canvas => Grounds.Quilt(canvas, SKRect.Create(720, 1280)), scale).Image.Dispose());
        Print("An arena's ground", scale => Texture.Bake(720, 1280, canvas =>
        {
            using var ground = new Ground(canvas, Theme.Meadow);
            ground.Paint(SKRect.Create(720, 1280));
        }, scale).Image.Dispose());
        Print("The loading screen", scale => Texture.Bake(720, 1280, Backdrops.Loading, scale).Image.Dispose());
        Print("An island", scale => Texture.Bake(640, 520, canvas => Island.Draw(canvas, Theme.Meadow), scale).Image.Dispose());
        Print("All effects of a battle", scale =>
        {
            foreach (var film in Films.All)
                film.Bake(scale)[0].Image.Dispose();
        });
        Print("All frames of a troop", scale => new SpriteSheet(Troops.Squire, scale).Dispose());
    }

    private static void Print(string what, Action<float> bake)
    {
        const int times = 10;
        Console.Write($"{what,-34}");
        foreach (var scale in new[] { 1f, 2f })
        {
            // The first one compiles the code.
            bake(scale);
            var before = Environment.CpuUsage.UserTime;
            for (var i = 0; i < times; i++)
                bake(scale);
            Console.Write($"{(Environment.CpuUsage.UserTime - before).TotalMilliseconds / times,8:F1} ms");
        }

        Console.WriteLine();
    }
}
