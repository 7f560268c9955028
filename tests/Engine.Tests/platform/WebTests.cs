using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests;

public class WebTests
{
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

    [Fact]
    public async Task Gets_a_text_or_says_what_is_wrong()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var address = $"http://{server.LocalEndpoint}/";

        var text = Web.GetText(address);
        await Answer(server, "200 OK", "12");
        Assert.Equal("12", await text);

        text = Web.GetText(address);
        await Answer(server, "500 Broken", "");
        await Assert.ThrowsAsync<HttpRequestException>(() => text);

        await Assert.ThrowsAsync<TimeoutException>(() => Web.GetText(address, seconds: 0.05f));
        await Assert.ThrowsAsync<HttpRequestException>(() => Web.GetText("file:///etc/passwd"));
    }

    private static async Task Answer(TcpListener server, string status, string body)
    {
        using var connection = await server.AcceptTcpClientAsync(TestContext.Current.CancellationToken);
        var stream = connection.GetStream();
        await stream.ReadAtLeastAsync(new byte[16], 16, cancellationToken: TestContext.Current.CancellationToken);
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n{body}"), TestContext.Current.CancellationToken);
    }
}
