namespace OrvClient;

/// <summary>Pictures that are baked before a battle and released after it.</summary>
public interface IAssetState
{
    /// <summary>Loading has ended, also when it failed: nobody waits any longer.</summary>
    bool IsLoaded { get; }

    Task LoadAsync();

    void Unload();
}
