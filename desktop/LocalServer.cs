using Engine;
using OrvClient;

namespace Desktop;

/// <summary>The server beside the game. If it ends before the game does, another one takes its place and its ports.</summary>
public sealed class LocalServer : IDisposable
{
    private static readonly TimeSpan pause = TimeSpan.FromSeconds(1);

    private readonly string folder;
    private Task<ServerProcess> first;
    private volatile bool isDisposed;

    public LocalServer(string folder)
    {
        this.folder = folder;
        first = Task.Run(() => ServerProcess.StartAsync(folder));
    }

    /// <summary>A change was refused because the disk doesn't take it; on a pool thread.</summary>
    public event Action? NotSaved;

    /// <summary>The one that runs now, or has just ended.</summary>
    public ServerProcess? Server { get; private set; }

    /// <summary>The settings with this server's addresses, as soon as it can be reached. After a failure it starts anew.</summary>
    public async Task<Settings> Complete(Settings settings)
    {
        if (first.IsFaulted)
            first = Task.Run(() => ServerProcess.StartAsync(folder));
        Server = await first.ConfigureAwait(false);
        Server.NotSaved += () => NotSaved?.Invoke();
        Log.Info($"Others on this machine join with: --connect 127.0.0.1:{Server.Port} --data another-folder");
        _ = KeepAsync(["--port", $"{Server.Port}", "--web", $"{Server.WebPort}", "--battles", $"{Server.BattlePort}"]);
        return settings with
        {
            Server = "127.0.0.1",
            Port = Server.Port,
            CountryLookup = settings.CountryLookup == "" ? $"http://127.0.0.1:{Server.WebPort}/country" : settings.CountryLookup,
            InvitationPage = settings.InvitationPage == "" ? $"http://127.0.0.1:{Server.WebPort}/invitation" : settings.InvitationPage,
            ChestChances = settings.ChestChances == "" ? $"http://127.0.0.1:{Server.WebPort}/chances" : settings.ChestChances,
            IsPrivate = settings.Consent == "",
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

        Server?.Dispose();
    }

    private async Task KeepAsync(string[] ports)
    {
        while (true)
        {
            await Server!.Ended.ConfigureAwait(false);
            if (isDisposed)
                return;

            Log.Warning("The local server has ended. Another one starts.");
            try
            {
                Server = await ServerProcess.StartAsync(folder, ports).ConfigureAwait(false);
                Server.NotSaved += () => NotSaved?.Invoke();
            }
            catch (InvalidOperationException error)
            {
                // Another program may have taken a port for a moment.
                Log.Warning(error.Message);
                await Task.Delay(pause).ConfigureAwait(false);
            }
        }
    }
}
