using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>
/// Whether a press still waits for its answer. States that arrive meanwhile may be older than the request, so neither they nor a
/// closed window give it back. Only a refusal does, or an answer that never comes.
/// </summary>
/// <param name="view">Shows the player's state anew whenever that is told, and the button with it.</param>
/// <param name="isClaim">The server refuses a claim with an empty chest.</param>
public sealed class SpentPress(Node view, bool isClaim = false)
{
    /// <summary>In seconds. A connection that is silent for so long has ended, so no answer can be on its way any more.</summary>
    private const float Patience = 20;

    private readonly Listener refusal = new();
    private int presses;

    public bool IsSpent { get; private set; }

    public async void Spend()
    {
        Settle();
        IsSpent = true;
        if (isClaim)
            refusal.Listen<ChestContents>(MessageTypes.OpenChestContent, OnOpenChest);
        var press = ++presses;
        await view.Stage.Delay(Patience);
        if (IsSpent && press == presses)
            GiveBack();
    }

    /// <summary>Its answer has come.</summary>
    public void Settle()
    {
        IsSpent = false;
        refusal.Stop();
    }

    private void OnOpenChest(ChestContents? contents)
    {
        if (contents == null)
            GiveBack();
    }

    private void GiveBack()
    {
        Settle();
        // The next menu begins without any state.
        if (view.IsAlive)
            MessageManager.SendMessage(MessageTypes.UpdateData);
    }
}
