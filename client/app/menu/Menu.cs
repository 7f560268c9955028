using System.Collections;
using System.Numerics;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using OrvClient.UI;
using Simulation.Files;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient;

/// <summary>
/// Everything outside of battles: connects, logs in, and shows one section at a time. A new one, with a new connection,
/// comes after every battle and whenever the player tries again.
/// </summary>
public sealed partial class Menu : UI.UI
{
    /// <summary>The trophies count up last.</summary>
    private const float TrophiesCountSeconds = 0.9f;

    private static readonly TimeSpan longestAbsence = TimeSpan.FromMinutes(10);

    private readonly List<(MenuStates State, Section Section)> sections = [];
    private readonly ScrollRectFixed scrollRectFixed;
    private readonly CanvasBottomMenu canvasBottomMenu;
    private readonly CanvasWaitingBattle canvasWaitingBattle = new();
    private readonly CanvasExit canvasExit = new();

    private MenuStates currentState = MenuStates.None;
    private bool blockMenuState;
    private bool allEventsWereCalled;
    private bool waitsForRemoteConfig;
    private CanvasNotConnected? canvasNotConnected;

    /// <summary>The game service still holds the old player, whose history has been forgotten.</summary>
    private bool hasChangedAccount;

    public Menu()
    {
        var pages = new Row { Name = "Pages" };
        scrollRectFixed = new(pages) { Name = "Sections" };
        var buttons = new List<(ButtonSection Button, MenuStates State)>();
        foreach (var (i, door) in Rooms.Doors.Index())
        {
            var (section, button) = (door.Open(), new ButtonSection(door.Icon, door.Name).Landmark($"section {door.State}"));
            (section.sectionIndex, section.buttonSection, section.scrollRectFixed) = (i, button, scrollRectFixed);
            pages.Add(section.Place(0, 0, Engine.Stage.View.X, Engine.Stage.View.Y));
            sections.Add((door.State, section));
            buttons.Add((button, door.State));
        }

        pages.Add(Beyond(-1), Beyond(sections.Count));
        for (var i = 0; i <= sections.Count; i++)
            pages.Insert(0, Seam(i));

        canvasBottomMenu = new(scrollRectFixed, [.. buttons]);
        Add(scrollRectFixed, new CanvasTopMenu(), canvasBottomMenu);
        // Windows are here from the beginning, so that they hear the message that shows them.
        Add(canvasWaitingBattle, canvasExit);
        foreach (var room in Rooms.All)
        {
            foreach (var window in room.Windows)
                Add(window());
        }

        Add(new BlockInterface(), new DayCycleWatch(), new ConnectedController().Place(461, 118, 64, 64));
    }

    /// <summary>The one that is on the stage. Whatever has to run on while its own screen is hidden runs here.</summary>
    public static Menu Instance { get; private set; } = null!;

    /// <param name="ready">A menu that is being built already; without one, the scene builds it.</param>
    public static Scene Scene(Task<Menu>? ready = null) => new("Menu", () => ready?.Result ?? new Menu(), progress =>
    {
        Bake(progress);
        ready?.Wait();
    });

    public MenuStates CurrentState => currentState;

    private static Preferences Preferences => ServiceProvider.host.Platform.Preferences;
    private static AnalyticsSender Analytics => Singleton.Instance.Analytics;

    public void ChangeState(int state) => ChangeState((MenuStates)state);

    /// <summary>Shows a section, or the search for an opponent.</summary>
    public void ChangeState(MenuStates newState)
    {
        if (blockMenuState || newState == currentState)
            return;

        Analytics.SetCurrentScreen($"Menu_{newState}", "Menu");
        if (currentState == MenuStates.Waiting)
            canvasWaitingBattle.ForceHide();
        else
            SectionOf(currentState)?.Hide();
        currentState = newState;
        Stage.Window.MayRest = SectionOf(newState) != null;

        if (newState == MenuStates.Waiting)
            canvasWaitingBattle.Show();
        if (SectionOf(newState) is { } section)
        {
            Singleton.Instance.SoundPlayer.PlayChangeTab();
            scrollRectFixed.MoveToPosition(section.sectionIndex);
            section.Show();
        }

        if (newState is not (MenuStates.Loading or MenuStates.None))
            MessageManager.SendMessage(MessageTypes.ShowTopMenu, newState == MenuStates.Social ? BoolMessage.falseMessage : BoolMessage.trueMessage);
    }

