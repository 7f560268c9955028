namespace Engine;

/// <summary>A root and everything below it, built anew each time it is loaded.</summary>
/// <param name="Build">Makes the root; runs on the main thread once everything is prepared.</param>
/// <param name="Prepare">Long work, like baking pictures. Runs on another thread and reports how far it is, from 0 to 1.</param>
public sealed record Scene(string Name, Func<Node> Build, Action<IProgress<float>>? Prepare = null);

/// <summary>A scene on its way to the stage.</summary>
public sealed class SceneLoading : IProgress<float>
{
    private const float Prepared = 0.9f;

    private readonly Scene scene;
    private volatile float progress;
    private Task? preparation;

    internal SceneLoading(Scene scene) => this.scene = scene;

    /// <summary>Stays at 0.9 while the activation is held back.</summary>
    public float Progress => progress;

    /// <summary>When off, the present scene stays until it is switched on. Later loads wait too.</summary>
    public bool AllowsActivation { get; set; } = true;

    public bool IsDone { get; private set; }

    /// <summary>The scene couldn't be made, the log says why; the present one stays.</summary>
    public bool HasFailed { get; private set; }

    void IProgress<float>.Report(float value) => progress = Math.Clamp(value, 0, 1) * Prepared;

    /// <summary>Returns the new root once it may take the stage.</summary>
    internal Node? Step()
    {
        preparation ??= scene.Prepare == null ? Task.CompletedTask : Task.Run(() => scene.Prepare(this));
        if (!preparation.IsCompleted)
            return null;

        try
        {
            preparation.GetAwaiter().GetResult();
            progress = Prepared;
            return AllowsActivation ? scene.Build() : null;
        }
        catch (Exception error)
        {
            HasFailed = true;
            Log.Exception(error, $"The scene {scene.Name} can't be loaded.");
            return null;
        }
    }

    internal void Finish()
    {
        progress = 1;
        IsDone = true;
    }
}
