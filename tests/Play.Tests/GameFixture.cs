using Content;
using Engine;
using OrvClient;
using OrvClient.Battles;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using OrvClient.Tutorial;
using OrvClient.UI;
using Play.Servers;
using Simulation.Messages;
using static Simulation.Messages.Ranking.Types;

namespace Play.Tests;

/// <summary>The whole game without a display, on a local server in its own process.</summary>
internal sealed class GameFixture : IDisposable
{
    /// <summary>So fast that each frame brings the same, however quickly it comes.</summary>
    private const double Unhindered = 1000;

    private readonly string folder = Path.Combine(Path.GetTempPath(), $"game-tests-{Guid.NewGuid():N}");
    private PlayServer server;

    private readonly FrameTime time;
    private readonly double speed;
    private readonly bool isFirstStart;
    private readonly int? luck;

    /// <param name="speed">Of the server's time, and of battles.</param>
    /// <param name="isFirstStart">Begins with the first steps, whose battles need no server; otherwise the player has them behind.</param>
    /// <param name="luck">Of a server whose time passes with the game's frames, and whose answers come by a slow link.</param>
    public GameFixture(double speed = 1, bool isFirstStart = false, int? luck = null)
    {
        this.luck = luck;
        this.speed = speed;
        this.isFirstStart = isFirstStart;
        time = new(isFirstStart ? Unhindered : speed);
        server = StartServer();
        if (luck is { } seed)
            Link = new(server, time, seed);
        Platform = Game.LocalPlatform(folder);
        Open();
    }

    public SlowLink? Link { get; }

    public Platform Platform { get; private set; }

    public TestHost Host { get; private set; } = null!;

    /// <summary>The loading screen still takes all presses.</summary>
    public bool IsLoading => Host.Stage.Roots.Any(static root => root.Find<LoaderSceneManager>(static loader => loader is { ActiveInTree: true, Touchable: true }) != null);

    public MenuStates State => Menu.Instance is { IsAlive: true } menu ? menu.CurrentState : MenuStates.None;

    /// <summary>Home can be seen and pressed.</summary>
    public bool IsHome => State == MenuStates.Battle && !IsLoading;

    /// <summary>While the game can be played, its time passes as fast as the frames come, and its link is slow.</summary>
    public bool IsHasty { get; set; }

    /// <summary>Some section can be seen and pressed.</summary>
    public bool IsOpen => State is not (MenuStates.None or MenuStates.Loading) && !IsLoading;

    /// <summary>Begins the game anew, as after a restart of the program.</summary>
    /// <param name="device">Another player's machine.</param>
    /// <param name="commands">What the server is told while the game is closed.</param>
    public void Reopen(string device = "", params string[] commands)
    {
        Host.Dispose();
        foreach (var command in commands)
            Execute(command);
        Platform = Game.LocalPlatform(Path.Combine(folder, device));
        Open();
    }

    public void SignUp(string name)
    {
        UntilSeen<CanvasSignUp>();
        HearGuide();
        Host.Tap(Host.Find<RTLInput>());
        Host.Type(name);
        Host.Tap("Let's go!");
        Host.Until(() => IsHome);
        HearGuide();
    }

    /// <summary>Lets the guide say all that he has to say.</summary>
    public void HearGuide()
    {
        UntilSeen<CanvasDialogTutorial>();
        Host.Until(() =>
        {
            if (Seen<CanvasDialogTutorial>() == 0)
                return true;
            Host.Find<CanvasDialogTutorial>().OnClick();
            return false;
        }, awaited: "the guide's last word");
    }

    /// <summary>Waits for a battle that can be played: nothing covers it any more.</summary>
    public void UntilBattle() => Host.Until(() => Seen<BattleManager>() > 0 && Seen<LoaderSceneManager>() == 0);

    /// <summary>Fights for some seconds, then walks out.</summary>
    public void LeaveBattle()
    {
        UntilBattle();
        Host.Seconds(5);
        Host.Key(Keys.Escape);
        Host.Seconds(0.5f);
        Host.Tap("Yes");
        Host.Until(() => IsHome);
    }

    public void Execute(string command) => server.Execute(command);

    public void StopServer() => server.Dispose();

    /// <summary>As a power cut does it.</summary>
    public void KillServer() => server.Kill();

    public void RestartServer() => server = StartServer("--port", $"{server.Port}", "--web", $"{server.WebPort}", "--battles", $"{server.BattlePort}");

    public void UntilSeen<T>() where T : Node => Host.Until(() => Seen<T>() > 0, awaited: typeof(T).Name);

    /// <summary>Until the server has answered all that the game has asked so far: it does so in the same order.</summary>
    public void UntilAnswered() =>
        UntilHeard(MessageTypes.Ranking, static () => ServiceProvider.gameService.GetRankings(RankingTypes.Players, RankingCategories.World, page: 0));

    public void UntilHeard(MessageTypes answer, Action ask)
    {
        var listener = new Listener();
        listener.Listen(answer, listener.Stop);
        ask();
        Host.Until(() => !listener.IsListening, awaited: $"{answer}");
    }

    /// <summary>How many of a kind are there to be seen.</summary>
    public int Seen<T>() where T : Node => Host.Stage.Roots.Sum(Count<T>);

    public void Dispose()
    {
        Host.Dispose();
        Link?.Dispose();
        server.Dispose();
        MessageManager.Initialize();
        Window.CleanHistory();
        // After whatever is being written.
        ServiceProvider.userHistory?.Save();
        ServiceProvider.gameService = null!;
        Directory.Delete(folder, recursive: true);
    }

    private static int Count<T>(Node node) where T : Node =>
        node.ActiveInTree ? (node is T ? 1 : 0) + node.Children.Sum(Count<T>) : 0;

    private PlayServer StartServer(params string[] options) =>
        luck is { } seed
            ? new(Path.Combine(folder, "server"), HandServer.Option, $"{seed}")
            : new(Path.Combine(folder, "server"), ["--seed", "1", "--speed", $"{speed}", .. options]);

    private void Open()
    {
        MessageManager.Initialize();
        var save = Path.Combine(Platform.Folder, "beta") + Path.DirectorySeparatorChar;
        if (!isFirstStart && GameService.LoadData(save) == null)
        {
            Directory.CreateDirectory(save);
            GameService.SaveDataMessage(save, new PlayerData { TutorialStep = 99999 }, new ProfileData());
        }

        Host = new TestHost();
        Host.Stage.FrameBegins += () => time.IsFree = IsHasty && IsOpen;
        Host.Stage.FrameBegins += time.Step;
        if (Link != null)
            Host.Stage.FrameBegins += Link.Step;
        Game.Start(Host.Stage, Platform, () => Task.FromResult(new Settings
        {
            Server = "127.0.0.1",
            Port = Link?.Port ?? server.Port,
            Consent = $"http://127.0.0.1:{server.WebPort}",
        }), time, new FirstSteps(StarterContent.TutorialScript));
    }
}
