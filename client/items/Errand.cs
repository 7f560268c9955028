using Engine;
using OrvClient.MessageSystem;

namespace OrvClient.UI;

/// <summary>
/// A request that is on its way. Its button stays spent until the server has answered: whatever states arrive meanwhile, since they
/// may be older than the request, and also when the window was closed and opened again. Whoever hears the answer calls <see cref="End"/>.
/// </summary>
/// <param name="changed">Shows whether the button can be pressed.</param>
public class Errand(Node owner, Action changed)
{
    private readonly Listener listener = new();
    private int begun;

    public bool IsOpen { get; private set; }

    /// <summary>In seconds. A connection that is silent for so long has ended, so no answer can be on its way any more.</summary>
    protected virtual float Patience => 20;

    /// <summary>Before the request is sent, because its answer may come at once.</summary>
    public void Begin()
    {
        IsOpen = true;
        listener.Stop();
        Hear(listener);
        var own = ++begun;
        owner.Stage.After(Patience, () =>
        {
            if (own == begun)
                End();
        });
        changed();
    }

    public void End()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        listener.Stop();
        if (owner.IsAlive)
            changed();
    }

    /// <summary>What it hears while it is open: its refusal, where that can be told from other answers.</summary>
    protected virtual void Hear(Listener listener)
    {
    }
}
