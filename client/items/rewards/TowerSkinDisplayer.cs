using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>How a player's towers look.</summary>
public class TowerSkinDisplayer : UI
{
    private readonly ReboundButton button;
    private readonly ImageHSBA miniature = new() { Name = "Tower" };
    private readonly ImageHSBA imagePoint = new(Signs.Check) { Name = "Chosen", Active = false };

    /// <summary>Shows the king's tower instead of a side tower.</summary>
    public bool usePicture;
    public Action<TowerSkinDisplayer>? onClick;

    public TowerSkinDisplayer()
    {
        button = new(new ImageHSBA(Sprites.Row()), miniature, imagePoint);
        button.onClick += () => onClick?.Invoke(this);
        Add(button);
    }

    public int Type { get; private set; }

    public void Initialize(Action<TowerSkinDisplayer>? onClickAction, int type)
    {
        if (!ConfigExtraData.TryGetTowerSkin(type, out var skin))
        {
            Log.Error($"[Initialize] Tower Skin ID invalido: {type}");
            return;
        }

        onClick = onClickAction;
        button.Touchable = onClickAction != null;
        Type = type;
        miniature.Sprite = usePicture ? skin.picture : skin.miniature;
    }

    public void Refresh(bool grayscaleMiniature, bool activeCircle, bool grayscaleCircle)
    {
        miniature.Shift = grayscaleMiniature ? ImageHSBA.COLOR_DESATURATED : ImageHSBA.COLOR_NORMAL;
        button.Animated = true;
        imagePoint.Active = activeCircle;
        imagePoint.Shift = grayscaleCircle ? ImageHSBA.COLOR_DESATURATED : ImageHSBA.COLOR_NORMAL;
    }

    protected override void Resized()
    {
        miniature.Fill(8, 8, 8, 10);
        imagePoint.Place(Width - 44, 4, 40, 40);
    }
}
