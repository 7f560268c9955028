using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>Reminds an invited player once, after a login, that the invitation only counts with a sign-in.</summary>
internal sealed class ReferredReminder : Node
{
    protected override void Created() => this.Listen(MessageTypes.OfflineEventSent, () =>
    {
        if (!ServiceProvider.gameService.ShowReferredReminder())
            return;
        var canvasReferredReminder = new CanvasReferredReminder();
        Add(canvasReferredReminder);
        canvasReferredReminder.Show(exclusive: true);
    });
}
