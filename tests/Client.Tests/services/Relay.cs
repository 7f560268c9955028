using System.Net;
using System.Net.Sockets;

namespace Client.Tests.Services;

/// <summary>A network between client and server that can stop passing anything on, without closing.</summary>
internal sealed class Relay : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly int serverPort;
    private int frozen;
    private TaskCompletionSource mended = new();

    public Relay(int serverPort)
    {
        this.serverPort = serverPort;
        mended.SetResult();
        listener.Start();
        _ = Task.Run(AcceptAsync);
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>Holds for the links that exist; new ones work.</summary>
    public void Freeze() => Interlocked.Increment(ref frozen);

    /// <summary>Freezes, and lets nobody new through before it is mended.</summary>
    public void Break()
    {
        mended = new();
        Freeze();
    }

    public void Mend() => mended.SetResult();

    public void Dispose() => listener.Dispose();

    private async Task AcceptAsync()
    {
        try
        {
            while (true)
            {
                var client = (await listener.AcceptTcpClientAsync()).GetStream();
                await mended.Task;
                var server = new TcpClient("127.0.0.1", serverPort).GetStream();
                _ = PassAsync(client, server, frozen);
                _ = PassAsync(server, client, frozen);
            }
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    private async Task PassAsync(NetworkStream from, NetworkStream to, int generation)
    {
        try
        {
            var buffer = new byte[4096];
            int count;
            while ((count = await from.ReadAsync(buffer)) > 0)
            {
                if (generation == frozen)
                    await to.WriteAsync(buffer.AsMemory(0, count));
            }
        }
        catch (IOException)
        {
            // An end was cut off.
        }
        if (generation == frozen)
            to.Close();
    }
}
