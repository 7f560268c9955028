using System.Globalization;
using System.Net.Sockets;
using Networking;
using Server.Accounts;
using Server.Battles;
using Server.Clans;
using Server.Content;
using Server.Neighbourhood;
using Server.Progress;
using Server.Storage;
using Server.Store;
using Server.Web;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace Server;

/// <summary>The game server and the battle server of one machine, running from construction to disposal.</summary>
public sealed class GameServer : IDisposable
{
    private readonly World world;
    private readonly ServerState status;
    private readonly Disturbances disturbances;
    private readonly Requests requests;
    private readonly SeasonKeeper seasons;
    private readonly ClanLife clanLife;
    private readonly Presents presents;
    private readonly Pulse pulse;
    private readonly BattleServer battles;
    private readonly MatchMaker matchMaker;
    private readonly WebRoutes web;
    private readonly ConnectionListener<DataMessage> listener;
    private readonly Lock ending = new();
    private bool hasEnded;

    /// <summary>Nobody has played before this date. A machine whose clock is behind it has lost the time, as after a flat battery.</summary>
    public static DateTime Earliest { get; } = new(2026, 12, 1, 0, 0, 0, DateTimeKind.Utc);

    public GameServer(ServerOptions options)
    {
        var time = options.Speed == 1 ? options.Time : new FastTime(options.Time, options.Speed);
        var folder = Path.TrimEndingDirectorySeparator(options.Folder) + Path.DirectorySeparatorChar;

        // Side by side, because the player waits for the game to start.
        var opening = Task.Run(() => new Vault(folder, time) { NotSaved = options.NotSaved });
        var doorkeeper = new Doorkeeper(time);
        var entering = Task.Run(() => Enter(options, doorkeeper));
        options.Prepare();
        var content = new ServedContent(folder);
        (web, listener) = entering.GetAwaiter().GetResult();
        content.NameNews(web.Root);
        var vault = opening.GetAwaiter().GetResult();
        // Connections keep the real time: however fast the players' days pass, a message takes as long as ever.
        var arena = new ConnectionListener<BattleMessage>(options.Address, options.BattlePort, options.Time);
        options.Reachable(Port, WebPort, arena.Port);

        var talk = new Phrases(options.Language);
        var neighbours = new Neighbours(options.Seed, options.Country, talk);
        var accounts = new AccountBook(vault, neighbours.Players);
        var clans = new ClanBook(vault, neighbours.Clans, accounts);
        clans.NameToMembers();
        world = new World(time, options.Luck, vault, accounts);

        status = new ServerState(options.IsSignedIn);
        disturbances = new Disturbances(time);
        var mailbox = new Mailbox(world);
        var letters = new Letters(mailbox, options.Language);
        var gifts = new Gifts(new ChestContent(world.Random));
        battles = new BattleServer(world, arena, doorkeeper);
        var hall = new ClanHall(world, clans, mailbox, battles, neighbours);
        var referrals = new Referrals(world, mailbox);
        var store = new StoreKeeper(world, gifts, hall, referrals);
        var replays = new ReplayShelf(vault.Database.Replays, accounts, clans);
        var clanRequests = new ClanRequests(world, clans, hall, mailbox, gifts);
        var rankings = new Rankings(world, clans, gifts);
        var tracks = new RewardTracks(world, gifts);
        var leftovers = new Leftovers(world, tracks, rankings, letters);
        seasons = new SeasonKeeper(world, content, leftovers, mailbox);

        var days = new DayKeeper(world, store, seasons, leftovers);
        presents = new Presents(world, days, seasons, gifts, hall, referrals, mailbox);
        var referee = new Referee(world, days, seasons, replays, clans, hall, mailbox, letters);
        matchMaker = new MatchMaker(world, battles, referee, hall, mailbox, options.Matchmaking, vault.Database.Battles);
        var friendlyMatches = new FriendlyMatches(world, clans, hall, matchMaker, battles, mailbox);
        clanLife = new ClanLife(world, clans, hall, clanRequests, friendlyMatches, battles, neighbours, talk);
        var logins = new Logins(world, status, days, store, seasons, hall, battles, new Homecoming(world, rankings, letters));
        requests = new Requests(
            world,
            status,
            content,
            disturbances,
            logins,
            days,
            seasons,
            new Claims(world, disturbances, gifts, tracks, store, seasons, rankings, hall),
            referrals,
            rankings,
            hall,
            clanRequests,
            new ClanFinder(world, clans, hall),
            matchMaker,
            friendlyMatches,
            replays);
        world.Do(matchMaker.Resume);
        world.Do(friendlyMatches.ForgetOffers);
        battles.Open();
        web.Recognize = logins.Recognize;
        pulse = new Pulse(world, requests, seasons, battles, neighbours, clanLife);
        _ = listener.ServeAllAsync(doorkeeper, (connection, visit) => new Session(connection, visit, world, requests, disturbances).RunAsync());
    }

