using System.Numerics;
using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>
/// The player's arena as a toy that floats over the hills. Its land is a button; its inhabitants breathe, and hop when they
/// are touched.
/// </summary>
public sealed class FloatingIsland : ReboundButton
{
    /// <summary>What an island is drawn on, in units of this one.</summary>
    private const float Zoom = 0.8f;

    /// <summary>A press so close to the middle of a figure was meant for it.</summary>
    private const float Near = 48;

    private readonly ImageHSBA land = new() { Name = "Land" };
    private readonly IslandFigure[] figures = [.. Island.Inhabitants.Select(static inhabitant => new IslandFigure(inhabitant, Zoom))];
    private IslandFigure? pressed;

    public FloatingIsland()
    {
        // The sky around the land takes no press.
        Touchable = false;
        Insert(0, new Node { Name = "Ground", Touchable = true }.Place(48, 52, 416, 316));
        Body.Add(land);
        Body.Add(figures);
    }

    public void Show(ArenaPrefabData arena) => land.Sprite = arena.land;

    public override void OnPointerDown(PointerEvent e)
    {
        pressed = figures.Where(figure => Distance(figure) < Near).MinBy(Distance);
        if (pressed != null)
            pressed.Touch();
        else
            base.OnPointerDown(e);

        float Distance(IslandFigure figure) => Vector2.Distance(figure.Position, e.Position);
    }

    public override void OnPointerClick(PointerEvent e)
    {
        if (pressed == null)
            base.OnPointerClick(e);
    }
}
