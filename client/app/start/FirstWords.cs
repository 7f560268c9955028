using Networking;
using OrvClient.Services;
using OrvClient.Services.Date;
using OrvClient.Utils;
using Simulation.Files;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace OrvClient;

/// <summary>
/// Code takes ten times as long when it runs for the first time. So a few messages are exchanged with the server of this machine
/// while the menu is still being built, on another thread: then both ends answer the player at once.
/// </summary>
internal static class FirstWords
{
    private const int Patience = 1000;

    /// <summary>Runs the cipher once, because the player's save is deciphered next.</summary>
    public static void WarmCipher() => Crypto.Encrypt([], "");

    /// <summary>The menu loads the same files, before it asks the server for newer ones.</summary>
    /// <param name="path">The data folder, ending in a separator.</param>
    public static void ReadContent(string path)
    {
        foreach (var file in FileLoadDefinition.clientFiles.Where(file => File.Exists(path + file.FileName)))
            file.CanLoad(File.ReadAllBytes(path + file.FileName));
    }

    public static async Task GreetServer(Settings settings)
    {
        var connection = new ClientConnection<DataMessage>(Patience, ServiceProvider.host.Time);
        if (!await connection.ConnectAsync(settings.Server, settings.Port, Patience).ConfigureAwait(false))
            return;

        if (await new NetworkDateService(ServiceProvider.host.Time).GetDateAsync(connection).ConfigureAwait(false) != null)
        {
            connection.Send(new DataMessage { Type = DataMessageTypes.DataVersion });
            await connection.ReceivedMessages.WaitToReadAsync().ConfigureAwait(false);
        }

        await connection.CloseAsync().ConfigureAwait(false);
    }
}
