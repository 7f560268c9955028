using Simulation.Messages;

namespace Simulation.TrophyRoad;

public sealed partial class TrophyRoadReward : IListElement
{
    public int Value => Trophies;
}
