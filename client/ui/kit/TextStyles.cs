using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>What the tags in the game's texts refer to.</summary>
public static class TextStyles
{
    /// <summary>The golden letters of those who hold the season pass.</summary>
    public const string Pass = "Pass";

    private const float Normal = 1.25f;
    private const float Large = 1.6f;
    private const float Small = 1f;

    public static readonly TextStyle PassStyle = new(Palette.Gold.Light, Palette.Gold.Face, Palette.Ink);

    /// <summary>Once, before the first text.</summary>
    public static void Load()
    {
        if (TextAssets.Styles.Count > 0)
            return;

        TextAssets.SetSprites(BakeSprites);
        TextAssets.Styles = new Dictionary<string, TextStyle> { [Pass] = PassStyle };
    }

    private static IReadOnlyList<TextSprite> BakeSprites()
    {
        var (coin, gem, play, timer) = (Bake(Treasure.Gold), Bake(Treasure.Gems), Bake(Signs.Film), Bake(Signs.Clock));
        // In the order of the tags in TextConst.
        return
        [
            new(coin, Normal), new(gem, Normal), new(coin, Large), new(gem, Large), new(coin, Small), new(gem, Small),
            new(play, Normal), new(timer, Normal), new(play, Small), new(timer, Small), new(play, Large), new(timer, Large),
        ];
    }

    private static Texture Bake(Action<Brush> icon) =>
        Texture.Bake(Icon.Field, Icon.Field, canvas => Icon.Draw(canvas, icon, Icon.Field / 2, Icon.Field / 2, Icon.Field), margin: 2);
}
