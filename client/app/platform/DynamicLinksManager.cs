using System.Collections.Specialized;
using Engine;
using Language;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Messages;

namespace OrvClient;

/// <summary>Invitations: writes those of the player, and remembers whose link has opened the game.</summary>
public sealed class DynamicLinksManager : Node
{
    private const string InvitedBy = "invitedBy";

    private static Platform Platform => ServiceProvider.host.Platform;

    public static NameValueCollection ParseQueryString(string s)
    {
        var values = new NameValueCollection();
        foreach (var piece in s[(s.IndexOf('?') + 1)..].Split('&'))
        {
            var parts = piece.Split('=');
            values.Add(parts[0], parts.Length == 2 ? parts[1] : "");
        }

        return values;
    }

    /// <summary>Hands an invitation over to whatever the player writes with.</summary>
    public async Task SendInviteAsync(string shortPlayerId)
    {
        var canvasWait = new CanvasWait();
        Menu.Instance.Add(canvasWait);
        canvasWait.Show(Words.InvitationIsWritten);

        var link = $"{Singleton.Instance.Settings.InvitationPage}?{InvitedBy}={Uri.EscapeDataString(shortPlayerId)}";
        try
        {
            link = await Platform.Links.Shorten(link);
        }
        catch (Exception error)
        {
            Log.Warning($"The invitation keeps its long link: {error.Message}");
        }

        canvasWait.Finish();
        var text = Words.Invitation.GetText().Replace("#gems", $"{ConfigData.config.ReferredReward}", StringComparison.Ordinal);
        Platform.Links.Share($"{text}\n{link}");
    }

    protected override void Created() => Platform.Links.Opened += OnDynamicLink;

    protected override void Destroyed() => Platform.Links.Opened -= OnDynamicLink;

    // From any thread.
    private void OnDynamicLink(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link))
            return;
        Platform.Preferences.Set(PreferenceKeys.Referrer, ParseQueryString(link.Query)[InvitedBy] ?? "");
        Stage.MainThread.Post(static _ => ServiceProvider.gameService?.SendReferral(), null);
    }
}
