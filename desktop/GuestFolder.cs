using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using Engine;
using OrvClient;
using OrvClient.Services.Game;
using Simulation.Messages;
using Simulation.Utils;

namespace Desktop;

/// <summary>
/// Where a guest's files are: a folder for each game, named after its address. That may change overnight, as routers give
/// addresses away anew. The game still knows its guest, and the folder follows it.
/// </summary>
public static class GuestFolder
{
    private const float Patience = 1;

    /// <param name="guests">With the folders of all games that were visited.</param>
    public static async Task<string> FindAsync(string guests, Settings settings)
    {
        var folder = Path.Combine(guests, $"{settings.Server.ToLowerInvariant()}_{settings.Port}");
        if (!Directory.Exists(guests))
            return folder;

        try
        {
            var address = (await Dns.GetHostAddressesAsync(settings.Server, AddressFamily.InterNetwork).ConfigureAwait(false))[0];
            var isTaken = false;
            foreach (var visited in Directory.GetDirectories(guests).OrderBy(visited => visited != folder))
            {
                if (ReadPlayer(visited, settings) is not { } player)
                    continue;
                if (!await IsKnownAsync(player, address, settings.Port + 1).ConfigureAwait(false))
                {
                    isTaken |= visited == folder;
                    continue;
                }

                if (visited != folder)
                {
                    SetAside(folder);
                    Move(visited, folder);
                }

                return folder;
            }

            // Another game has this address now. Signing up there would write over the player of the first one.
            if (isTaken)
                SetAside(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or SocketException or ArgumentException or HttpRequestException or TimeoutException)
        {
            Log.Info($"{settings.Server} doesn't say whether it knows this player: {error.Message}");
        }

        return folder;
    }

    /// <summary>Null for somebody who hasn't signed up yet.</summary>
    private static PlayerData? ReadPlayer(string folder, Settings settings) =>
        GameService.LoadData(EnvironmentManager.FindData(folder, settings))?.PlayerData is { PlayerId.IsEmpty: false } player ? player : null;

    private static async Task<bool> IsKnownAsync(PlayerData player, IPAddress address, int webPort)
    {
        var question = RandomNumberGenerator.GetHexString(32);
        var answers = await Web.GetText($"http://{address}:{webPort}/guest?player={player.PlayerId.Guid}&question={question}", Patience).ConfigureAwait(false);
        return answers.Split(' ').Contains(Recognition.Answer(Recognition.Hash(player.DeviceId), question, address));
    }

    private static void SetAside(string folder)
    {
        if (!Directory.Exists(folder))
            return;

        var number = 1;
        while (Directory.Exists($"{folder}-{number}"))
            number++;
        Move(folder, $"{folder}-{number}");
    }

    private static void Move(string from, string to)
    {
        // Not from under a game that is open.
        GameProgram.OpenLock(from).Dispose();
        Directory.Move(from, to);
    }
}
