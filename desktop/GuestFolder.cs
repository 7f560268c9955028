using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using Engine;
using Networking;
using OrvClient;
using OrvClient.Services;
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
    private const string Guests = "guest";

    /// <summary>Null while no game answers at the address. Nothing has changed then.</summary>
    /// <param name="home">The player's folder, which has those of all visited games inside.</param>
    /// <param name="isChosen">The player has named that folder. Unless a game is at home there, the guest's files lie right in it.</param>
    /// <returns>Also the machine that has answered: the name may lead to another one later, which mustn't be sent the player's key.</returns>
    public static async Task<(string Folder, string Address)?> FindAsync(string home, bool isChosen, Settings settings) =>
        await FindGameAsync(settings).ConfigureAwait(false) is { } address
            ? (await FindAsync(home, isChosen, settings, address).ConfigureAwait(false), $"{address}")
            : null;

    /// <summary>The folder of the game at an address.</summary>
    public static string Name(string home, Settings settings) =>
        Path.Combine(home, Guests, $"{Uri.EscapeDataString(settings.Server.ToLowerInvariant())}_{settings.Port}");

    /// <summary>
    /// Before a game is at home in a folder for the first time: a player who is there already is another game's guest. A copy is kept
    /// at once, so that he is found again even if this start is broken off.
    /// </summary>
    public static void SetGuestAside(string home, Settings settings)
    {
        if (!Directory.Exists(Path.Combine(home, LocalServer.FolderName)))
            GameService.TrySetPlayerAside(EnvironmentManager.FindData(home, settings));
    }

    private static async Task<string> FindAsync(string home, bool isChosen, Settings settings, IPAddress address)
    {
        var guests = Path.Combine(home, Guests);
        var folder = Name(home, settings);
        var isGuestsOnly = !Directory.Exists(Path.Combine(home, LocalServer.FolderName));
        var isHomeFree = isChosen && isGuestsOnly;
        var choice = isHomeFree && !Directory.Exists(folder) ? home : folder;
        try
        {
            // If the game can't be asked, it gets the player in the chosen folder only when that was its own guest last time.
            if (isHomeFree && ReadPlayer(home, settings) != null && new Platform(home).Preferences.GetText(PreferenceKeys.Host) != Settings.Join(settings.Server, settings.Port))
                choice = folder;

            // Brings over players who were set aside by a sign-up, so that they are asked for like all others.
            foreach (var visited in Visited(guests).Append(home))
                GameService.MoveFormerPlayers(EnvironmentManager.FindData(visited, settings), () => EnvironmentManager.FindData(FreeName(folder), settings));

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
                // Copied, because a settings file may name the same game, which is then still played from there.
                var data = EnvironmentManager.FindData(home, settings);
                GameService.SetPlayerAside(data);
                GameService.MoveFormerPlayers(data, () => EnvironmentManager.FindData(folder, settings));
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
    private static async Task<IPAddress?> FindGameAsync(Settings settings)
    {
        const int Patience = PatienceSeconds * 1000;
        try
        {
            using var limit = new CancellationTokenSource(Patience);
            foreach (var address in await Dns.GetHostAddressesAsync(settings.Server, AddressFamily.InterNetwork, limit.Token).ConfigureAwait(false))
            {
                var connection = new ClientConnection<DataMessage>(Patience);
                var answers = await connection.ConnectAsync($"{address}", settings.Port, Patience).ConfigureAwait(false);
                await connection.CloseAsync().ConfigureAwait(false);
                if (answers)
                    return address;
            }
        }
        catch (Exception error) when (error is SocketException or ArgumentException or OperationCanceledException)
        {
            // Nobody has that name.
        }

        Log.Warning($"No game answers at {Settings.Join(settings.Server, settings.Port)}.");
        return null;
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
