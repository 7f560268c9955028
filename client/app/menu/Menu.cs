using Engine;
using Google.Protobuf;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient;

/// <summary>
/// Everything outside of battles: connects, logs in, and shows one section at a time. A new one, with a new connection,
/// comes after every battle and whenever the player tries again.
/// </summary>
public sealed partial class Menu : UI.UI
{
    private const string lastMenuStates = "lastMenuStates";
    private const string lastDateMenuStateChange = "lastDateMenuStateChange";
    private const string CONST_CURRENT_GOAL = "CurrentGoal";
    private const string CONST_CURRENT_REWARD = "CurrentReward";

    private static readonly TimeSpan longestAbsence = TimeSpan.FromMinutes(10);

    private readonly CanvasStore canvasStore = new();
    private readonly CanvasDecks canvasDecks = new();
    private readonly CanvasBattle canvasBattle = new();
    private readonly CanvasSocial canvasSocial = new();
    private readonly ScrollRectFixed scrollRectFixed;
    private readonly CanvasBottomMenu canvasBottomMenu;
    private readonly CanvasWaitingBattle canvasWaitingBattle = new();
    private readonly CanvasExit canvasExit = new();
    private readonly (MessageTypes Type, MessageHandlerDelegate Handler)[] listeners;

    private MenuStates currentState = MenuStates.None;
    private bool blockMenuState;
    private bool allEventsWereCalled;
    private bool waitsForRemoteConfig;
    private CanvasNotConnected? canvasNotConnected;
    private CanvasSignUp? canvasSignUp;

    public Menu()
    {
        Instance = this;
        var pages = new Row { Name = "Pages" };
        scrollRectFixed = new(pages) { Name = "Sections" };
        (Section Section, ButtonSection Button, MenuStates State)[] sections =
        [
            (canvasStore, new(Sprite.Icon(Signs.Store), Words.Store), MenuStates.Store),
            (canvasDecks, new(Sprite.Icon(Signs.Cards), Words.Cards), MenuStates.Cards),
            (canvasBattle, new(Sprite.Icon(Stats.Battle), Words.Battle), MenuStates.Battle),
            (canvasSocial, new(Sprite.Icon(Signs.Friends), Words.Clan), MenuStates.Social),
        ];
        foreach (var (i, (section, button, _)) in sections.Index())
        {
            (section.sectionIndex, section.buttonSection, section.scrollRectFixed) = (i, button, scrollRectFixed);
            pages.Add(section.Place(0, 0, Engine.Stage.View.X, Engine.Stage.View.Y));
        }

        pages.Add(Beyond(-1), Beyond(sections.Length));
        for (var i = 0; i <= sections.Length; i++)
            pages.Insert(0, Seam(i));

        canvasBottomMenu = new(scrollRectFixed, [.. sections.Select(static section => (section.Button, section.State))]);
        canvasBattle.onFindBattle += FindBattle;
        Add(scrollRectFixed, new CanvasTopMenu(), canvasBottomMenu);
        // Windows hear the message that shows them from the beginning.
        Add(canvasWaitingBattle, canvasExit, new CanvasChest(), new BlockInterface(), new CanvasFloatingErrorText(), new DayCycleWatch(),
            new InGameNotificationsManager(), new ConnectedController().Place(461, 118, 64, 64));

        listeners =
        [
            (MessageTypes.Reload, OnReload),
            (MessageTypes.DataFilesLoaded, OnLoadingFinished),
            (MessageTypes.LoginSucceeded, OnLoginSucceeded),
            (MessageTypes.LoginSucceededWithMatch, OnLoginWithMatch),
            (MessageTypes.BankGoldAcquired, OnBankGoldAcquired),
            (MessageTypes.SeasonTierUnlocked, OnSeasonTierUnlocked),
            (MessageTypes.OfflineEventSent, OnOfflineEventSent),
            (MessageTypes.UpdateData, OnUpdateData),
            (MessageTypes.IncorrectVersion, OnIncorrectVersion),
            (MessageTypes.ServerMaintenance, OnServerMaintenance),
            (MessageTypes.ShowSignUp, OnSignUp),
            (MessageTypes.CannotConnectToServer, OnCannotConnnectToServer),
            (MessageTypes.ServicesConnected, OnServicesConnected),
            (MessageTypes.MatchResponse, OnMatchResponse),
            (MessageTypes.Replay, OnReplay),
            (MessageTypes.OnFriendlyMatchResult, OnFriendlyMatchResult),
            (MessageTypes.OnMenuBlockStateChange, OnMenuBlockStateChange),
            (MessageTypes.NotEnoughGems, OnNotEnoughGems),
        ];
    }

    /// <summary>The one that is on the stage. Whatever has to run on while its own screen is hidden runs here.</summary>
    public static Menu Instance { get; private set; } = null!;

    public static Scene Scene => new("Menu", static () => new Menu(), MenuPictures.Bake);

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

    protected override void Created()
    {
        scrollRectFixed.onChangeFixedPosition += OnChangeScrollState;
        foreach (var (type, handler) in listeners)
            MessageManager.AttachListener(type, handler);
        Stage.Window.KeepsAwake = true;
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
        Singleton.Instance.SoundPlayer.PlayMainMusic();
        ChangeState(MenuStates.Loading);
        var environment = Singleton.Instance.EnvironmentManager;
        ServiceProvider.Init(environment.DataPath, environment.IP, environment.Port, tutorial: null, offline: false);
    }

