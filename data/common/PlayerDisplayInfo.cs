using Simulation.Seasons;

namespace Simulation.Messages;

public sealed partial class PlayerDisplayInfo
{
    public int EmblemIcon => ClanIcon / 100;

    public int EmblemColor => ClanIcon % 100;

    public bool HasPass => SeasonData.HasPass(PassSeasonNumber);
}