    public void ReportState() => Analytics.SetCurrentScreen($"{currentState}", "Menu");

    /// <summary>Makes home's large pictures, and whatever else takes a moment, side by side while the loading screen is shown.</summary>
    public static void Bake(IProgress<float> progress)
    {
        Action[] pictures =
        [
            static () => _ = FileLoadDefinition.clientFiles,
            static () => Sprites.Quilt.Bake(Engine.Stage.View),
            static () => MenuPictures.TopBar.Bake(new(Engine.Stage.View.X, 90)),
            static () => MenuPictures.Shelf.Bake(new(720, 360)),
            static () => ConfigExtraData.ContainsCountry(""),
            .. Rooms.All.SelectMany(static room => room.Pictures),
        ];
        var done = 0;
        Parallel.ForEach(pictures, picture =>
        {
            picture();
            progress.Report(Interlocked.Increment(ref done) / (float)pictures.Length);
        });
    }

    /// <summary>Bakes the pictures of the other sections before the player goes there.</summary>
    private static void BakeLater()
    {
        Sprites.Window.Bake(default);
        foreach (var picture in Rooms.All.SelectMany(static room => room.LaterPictures))
            picture();
    }

    protected override void Created()
    {
        Instance = this;
        scrollRectFixed.onChangeFixedPosition += OnChangeScrollState;
        this.Listen(MessageTypes.AnalyticsGoogleChangeAccount, () => hasChangedAccount = true);
        this.Listen(MessageTypes.Reload, OnReload);
        this.Listen(MessageTypes.DataFilesLoaded, OnLoadingFinished);
        this.Listen(MessageTypes.RemoteConfigInitiated, OnRemoteConfig);
        this.Listen(MessageTypes.LoginSucceeded, OnLoginSucceeded);
        this.Listen(MessageTypes.LoginSucceededWithMatch, OnLoginWithMatch);
        this.Listen(MessageTypes.BankGoldAcquired, () => bankGoldAcquiredEventArrived = true);
        this.Listen(MessageTypes.SeasonTierUnlocked, () => seasonTierUnlockedEventArrive = true);
        this.Listen(MessageTypes.OfflineEventSent, OnOfflineEventSent);
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
        this.Listen(MessageTypes.IncorrectVersion, OnIncorrectVersion);
        this.Listen<ServerStatus>(MessageTypes.ServerMaintenance, OnServerMaintenance);
        this.Listen(MessageTypes.ShowSignUp, static () => ServiceProvider.userHistory.ForgetPlayer());
        this.Listen(MessageTypes.CannotConnectToServer, OnCannotConnnectToServer);
        this.Listen(MessageTypes.PlaysElsewhere, () => ShowNotConnected(playsElsewhere: true));
        this.Listen(MessageTypes.ServicesConnected, OnServicesConnected);
        this.Listen<MatchResponse>(MessageTypes.MatchResponse, OnMatchResponse);
        this.Listen<DataMessage>(MessageTypes.Replay, OnReplay);
        this.Listen<FriendlyMatchResult>(MessageTypes.OnFriendlyMatchResult, OnFriendlyMatchResult);
        this.Listen<BoolMessage>(MessageTypes.OnMenuBlockStateChange, OnMenuBlockStateChange);
        Stage.Window.KeepsAwake = true;
        Stage.Pointers.MultiTouch = false;
        Stage.Back += OnBack;
        Stage.Paused += OnPaused;
        Stage.Quitting += OnQuitting;

        Singleton.Instance.NotificationManager.CancelAllNotifications();

        // The pictures of the last battle are not needed here.
        Singleton.Instance.ArenaAssetManager.UnloadAll();
        Singleton.Instance.UnitAssetManager.UnloadAll();
    }

