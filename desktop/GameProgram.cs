using System.Net;
using System.Text.Json;
using Content;
using Engine;
using Language;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using OrvClient.Tutorial;
using OrvClient.UI;

namespace Desktop;

/// <summary>The game in its window, with a local server unless the settings name another one.</summary>
public static class GameProgram
{
    internal const string Title = "Card Battle";

    /// <summary>No machine in a network has a longer name.</summary>
    private const int LongestName = 253;

    public static void Run(Options options)
    {
        var folder = options.DataFolder ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "card-battle");
        if (options is { Server: null, Link: { } invitation } && DynamicLinksManager.FindServer(invitation) is { } inviting)
        {
            CheckAddress(inviting.Name, folder);
            if (AskWhetherToGo(inviting, folder) is not { } goes)
                return;
            if (goes)
                options.Server = inviting;
            else
                options.Link = null;
        }

        if (options.Server is { } named)
            CheckAddress(named.Name, folder);

        var settings = ReadSettings(options);
        var host = "";
        if (options.Server != null)
        {
            if (WaitForFriend(folder, isChosen: options.DataFolder != null, settings) is not var (guestFolder, address))
                return;
            (folder, host) = (guestFolder, Settings.Join(settings.Server, settings.Port));
            settings = settings with { Server = address };
        }
        else if (settings.Server != "" && Directory.Exists(Path.Combine(folder, LocalServer.FolderName)))
        {
            // A game is at home in this folder, so the one that the settings name gets a guest's folder. Earlier versions kept both
            // players' saves in the same place: a copy goes to the guests, among whom that game recognises its own.
            if (!Directory.Exists(GuestFolder.Name(folder, settings)))
                GameService.TrySetPlayerAside(EnvironmentManager.FindData(folder, settings));
            if (WaitForFriend(folder, isChosen: false, settings) is not var (found, address))
                return;
            (folder, settings) = (found, settings with { Server = address });
        }

        using var folderLock = Lock(folder);
        if (settings.Server == "")
            GuestFolder.SetGuestAside(folder, settings);

        var platform = Game.LocalPlatform(folder);
        if (host != "")
            platform.Preferences.Set(PreferenceKeys.Host, host);

        // The server takes longest, so it starts before anything else.
        using var server = settings.Server == "" ? new LocalServer(Path.Combine(folder, LocalServer.FolderName), options.OpenPort, LanguageConfig.Instance.ChosenIn(platform.Preferences)) : null;

        if (server != null)
            server.NotSaved += static () => MessageManager.SendMessage(MessageTypes.ShowError, new WordMessageData { wordType = WordTypes.NotSaved });

        var stage = new Stage();
        if (platform.Links is LocalLinks links)
        {
            links.Shared += text =>
            {
                stage.Window.Clipboard = text;
                Singleton.Instance.FloatingTextManager.Show(Words.InvitationCopied, Stage.View / 2);
            };
            if (options.Link is { } link)
                links.Open(link);
        }

