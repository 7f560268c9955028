using Look;

namespace OrvClient.UI;

/// <summary>The large pictures of the season pass. They are baked with the menu.</summary>
internal static class PassPictures
{
    public static readonly Sprite Ground = MenuPictures.Room(Palette.Blue, 500);
    public static readonly Sprite Cloth = new(PassLook.Cloth);
    public static readonly Sprite Planks = Sprites.Planks(plank: 82);
    public static readonly Sprite Confetti = new(static (canvas, rect) => Glows.Confetti(canvas, rect, 60), margin: 20);
}
