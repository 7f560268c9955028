using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient;

/// <summary>Decides when an advertisement comes, and lets screens offer a video for a reward.</summary>
public sealed class AdsManager : Node
{
    private int battleCount;
    private bool interstitialStarted;
    private Action? callbackOK;
    private Action? callbackFailed;

    private static RemoteConfigManager RemoteConfig => Singleton.Instance.RemoteConfig;
    private static AdmobManager AdmobManager => Singleton.Instance.AdmobManager;

    public bool IsVideoRewardAvailable() => AdmobManager.IsVideoRewardAvailable();

    /// <summary>
    /// Calls the first one when the player has watched the video to its end, otherwise the second. The player is told when there
    /// is none.
    /// </summary>
    public void ShowVideoReward(Action? callbackOK, Action? callbackFailed)
    {
        if (!IsVideoRewardAvailable())
        {
            Singleton.Instance.FloatingTextManager.Show(Words.NoFilm, Engine.Stage.View / 2);
            callbackFailed?.Invoke();
            return;
        }

        Singleton.Instance.FloatingTextManager.Show(Words.FilmIsComing, Engine.Stage.View / 2);
        Singleton.Instance.SoundPlayer.MuteMusic();
        (this.callbackOK, this.callbackFailed) = (callbackOK, callbackFailed);
        AdmobManager.ShowVideoReward(RewardResult);
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.BattleStart, OnBattleStart);
        this.Listen(MessageTypes.LoginSucceeded, OnLogginSucceded);
    }

    private void RewardResult(bool success)
    {
        Singleton.Instance.FloatingTextManager.Hide();
        Singleton.Instance.SoundPlayer.UnmuteMusic();
        var callback = success ? callbackOK : callbackFailed;
        (callbackOK, callbackFailed) = (null, null);
        callback?.Invoke();
    }

    /// <summary>Loads one from a certain battle on, and then every few battles.</summary>
    private void OnBattleStart()
    {
        if (ServiceProvider.gameService.PlayerData.HasSpentMoney || RemoteConfig.GetValueLong("interstitial_enabled") == 0)
            return;
        if (Singleton.Instance.IsTutorialRunning && RemoteConfig.GetValueLong("interstitial_show_in_tutorial") == 0)
            return;

        battleCount++;
        var start = RemoteConfig.GetValueLong("interstitial_start");
        if (battleCount < start)
            return;

        var frequency = RemoteConfig.GetValueLong("interstitial_frecuency");
        if (interstitialStarted && (frequency == 0 || (battleCount - start) % frequency != 0))
            return;
        interstitialStarted = true;
        AdmobManager.RequestInterstitial();
    }

    private void OnLogginSucceded()
    {
        if (Singleton.Instance.IsTutorialRunning)
            return;
        if (RemoteConfig.GetValueLong("rewardvideo_enabled") == 1)
            AdmobManager.OnRequestRewardVideo();
        if (!AdmobManager.IsInterstitialAvailable())
            return;
        MessageManager.SendMessage(MessageTypes.BlockInterface, BoolMessage.trueMessage, now: true);
        AdmobManager.ShowInterstitial(static () => MessageManager.SendMessage(MessageTypes.BlockInterface, BoolMessage.falseMessage, now: true));
    }
}
