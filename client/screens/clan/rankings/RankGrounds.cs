using Look;

namespace OrvClient.UI;

/// <summary>The first three rows of every ranking lie on their metal, the player's own in the sky.</summary>
internal static class RankGrounds
{
    private static readonly Tone gold = new(0xFFFBE0, 0xFFEDB0, 0xF0C868, 0xB98A30);
    private static readonly Tone silver = new(0xFFFFFF, 0xE8EEF8, 0xBECBE2, 0x74839F);
    private static readonly Tone bronze = new(0xFFF4E6, 0xFFDFC2, 0xEDB384, 0xA8683A);

    public static Sprite Of(int position, bool isOwn) => Sprites.Row(isOwn ? Bubbles.Own : position switch
    {
        1 => gold,
        2 => silver,
        3 => bronze,
        _ => null,
    });
}
