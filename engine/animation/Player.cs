namespace Engine;

/// <summary>Something that moves a node after the updates of each frame, while the node is active.</summary>
public abstract class Player
{
    private protected Player(Node host)
    {
        Host = host;
        host.AddPlayer(this);
    }

    public Node Host { get; }

    /// <summary>Factor on the time; 0 holds everything.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Goes on while the game is paused.</summary>
    public bool UsesRealTime { get; init; }

    internal void Step(Stage stage)
    {
        try
        {
            Advance((UsesRealTime ? stage.RealDelta : stage.Delta) * Speed);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{Host.Path} failed in its animation.");
        }
    }

    private protected abstract void Advance(float seconds);

    /// <summary>The host has been deactivated.</summary>
    internal virtual void Reset() { }
}
