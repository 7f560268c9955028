using SkiaSharp;

namespace Look.Sheets;

/// <summary>A page that shows parts side by side, for looking at.</summary>
public sealed record Sheet(string Name, int Width, int Height, Action<SKCanvas> Draw)
{
    public static readonly IReadOnlyList<Sheet> All =
    [
        new("cards", 1400, 1370, CardSheet.Draw),
        new("icons", 1040, 1280, IconSheet.Draw),
        new("feelings", 1520, 3264, GoodsSheet.Feelings),
        new("emotes", 1320, 1380, GoodsSheet.Stills),
        new("flags", 1030, 320, IconSheet.Countries),
        new("faces", 720, 940, IconSheet.Faces),
        new("backdrops", 2170, 1290, BackdropSheet.Draw),
        new("scenes", 2940, 1280, SceneSheet.Draw),
        new("parts", 720, 1280, PartSheet.Draw),
        new("spectra", 1510, 2280, SoundSheet.Draw),
        new("crowd", 720, 1280, FigureSheet.Crowd),
        new("towers", 780, 1260, GoodsSheet.Skins),
        new("arenas", 1980, 1160, FigureSheet.Arenas),
        new("winter", 720, 1080, FigureSheet.Winter),
        new("troops", 1952, 1840, FigureSheet.Troops),
        new("motions", 2060, 2680, FigureSheet.Motions),
        new("teams", 1300, 950, FigureSheet.Teams),
        new("effects", 1500, 3300, EffectSheet.Draw),
    ];

    public SKImage Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        Draw(surface.Canvas);
        return surface.Snapshot();
    }

    public void Save(string folder)
    {
        using var image = Paint();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(Path.Combine(folder, $"{Name}.png"));
        png.SaveTo(file);
    }
}
