using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>The player's arena as a toy that floats over the hills. Its inhabitants breathe, and hop when they are touched.</summary>
public sealed class FloatingIsland : Node
{
    /// <summary>What an island is drawn on, in units of this one.</summary>
    private const float Zoom = 0.8f;

    private readonly ImageHSBA land = new() { Name = "Land" };

    public FloatingIsland()
    {
        Add(land);
        foreach (var inhabitant in Island.Inhabitants)
            Add(new IslandFigure(inhabitant, Zoom));
    }

    public void Show(ArenaPrefabData arena) => land.Sprite = arena.land;
}
