using Engine;
using Language;
using OrvClient;

namespace Desktop;

/// <summary>The server beside the game. If it ends before the game does, another one takes its place and its ports.</summary>
public sealed class LocalServer : IDisposable
{
    /// <summary>The folder of the server's files, inside the player's.</summary>
    internal const string FolderName = "server";

    private static readonly TimeSpan pause = TimeSpan.FromSeconds(1);

    private readonly string folder;
    private readonly bool isOpen;
    private readonly string[] options;
    private Task<ServerProcess> first;
    private volatile bool isDisposed;

    /// <param name="openPort">Where other machines may come in; null when they may not.</param>
    /// <param name="language">What the player reads; null leaves it to the machine.</param>
    public LocalServer(string folder, int? openPort = null, SystemLanguage? language = null)
    {
        this.folder = folder;
        isOpen = openPort != null;
        options =
        [
            .. isOpen ? [ServerProgram.Listen, $"{openPort}"] : Array.Empty<string>(),
            .. language != null ? [ServerProgram.Speak, $"{language}"] : Array.Empty<string>(),
        ];
        first = StartFirst();
    }

    /// <summary>A change was refused because the disk doesn't take it; on a pool thread.</summary>
    public event Action? NotSaved;

    /// <summary>The one that runs now, or has just ended.</summary>
    public ServerProcess? Server { get; private set; }

    /// <summary>The settings with this server's addresses, as soon as it can be reached. After a failure it starts anew.</summary>
    public async Task<Settings> Complete(Settings settings)
    {
        if (first.IsFaulted)
            first = StartFirst();
        Server = await first.ConfigureAwait(false);
        Server.NotSaved += () => NotSaved?.Invoke();
        // A server that listens to the network prints how to join it by itself.
        if (!isOpen)
            Log.Info($"Others on this machine join with: --connect 127.0.0.1:{Server.Port} --data another-folder");
        _ = KeepAsync([.. options, "--port", $"{Server.Port}", "--web", $"{Server.WebPort}", "--battles", $"{Server.BattlePort}"]);
        return settings with
        {
            Server = "127.0.0.1",
            Port = Server.Port,
            FindOpenServer = () => isOpen ? NetworkAddress.Find() : null,
            IsAtHome = true,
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
            // It never started; Complete has thrown the reason.
        }

        Server?.Dispose();
    }

    /// <summary>
    /// The process begins before this returns: one that began while the window looks for the desktop's bus would hold open the pipe on
    /// which it waits for the answer, and no window would ever come.
    /// </summary>
    private Task<ServerProcess> StartFirst() => ServerProcess.StartAsync(folder, options);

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
            catch (ObstacleException error)
            {
                // Another program may have taken a port for a moment.
                Log.Warning(error.Message);
                await Task.Delay(pause).ConfigureAwait(false);
            }
        }
    }
}
