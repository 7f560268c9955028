namespace Engine;

/// <summary>
/// A drawn figure of layered pictures that clips move: an emote, a celebration. A subclass builds its layers and clips;
/// whoever shows it plays them.
/// </summary>
public abstract class Puppet : Node
{
    protected Puppet() => Player = new(this);

    /// <summary>Plays once, when the figure does what it is there for.</summary>
    public abstract Clip Main { get; }

    /// <summary>How it rests.</summary>
    public abstract Clip Idle { get; }

    public ClipPlayer Player { get; }

    /// <summary>Stops in the present pose until it is let go.</summary>
    public bool IsFrozen { get => Player.Speed == 0; set => Player.Speed = value ? 0 : 1; }

    /// <summary>Draws everything without colour.</summary>
    public bool IsGrey
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Shade(this, value);
        }
    }

    private static void Shade(Node node, bool isGrey)
    {
        foreach (var child in node.Children)
        {
            if (child is Picture picture)
                picture.Shift = picture.Shift with { Saturation = isGrey ? 0 : ColorShift.Neutral.Saturation };
            Shade(child, isGrey);
        }
    }
}
