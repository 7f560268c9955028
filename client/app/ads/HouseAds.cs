using Engine;
using OrvClient.UI;

namespace OrvClient;

/// <summary>Films of the game's own, for a machine without advertisers. They take a few seconds and are rewarded like others.</summary>
public sealed class HouseAds : IAds
{
    public IAd Interstitial { get; } = new LocalAd();
    public IAd RewardedVideo { get; } = new HouseFilm();

    private sealed class HouseFilm : IAd
    {
        public event Action? Loaded;
        public event Action<string>? Failed { add { } remove { } }
        public event Action? Rewarded;
        public event Action? Closed;

        public bool IsLoaded { get; private set; }

        public void Load(string unit, IReadOnlyDictionary<string, string> extras)
        {
            IsLoaded = true;
            Loaded?.Invoke();
        }

        public void Show()
        {
            IsLoaded = false;
            Singleton.Instance.Add(new CanvasHouseFilm(() => Rewarded?.Invoke(), () => Closed?.Invoke()));
        }
    }
}
