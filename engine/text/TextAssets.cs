using SkiaSharp;

namespace Engine;

/// <summary>A picture between letters, as high as some part of their size.</summary>
public sealed record TextSprite(Texture Texture, float Height = 1.2f);

/// <summary>Letters that shade from one colour to another, with an outline of their own.</summary>
public sealed record TextStyle(SKColor Top, SKColor Bottom, SKColor? Outline = null);

/// <summary>What the tags in texts refer to. The game sets it once, before its first text.</summary>
public static class TextAssets
{
    private static Lazy<IReadOnlyList<TextSprite>> sprites = new([]);

    /// <summary>The pictures of &lt;sprite=0&gt; and on.</summary>
    public static IReadOnlyList<TextSprite> Sprites => sprites.Value;

    /// <summary>By the name in &lt;font material="…"&gt;.</summary>
    public static IReadOnlyDictionary<string, TextStyle> Styles { get; set; } = new Dictionary<string, TextStyle>();

    /// <param name="make">Called when the first text holds one.</param>
    public static void SetSprites(Func<IReadOnlyList<TextSprite>> make) => sprites = new(make);
}