    /// <summary>What <see cref="Execute"/> understands.</summary>
    public static string Help =>
        """
        refuse TYPE           the next request of the type
        drop TYPE             the next answer of the type
        delay TYPE MS         the next answer of the type
        cut                   every connection
        clock SECONDS         moves the clock on
        season                ends the season
        maintenance SECONDS   begins now; 0 ends it
        version NUMBER        the client version that may come in
        clans                 lets the clans chat, ask for cards and donate
        alone                 whoever looks for a battle meets the computer at once
        idle                  the computer plays no cards in the battles to come
        draw                  calls all battles off
        give NAME THING       makes a player richer: gold 500, gems 80, crowns 70, card 20 50, tower 3, chest 2, pass,
                              friends (cards and gems from others);
                              or puts in place: trophies 3120, level 8
        """;

    /// <summary>The game server's port. Players who have found a match are told the battle server's.</summary>
    public int Port => listener.Port;

    public int WebPort => web.Port;

    internal BattleServer Battles => battles;

    /// <summary>Makes happen what otherwise takes luck or patience.</summary>
    /// <returns>False for a command that it doesn't know.</returns>
    public bool Execute(string command)
    {
        var isKnown = false;
        return world.Do(() => isKnown = Carry(command.Split(' ', StringSplitOptions.RemoveEmptyEntries))) && isKnown;
    }

    /// <summary>Returns when all is saved, also to a second caller.</summary>
    public void Dispose()
    {
        lock (ending)
        {
            if (hasEnded)
                return;
            hasEnded = true;
            listener.Dispose();
            web.Dispose();
            pulse.Dispose();
            world.Do(matchMaker.Suspend);
            world.Do(() =>
            {
                battles.Dispose();
                foreach (var session in world.Online.Values)
                    session.Close();
            });
            world.Dispose();
        }
    }

    /// <summary>
    /// Opens the ports of the web pages and the game. Guests ask at the port after the game's whether it knows them, so they lie side
    /// by side also when both are free to choose.
    /// </summary>
    private static (WebRoutes Web, ConnectionListener<DataMessage> Game) Enter(ServerOptions options, Doorkeeper doorkeeper)
    {
        // On a machine that has hardly any port left, any will do in the end.
        for (var tries = options is { Port: 0, WebPort: 0 } ? 100 : 0; ; tries--)
        {
            var web = new WebRoutes(options.Address, options.WebPort, options.Country, doorkeeper);
            try
            {
                return (web, new(options.Address, tries > 0 ? web.Port - 1 : options.Port, options.Time));
            }
            catch (SocketException) when (tries > 0)
            {
                // Another program has that port, or Windows keeps it. The next free one has another neighbour.
                web.Dispose();
            }
        }
    }

    private static bool TryRead(string number, out int value) => int.TryParse(number, CultureInfo.InvariantCulture, out value);

    private bool Carry(string[] words)
    {
        switch (words)
        {
            case ["refuse", var type] when Enum.TryParse<DataMessageTypes>(type, out var request):
                disturbances.Refuse(request);
                return true;
            case ["drop", var type] when Enum.TryParse<DataMessageTypes>(type, out var answer):
                disturbances.Drop(answer);
                return true;
            case ["delay", var type, var time] when Enum.TryParse<DataMessageTypes>(type, out var answer) && TryRead(time, out var milliseconds):
                disturbances.Delay(answer, TimeSpan.FromMilliseconds(milliseconds));
                return true;
            case ["cut"]:
                battles.Cut();
                foreach (var session in world.Online.Values)
                    session.Close();
                return true;
            case ["clock", var time] when TryRead(time, out var seconds):
                world.MoveClock(TimeSpan.FromSeconds(seconds));
                return true;
            case ["season"]:
                seasons.EndSeason(world.Seconds);
                seasons.CatchUpPlayers();
                return true;
            case ["maintenance", var time] when TryRead(time, out var seconds):
                status.MaintenanceEnd = seconds > 0 ? world.Seconds + (uint)seconds : null;
                return true;
            case ["version", var number] when TryRead(number, out var version):
                status.ClientVersion = version;
                return true;
            case ["clans"]:
                clanLife.Stir();
                return true;
            case ["alone"]:
                matchMaker.Patience = TimeSpan.Zero;
                return true;
            case ["idle"]:
                matchMaker.IsComputerIdle = true;
                return true;
            case ["draw"]:
                foreach (var battle in battles.All.Where(static battle => battle.Results == null))
                    battle.CallOff();
                return true;
            case ["give", .. var present]:
                return presents.Give(present);
            default:
                return false;
        }
    }
}
