using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using OrvClient.Utils;
using Simulation.Messages;
using Simulation.TrophyRoad;

namespace OrvClient;

/// <summary>What has happened while the player was away, each with its window.</summary>
public sealed partial class Menu
{
    /// <summary>Whether the player had the season pass at the last login; null before it.</summary>
    private bool? hasPass;
    private bool bankGoldAcquiredEventArrived;
    private bool seasonTierUnlockedEventArrive;

    private void OnOfflineEventSent()
    {
        ShowProgress();
        if (IsPassWorthALook())
            ShowPass();
        allEventsWereCalled = true;
        // The game goes on loading in a minimised window.
        if (Stage.IsPaused)
            Singleton.Instance.NotificationManager.SetNotifications();
    }

    private static void ShowProgress()
    {
        var profile = ServiceProvider.gameService.ProfileData;
        var currentGoal = Preferences.GetInt(PreferenceKeys.CurrentGoal);
        var goalLevel = new IntMessage { value = profile.GetGoalLevel() };
        if (currentGoal < profile.ArenaLevel)
            MessageManager.SendMessage(MessageTypes.ArenaLevelUp, goalLevel, now: true);
        if (currentGoal < goalLevel.value)
        {
            MessageManager.SendMessage(MessageTypes.ShowGoalLevelUp, goalLevel, now: true);
            return;
        }

        // The road opens by itself only for a reward that it hasn't shown yet.
        var next = (ServiceProvider.gameService.PlayerData.TrophyRoadState?.LastReward ?? -1) + 1;
        var rewards = TrophyRoadData.Current.Rewards;
        if (next == Preferences.GetInt(PreferenceKeys.CurrentReward, -1) || next >= rewards.Count || rewards[next].Trophies > profile.Rating)
            return;
        MessageManager.SendMessage(MessageTypes.ShowTrophyRoad, now: true);
    }

    private bool IsPassWorthALook()
    {
        if (bankGoldAcquiredEventArrived && ServiceProvider.gameService.Season.BankGold < ConfigData.config.MaxBankGold)
        {
            bankGoldAcquiredEventArrived = false;
            return true;
        }

        if (ServiceProvider.gameService.PlayerData.AvailableBankGold > 0)
            return true;
        var isTierNew = seasonTierUnlockedEventArrive;
        seasonTierUnlockedEventArrive = false;
        return isTierNew;
    }

    private void OnUpdateData()
    {
        if (hasPass != false || !ServiceProvider.gameService.ProfileData.HasPass)
            return;
        hasPass = true;
        // The search's window has to stay, or nobody could give up the search; and a chest is opened to its end. The pass is celebrated
        // when it is next opened. If it is in sight, its applause has begun already.
        if (currentState == MenuStates.Waiting || !Window.Enabled)
            return;
        Window.CloseAll();
        ShowPass();
    }

    private static void ShowPass() => MessageManager.SendMessage(MessageTypes.ShowCanvasVelkinPass, new IntMessage(), now: true);
}
