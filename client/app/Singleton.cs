using System.Numerics;
using Engine;
using OrvClient.Services;
using OrvClient.UI;
using OrvClient.Utils;
using Simulation.Messages;

namespace OrvClient;

/// <summary>The root that lives for the whole run and holds the managers. Every screen finds them here.</summary>
public class Singleton : Node
{
    private static Singleton? instance;

    private float lastScale;
    private double scaleSince;

    public Singleton()
    {
        SurvivesScenes = true;
        TextStyles.Load();
        // The first one counts; a second one is never used.
        if (instance is not { IsAlive: true })
            instance = this;
        Add(SoundPlayer, FloatingTextManager, LoaderSceneManager);
    }

    /// <summary>There is always one, so that every screen can also be opened alone; without a stage it is silent.</summary>
    public static Singleton Instance => instance is { IsAlive: true } ? instance : new Singleton();

    public SoundManager SoundPlayer { get; } = new();
    public FloatingTextManager FloatingTextManager { get; } = new();
    public AspectRatio AspectRatio { get; } = new();

    public LoaderSceneManager LoaderSceneManager { get; } = new();
    public RemoteConfigManager RemoteConfig { get; } = new();
    public AnalyticsSender Analytics { get; } = new();
    public NotificationManager NotificationManager { get; } = new();
    public DynamicLinksManager DynamicLinks { get; } = new();
    public AdmobManager AdmobManager { get; } = new();
    public AdsManager AdsManager { get; } = new();
    public GDPRManager GDPRManager { get; } = new();
    public AppTrackingManager AppTrackingManager { get; } = new();
    public EnvironmentManager EnvironmentManager { get; } = new();
    public ArenaAssetManager ArenaAssetManager { get; } = new();
    public UnitAssetManager UnitAssetManager { get; } = new();

    public Settings Settings { get; private set; } = new();

    public Homecoming? Homecoming { get; set; }

    /// <summary>The battle whose result the player hasn't seen yet, as the log names it.</summary>
    public string? UnseenBattle { get; set; }

    /// <summary>Leads new players through their first battles; none in a program without it.</summary>
    public ITutorial? Tutorial { get; init; }

    /// <summary>The first-run tutorial leads the player: some ways are closed meanwhile.</summary>
    public bool IsTutorialRunning { get; set; }

    /// <summary>Forgets the present one.</summary>
    /// <param name="root">Takes its place at once, before another thread that asks for one can make its own.</param>
    public static void Init(Singleton? root = null) => instance = root;

    /// <summary>Wakes the managers that a whole game needs; a screen shown alone does without.</summary>
    public void Begin(Settings settings)
    {
        Settings = settings;
        ServiceProvider.host.Server = settings.Server;
        ServiceProvider.host.TestServer = settings.TestServer;
        ServiceProvider.host.CountryLookup = settings.CountryLookup;
        Add(GDPRManager, AdmobManager, AdsManager, DynamicLinks, new AnalyticsListener(Analytics));
        RemoteConfig.Initialize();
    }

    /// <summary>Shows a page in the player's browser, if the settings know it.</summary>
    public void OpenWeb(string address)
    {
        if (address != "")
            ServiceProvider.host.Platform.Web.Open(address);
    }

    /// <summary>Puts a badge on the upper right corner of something, or takes it away.</summary>
    public void ToggleNotification(bool show, ref Notification? badge, Node notificationParent, Vector2 offset)
    {
        if (show)
            badge ??= DrawNotification(notificationParent, offset);
        else
            Remove(ref badge);
    }

    /// <summary>The same with a number; there is no badge for none.</summary>
    public void ToggleNotification(int value, ref Notification? badge, Node notificationParent, Vector2 offset)
    {
        ToggleNotification(value > 0, ref badge, notificationParent, offset);
        if (badge != null)
            badge.TextNumeric = value;
    }

    public Notification DrawNotification(Node notificationParent, Vector2 offset)
    {
        var badge = new Notification { AnchoredPosition = offset };
        notificationParent.Add(badge);
        return badge;
    }

    /// <summary>A player's name between the tags of the game's own texts: golden for holders of the season pass.</summary>
    public string GetPlayerName(bool hasPass, GuidMessage? id, string name)
    {
        if (id != null && ServiceProvider.gameService?.ClanData?.Members.FirstOrDefault(member => member.Profile?.PlayerId == id.Guid) is { } member)
            hasPass = member.Profile.HasPass;
        name = Kit.InText(name);
        return hasPass ? $"<font=\"Inter\" material=\"{TextStyles.Pass}\">{name}</font>" : name;
    }

    /// <summary>The gems that an invited friend's purchase brings.</summary>
    public int GetReferralAmmount(Referral referral)
    {
        if (!ServiceProvider.gameService.StoreState.Products.TryGetValue(referral.RewardItem, out var product))
            return 0;
        return product.ItemStates.FirstOrDefault(static item => item.ContentType == ContentTypes.Gems && item.Reward > 0)?.Reward ?? 0;
    }

    protected override void Created()
    {
        Sprite.Scale = Stage.Window.Scale;
        AspectRatio.CalculateAspectRatio(Stage.ViewSize);
        Log.Written += ReportFailure;
    }

    protected override void Destroyed() => Log.Written -= ReportFailure;

    protected override void Update()
    {
        // While the player drags the window's corner, the pictures of before will do.
        var scale = Stage.Window.Scale;
        if (scale == Sprite.Scale || scale != lastScale)
            scaleSince = Stage.RealTime;
        else if (Stage.RealTime - scaleSince > 0.3)
            Sprite.Scale = scale;
        lastScale = scale;
    }

    private static void ReportFailure(Log.Levels level, string text)
    {
        if (level == Log.Levels.Error)
            ServiceProvider.host?.Platform.CrashReports.ReportEntry(text);
    }

    private static void Remove(ref Notification? badge)
    {
        badge?.Destroy();
        badge = null;
    }
}
