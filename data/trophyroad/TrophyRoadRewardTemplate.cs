using Simulation.Messages;

namespace Simulation.TrophyRoad;

public sealed partial class TrophyRoadRewardTemplate : IListElement
{
    public int Value => Trophies;

    /// <summary>The step in one of its variants.</summary>
    public TrophyRoadReward GetReward(int template) => new()
    {
        Trophies = Trophies,
        PrefabDataID = PrefabDataID,
        Elements = { Templates[template].Elements.Clone() },
    };
}
