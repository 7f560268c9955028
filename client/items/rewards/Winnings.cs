using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>
/// What a screen shows as won flies to its counters when the screen is put away, however that happens. Said once, while
/// the screen is there: <c>this.Won(chestContents)</c>.
/// </summary>
public static class Winnings
{
    public static void Won(this Node screen, ChestContents contents)
    {
        Fly(screen, ParticleTypes.Gold, contents.Gold, isClaimed: true);
        Fly(screen, ParticleTypes.Gems, contents.Gems, isClaimed: true);
    }

    /// <param name="isClaimed">The player's state has it already, perhaps for long; otherwise its claim is on the way.</param>
    public static void Won(this Node screen, PotentialReward reward, bool isClaimed = false)
    {
        if (reward.Content == ContentTypes.Gold)
            Fly(screen, ParticleTypes.Gold, reward.Amount, isClaimed);
        else if (reward.Content == ContentTypes.Gems)
            Fly(screen, ParticleTypes.Gems, reward.Amount, isClaimed);
    }

    private static void Fly(Node screen, ParticleTypes type, int amount, bool isClaimed)
    {
        if (amount > 0)
        {
            MessageManager.SendMessage(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage
            {
                transform = screen,
                particleTypes = type,
                received = isClaimed ? amount : 0,
                waits = true,
            }, now: true);
        }
    }
}
