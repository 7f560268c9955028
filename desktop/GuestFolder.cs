using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using Engine;
using Networking;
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
    private const int PatienceSeconds = 3;

    /// <summary>Null while no game answers at the address. Nothing has changed then.</summary>
    /// <param name="home">The player's folder, which has those of all visited games inside.</param>
    /// <param name="isChosen">The player has named that folder. Unless a game is at home there, the guest's files lie right in it.</param>
    public static async Task<string?> FindAsync(string home, bool isChosen, Settings settings)
    {
        if (!await AnswersAsync(settings).ConfigureAwait(false))
            return null;

        var guests = Path.Combine(home, "guest");
        var folder = Path.Combine(guests, $"{settings.Server.ToLowerInvariant()}_{settings.Port}");
        var isGuestsOnly = !Directory.Exists(Path.Combine(home, LocalServer.FolderName));
        var isHomeFree = isChosen && isGuestsOnly;
        var choice = isHomeFree && !Directory.Exists(folder) ? home : folder;
        try
        {
            // Brings over players who were set aside by a sign-up, so that they are asked for like all others.
            foreach (var visited in Visited(guests).Append(home))
                GameService.MoveFormerPlayers(EnvironmentManager.FindData(visited, settings), () => EnvironmentManager.FindData(FreeName(folder), settings));

            var address = (await Dns.GetHostAddressesAsync(settings.Server, AddressFamily.InterNetwork).ConfigureAwait(false))[0];
            if (isHomeFree && ReadPlayer(home, settings) is { } first)
            {
                if (await IsKnownAsync(first, address, settings).ConfigureAwait(false))
                    return home;
                choice = folder;
            }

            // Before guests had folders of their own, their files lay where a player's at home do.
            if (!isChosen && isGuestsOnly && !Directory.Exists(folder)
                && ReadPlayer(home, settings) is { } early && await IsKnownAsync(early, address, settings).ConfigureAwait(false))
            {
                Directory.CreateDirectory(folder);
                Directory.Move(EnvironmentManager.FindData(home, settings), EnvironmentManager.FindData(folder, settings));
                return folder;
            }

            foreach (var visited in Visited(guests).OrderBy(visited => visited != folder))
            {
                if (ReadPlayer(visited, settings) is not { } player)
                    continue;
                if (await IsKnownAsync(player, address, settings).ConfigureAwait(false))
                    return visited == folder || SetAside(folder) && Move(visited, folder) ? folder : visited;

                // Another game has this address now. It mustn't be sent the key of the first one's player.
                if (visited == folder && !SetAside(folder))
                    choice = FreeName(folder);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or SocketException or HttpRequestException or TimeoutException)
        {
            Log.Info($"{settings.Server} doesn't say whether it knows this player: {error.Message}");
        }

        return choice;
    }

    /// <summary>A game shakes hands only once it has its players, so it can be asked about them from then on.</summary>
    private static async Task<bool> AnswersAsync(Settings settings)
    {
        const int Patience = PatienceSeconds * 1000;
        var connection = new ClientConnection<DataMessage>(Patience);
        var answers = await connection.ConnectAsync(settings.Server, settings.Port, Patience).ConfigureAwait(false);
        await connection.CloseAsync().ConfigureAwait(false);
        if (!answers)
            Log.Warning($"No game answers at {Settings.Join(settings.Server, settings.Port)}.");
        return answers;
    }

    private static string[] Visited(string guests) => Directory.Exists(guests) ? Directory.GetDirectories(guests) : [];

    /// <summary>Null for somebody who hasn't signed up yet.</summary>
    private static PlayerData? ReadPlayer(string folder, Settings settings) =>
        GameService.LoadData(EnvironmentManager.FindData(folder, settings))?.PlayerData is { PlayerId.IsEmpty: false } player ? player : null;

    private static async Task<bool> IsKnownAsync(PlayerData player, IPAddress address, Settings settings)
    {
        var question = RandomNumberGenerator.GetHexString(32);
        var answers = await Web.GetText($"http://{address}:{settings.Port + 1}/guest?player={player.PlayerId.Guid}&question={question}", PatienceSeconds).ConfigureAwait(false);
        return answers.Split(' ').Contains(Recognition.Answer(Recognition.Hash(player.DeviceId), question, address));
    }

    private static bool SetAside(string folder) => !Directory.Exists(folder) || Move(folder, FreeName(folder));

    private static string FreeName(string folder)
    {
        var number = 1;
        while (Directory.Exists($"{folder}-{number}"))
            number++;
        return $"{folder}-{number}";
    }

    /// <summary>False when a game is open there, or the disk refuses.</summary>
    private static bool Move(string from, string to)
    {
        try
        {
            GameProgram.OpenLock(from).Dispose();
            Directory.Move(from, to);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"{Path.GetFileName(from)} stays where it is: {error.Message}");
            return false;
        }
    }
}
