using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Google.Protobuf;
using Networking;
using Networking.Messages;

namespace Net.Tests;

/// <summary>The other end of a connection under test: raw bytes, nothing by itself.</summary>
internal sealed class BarePeer : IDisposable
{
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly NetworkStream stream;

    private BarePeer(Socket socket) => stream = new NetworkStream(socket, ownsSocket: true);

    public static async Task<(ClientConnection<NetworkMessage> Client, BarePeer Server)> ConnectAsync(int pingPeriod = 3000, TimeProvider? time = null)
    {
        using var listener = Listen();
        var client = new ClientConnection<NetworkMessage>(pingPeriod, time);
        var connecting = client.ConnectAsync("localhost", Port(listener), 5000);
        var server = new BarePeer(await listener.AcceptAsync());
        await server.WriteAsync((await server.ReadAsync(2))[1]);
        Assert.True(await connecting);
        return (client, server);
    }

    public static Socket Listen()
    {
        // Whoever doesn't read is soon noticed.
        var listener = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { ReceiveBufferSize = 8192 };
        listener.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        listener.Listen();
        return listener;
    }

    public static int Port(Socket listener) => ((IPEndPoint)listener.LocalEndPoint!).Port;

    public async Task WriteAsync(params byte[] bytes) => await stream.WriteAsync(bytes);

    public async Task WriteAsync(NetworkMessage message)
    {
        var frame = new byte[4 + message.CalculateSize()];
        BinaryPrimitives.WriteInt32LittleEndian(frame, frame.Length - 4);
        message.WriteTo(frame.AsSpan(4));
        await stream.WriteAsync(frame);
    }

    public async Task<byte[]> ReadAsync(int count)
    {
        var bytes = new byte[count];
        await stream.ReadExactlyAsync(bytes).AsTask().WaitAsync(Patience);
        return bytes;
    }

    public async Task<NetworkMessage> ReadAsync()
    {
        var length = BinaryPrimitives.ReadInt32LittleEndian(await ReadAsync(4));
        return NetworkMessage.Parser.ParseFrom(await ReadAsync(length));
    }

    public void Dispose() => stream.Dispose();
}
