using Language;
using Look;

namespace OrvClient.UI;

/// <summary>What can be bought.</summary>
internal static class StoreRoom
{
    public static readonly Room Room = new("Store")
    {
        Door = new(MenuStates.Store, Sprite.Icon(Signs.Store), Words.Store, static () => new CanvasStore()),
        Pages = [("Store", static () => new CanvasStore())],
    };
}
