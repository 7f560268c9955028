using Engine;
using OrvClient;

namespace Desktop;

/// <summary>The server beside the game. If it ends before the game does, another one takes its place and its ports.</summary>
public sealed class LocalServer : IDisposable
{
    private readonly string folder;
    private readonly Task<ServerProcess> first;
    private ServerProcess? server;
    private volatile bool isDisposed;

    public LocalServer(string folder)
    {
        this.folder = folder;
        first = Task.Run(() => ServerProcess.StartAsync(folder));
    }

    /// <summary>The settings with this server's addresses, as soon as it can be reached.</summary>
    public async Task<Settings> Complete(Settings settings)
    {
        server = await first.ConfigureAwait(false);
        Log.Info($"Others on this machine join with: --connect 127.0.0.1:{server.Port} --data another-folder");
        _ = KeepAsync(server.Port, server.WebPort);
        return settings with
        {
            Server = "127.0.0.1",
            Port = server.Port,
            Consent = settings.Consent == "" ? $"http://127.0.0.1:{server.WebPort}" : settings.Consent,
        };
    }

    public void Dispose()
    {
        isDisposed = true;
        try
        {
            first.Wait();
        }
        catch (AggregateException)
        {
            // It never started, which whoever waited for it has heard.
        }

        server?.Dispose();
    }

    private async Task KeepAsync(int port, int webPort)
    {
        while (true)
        {
            await server!.Ended.ConfigureAwait(false);
            if (isDisposed)
                return;
            Log.Warning("The local server has ended. Another one starts.");
            server = await ServerProcess.StartAsync(folder, "--port", $"{port}", "--web", $"{webPort}").ConfigureAwait(false);
        }
    }
}
