using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient;

/// <summary>Loads advertisements ahead of time and tells how they went.</summary>
public sealed class AdmobManager : Node
{
    private const int requestVideoRetryTotal = 10;
    private const float requestVideoRetryTime = 10;

    private int requestVideoRetryCount;
    private Action? onCloseIntersticial;
    private Action<bool>? onReward;
    private bool hasInterstitial;

    // Advertisers may call from any thread.
    private volatile bool rewardComplete;

    private static IAd Interstitial => ServiceProvider.host.Platform.Ads.Interstitial;
    private static IAd Video => ServiceProvider.host.Platform.Ads.RewardedVideo;

    public void RequestInterstitial()
    {
        hasInterstitial = true;
        Interstitial.Load(Singleton.Instance.Settings.InterstitialUnit, Extras());
    }

    public bool IsInterstitialAvailable() => hasInterstitial && Interstitial.IsLoaded;

    /// <summary>Calls back when it has been closed, or at once when there is none.</summary>
    public void ShowInterstitial(Action? onClose)
    {
        if (IsInterstitialAvailable())
        {
            onCloseIntersticial = onClose;
            Interstitial.Show();
            return;
        }

        Log.Error(hasInterstitial
            ? "[ShowInterstitial] Se intento mostrar un intersticial sin cargarlo previamente de forma correcta"
            : "[ShowInterstitial] Se intento mostrar un intersticial sin tener la referencia de: interstitial");
        onClose?.Invoke();
    }

    public bool IsVideoRewardAvailable() => Video.IsLoaded;

    /// <summary>Tells whether the player has watched it to the end.</summary>
    public void ShowVideoReward(Action<bool>? callback)
    {
        if (!IsVideoRewardAvailable())
        {
            callback?.Invoke(false);
            return;
        }

        rewardComplete = false;
        onReward = callback;
        Video.Show();
    }

    /// <summary>Announces whether a video is ready, and loads one if not.</summary>
    public void OnRequestRewardVideo()
    {
        var isReady = IsVideoRewardAvailable();
        MessageManager.SendMessage(MessageTypes.RewardVideoStatusChange, isReady ? BoolMessage.trueMessage : BoolMessage.falseMessage);
        if (!isReady)
            Video.Load(Singleton.Instance.Settings.VideoUnit, Extras());
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.RewardVideoResult, OnRewardVideoResult);
        this.Listen(MessageTypes.RewardVideoRequest, OnRequestRewardVideo);
        Interstitial.Closed += OnInterstitialClosed;
        Video.Loaded += OnVideoLoaded;
        Video.Failed += OnVideoFailed;
        Video.Rewarded += OnVideoRewarded;
        Video.Closed += OnVideoClosed;
    }

    protected override void Destroyed()
    {
        Interstitial.Closed -= OnInterstitialClosed;
        Video.Loaded -= OnVideoLoaded;
        Video.Failed -= OnVideoFailed;
        Video.Rewarded -= OnVideoRewarded;
        Video.Closed -= OnVideoClosed;
    }

    /// <summary>Whether the player wants advertisements that aren't chosen personally.</summary>
    private static Dictionary<string, string> Extras() => new() { ["npa"] = $"{ServiceProvider.host.Platform.Preferences.GetInt(PreferenceKeys.PersonalAdverts, 1)}" };

    private void OnInterstitialClosed() => Stage.MainThread.Post(_ =>
    {
        hasInterstitial = false;
        var callback = onCloseIntersticial;
        onCloseIntersticial = null;
        callback?.Invoke();
    }, null);

    private void OnVideoLoaded()
    {
        requestVideoRetryCount = 0;
        MessageManager.SendMessage(MessageTypes.RewardVideoStatusChange, BoolMessage.trueMessage);
    }

    private void OnVideoFailed(string reason)
    {
        Log.Error($"[OnAdFailedToLoad] {reason}");
        if (Interlocked.Increment(ref requestVideoRetryCount) <= requestVideoRetryTotal)
            Stage.MainThread.Post(_ => Stage.After(requestVideoRetryTime, static () => MessageManager.SendMessage(MessageTypes.RewardVideoRequest)), null);
    }

    private void OnVideoRewarded() => rewardComplete = true;

    private static void OnVideoClosed()
    {
        MessageManager.SendMessage(MessageTypes.RewardVideoResult);
        MessageManager.SendMessage(MessageTypes.RewardVideoRequest);
    }

    private void OnRewardVideoResult()
    {
        var (callback, isComplete) = (onReward, rewardComplete);
        (onReward, rewardComplete) = (null, false);
        callback?.Invoke(isComplete);
    }
}
