namespace Engine;

/// <summary>One advertisement at a time of each kind. Events may come from any thread.</summary>
public interface IAds
{
    IAd Interstitial { get; }
    IAd RewardedVideo { get; }
}

public interface IAd
{
    event Action? Loaded;
    event Action<string>? Failed;

    /// <summary>The player has watched enough.</summary>
    event Action? Rewarded;
    event Action? Closed;

    bool IsLoaded { get; }

    /// <param name="extras">What the request tells the advertiser.</param>
    void Load(string unit, IReadOnlyDictionary<string, string> extras);

    void Show();
}

/// <summary>Has no advertisements, unless a test says so.</summary>
public sealed class LocalAds : IAds
{
    public LocalAd Interstitial { get; } = new();
    public LocalAd RewardedVideo { get; } = new();

    IAd IAds.Interstitial => Interstitial;
    IAd IAds.RewardedVideo => RewardedVideo;
}

public sealed class LocalAd : IAd
{
    public event Action? Loaded;
    public event Action<string>? Failed;
    public event Action? Rewarded;
    public event Action? Closed;

    /// <summary>Whether loading succeeds.</summary>
    public bool IsAvailable { get; set; }

    /// <summary>Whether the player watches to the end.</summary>
    public bool IsWatched { get; set; } = true;

    public bool IsLoaded { get; private set; }
    public List<(string Unit, IReadOnlyDictionary<string, string> Extras)> Requests { get; } = [];
    public int Shows { get; private set; }

    public void Load(string unit, IReadOnlyDictionary<string, string> extras)
    {
        Requests.Add((unit, extras));
        IsLoaded = IsAvailable;
        if (IsLoaded)
            Loaded?.Invoke();
        else
            Failed?.Invoke("There are no advertisements on this machine.");
    }

    public void Show()
    {
        if (!IsLoaded)
            throw new InvalidOperationException("An advertisement must be loaded before it is shown.");
        IsLoaded = false;
        Shows++;
        if (IsWatched)
            Rewarded?.Invoke();
        Closed?.Invoke();
    }
}
