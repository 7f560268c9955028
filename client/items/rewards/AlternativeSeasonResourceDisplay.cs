using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>What a season gives instead of an item that the player already has: a chest, gold or gems.</summary>
public sealed class AlternativeSeasonResourceDisplay : UI
{
    private readonly ResourceDisplayer resourceDisplayer = new() { Active = false };
    private readonly ChestDisplayer chestDisplayer = new() { Active = false };

    public AlternativeSeasonResourceDisplay() => Add(resourceDisplayer, chestDisplayer);

    /// <summary>Gold is summed up elsewhere, so only gems tell how many they are.</summary>
    public void Initialize(PotentialReward reward)
    {
        if (reward.Content is not (ContentTypes.Chests or ContentTypes.Gold or ContentTypes.Gems))
            return;

        chestDisplayer.Active = reward.Content == ContentTypes.Chests;
        resourceDisplayer.Active = !chestDisplayer.Active;
        if (chestDisplayer.Active)
        {
            chestDisplayer.Initialize(null, reward.Type, -1);
            return;
        }

        resourceDisplayer.Initialize(null, reward.ResourceType, reward.Content, reward.Amount);
        resourceDisplayer.TextAmount.Active = reward.Content == ContentTypes.Gems;
    }
}
