using Simulation.Files;
using Simulation.Messages;

namespace Simulation.TrophyRoad;

public sealed partial class TrophyRoadData : IVersioned, IRewardList
{
    public const int ID = 15;
    public const string FILE = "trophyroad.bin";

    private static readonly ContentRecord<TrophyRoadData> record = new(nameof(TrophyRoadData));

    /// <summary>Empty, with version -1, before the first load and after a failed one.</summary>
    public static TrophyRoadData Current => record.Current;

    public static void Load(byte[] data) => record.Load(data);

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => record.Load(path + FILE);

    /// <summary>The base road, and after it the league steps in one of their variants.</summary>
    public static TrophyRoadData Generate(
        int version,
        IReadOnlyList<TrophyRoadReward> rewardBase,
        IReadOnlyList<TrophyRoadRewardTemplate> rewardTemplates,
        int template)
    {
        var variant = template < rewardTemplates[0].Templates.Count ? template : 0;
        return new TrophyRoadData
        {
            Version = version,
            Template = variant,
            Rewards =
            {
                rewardBase.Select(step => step.Clone()),
                rewardTemplates.Select(step => step.GetReward(variant)),
            },
        };
    }

    public IList<RewardElement> GetElements(int index) => Rewards[index].Elements;

    public bool IsValid(int index) => index >= 0 && index < Rewards.Count;
}
