namespace Engine;

public sealed partial class Stage
{
    private readonly Queue<SceneLoading> loadings = [];

    /// <summary>
    /// Brings a scene in the following frames, after those asked for before. It takes the place of all roots that don't
    /// survive scenes.
    /// </summary>
    public SceneLoading Load(Scene scene)
    {
        var loading = new SceneLoading(scene);
        loadings.Enqueue(loading);
        return loading;
    }

    partial void StepLoading()
    {
        if (!loadings.TryPeek(out var loading))
            return;
        var next = loading.Step();
        if (loading.HasFailed)
            loadings.Dequeue();
        if (next == null)
            return;

        loadings.Dequeue();
        // The old scene goes first: both may claim the same place, like Menu.Instance.
        foreach (var root in roots.ToArray())
        {
            if (!root.SurvivesScenes)
                root.Destroy();
        }

        Add(next);
        loading.Finish();
    }
}
