using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>What the player of this client gets, as things stand now; none when nothing is meant for this player.</summary>
public static class RewardElementExtension
{
    /// <param name="rewardState">How far the player has come on the element's track, if it lies on one.</param>
    /// <param name="reward">The reward's index on that track.</param>
    public static PotentialReward? GetReward(this RewardElement element, RewardState? rewardState = null, int reward = -1)
    {
        var game = ServiceProvider.gameService;
        return element.GetReward(game.PlayerData, game.ProfileData, game.Date, Singleton.Instance.RemoteConfig.RemoteConfigData, rewardState, reward);
    }

    public static PotentialReward? GetReward(this DailyChallenge challenge)
    {
        var game = ServiceProvider.gameService;
        return challenge.GetReward(game.PlayerData, game.ProfileData, game.Date);
    }

    /// <summary>A chest is opened, everything else is admired.</summary>
    /// <param name="claim">Hears which of two rewards the player has chosen; 0 where there is no choice.</param>
    public static void Collect(this PotentialReward reward, Action<int> claim)
    {
        if (reward.Content == ContentTypes.Chests)
        {
            MessageManager.SendMessage(MessageTypes.ShowOpenChest, new IntMessage { value = reward.Type }, now: true);
            claim(0);
        }
        else
        {
            MessageManager.SendMessage(MessageTypes.ShowCollectedPrize, new RewardMessage { rewardElement = reward, onClaimReward = claim }, now: true);
        }
    }
}
