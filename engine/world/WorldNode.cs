using System.Numerics;

namespace Engine;

/// <summary>
/// Something that stands on a point of the world: its own children are placed about that point, and lie by depth, too.
/// </summary>
public class WorldNode : Node
{
    private readonly List<Node> byDepth = [];

    public WorldNode()
    {
        AnchorMin = AnchorMax = Vector2.Zero;
        Size = Vector2.Zero;
    }

    /// <summary>What is deeper is drawn earlier; equals keep the order of the tree. Other nodes lie at 0.</summary>
    public float Depth { get; set; }

    protected internal override IReadOnlyList<Node> DrawnChildren
    {
        get
        {
            byDepth.Clear();
            for (var i = 0; i < Children.Count; i++)
            {
                // Stable, and quick enough for the few hundred of a battle.
                var (child, place) = (Children[i], byDepth.Count);
                while (place > 0 && DepthOf(byDepth[place - 1]) < DepthOf(child))
                    place--;
                byDepth.Insert(place, child);
            }
            return byDepth;
        }
    }

    private static float DepthOf(Node node) => node is WorldNode inWorld ? inWorld.Depth : 0;
}
