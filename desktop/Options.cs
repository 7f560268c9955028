using System.Globalization;
using Language;
using OrvClient;

namespace Desktop;

/// <summary>The command line can't be followed; the message tells the player why.</summary>
public sealed class UsageException(string message) : Exception(message);

/// <summary>What the command line asks for.</summary>
public sealed record Options
{
    public const string Help = """
        Without options, the game opens and brings its own server.
        --listen [port]        lets friends on the network play here, too
        --connect name[:port]  plays on this game server instead, with a player of its own
        --data folder          keeps the player's files there
        --settings file        reads the settings there, instead of beside the program
        --open link            does what a press on the link does, such as an invitation
        --gallery [page]       shows every control and screen alone, with made-up data
        --save folder          with --gallery: writes its pictures there and opens no window
        --language name        with --gallery: English or Spanish, instead of the machine's language
        """ + "\n" + ServerProgram.Help;

    /// <summary>The game server to play on.</summary>
    public (string Name, int? Port)? Server { get; internal set; }

    /// <summary>Where other machines may come in; null when they may not.</summary>
    public int? OpenPort { get; private set; }

    public string? DataFolder { get; private set; }
    public string? SettingsFile { get; private set; }

    /// <summary>The address through which the game was opened.</summary>
    public string? Link { get; internal set; }

    public bool Gallery { get; private set; }

    /// <summary>The page to open first.</summary>
    public string? Page { get; private set; }
    public string? SaveFolder { get; private set; }

    /// <summary>What the gallery speaks; null for the machine's language.</summary>
    public SystemLanguage? Language { get; private set; }

    public static Options Parse(string[] arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Length; i++)
        {
            string? Value() => i + 1 < arguments.Length && !arguments[i + 1].StartsWith("--", StringComparison.Ordinal) ? arguments[++i] : null;
            switch (arguments[i])
            {
                case "--connect":
                    options.Server = ReadAddress(Value() ?? throw new UsageException("--connect needs the name of a server."));
                    break;
                case ServerProgram.Listen:
                    options.OpenPort = Value() is { } port ? ServerProgram.ReadPort(port) : Settings.UsualPort;
                    break;
                case "--data":
                    options.DataFolder = Value() ?? throw new UsageException("--data needs a folder.");
                    break;
                case "--settings":
                    options.SettingsFile = Value() ?? throw new UsageException("--settings needs a file.");
                    break;
                case "--open":
                    options.Link = Value() ?? throw new UsageException("--open needs a link.");
                    break;
                case "--gallery":
                    options.Gallery = true;
                    options.Page = Value();
                    break;
                case "--save":
                    options.SaveFolder = Value() ?? throw new UsageException("--save needs a folder.");
                    break;
                case "--language":
                    options.Language = ReadLanguage(Value());
                    break;
                default:
                    throw new UsageException($"There is no option {arguments[i]}.{Environment.NewLine}{Help}");
            }
        }
        if (options.Server != null && options.OpenPort != null)
            throw new UsageException("--listen opens this machine's game, and --connect plays in another one.");
        return options;
    }

    private static SystemLanguage ReadLanguage(string? name)
    {
        foreach (var language in LanguageConfig.Instance.availableLanguages)
        {
            if ($"{language}".Equals(name, StringComparison.OrdinalIgnoreCase))
                return language;
        }

        throw new UsageException($"--language needs one of these: {string.Join(", ", LanguageConfig.Instance.availableLanguages)}.");
    }

    private static (string Name, int? Port) ReadAddress(string address)
    {
        var parts = address.Split(':');
        var isName = Uri.CheckHostName(parts[0]) is UriHostNameType.Dns or UriHostNameType.IPv4;
        if (isName && parts.Length == 1)
            return (address, null);
        if (isName && parts.Length == 2 && ushort.TryParse(parts[1], CultureInfo.InvariantCulture, out var port))
            return (parts[0], port);
        throw new UsageException($"{address} is no name of a server with a port.");
    }
}
