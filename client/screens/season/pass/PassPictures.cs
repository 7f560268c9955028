using Look;

namespace OrvClient.UI;

/// <summary>The large pictures of the season pass. They are baked with the menu.</summary>
internal static class PassPictures
{
    public static readonly Sprite Ground = new(static (canvas, rect) => Glows.Room(canvas, rect, Palette.Blue, 360, 500), margin: 0);
    public static readonly Sprite Cloth = new(PassLook.Cloth);
    public static readonly Sprite Planks = Sprites.Planks(plank: 82);
    public static readonly Sprite Rays = Sprites.Rays(Palette.Gold.Light);
    public static readonly Sprite Confetti = new(static (canvas, rect) => Glows.Confetti(canvas, rect, 60), margin: 20);
}
