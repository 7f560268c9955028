using Simulation.Messages;

namespace Simulation.Seasons;

/// <summary>One track of a season.</summary>
public sealed class SeasonRewardList(bool pass, IList<SeasonTier> seasonTiers) : IRewardList
{
    public IList<RewardElement> GetElements(int index) =>
        pass ? seasonTiers[index].PassRewards : seasonTiers[index].FreeRewards;

    public bool IsValid(int index) => index >= 0 && index < seasonTiers.Count;
}
