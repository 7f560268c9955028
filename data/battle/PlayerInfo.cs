using Simulation.Seasons;

namespace Simulation.Messages;

public sealed partial class PlayerInfo
{
    public int EmblemIcon => ClanIcon / 100;

    public int EmblemColor => ClanIcon % 100;

    public bool HasPass => SeasonData.HasPass(PassSeasonNumber);

    public void SetEmblem(int icon, int color) => ClanIcon = icon * 100 + color;
}
