namespace Simulation.Messages;

public sealed partial class Season
{
    /// <summary>The highest tier that the collected crowns reach.</summary>
    public int CurrentTier => CrownsPerTier == 0 ? 0 : TotalCrowns / CrownsPerTier;

    /// <summary>Crowns collected towards the next tier.</summary>
    public int Crowns => CrownsPerTier == 0 ? 0 : TotalCrowns % CrownsPerTier;

    private static int CrownsPerTier => ConfigData.config.CrownsPerTier;

    partial void OnConstruction()
    {
        Free = new RewardState();
        Pass = new RewardState();
    }
}
