using System.Collections;
using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// How every card looks, at any size: the scene in its frame, the cost, the level, and how many copies there are. The tiles
/// say what is shown.
/// </summary>
public sealed class CardFace : Node
{
    private const float BlendSeconds = 0.35f;

    private readonly ImageHSBA ornament = new() { Name = "Ornament" };
    private readonly ImageHSBA drop = new(Treasure.Elixir) { Name = "Elixir" };
    private readonly ImageHSBA plate = new() { Name = "Plate" };
    private readonly LerpCustomColor lerpCustomColor;
    private Routine? blend;

    /// <param name="hasBar">Leaves room for the bar with the copies.</param>
    public CardFace(bool hasBar = true)
    {
        HasBar = hasBar;
        lerpCustomColor = new(Border, Scene, ornament, drop, plate, Bar.BarProgress);
        Cost.Add(drop, TextCost);
        Level.Add(plate, TextLevel);
        Add(Border, Scene, ornament, Bar, Level, Cost);
        Bar.Active = hasBar;
        Empty();
    }

    public ImageHSBA Border { get; } = new() { Name = "Border" };
    public ImageHSBA Scene { get; } = new() { Name = "Scene" };
    public AnimatedSliderAndText Bar { get; } = new();
    public Node Cost { get; } = new() { Name = "Cost" };
    public Node Level { get; } = new() { Name = "Level" };
    public Label TextCost { get; } = new() { Outline = Palette.Ink };
    public Label TextLevel { get; } = new() { Outline = Palette.Ink };

    public bool HasBar { get; }

    /// <param name="team">Whose cloth its figures wear; blue by default.</param>
    public void Show(CardPrefabData card, RarityPrefabData rarity, SKColor? team = null)
    {
        Scene.Sprite = team is { } cloth ? CardSprites.Scene(card.art, cloth) : card.cardImage;
        Border.Sprite = HasBar ? rarity.borderSpriteWithBar : rarity.borderSprite;
        ornament.Sprite = rarity.ornament;
        plate.Sprite = rarity.levelPlate;
        Cost.Active = Scene.Active = ornament.Active = true;
        Bar.Active = HasBar;
    }

    /// <summary>Tells when there are enough copies for the next level.</summary>
    public void ShowUpgrades()
    {
        if (Bar.activate != null)
            return;
        Bar.activate = new UpgradeArrow { Active = false };
        Bar.Add(Bar.activate);
    }

    /// <summary>Something else in the frame of a card: gold or gems.</summary>
    public void Show(Sprite picture, RarityPrefabData frame)
    {
        Scene.Sprite = picture;
        Border.Sprite = HasBar ? frame.borderSpriteWithBar : frame.borderSprite;
        ornament.Sprite = frame.ornament;
        Scene.Active = ornament.Active = true;
        Cost.Active = Level.Active = false;
    }

    /// <summary>The hollow in which a card may lie.</summary>
    public void Empty()
    {
        Border.Sprite = CardSprites.Hollow;
        Border.ResetColor();
        Cost.Active = Level.Active = Scene.Active = ornament.Active = Bar.Active = false;
    }

    /// <summary>Draws the card in a shift of its colours: grey while it can't be used.</summary>
    public void SetShift(ColorShift shift)
    {
        blend?.Stop();
        lerpCustomColor.Initialized(shift == ImageHSBA.COLOR_DESATURATED ? ImageHSBA.PaleGrey : shift, ImageHSBA.COLOR_NORMAL);
        lerpCustomColor.LerpDelta = 0;
    }

    /// <summary>A grey card takes on its own colours, little by little.</summary>
    public void BlendToColor()
    {
        if (!ActiveInTree)
            lerpCustomColor.LerpDelta = 1;
        else if (lerpCustomColor.LerpDelta == 0)
            blend = Run(Steps());

        IEnumerator Steps()
        {
            // Hidden meanwhile, it has all its colour when it comes back.
            try
            {
                while (lerpCustomColor.LerpDelta < 1)
                {
                    lerpCustomColor.LerpDelta += Stage.RealDelta / BlendSeconds;
                    yield return null;
                }
            }
            finally
            {
                lerpCustomColor.LerpDelta = 1;
            }
        }
    }

    protected override void Resized()
    {
        var plan = new CardPlan(SKRect.Create(Width, Height), HasBar);
        Place(Scene, plan.Window);
        Place(Bar, plan.Bar);

        // Small cards keep their numbers large enough to be read.
        var size = plan.IsSmall ? 40 : 62 * plan.Unit;
        Cost.Place(24 * plan.Unit - size / 2, 26 * plan.Unit - size / 2, size, size);
        TextCost.Fill(top: size * 0.18f);
        TextCost.FontSize = size * 0.5f;

        var scale = plan.IsSmall ? 0.71f : 1;
        var (x, y) = (plan.Body.Left + (plan.IsSmall ? 16 : 23), plan.Body.Bottom - (plan.IsSmall ? 17 : 25));
        Level.Place(x - 23 * scale, y - 25 * scale, 46 * scale, 50 * scale);
        TextLevel.Fill(bottom: 3 * scale);
        TextLevel.FontSize = 25 * scale;

        Bar.TextMesh.Visible = !plan.IsSmall;
        Bar.TextMesh.FontSize = 20;
        Bar.TextMesh.Fill(left: 14, right: 6, bottom: 2);

        static void Place(Node node, SKRect rect) => node.Place(rect.Left, rect.Top, rect.Width, rect.Height);
    }
}
