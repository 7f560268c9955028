namespace Simulation.Messages;

public sealed partial class RankClan : IRank
{
    public GuidMessage Id => ClanId;

    public int EmblemIcon => Icon / 100;

    public int EmblemColor => Icon % 100;
}
