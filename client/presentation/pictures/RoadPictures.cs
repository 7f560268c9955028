using Look;
using static System.FormattableString;

namespace OrvClient.UI;

/// <summary>The land along the road. A few stretches of each arena take turns, so that scrolling soon bakes nothing new.</summary>
internal static class RoadPictures
{
    private const int Kinds = 3;

    public static readonly Sprite Stage = new(Glows.Stage, margin: 40);
    public static readonly Sprite Fog = new(RoadLand.Fog, margin: 0);
    public static readonly Sprite Lantern = new(RoadLand.Lantern, margin: 20);

    /// <summary>The tip of the player's sign, which touches the line.</summary>
    public static Sprite Tip(bool isRight) => Sprite.Of(("tip", isRight), static key => new((canvas, rect) =>
    {
        var (from, to) = key.isRight ? (rect.Left, rect.Right) : (rect.Right, rect.Left);
        using var tip = Brush.Path(Invariant($"M{from} {rect.Top} L{to} {rect.MidY} L{from} {rect.Bottom} Z"));
        new Brush(canvas).Shape(tip, Palette.Sky, 0, 0);
    }));

    public static Sprite Meadow(Theme theme, int index) => Sprite.Of(("meadow", theme, index % Kinds), static key =>
        new((canvas, rect) => RoadLand.Meadow(canvas, rect, key.theme, key.Item3 * 5), margin: 0));

    /// <param name="index">Rewards stand to the right and to the left in turn.</param>
    public static Sprite Stretch(Theme theme, int index) => Sprite.Of(("stretch", theme, index % 2 == 0), static key =>
        new((canvas, rect) => RoadLand.Stretch(canvas, rect, key.theme, isRight: key.Item3), margin: 8));

    /// <summary>Half as wide as the land.</summary>
    public static Sprite Plants(Theme theme, int index) => Sprite.Of(("plants", theme, index % (Kinds * 2)), static key =>
        new((canvas, rect) => RoadLand.Plants(canvas, rect, key.theme, isRight: key.Item3 % 2 != 0, key.Item3), margin: 60));

    /// <summary>The land where no reward stands.</summary>
    public static Sprite Straight(Theme theme) => Sprite.Of(("straight", theme), static key => new((canvas, rect) =>
    {
        RoadLand.Meadow(canvas, rect, key.theme, seed: 5);
        RoadLand.Straight(canvas, rect, key.theme);
    }, margin: 0));

    public static Sprite Border(Theme theme) => Sprite.Of(("border", theme), static key =>
        new((canvas, rect) => RoadLand.Border(canvas, rect, key.theme), margin: 30));
}
