using Simulation.Seasons;

namespace Simulation.Messages;

public sealed partial class ClanJoinRequest
{
    public bool HasPass => SeasonData.HasPass(PassSeasonNumber);
}
