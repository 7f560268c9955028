using System.Net;
using Google.Protobuf;
using Networking;

namespace Client.Tests.Services;

/// <summary>The server's end of one connection at a time. It says what the test tells it to.</summary>
internal sealed class Server<T>(ServiceFixture services) : IDisposable where T : class, IMessage<T>, new()
{
    private readonly ConnectionListener<T> listener = new(IPAddress.Loopback, 0);
    private ServerConnection<T> connection = null!;

    public int Port => listener.Port;

    public bool IsSilent => !connection.ReceivedMessages.TryPeek(out _);

    public void Accept()
    {
        var accepting = Task.Run(async () =>
        {
            var accepted = await listener.AcceptAsync();
            Assert.True(await accepted.OpenAsync());
            return accepted;
        });
        services.Until(() => accepting.IsCompleted);
        connection = accepting.Result;
    }

    public void Send(T message) => connection.Send(message);

    /// <summary>The client has it by now, but hasn't handled it: nobody stepped its main thread.</summary>
    public void Deliver(T message)
    {
        Send(message);
        Assert.True(connection.WaitForAcknowledgements(TimeSpan.FromSeconds(20)));
    }

    public T Next()
    {
        T? message = null;
        services.Until(() => connection.ReceivedMessages.TryRead(out message));
        return message!;
    }

    public void Close()
    {
        var closing = connection.CloseAsync();
        services.Until(() => closing.IsCompleted);
    }

    public void Dispose()
    {
        _ = connection?.CloseAsync();
        listener.Dispose();
    }
}
