using Simulation.Utils;

namespace Simulation.Messages;

public sealed partial class RewardElement
{
    private const int NoTrack = -1;

    /// <summary>The first alternative whose condition holds.</summary>
    /// <param name="playerData">The player who gets the reward.</param>
    /// <param name="profileData">The same player's profile.</param>
    /// <param name="dateTime">UTC.</param>
    /// <param name="remoteConfig">The client's remote configuration.</param>
    /// <param name="rewardState">How far the player has come on the reward's track.</param>
    /// <param name="reward">The reward's index on that track.</param>
    public PotentialReward? GetReward(
        PlayerData playerData,
        ProfileData profileData,
        DateTime dateTime,
        IReadOnlyDictionary<string, int>? remoteConfig = null,
        RewardState? rewardState = null,
        int reward = NoTrack) =>
        PotentialRewards.FirstOrDefault(alternative => ConditionEvaluator.Evaluate(
            alternative.Condition,
            playerData,
            profileData,
            dateTime,
            remoteConfig,
            productState: null,
            alternative,
            rewardState,
            reward));
}
