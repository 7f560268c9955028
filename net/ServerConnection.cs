using System.Net;
using System.Net.Sockets;
using Google.Protobuf;

namespace Networking;

/// <summary>The server's end of a connection that a <see cref="ConnectionListener{T}"/> accepted.</summary>
public sealed class ServerConnection<T> : NetworkConnection<T> where T : IMessage<T>, new()
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    internal ServerConnection(Socket socket, TimeProvider time) : base(socket, time, mostUnread: 1 << 20, mostUnsent: 1 << 20) =>
        (LocalAddress, RemoteAddress) = (((IPEndPoint)socket.LocalEndPoint!).Address.ToString(), ((IPEndPoint)socket.RemoteEndPoint!).Address);

    /// <summary>The address under which the client has found this machine.</summary>
    public string LocalAddress { get; }

    /// <summary>The client's, or its router's.</summary>
    public IPAddress RemoteAddress { get; }

    /// <summary>
    /// Answers the client's opening; call it first, and not in the loop that accepts, since a client may
    /// take its time. False when it isn't one of our clients; the connection is closed then.
    /// </summary>
    public async Task<bool> OpenAsync(int timeOut = 5000)
    {
        using var cancellation = new CancellationTokenSource(TimeSpan.FromMilliseconds(timeOut), time);
        try
        {
            if (await ShakeHandsAsync(cancellation.Token).ConfigureAwait(false) && Start())
            {
                _ = EndSilenceAsync(patience);
                return true;
            }
        }
        catch (Exception exception) when (exception is SocketException or OperationCanceledException or ObjectDisposedException)
        {
            // Gone, silent, or closed meanwhile.
        }

        await CloseAsync().ConfigureAwait(false);
        return false;
    }

    /// <summary>Closes the connection and drops what nobody will read.</summary>
    public async Task AbandonAsync()
    {
        await CloseAsync().ConfigureAwait(false);
        while (ReceivedMessages.TryRead(out _))
        {
        }
    }

    private async Task<bool> ShakeHandsAsync(CancellationToken cancellation)
    {
        var opening = new byte[2];
        for (var received = 0; received < opening.Length;)
        {
            var count = await socket.ReceiveAsync(opening.AsMemory(received), cancellation).ConfigureAwait(false);
            if (count == 0)
                return false;
            received += count;
        }

        if (opening[0] != Handshake.Marker)
            return false;

        // Alone: a client refuses an answer with anything behind it, so wait for its first frame.
        await socket.SendAsync(opening.AsMemory(1), cancellation).ConfigureAwait(false);
        return true;
    }
}
