using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>Asks for a rating every so many battles, until the player has answered, and thanks for it once.</summary>
internal sealed class RateUs : Node
{
    protected override void Created()
    {
        this.Listen(MessageTypes.OfflineEventSent, OnOfflineEventSent);
        this.Listen(MessageTypes.OnAppResume, ShowReward);
        Stage.Returned += ShowReward;
    }

    protected override void Destroyed() => Stage.Returned -= ShowReward;

    private void OnOfflineEventSent()
    {
        if (ServiceProvider.gameService.PlayerData.RateUs != (int)RateUsTypes.NoRate)
        {
            ShowReward();
            return;
        }

        // Without a store page, there is nowhere to write a rating.
        if (Singleton.Instance.Settings.StorePage == "")
            return;

        var played = ServiceProvider.gameService.ProfileData.BattlePlayed;
        var rhythm = Singleton.Instance.RemoteConfig.GetValueLong("rate_battle_amount");
        if (played < 1 || rhythm < 1 || played % rhythm != 0)
            return;
        var canvasRate = new CanvasRate();
        Add(canvasRate);
        canvasRate.Show(exclusive: true);
    }

    /// <summary>The player comes back from the store's page.</summary>
    private static void ShowReward()
    {
        if (ServiceProvider.gameService?.PlayerData?.RateUs != (int)RateUsTypes.NoReward)
            return;

        ServiceProvider.gameService.SendRateUsState(RateUsTypes.NoReward);
        MessageManager.SendMessage(MessageTypes.ShowCollectedPrize, new RewardMessage { rewardElement = CanvasRate.Reward }, now: true);
    }
}
