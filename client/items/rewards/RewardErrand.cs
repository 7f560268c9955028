using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The claim of a reward. It needs no end: the player's state tells that the reward is taken. The server refuses with an empty chest.</summary>
/// <inheritdoc cref="Errand"/>
public sealed class RewardErrand(Node owner, Action changed) : Errand(owner, changed)
{
    protected override void Hear(Listener listener) => listener.Listen<ChestContents>(MessageTypes.OpenChestContent, OnOpenChest);

    private void OnOpenChest(ChestContents? contents)
    {
        if (contents == null)
            End();
    }
}
