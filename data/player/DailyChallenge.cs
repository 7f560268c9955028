using Simulation.Utils;

namespace Simulation.Messages;

public sealed partial class DailyChallenge
{
    private const int NoItem = -1;

    private PotentialChallenge Definition =>
        ConfigData.config.DailyChallenges?.PotentialChallenges.GetValueOrDefault(Id)
        ?? throw new InvalidOperationException($"No existe el desafio: {Id}");

    /// <summary>What claiming the challenge gives at this time, in UTC.</summary>
    public PotentialReward? GetReward(PlayerData playerData, ProfileData profileData, DateTime dateTime) =>
        Definition.Reward?.GetReward(playerData, profileData, dateTime);

    /// <summary>The percentage reached and the target.</summary>
    public (int Percentage, int Amount) Percentage(PlayerData playerData) =>
        ConditionEvaluator.Percentage(Definition, playerData);

    partial void OnConstruction()
    {
        CardType = NoItem;
        AvatarType = NoItem;
        TeamColorType = NoItem;
        EmoteType = NoItem;
    }
}
