using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Content;
using Engine;
using Language;
using OrvClient;
using Server;

namespace Desktop;

/// <summary>
/// The local server, as a process of its own: client and server keep their content in the same statics. It takes
/// commands on its standard input and ends with it, so it never outlives the game that started it.
/// </summary>
public static class ServerProgram
{
    public const string Help = """
        --server folder        runs only the game server, with its players in the folder
          --port N             its port for the game, otherwise a free one
          --web N --battles N  the same for web pages and battles
          --listen [port]      lets other machines in, at port 9000 and the next two unless told otherwise
          --speed N            lets its time pass faster
          --seed N             decides who else plays there, and all chance
          --language name      what they speak, instead of the machine's language
        It takes commands on its standard input, "help" lists them, and ends when that is closed.
        """;

    /// <summary>Opens the server to other machines.</summary>
    internal const string Listen = "--listen";

    /// <summary>Comes before the language of all that the server writes.</summary>
    internal const string Speak = "--language";

    /// <summary>Begins the line that tells the ports.</summary>
    internal const string Ready = "Server ready on port";

    /// <summary>The highest port for the game: web pages and battles take the two after it.</summary>
    private const int LastPort = ushort.MaxValue - 2;

    /// <summary>The line that tells that the server has loaded its players and now answers the connections that were waiting.</summary>
    internal const string Open = "Server open";

    private const string NoPorts = "The server can't have its ports";
    private const string NoFolder = "The server can't use its folder";

    /// <summary>Tells that a change was refused because the disk doesn't take it.</summary>
    internal const string NotSaved = "Not saved";

    public static int Run(string[] arguments)
    {
        var options = Parse(arguments);

        // The game reads the ports from the standard output, so the log goes elsewhere.
        var answers = Console.Out;
        Console.SetOut(Console.Error);
        options = options with
        {
            NotSaved = () => answers.WriteLine(NotSaved),
            Reachable = (port, webPort, battlePort) => answers.WriteLine($"{Ready} {port} {webPort} {battlePort}"),
        };
        GameServer? running = null;
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, context =>
        {
            // In the game's terminal, Ctrl+C is for the game. It ends its server by itself.
            context.Cancel = Console.IsInputRedirected;
            if (!context.Cancel)
                running?.Dispose();
        });

        using var server = running = Start(options, out var obstacle);
        if (server == null)
        {
            answers.WriteLine(obstacle);
            return 2;
        }

        answers.WriteLine(Open);
        if (IsOpenToOthers(options))
        {
            Console.WriteLine(NetworkAddress.Find() is { } address
                ? $"Others on the network play here with: --connect {Settings.Join(address, server.Port)}"
                : "This machine is in no network, so nobody else can come.");
        }

        while (Console.ReadLine() is { } command)
        {
            if (!server.Execute(command))
                Console.WriteLine(GameServer.Help);
        }

        return 0;
    }

    /// <summary>What the player can do about a server that has said this in place of its ports.</summary>
    internal static Words Explain(string? obstacle) =>
        obstacle == null ? Words.NoServerText
        : obstacle.StartsWith(NoFolder, StringComparison.Ordinal) ? Words.NoServerFolder
        : obstacle.StartsWith(NoPorts, StringComparison.Ordinal) ? Words.NoServerPorts
        : Words.NoServerText;

    private static bool IsOpenToOthers(ServerOptions options) => !IPAddress.IsLoopback(options.Address);

    /// <summary>Null when something is in the way that the player can do something about.</summary>
    private static GameServer? Start(ServerOptions options, out string obstacle)
    {
        obstacle = "";
        try
        {
            Directory.CreateDirectory(options.Folder);
            var today = DateTime.UtcNow < GameServer.Earliest ? GameServer.Earliest : DateTime.UtcNow;
            return new GameServer(options with { Prepare = () => StarterContent.Write(options.Folder, today) });
        }
        catch (SocketException error)
        {
            obstacle = $"{NoPorts}, {Describe(options.Port)}, {Describe(options.WebPort)} and {Describe(options.BattlePort)}: {error.Message}. {(IsOpenToOthers(options) ? "--listen with another port chooses" : "--port, --web and --battles choose")} others.";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            obstacle = $"{NoFolder}: {error.Message}";
        }

        return null;

        static string Describe(int port) => port == 0 ? "a free one" : $"{port}";
    }

    /// <summary>Behind --listen.</summary>
    internal static int ReadPort(string port) =>
        int.TryParse(port, CultureInfo.InvariantCulture, out var number) && number is > 0 and <= LastPort
            ? number
            : throw new UsageException($"--listen needs a port up to {LastPort}, not {port}.");

    private static ServerOptions Parse(string[] arguments)
    {
        if (arguments.Length == 0 || arguments[0].StartsWith("--", StringComparison.Ordinal))
            throw new UsageException($"--server needs a folder.{Environment.NewLine}{Help}");

        var options = new ServerOptions { Folder = arguments[0], Luck = Random.Shared.Next(), Country = Platform.Country, Language = Platform.Languages.FirstOrDefault(language => language is "es" or "en") ?? "" };
        for (var i = 1; i < arguments.Length; i++)
        {
            if (arguments[i] == Listen)
            {
                options = options with { Address = IPAddress.Any };
                if (i + 1 < arguments.Length && !arguments[i + 1].StartsWith("--", StringComparison.Ordinal))
                    options = options with { Port = ReadPort(arguments[++i]) };
                continue;
            }

            if (arguments[i] == Speak && i + 1 < arguments.Length)
            {
                options = options with { Language = arguments[++i] };
                continue;
            }

            var option = arguments[i];
            var value = ++i < arguments.Length ? arguments[i] : "";
            if (!double.TryParse(value, CultureInfo.InvariantCulture, out var number) || number < 0)
                throw new UsageException($"{option} needs a number, not \"{value}\".{Environment.NewLine}{Help}");

            options = option switch
            {
                "--port" when number <= IPEndPoint.MaxPort => options with { Port = (int)number },
                "--web" when number <= IPEndPoint.MaxPort => options with { WebPort = (int)number },
                "--battles" when number <= IPEndPoint.MaxPort => options with { BattlePort = (int)number },
                "--speed" when number > 0 => options with { Speed = number },
                "--seed" => options with { Seed = (int)number, Luck = (int)number },
                _ => throw new UsageException($"The server has no option {option} {value}.{Environment.NewLine}{Help}"),
            };
        }

        if (!IsOpenToOthers(options))
            return options;

        // The usual ports, so that the player can let them through a firewall.
        var port = options.Port == 0 ? Settings.UsualPort : options.Port;
        return options with
        {
            Port = port,
            WebPort = options.WebPort == 0 ? port + 1 : options.WebPort,
            BattlePort = options.BattlePort == 0 ? port + 2 : options.BattlePort,
        };
    }
}
