using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests;

public class WebTests
{
    // Some players' machines reach the web through another one, which knows nothing of their local server.
    static WebTests() => HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:9");

    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("http://example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/usr/bin/true", false)]
    [InlineData("", false)]
    public void Opens_web_addresses_only(string address, bool isOpened)
    {
        var opened = new List<Uri>();
        Assert.Equal(isOpened, new Web { Browser = opened.Add }.Open(address));
        Assert.Equal(isOpened ? 1 : 0, opened.Count);
    }

    [Fact(Timeout = 60_000)]
    public async Task Gets_a_text_or_says_what_is_wrong()
    {
        var cancellation = TestContext.Current.CancellationToken;
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var address = $"http://{server.LocalEndpoint}/";

        var text = Web.GetText(address);
        await Answer(server, "200 OK", "12", cancellation);
        Assert.Equal("12", await text);

        text = Web.GetText(address);
        await Answer(server, "500 Broken", "", cancellation);
        await Assert.ThrowsAsync<HttpRequestException>(() => text);

        await Assert.ThrowsAsync<TimeoutException>(() => Web.GetText(address, seconds: 0.05f));
        await Assert.ThrowsAsync<HttpRequestException>(() => Web.GetText("file:///etc/passwd"));
    }

    private static async Task Answer(TcpListener server, string status, string body, CancellationToken cancellation)
    {
        using var connection = await server.AcceptTcpClientAsync(cancellation);
        var stream = connection.GetStream();
        await stream.ReadAtLeastAsync(new byte[16], 16, cancellationToken: cancellation);
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n{body}"), cancellation);
    }
}
