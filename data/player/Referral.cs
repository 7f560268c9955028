using Simulation.Seasons;

namespace Simulation.Messages;

public sealed partial class Referral
{
    public bool HasPass => SeasonData.HasPass(ReferredPassSeasonNumber);
}
