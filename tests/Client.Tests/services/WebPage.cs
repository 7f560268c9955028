using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Client.Tests.Services;

/// <summary>A web server on this machine that answers everybody the same.</summary>
internal sealed class WebPage : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly byte[] answer;

    public WebPage(string text)
    {
        answer = Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {text.Length}\r\nConnection: close\r\n\r\n{text}");
        listener.Start();
        _ = Task.Run(AnswerAsync);
    }

    public string Address => $"http://{listener.LocalEndpoint}/page";

    /// <summary>The first line of the last request.</summary>
    public string Asked { get; private set; } = "";

    public void Dispose() => listener.Dispose();

    private async Task AnswerAsync()
    {
        try
        {
            while (true)
            {
                using var client = await listener.AcceptTcpClientAsync();
                using var reader = new StreamReader(client.GetStream());
                Asked = await reader.ReadLineAsync() ?? "";
                await client.GetStream().WriteAsync(answer);
            }
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // The test is over.
        }
    }
}
