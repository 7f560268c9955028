using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Server.Web;

/// <summary>The few pages that clients fetch over HTTP: consent, the player's country, the news and their number, and the chances of chests.</summary>
internal sealed class WebRoutes : IDisposable
{
    private const int LongestRequest = 8192;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    private readonly TcpListener listener;
    private readonly string country;
    private readonly Doorkeeper doorkeeper;

    public WebRoutes(IPAddress address, int port, string country, Doorkeeper doorkeeper)
    {
        (this.country, this.doorkeeper) = (country, doorkeeper);
        listener = new TcpListener(address, port);
        // As with the game's own port.
        if (OperatingSystem.IsWindows())
            listener.ExclusiveAddressUse = true;
        listener.Start();
        _ = AcceptAsync();
    }

    /// <summary>Answers a guest's question. Null until the game has its players.</summary>
    public Func<Guid, string, IPAddress, string>? Recognize { get; set; }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>The address of this server's pages, which follow at once, as seen from this machine.</summary>
    public string Root => RootAt(new(IPAddress.Loopback, Port));

    public void Dispose() => listener.Dispose();

    /// <summary>Links lead where this visitor has found the page.</summary>
    private static string RootAt(IPEndPoint here) => $"http://{here}/";

    private (string Type, string Body)? Find(string path, string query, IPEndPoint here) => path switch
    {
        // Nothing that this server learns leaves the machine, so there is nothing to consent to.
        "/getconfig/pubvendors" => ("application/json", """{"is_request_in_eea_or_unknown":false}"""),
        "/noticias/cant" => ("text/plain", News.Count),
        "/v" => ("text/plain", News.Version),
        "/news" => ("application/json", News.Write(Read(query, "lang"), RootAt(here))),
        "/rules" => ("text/html", News.Rules(Read(query, "lang"))),
        "/invitation" => ("text/html", Invitation(query, RootAt(here))),
        "/chances" => ("text/html", Chances.Write(Read(query, "lang"))),
        "/country" => ("text/plain", country.Length == 0 ? "" : $"IPCOUNTRY#{country}"),
        "/guest" when Recognize != null && Guid.TryParse(Read(query, "player"), out var player) =>
            ("text/plain", Recognize(player, Read(query, "question"), here.Address)),
        _ => null,
    };

    /// <summary>Browsers come here; the game itself reads the address.</summary>
    private static string Invitation(string query, string root) => Page.Write(
        "Card Battle",
        $"""
        <h1>Come and play! · ¡Ven a jugar!</h1>
        <p>Start the game with this, and you both get gems:<br>Abre el juego con esto y habrá gemas para los dos:</p>
        <pre>--open "{root}invitation?{WebUtility.HtmlEncode(new string([.. query.Where(IsPlain)]))}"</pre>
        """);

    /// <summary>In quotes, a console takes it as it is. Somebody else may have written the link.</summary>
    private static bool IsPlain(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is '=' or '&';

    private static string Read(string query, string key) =>
        query.Split('&').FirstOrDefault(pair => pair.StartsWith($"{key}=", StringComparison.Ordinal))?[(key.Length + 1)..] ?? "";

    private async Task AcceptAsync()
    {
        await foreach (var client in ConnectionLoop.AcceptAllAsync(listener.AcceptTcpClientAsync).ConfigureAwait(false))
            _ = AnswerAsync(client);
    }

    private async Task AnswerAsync(TcpClient client)
    {
        using (client)
        using (var cancellation = new CancellationTokenSource(patience))
        {
            try
            {
                using var visit = doorkeeper.Admit(((IPEndPoint)client.Client.RemoteEndPoint!).Address);
                if (visit?.MayAsk() != true)
                    return;

                var stream = client.GetStream();
                var here = (IPEndPoint)client.Client.LocalEndPoint!;
                var answer = Answer(await ReadHeadAsync(stream, cancellation.Token).ConfigureAwait(false), here);
                await stream.WriteAsync(answer, cancellation.Token).ConfigureAwait(false);
            }
            catch (Exception exception) when (exception is IOException or SocketException or OperationCanceledException)
            {
                // Gone, or too slow.
            }
        }
    }

    private static async Task<string> ReadHeadAsync(NetworkStream stream, CancellationToken cancellation)
    {
        var buffer = new byte[LongestRequest];
        var length = 0;
        while (length < buffer.Length && buffer.AsSpan(0, length).IndexOf("\r\n\r\n"u8) < 0)
        {
            var count = await stream.ReadAsync(buffer.AsMemory(length), cancellation).ConfigureAwait(false);
            if (count == 0)
                break;
            length += count;
        }

        return Encoding.ASCII.GetString(buffer, 0, length);
    }

    private byte[] Answer(string head, IPEndPoint here)
    {
        var words = head.Split('\n')[0].Split(' ');
        var address = words.Length > 1 && words[0] == "GET" ? words[1].Split('?', 2) : [""];
        var page = Find(address[0], address.Length > 1 ? address[1] : "", here);
        var body = Encoding.UTF8.GetBytes(page?.Body ?? "");
        var status = page == null ? "404 Not Found" : "200 OK";
        var headers = $"HTTP/1.1 {status}\r\nContent-Type: {page?.Type ?? "text/plain"}; charset=utf-8\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
        return [.. Encoding.ASCII.GetBytes(headers), .. body];
    }
}
