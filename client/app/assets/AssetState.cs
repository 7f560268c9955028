using OrvClient.Services;

namespace OrvClient;

/// <summary>One asset: baked on another thread, and published and released on the main one.</summary>
public abstract class AssetState<T> : IAssetState
    where T : class, IDisposable
{
    private T? asset;
    private bool isLoading;
    private bool isWanted;

    public bool IsLoaded { get; private set; }

    public async Task LoadAsync()
    {
        isWanted = true;
        if (IsLoaded || isLoading)
            return;

        isLoading = true;
        try
        {
            asset = await Task.Run(Bake);
            Publish(asset);
        }
        catch (Exception error)
        {
            ServiceProvider.host.Platform.CrashReports.Report(error);
        }

        isLoading = false;
        IsLoaded = true;
        if (!isWanted)
            Unload();
    }

    public void Unload()
    {
        isWanted = false;
        if (!IsLoaded)
            return;

        IsLoaded = false;
        Publish(null);
        asset?.Dispose();
        asset = null;
    }

    /// <summary>Null when there is nothing to bake.</summary>
    protected abstract T? Bake();

    /// <summary>Puts the asset where the battle looks for it, or takes it away again.</summary>
    protected abstract void Publish(T? asset);
}