    protected override void Started()
    {
        Run(PlayMusic());
        Run(PrepareHome());
        ChangeState(MenuStates.Loading);
        var environment = Singleton.Instance.EnvironmentManager;
        try
        {
            ServiceProvider.Init(environment.DataPath, environment.IP, environment.Port, Singleton.Instance.Tutorial, environment.IsOffline);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Without the save, the player would be taken for a new one.
            var notice = new CanvasObstacle(
                Language.Words.NoFolder,
                error.Message,
                Language.Words.TryAgain,
                static () => Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu()));
            Add(notice);
            notice.ShowPopUp();
        }
    }

    protected override void Destroyed()
    {
        Stage.Back -= OnBack;
        Stage.Paused -= OnPaused;
        Stage.Quitting -= OnQuitting;
        Stage.Window.MayRest = false;
        battleListener.Stop();

        if (ServiceProvider.gameService is { } gameService)
        {
            Singleton.Instance.NotificationManager.SetNotifications();
            gameService.OnDisconnect -= OnDisconnect;
            gameService.Disconnect();
        }
    }

    /// <summary>What shows when somebody pulls the first or the last section inward: its ground goes on, mirrored.</summary>
    private static ImageHSBA Beyond(int page) =>
        new ImageHSBA(Sprites.Quilt) { Name = "Beyond", IgnoresLayout = true, Scale = new(-1, 1) }
            .Place(page * Engine.Stage.View.X, 0, Engine.Stage.View.X, Engine.Stage.View.Y);

    /// <summary>While pages move, they meet between two pixels. Without it, the black behind the game would shine through.</summary>
    private static Picture Seam(int page) =>
        new Picture(Palette.Teal.Deep) { Name = "Seam", IgnoresLayout = true }.Place(page * Engine.Stage.View.X - 1, 0, 2, Engine.Stage.View.Y);

    /// <summary>Bakes its small pictures side by side while the server still thinks.</summary>
    private IEnumerator PrepareHome()
    {
        // By the next frame, everything has its size.
        yield return null;
        var pictures = new HashSet<(Sprite Sprite, Vector2 Size)>();
        Collect(SectionOf(MenuStates.Battle)!);
        yield return Task.Run(() => Parallel.ForEach(pictures, static picture => picture.Sprite.Bake(picture.Size)));

        void Collect(Node node)
        {
            if (node is ImageHSBA { Sprite: { IsCostly: false } sprite, Width: >= 1, Height: >= 1 } image)
                pictures.Add((sprite, image.Size));
            foreach (var child in node.Children)
            {
                if (child.Active)
                    Collect(child);
            }
        }
    }

    private static IEnumerator PlayMusic()
    {
        // The music is made when it is first used, which takes longer than a frame may.
        yield return Task.Run(static () => Music.MenuIntro);
        Singleton.Instance.SoundPlayer.PlayMainMusic();
    }

    private Section? SectionOf(MenuStates state) => sections.Find(section => section.State == state).Section;

    private void OnChangeScrollState(int index) => ChangeState(sections[index].State);

    private void OnMenuBlockStateChange(BoolMessage isBlocked)
    {
        blockMenuState = isBlocked.value;
        canvasBottomMenu.Interactable = !blockMenuState;
        scrollRectFixed.Horizontal = !blockMenuState;
    }

    private void OnBack() => Window.CloseWindow(canvasExit.Show);

    private void OnReload()
    {
        // Otherwise the next menu would count in again the gold that the player has seen arrive.
        if (!hasChangedAccount)
            ServiceProvider.userHistory?.Save();
        // The new season loads the menu by itself: nobody has asked to go home.
        if (SeasonTurn.HasBegun)
            RememberState(currentState);
        ForgetBattle();
        Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu());
    }

    private void OnServicesConnected()
    {
        ServiceProvider.gameService.OnDisconnect += OnDisconnect;
        ServiceProvider.gameService.CheckDataFiles();
    }

    private void OnLoadingFinished()
    {
        if (Singleton.Instance.RemoteConfig.Initiated)
        {
            ServiceProvider.gameService.Login();
            return;
        }

        waitsForRemoteConfig = true;
    }

    private void OnRemoteConfig()
    {
        if (!waitsForRemoteConfig)
            return;
        waitsForRemoteConfig = false;
        ServiceProvider.gameService.Login();
    }

    private void OnLoginSucceeded()
    {
        hasPass = ServiceProvider.gameService.ProfileData.HasPass;
        if (ServiceProvider.gameService.PlayerData.Match is { } match)
            StartBattle(match);
        else
            ProcessLogin();
    }

    private void ProcessLogin()
    {
        var isLanding = Singleton.Instance.Homecoming != null;
        Singleton.Instance.LoaderSceneManager.LoadFinish(letsNewsIn: !isLanding);
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
        Singleton.Instance.LoaderSceneManager.Later(this, static () => Task.Run(BakeLater));
        // In these two steps the tutorial chooses the section.
        if (ServiceProvider.gameService.PlayerData.TutorialStep is not (2 or 5))
            ChangeState(MenuStates.Battle);
        RestoreState();
        TellUnseenResult();
        // The home section itself shows how the winnings of the last battle arrive.
        if (Singleton.Instance.Homecoming is not { Gold: > 0 })
            ServiceProvider.userHistory.OnLogin();
        if (isLanding)
            Run(LetNewsIn());
    }

    /// <summary>Lets windows open, but only when the player has seen the winnings of the last battle arrive at home.</summary>
    private IEnumerator LetNewsIn()
    {
        while (currentState == MenuStates.Battle && Singleton.Instance.Homecoming != null)
            yield return null;
        yield return Wait.RealSeconds(TrophiesCountSeconds);
        // No window comes between the player and the next battle.
        while (IsBattleComing)
            yield return null;
        Window.LetIn();
    }

    /// <summary>After a replay, a friendly battle or a season's end, the player comes back to the same section.</summary>
    private void RestoreState()
    {
        if (!Preferences.Has(PreferenceKeys.LastSection))
            return;

        var state = (MenuStates)Preferences.GetInt(PreferenceKeys.LastSection);
        if (Preferences.Has(PreferenceKeys.LastSectionDate))
        {
            var left = Const.SecondsToDateTime((uint)Preferences.GetInt(PreferenceKeys.LastSectionDate));
            if (ServiceProvider.gameService.Date - left <= longestAbsence && SectionOf(state) != null)
                ChangeState(state);
            Preferences.Delete(PreferenceKeys.LastSectionDate);
        }

        Preferences.Delete(PreferenceKeys.LastSection);
        Preferences.Save();
    }

    private static void RememberState(MenuStates state)
    {
        Preferences.Set(PreferenceKeys.LastSection, (int)state);
        Preferences.Set(PreferenceKeys.LastSectionDate, (int)Const.DateTimeToSeconds(ServiceProvider.gameService.Date));
        Preferences.Save();
    }

    private void OnServerMaintenance(ServerStatus status)
    {
        var end = Const.SecondsToDateTime(status.MaintenanceEnd);
        var canvasServerMaintenance = new CanvasServerMaintenance();
        Add(canvasServerMaintenance);
        canvasServerMaintenance.Show((int)(end - ServiceProvider.gameService.Date).TotalSeconds);
    }

    private void OnIncorrectVersion()
    {
        var popUp = new PopUpIncorrectVersion();
        Add(popUp);
        popUp.ShowPopUp();
    }

    private void OnDisconnect()
    {
        ServiceProvider.gameService.OnDisconnect -= OnDisconnect;
        MessageManager.SendMessage(MessageTypes.CannotConnectToServer);
    }

    private void OnCannotConnnectToServer()
    {
        if (canvasNotConnected is { IsAlive: true })
            return;
        // The game server is still there, only the battle isn't: the next try leads home, and not into the same wait again.
        if (battleListener.IsListening && ServiceProvider.gameService.OnDisconnect != null)
            NetworkGameService.LeaveBattle();
        ShowNotConnected(playsElsewhere: false);
    }

    private void ShowNotConnected(bool playsElsewhere)
    {
        Window.CloseAll();
        canvasNotConnected = new(playsElsewhere);
        Add(canvasNotConnected);
        canvasNotConnected.ShowPopUp();
    }

    private void OnPaused(bool isPaused)
    {
        // Before the login there is nothing to remind of.
        if (!allEventsWereCalled)
            return;

        if (isPaused)
        {
            MessageManager.SendMessage(MessageTypes.OnAppPause, now: true);
            Singleton.Instance.NotificationManager.SetNotifications();
            ServiceProvider.userHistory?.Save();
        }
        else
        {
            MessageManager.SendMessage(MessageTypes.OnAppResume);
            Singleton.Instance.NotificationManager.CancelAllNotifications();
        }
    }

    private void OnQuitting()
    {
        MessageManager.SendMessage(MessageTypes.OnAppExit, now: true);
        ServiceProvider.userHistory?.Save();
    }
}
