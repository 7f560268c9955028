namespace Simulation.Seasons;

public sealed partial class SeasonTierTemplate
{
    /// <summary>The tier in one of its variants.</summary>
    public SeasonTier GetReward(int template) => new()
    {
        FreeRewards = { FreeTemplates[template].Elements.Clone() },
        PassRewards = { PassTemplates[template].Elements.Clone() },
    };
}