    protected override void Destroyed()
    {
        Stage.Back -= OnBack;
        Stage.Paused -= OnPaused;
        Stage.Quitting -= OnQuitting;
        foreach (var (type, handler) in listeners)
            MessageManager.DetachListener(type, handler);
        DetachBattleListeners();
        if (waitsForRemoteConfig)
            MessageManager.DetachListener(MessageTypes.RemoteConfigInitiated, OnRemoteConfig);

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

    private Section? SectionOf(MenuStates state) => state switch
    {
        MenuStates.Store => canvasStore,
        MenuStates.Cards => canvasDecks,
        MenuStates.Battle => canvasBattle,
        MenuStates.Social => canvasSocial,
        _ => null,
    };

    private void OnChangeScrollState(int index) => ChangeState(index switch
    {
        0 => MenuStates.Store,
        1 => MenuStates.Cards,
        2 => MenuStates.Battle,
        3 => MenuStates.Social,
        _ => currentState,
    });

    private void OnMenuBlockStateChange(IMessage? message)
    {
        blockMenuState = ((BoolMessage)message!).value;
        canvasBottomMenu.Interactable = !blockMenuState;
        scrollRectFixed.Horizontal = !blockMenuState;
    }

    /// <summary>Until there is a store to buy them in.</summary>
    private void OnNotEnoughGems(IMessage? message) => Singleton.Instance.FloatingTextManager.Show(Words.TooFewGems, Position, this);

    private void OnBack() => Window.CloseWindow(canvasExit.Show);

    private void OnReload(IMessage? message)
    {
        ForgetBattle();
        Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu());
    }

    private void OnServicesConnected(IMessage? message)
    {
        ServiceProvider.gameService.OnDisconnect += OnDisconnect;
        ServiceProvider.gameService.CheckDataFiles();
    }

    private void OnLoadingFinished(IMessage? message)
    {
        if (Singleton.Instance.RemoteConfig.Initiated)
        {
            ServiceProvider.gameService.Login();
            return;
        }

        waitsForRemoteConfig = true;
        MessageManager.AttachListener(MessageTypes.RemoteConfigInitiated, OnRemoteConfig);
    }

    private void OnRemoteConfig(IMessage? message)
    {
        waitsForRemoteConfig = false;
        MessageManager.DetachListener(MessageTypes.RemoteConfigInitiated, OnRemoteConfig);
        ServiceProvider.gameService.Login();
    }

    private void OnLoginSucceeded(IMessage? message)
    {
        hasPass = ServiceProvider.gameService.ProfileData.HasPass;
        if (ServiceProvider.gameService.PlayerData.Match is { } match)
            StartBattle(match);
        else
            ProcessLogin();
    }

    private void ProcessLogin()
    {
        Singleton.Instance.LoaderSceneManager.LoadFinish();
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
        // In these two steps the tutorial chooses the section.
        if (ServiceProvider.gameService.PlayerData.TutorialStep is not (2 or 5))
            ChangeState(MenuStates.Battle);
        RestoreState();
        ServiceProvider.userHistory.OnLogin();
    }

    /// <summary>Whoever watched a replay or fought a friend comes back to the same section.</summary>
    private void RestoreState()
    {
        if (!Preferences.Has(lastMenuStates))
            return;

        var state = (MenuStates)Preferences.GetInt(lastMenuStates);
        if (Preferences.Has(lastDateMenuStateChange))
        {
            var left = Const.SecondsToDateTime((uint)Preferences.GetInt(lastDateMenuStateChange));
            if (ServiceProvider.gameService.Date - left <= longestAbsence && SectionOf(state) != null)
                ChangeState(state);
            Preferences.Delete(lastDateMenuStateChange);
        }

        Preferences.Delete(lastMenuStates);
        Preferences.Save();
    }

    private static void RememberState(MenuStates state)
    {
        Preferences.Set(lastMenuStates, (int)state);
        Preferences.Set(lastDateMenuStateChange, (int)Const.DateTimeToSeconds(ServiceProvider.gameService.Date));
        Preferences.Save();
    }

    private void OnSignUp(IMessage? message)
    {
        Preferences.Delete(CONST_CURRENT_GOAL);
        // The server didn't take the last one.
        canvasSignUp?.Destroy();
        canvasSignUp = new();
        Add(canvasSignUp);
        canvasSignUp.Show();
    }

    private void OnServerMaintenance(IMessage? message)
    {
        var end = Const.SecondsToDateTime(((ServerStatus)message!).MaintenanceEnd);
        var canvasServerMaintenance = new CanvasServerMaintenance();
        Add(canvasServerMaintenance);
        canvasServerMaintenance.Show((int)(end - ServiceProvider.gameService.Date).TotalSeconds);
    }

    private void OnIncorrectVersion(IMessage? message)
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

    private void OnCannotConnnectToServer(IMessage? message)
    {
        if (canvasNotConnected is { IsAlive: true })
            return;
        Window.CloseAll();
        canvasNotConnected = new();
        Add(canvasNotConnected);
        canvasNotConnected.ShowPopUp();
    }

    private void OnPaused(bool isPaused)
    {
        // Before that, there is nothing to remind of.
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
            ShowRateUsReward();
        }
    }

    private void OnQuitting()
    {
        MessageManager.SendMessage(MessageTypes.OnAppExit, now: true);
        ServiceProvider.userHistory?.Save();
    }
}
