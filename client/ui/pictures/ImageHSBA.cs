using System.Numerics;
using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// The picture that all screens are made of. Its colour is a shift of hue, saturation and brightness: that greys it out,
/// tints it or turns it into a team's colour.
/// </summary>
public class ImageHSBA : Picture
{
    public static readonly ColorShift COLOR_NORMAL = ColorShift.Neutral;
    public static readonly ColorShift COLOR_DESATURATED = ColorShift.Grey;

    /// <summary>For large pictures, which look dead when their blacks stay black.</summary>
    public static readonly ColorShift PaleGrey = new(0, 0.07f, 0.565f);

    private CustomColor? customColor;
    private (Sprite? Sprite, Vector2 Size, float Scale) baked;

    public ImageHSBA(Sprite? sprite = null) => Sprite = sprite;

    public ImageHSBA(Action<Brush> icon) : this(Sprite.Icon(icon))
    {
    }

    /// <summary>Nothing is shown without one.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>None keeps the colour as it is.</summary>
    public CustomColor? CustomColor
    {
        get => customColor;
        set
        {
            customColor = value;
            if (value != null)
                Shift = value.hsbShift;
        }
    }

    // The texture is as large as the picture, so it has no say in how large that is.
    public override float PreferredWidth => AnchorMin.X == AnchorMax.X ? Width : 0;
    public override float PreferredHeight => AnchorMin.Y == AnchorMax.Y ? Height : 0;

    protected override bool IsSharp => true;

    /// <summary>All that a node shows, in its sizes, for those who want to have it baked in time.</summary>
    public static IEnumerable<(Sprite Sprite, Vector2 Size)> Below(Node node)
    {
        if (node is ImageHSBA { Sprite: { } sprite })
            yield return (sprite, node.Size);
        foreach (var child in node.Children)
        {
            foreach (var found in Below(child))
                yield return found;
        }
    }

    public void ResetColor()
    {
        CustomColor = null;
        Shift = COLOR_NORMAL;
    }

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        var wanted = (Sprite, Size, Sprite.Scale);
        if (baked != wanted && Width >= 1 && Height >= 1)
        {
            var bakesAside = Sprite?.IsCostly == true && Stage.Window is not NoWindow;
            Texture = bakesAside ? Sprite!.BakeAside(Size) : Sprite?.Bake(Size);
            if (!bakesAside || Texture != null)
                baked = wanted;
            else
                Texture = Sprite!.FindAlike(Size);
        }

        base.Draw(canvas, opacity);
    }
}
