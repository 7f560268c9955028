using System.Net;
using System.Net.Sockets;
using Google.Protobuf;

namespace Networking;

/// <summary>Waits for clients on one port.</summary>
public sealed class ConnectionListener<T> : IDisposable where T : IMessage<T>, new()
{
    private readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly TimeProvider time;

    /// <summary>Port 0 takes a free one, which <see cref="Port"/> then tells.</summary>
    public ConnectionListener(IPAddress address, int port, TimeProvider? time = null)
    {
        this.time = time ?? TimeProvider.System;
        // Windows lets several programs listen on one port. Elsewhere, this would keep a restarted server from its own.
        if (OperatingSystem.IsWindows())
            socket.ExclusiveAddressUse = true;
        socket.Bind(new IPEndPoint(address, port));
        socket.Listen();
        Port = ((IPEndPoint)socket.LocalEndPoint!).Port;
    }

    public int Port { get; }

    /// <summary>The next client, which <see cref="ServerConnection{T}.OpenAsync"/> has yet to greet.</summary>
    public async Task<ServerConnection<T>> AcceptAsync(CancellationToken cancellation = default) =>
        new(await socket.AcceptAsync(cancellation).ConfigureAwait(false), time);

    public void Dispose() => socket.Dispose();
}
