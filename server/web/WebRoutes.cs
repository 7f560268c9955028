using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Server.Web;

/// <summary>The few pages that clients fetch over HTTP: consent, the number of news and the news themselves.</summary>
internal sealed class WebRoutes : IDisposable
{
    private const int LongestRequest = 8192;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    private readonly TcpListener listener;

    public WebRoutes(int port)
    {
        listener = new TcpListener(IPAddress.Loopback, port);
        listener.Start();
        _ = AcceptAsync();
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public void Dispose() => listener.Dispose();

    private static (string Type, string Body)? Find(string path) => path switch
    {
        // Nothing that this server learns leaves the machine, so there is nothing to consent to.
        "/getconfig/pubvendors" => ("application/json", """{"is_request_in_eea_or_unknown":false}"""),
        "/noticias/cant" => ("text/plain", News.Count),
        "/v" => ("text/plain", News.Version),
        "/news" => ("text/html", News.Page),
        _ => null,
    };

    private async Task AcceptAsync()
    {
        try
        {
            while (true)
                _ = AnswerAsync(await listener.AcceptTcpClientAsync().ConfigureAwait(false));
        }
        catch (Exception exception) when (exception is ObjectDisposedException or SocketException or InvalidOperationException)
        {
            // The server ends.
        }
    }

    private static async Task AnswerAsync(TcpClient client)
    {
        using (client)
        using (var cancellation = new CancellationTokenSource(patience))
        {
            try
            {
                var stream = client.GetStream();
                var answer = Answer(await ReadHeadAsync(stream, cancellation.Token).ConfigureAwait(false));
                await stream.WriteAsync(answer, cancellation.Token).ConfigureAwait(false);
            }
            catch (Exception exception) when (exception is IOException or OperationCanceledException)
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

    private static byte[] Answer(string head)
    {
        var words = head.Split('\n')[0].Split(' ');
        var page = words.Length > 1 && words[0] == "GET" ? Find(words[1].Split('?')[0]) : null;
        var body = Encoding.UTF8.GetBytes(page?.Body ?? "");
        var status = page == null ? "404 Not Found" : "200 OK";
        var headers = $"HTTP/1.1 {status}\r\nContent-Type: {page?.Type ?? "text/plain"}; charset=utf-8\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
        return [.. Encoding.ASCII.GetBytes(headers), .. body];
    }
}
