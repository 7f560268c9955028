using System.Collections;

namespace OrvClient;

/// <summary>Remembers what has been loaded, so that it can be released in small portions.</summary>
public abstract class AssetManager<TKey, TState>
    where TKey : notnull
    where TState : IAssetState
{
    private readonly Dictionary<TKey, TState> assets = [];
    private readonly List<TKey> loaded = [];
    private readonly List<TKey> leaving = [];

    public TState GetState(TKey key)
    {
        if (!assets.TryGetValue(key, out var state))
            assets.Add(key, state = Create(key));
        return state;
    }

    /// <summary>Begins to load, unless that has been done. What was about to be released stays.</summary>
    /// <param name="canUnload">False keeps it for the whole run.</param>
    public TState LoadAsync(TKey key, bool canUnload)
    {
        var state = GetState(key);
        leaving.Remove(key);
        loaded.Remove(key);
        if (canUnload)
            loaded.Add(key);
        _ = state.LoadAsync();
        return state;
    }

    public void Unload(TKey key)
    {
        if (assets.TryGetValue(key, out var state))
            state.Unload();
    }

    /// <summary>Releases one asset a frame, the last loaded first, so that no frame is late.</summary>
    public void UnloadAll()
    {
        var isRunning = leaving.Count > 0;
        leaving.AddRange(loaded);
        loaded.Clear();
        if (!isRunning && leaving.Count > 0)
            Singleton.Instance.Run(UnloadCoroutine());
    }

    /// <summary>Releases in this frame, also what <see cref="UnloadAll"/> hasn't come to yet.</summary>
    public void UnloadAllInmediate()
    {
        foreach (var key in leaving.Concat(loaded))
            Unload(key);
        leaving.Clear();
        loaded.Clear();
    }

    protected abstract TState Create(TKey key);

    private IEnumerator UnloadCoroutine()
    {
        while (leaving.Count > 0)
        {
            var key = leaving[^1];
            leaving.RemoveAt(leaving.Count - 1);
            Unload(key);
            yield return null;
        }
    }
}
