using System.Net;
using System.Net.Sockets;
using Google.Protobuf;
using static Networking.Messages.NetworkMessage.Types;

namespace Networking;

/// <summary>The client's end: connects, then pings and reports when acknowledgements stay out.</summary>
public sealed class ClientConnection<T> : NetworkConnection<T> where T : IMessage<T>, new()
{
    private const int TicksPerPing = 3;

    private readonly int pingPeriod;
    private readonly TimedProcessor timedProcessor;
    private readonly ConnectionState connectionState = new();
    private int timedProcessorCount;

    public ClientConnection(int pingPeriodMs, TimeProvider? time = null)
        : base(new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp), time, mostUnread: 16 << 20, mostUnsent: 4 << 20)
    {
        pingPeriod = pingPeriodMs;
        timedProcessor = new TimedProcessor(pingPeriodMs / TicksPerPing, this.time);
    }

    /// <summary>
    /// Raised at every tick (a third of the ping period) while the connection is bad, and once when it is
    /// good again; on a pool thread. The connection never closes itself for bad health.
    /// </summary>
    public event EventHandler<ConnectionState>? OnConnectionState;

    /// <summary>False after whatever went wrong; the connection is closed then.</summary>
    public async Task<bool> ConnectAsync(string ip, int port, int timeOut)
    {
        using var cancellation = new CancellationTokenSource(TimeSpan.FromMilliseconds(timeOut), time);
        try
        {
            await socket.ConnectAsync(new DnsEndPoint(ip, port, AddressFamily.InterNetwork), cancellation.Token).ConfigureAwait(false);
            if (await ShakeHandsAsync(cancellation.Token).ConfigureAwait(false) && Start())
            {
                timedProcessor.OnProcess += TimedProcessor_OnProcess;
                return true;
            }
        }
        catch (Exception exception) when (exception is SocketException or OperationCanceledException or ObjectDisposedException or ArgumentException)
        {
            // No such address, refused, silent, or closed meanwhile: all the same to the owner.
        }

        await CloseAsync().ConfigureAwait(false);
        return false;
    }

    public override Task CloseAsync()
    {
        timedProcessor.OnProcess -= TimedProcessor_OnProcess;
        timedProcessor.Dispose();
        return base.CloseAsync();
    }

    private async Task<bool> ShakeHandsAsync(CancellationToken cancellation)
    {
        var randomSend = (byte)Random.Shared.Next(Handshake.Limit);
        await socket.SendAsync(new[] { Handshake.Marker, randomSend }, cancellation).ConfigureAwait(false);

        // Room for more than the one byte, because more would be a different protocol.
        var answer = new byte[16];
        var count = await socket.ReceiveAsync(answer, cancellation).ConfigureAwait(false);
        return count == 1 && answer[0] == randomSend;
    }

    private void TimedProcessor_OnProcess()
    {
        timedProcessorCount++;
        if (timedProcessorCount % TicksPerPing == 0)
        {
            var ping = networkMessagePool.Pop();
            ping.Type = NetworkMessageTypes.Ping;
            SendMessage(ping);
        }

        var age = sentMessages.TryPeek(out var oldest) ? (int)time.GetElapsedTime(oldest.sentTime).TotalMilliseconds : 0;
        var bad = age >= pingPeriod;
        if (!bad && !connectionState.Bad)
            return;

        connectionState.Bad = bad;
        connectionState.ElapsedMilliseconds = bad ? age : 0;
        OnConnectionState?.Invoke(this, connectionState);
    }
}
