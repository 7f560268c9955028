using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services.Game;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace OrvClient.UI;

/// <summary>
/// A request to a clan that is on its way. Its button stays spent until the server has answered, also when the window was closed
/// and opened again. A refusal ends it by itself; whoever hears of the success calls <see cref="End"/>.
/// </summary>
/// <param name="changed">Shows whether the button can be pressed.</param>
public sealed class ClanErrand(Node owner, ClanMessageTypes request, Action changed)
{
    /// <summary>Seconds. A server that can't save refuses without a word.</summary>
    private const float Patience = 10;

    private readonly Listener refusal = new();
    private int begun;

    public bool IsOpen => refusal.IsListening;

    /// <summary>Before the request is sent, because its answer may come at once.</summary>
    public void Begin()
    {
        refusal.Stop();
        refusal.Listen<WordMessageData>(MessageTypes.ShowError, told =>
        {
            if (NetworkGameService.IsRefusal(request, told.wordType))
                End();
        });
        var own = ++begun;
        owner.Stage.After(Patience, () =>
        {
            if (own == begun)
                End();
        });
        changed();
    }

    public void End()
    {
        if (!IsOpen)
            return;
        refusal.Stop();
        if (owner.IsAlive)
            changed();
    }
}