        // The first things are made while the window opens.
        var starting = Task.Run(() => Game.Start(stage, platform, () => server == null ? Task.FromResult(settings) : server.Complete(settings), tutorial: new FirstSteps(StarterContent.TutorialScript)));
        using var window = OpenWindow(stage, Title);
        starting.GetAwaiter().GetResult();
        window.Run();
    }

    internal static GameWindow OpenWindow(Stage stage, string title)
    {
        try
        {
            return new GameWindow(stage, title, ground: LoaderSceneManager.Sky);
        }
        catch (InvalidOperationException error)
        {
            throw new UsageException($"The game can't open its window. {error.Message}");
        }
    }

    /// <summary>Refuses what is written like an address, but can be no machine's.</summary>
    private static void CheckAddress(string name, string home)
    {
        var isTooLong = name.Length > LongestName;
        if (!isTooLong && !(IPAddress.TryParse(name, out var address) && address.Equals(IPAddress.Any)))
            return;

        var shown = isTooLong ? $"{name[..30]}…" : name;
        Tell(home, close => new CanvasObstacle(Words.NoAddressText, shown, Words.Close, close));
        throw new UsageException($"No machine can have the address {shown}. Your friend's game tells the right one.");
    }

    /// <summary>In the language that the player reads at home. Null when the player closes the window instead.</summary>
    private static bool? AskWhetherToGo((string Name, int Port) server, string home)
    {
        var goes = default(bool?);
        FirstWindow.Show(home, close => new CanvasInvited(Settings.Join(server.Name, server.Port), answer =>
        {
            goes = answer;
            close();
        }));
        return goes;
    }

    /// <summary>The guest's folder and the game's machine, once it answers. Null when the player closes the window instead.</summary>
    private static (string Folder, string Address)? WaitForFriend(string home, bool isChosen, Settings settings)
    {
        Task<(string Folder, string Address)?> Find() => Task.Run(() => GuestFolder.FindAsync(home, isChosen, settings));
        var found = Find().GetAwaiter().GetResult();
        if (found != null)
            return found;

        FirstWindow.Show(home, close => new CanvasFriendAway(Settings.Join(settings.Server, settings.Port), async () =>
        {
            found = await Find();
            if (found != null)
                close();
        }));
        return found;
    }

    /// <summary>Two games that write the same files would spoil them.</summary>
    private static FileStream Lock(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return OpenLock(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            var isOpen = CanWrite(folder);
            Tell(folder, close => isOpen ? new CanvasOpenAlready(close) : new CanvasObstacle(Words.NoFolder, error.Message, Words.Close, close));
            throw new UsageException($"{(isOpen ? "The game is open already" : "The game can't write its files")}: {error.Message} --data folder plays with other files.");
        }
    }

    /// <summary>Shows why the game can't begin, for players who have started it without a console.</summary>
    private static void Tell(string folder, Func<Action, Notice> make)
    {
        try
        {
            FirstWindow.Show(folder, make);
        }
        catch (UsageException)
        {
            // Without a display, only the console tells it.
        }
    }

    internal static FileStream OpenLock(string folder) => new(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);

    private static bool CanWrite(string folder)
    {
        try
        {
            File.Create(Path.Combine(folder, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static Settings ReadSettings(Options options)
    {
        var file = options.SettingsFile ?? Path.Combine(AppContext.BaseDirectory, "settings.json");
        Settings settings;
        try
        {
            settings = ReadSettings(File.ReadAllBytes(file));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException or FormatException)
        {
            throw new UsageException($"The settings can't be read: {error.Message}");
        }

        return options.Server is not { } address ? settings : settings with
        {
            Server = address.Name,
            Port = address.Port ?? settings.Port,
            FindOpenServer = () => new Uri($"http://{address.Name}/").IsLoopback ? null : address.Name,
            IsPrivate = settings.Consent == "",
        };
    }

    /// <summary>Read by hand, because the server waits for it and a serializer takes 80 ms to get to know the type.</summary>
    private static Settings ReadSettings(byte[] file)
    {
        using var document = JsonDocument.Parse(file, new() { CommentHandling = JsonCommentHandling.Skip });
        var settings = new Settings();
        foreach (var entry in document.RootElement.EnumerateObject())
        {
            string Text() => entry.Value.GetString() ?? "";
            settings = entry.Name.ToUpperInvariant() switch
            {
                "SERVER" => settings with { Server = Text() },
                "PORT" => settings with { Port = entry.Value.GetInt32() },
                "TESTSERVER" => settings with { TestServer = Text() },
                "CONSENT" => settings with { Consent = Text() },
                "PUBLISHERID" => settings with { PublisherId = Text() },
                "ISPRIVATE" => settings with { IsPrivate = entry.Value.GetBoolean() },
                "COUNTRYLOOKUP" => settings with { CountryLookup = Text() },
                "PRIVACYPOLICY" => settings with { PrivacyPolicy = Text() },
                "STOREPAGE" => settings with { StorePage = Text() },
                "CHESTCHANCES" => settings with { ChestChances = Text() },
                "INTERSTITIALUNIT" => settings with { InterstitialUnit = Text() },
                "VIDEOUNIT" => settings with { VideoUnit = Text() },
                "INVITATIONPAGE" => settings with { InvitationPage = Text() },
                _ => settings,
            };
        }

        return settings;
    }
}
