namespace Simulation.Messages;

/// <summary>Rewards that are claimed one after the other.</summary>
public interface IRewardList
{
    IList<RewardElement> GetElements(int index);

    bool IsValid(int index);
}
