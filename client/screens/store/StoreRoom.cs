using Language;
using Look;

namespace OrvClient.UI;

/// <summary>What can be bought, and what helps when something costs too much.</summary>
internal static class StoreRoom
{
    public static readonly Room Room = new("Store")
    {
        Door = new(MenuStates.Store, Sprite.Icon(Signs.Store), Words.Store, static () => new CanvasStore()),
        Windows =
        [
            static () => new CanvasStoreInfo(),
            static () => new CanvasContentChestsInfo(),
            static () => new CanvasProbabilitiesChestInfo(),
            static () => new CanvasBuyGold(),
            static () => new CanvasBuyGems(),
        ],
        Pages = StorePages.All,
    };
}
