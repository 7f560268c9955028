using Language;
using Look;

namespace OrvClient.UI;

/// <summary>What the player owns, plays with and can make stronger.</summary>
internal static class CardsRoom
{
    public static readonly Room Room = new("Cards")
    {
        Door = new(MenuStates.Cards, Sprite.Icon(Signs.Cards), Words.Cards, static () => new CanvasDecks()),
        Pages = [("Decks", static () => new CanvasDecks())],
    };
}
