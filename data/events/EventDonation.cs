using Simulation.Seasons;

namespace Simulation.Messages;

public sealed partial class EventDonation
{
    public bool HasPass => SeasonData.HasPass(PassSeasonNumber);
}
