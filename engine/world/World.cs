using System.Numerics;

namespace Engine;

/// <summary>
/// What a camera looks at: the battle. Nodes stand in it by their AnchoredPosition, in units of the world, y upward.
/// ToView and FromView turn a place in the world into one on the screen and back.
/// </summary>
public sealed class World : WorldNode
{
    public World()
    {
        AnchorMin = AnchorMax = new(0.5f);
        Pivot = Vector2.Zero;
    }

    /// <summary>The point of the world that is in the middle of the picture.</summary>
    public Vector2 CameraPosition
    {
        get;
        set
        {
            field = value;
            Aim();
        }
    }

    /// <summary>Half the height that the camera sees, in units of the world. More makes everything smaller.</summary>
    public float CameraSize
    {
        get;
        set
        {
            field = value;
            Aim();
        }
    } = Stage.View.Y / 2;

    private void Aim()
    {
        var scale = (Parent?.Height ?? Stage.View.Y) / 2 / CameraSize;
        Scale = new(scale);
        AnchoredPosition = -CameraPosition * scale;
    }

    protected override void Created() => Aim();
}
