using Look;

namespace OrvClient.UI;

/// <summary>The block that a product stands on, with a bright window for the goods.</summary>
internal static class WareGround
{
    /// <param name="price">Room below the window.</param>
    public static Sprite Of(Tone tone, float price) => Sprite.Of((tone, price), static key =>
        new((canvas, rect) => Stalls.Ware(canvas, rect, key.tone, key.price)));
}
