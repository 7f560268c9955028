using System.Collections.Specialized;
using System.Globalization;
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
    private const string Port = "port";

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

    /// <summary>The game to which an invitation leads, when it names one.</summary>
    public static (string Name, int Port)? FindServer(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link) || link.HostNameType is not (UriHostNameType.Dns or UriHostNameType.IPv4))
            return null;
        if (ushort.TryParse(ParseQueryString(link.Query)[Port], CultureInfo.InvariantCulture, out var port))
            return (link.Host, port);

        // Without quotes, a console ends the link before the port. But an open game's pages are always one port after its own.
        return link is { AbsolutePath: "/invitation", IsDefaultPort: false } ? (link.Host, link.Port - 1) : null;
    }

    /// <summary>What others follow to play with this player. Empty when there is no page that could lead them.</summary>
    public string WriteLink(string shortPlayerId)
    {
        var (settings, invitation) = (Singleton.Instance.Settings, $"?{InvitedBy}={Uri.EscapeDataString(shortPlayerId)}");
        if (settings.InvitationPage != "")
            return settings.InvitationPage + invitation;

        if (!Uri.TryCreate(ServerPages.Find("", "invitation"), UriKind.Absolute, out var page))
            return "";
        if (settings.FindOpenServer() is { } server)
            page = new UriBuilder(page) { Host = server }.Uri;
        return $"{page}{invitation}&{Port}={settings.Port}";
    }

    /// <summary>Hands an invitation over to whatever the player writes with.</summary>
    public async Task SendInviteAsync(string shortPlayerId)
    {
        var canvasWait = new CanvasWait();
        Menu.Instance.Add(canvasWait);
        canvasWait.Show(Words.InvitationIsWritten);

        var link = WriteLink(shortPlayerId);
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
