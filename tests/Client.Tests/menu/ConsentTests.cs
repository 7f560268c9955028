using Engine;
using Language;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;

namespace Client.Tests.Menus;

public sealed class ConsentTests : IDisposable
{
    private readonly string folder = Path.Combine(Path.GetTempPath(), $"game-tests-{Guid.NewGuid():N}");
    private readonly TestHost host;
    private readonly Platform platform;
    private int continued;

    public ConsentTests()
    {
        MessageManager.Initialize();
        Singleton.Init();
        platform = Game.LocalPlatform(folder);
        ServiceProvider.host = new(platform);
        LanguageConfig.Instance.SetLanguage(0);
        host = new(new Singleton());
        host.Stage.FrameBegins += MessageManager.DeliverQueued;
    }

    [Fact]
    public void Where_nobody_knows_the_player_is_asked_once()
    {
        Check(new Settings());
        Assert.Equal((0, false), (continued, platform.Analytics.IsEnabled));

        host.Seconds(0.5f);
        host.Tap("Let's go!");
        Assert.Equal(0, continued);
        host.Tap(host.Find<Switch>());
        host.Tap("Let's go!");
        Assert.Equal((1, true, 1), (continued, platform.Analytics.IsEnabled, platform.Preferences.GetInt("GDPR_UserGaveConsent")));

        Singleton.Instance.GDPRManager.CheckGDPR(() => continued++);
        Assert.Equal(2, continued);
    }

    [Fact]
    public void A_guest_isnt_asked_for_what_the_host_never_needed()
    {
        Check(new Settings { IsPrivate = true });
        Assert.Equal(1, continued);
    }

    [Fact]
    public void A_failed_question_is_asked_again_when_the_player_wants()
    {
        Check(new Settings { Consent = "http://127.0.0.1:1" });
        host.Until(() => Notices == 1);
        host.Seconds(0.5f);

        host.Tap("Try again");
        MessageManager.SendMessage(MessageTypes.Reload);
        host.Until(() => Notices == 1);
        host.Seconds(0.5f);

        Assert.Equal((1, 0), (Notices, continued));
    }

    public void Dispose()
    {
        host.Dispose();
        MessageManager.Initialize();
        Directory.Delete(folder, recursive: true);
    }

    private int Notices => Singleton.Instance.GDPRManager.Children.Count(static child => child is CanvasNotConnected { ActiveInTree: true });

    private void Check(Settings settings)
    {
        Singleton.Instance.Begin(settings);
        Singleton.Instance.EnvironmentManager.SelectEnvironment(() => Singleton.Instance.GDPRManager.CheckGDPR(() => continued++));
        host.Frames();
    }
}
