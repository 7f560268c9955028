using Simulation.Seasons;

namespace Simulation.Messages;

public sealed partial class Chat
{
    public bool HasPass => SeasonData.HasPass(PassSeasonNumber);

    public bool TargetHasPass => SeasonData.HasPass(TargetPassSeasonNumber);
}
