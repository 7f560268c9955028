using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services.Game;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace OrvClient.UI;

/// <summary>A request to a clan. A refusal ends it by itself.</summary>
/// <inheritdoc cref="Errand"/>
public sealed class ClanErrand(Node owner, ClanMessageTypes request, Action changed) : Errand(owner, changed)
{
    /// <summary>A server that can't save refuses without a word.</summary>
    protected override float Patience => 10;

    protected override void Hear(Listener listener) => listener.Listen<WordMessageData>(MessageTypes.ShowError, told =>
    {
        if (NetworkGameService.IsRefusal(request, told.wordType))
            End();
    });
}
