using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>The little that the game wants of the web. Addresses come from servers, so only http and https are followed.</summary>
public sealed class Web
{
    private const int LongestText = 1 << 20;

    private static readonly HttpClient distant = NewClient(usesProxy: true);

    // A proxy would look for the local server on its own machine, and can't reach a friend's at home.
    private static readonly HttpClient near = NewClient(usesProxy: false);

    /// <summary>Shows a page in the player's browser. Tests put something else here.</summary>
    public Action<Uri> Browser { get; init; } = static address =>
        Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();

    /// <summary>False for what is no web address, or when there is no browser.</summary>
    public bool Open(string address)
    {
        if (!TryRead(address, out var uri))
        {
            Log.Warning($"The game opens web addresses only, not {address}.");
            return false;
        }
        try
        {
            Browser(uri);
            return true;
        }
        catch (Win32Exception error)
        {
            Log.Warning($"No browser opens {uri}: {error.Message}");
            return false;
        }
    }

    /// <summary>Fails with an HttpRequestException when there is no good answer, and with a TimeoutException when there is none in time.</summary>
    public static async Task<string> GetText(string address, float seconds = 20)
    {
        if (!TryRead(address, out var uri))
            throw new HttpRequestException($"No web address: {address}");
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
        try
        {
            return await (uri.IsLoopback || uri.HostNameType == UriHostNameType.IPv4 ? near : distant).GetStringAsync(uri, patience.Token);
        }
        catch (OperationCanceledException) when (patience.IsCancellationRequested)
        {
            throw new TimeoutException($"{address} didn't answer in {seconds} seconds.");
        }
    }

    private static HttpClient NewClient(bool usesProxy) => new(new HttpClientHandler { UseProxy = usesProxy })
    {
        MaxResponseContentBufferSize = LongestText,
        Timeout = Timeout.InfiniteTimeSpan,
    };

    private static bool TryRead(string address, out Uri uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri!) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);
}
