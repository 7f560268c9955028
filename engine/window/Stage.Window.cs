namespace Engine;

/// <summary>What the system does to the whole game. The window reports it, and a test may.</summary>
public sealed partial class Stage
{
    /// <summary>What this stage is shown in.</summary>
    public IWindow Window { get; set; } = new NoWindow();

    /// <summary>True: the window was minimised. False: it is back.</summary>
    public event Action<bool>? Paused;

    /// <summary>The player has come back from another program's window.</summary>
    public event Action? Returned;

    /// <summary>The program ends after this: the last moment to save something.</summary>
    public event Action? Quitting;

    public bool IsPaused { get; private set; }
    public bool HasQuit { get; private set; }

    public void Pause(bool isPaused)
    {
        if (IsPaused == isPaused)
            return;
        IsPaused = isPaused;
        Raise(Paused, isPaused);
    }

    public void Return() => Raise(Returned);

    /// <summary>Ends the program after this frame.</summary>
    public void Quit()
    {
        if (HasQuit)
            return;
        HasQuit = true;
        Raise(Quitting);
    }

    // One listener's fault must not keep the others from saving.
    internal static void Raise(Delegate? listeners, params object[] arguments)
    {
        foreach (var listener in listeners?.GetInvocationList() ?? [])
        {
            try
            {
                listener.DynamicInvoke(arguments);
            }
            catch (Exception error)
            {
                Log.Exception(error.InnerException ?? error, $"{listener.Method.DeclaringType}.{listener.Method.Name} failed.");
            }
        }
    }
}
