using Client.Tests.UI;
using Engine;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;

namespace Client.Tests.Chests;

public sealed class FilmTests : IDisposable
{
    private readonly SampleGame game;
    private readonly TestHost host;

    public FilmTests()
    {
        Given.Start();
        var ads = new LocalAds();
        ads.RewardedVideo.IsAvailable = true;
        var configuration = new LocalConfiguration { Remote = new Dictionary<string, string> { ["rewardvideo_enabled"] = "1" } };
        ServiceProvider.host = new(new Platform(Given.Platform().Folder) { Ads = ads, RemoteConfiguration = configuration });
        game = SampleGame.Start();
        host = Given.Stage(new SampleShelf(1));
        host.Stage.FrameBegins += MessageManager.DeliverQueued;
        Singleton.Instance.Begin(new Settings());
        host.Until(static () => Singleton.Instance.RemoteConfig.Initiated);
        MessageManager.SendMessage(MessageTypes.LoginSucceeded, now: true);
        host.Frames(3);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 10)]
    public void The_window_is_the_players_again_after_a_film(bool isAnswered, float seconds)
    {
        if (isAnswered)
            game.Answer("DiscountTimeChestSlot", static _ => SampleGame.Update());
        var window = host.Find<CanvasChest>();
        host.Tap("Watch a film");
        host.Frames(3);
        Assert.Contains("DiscountTimeChestSlot", game.Asked);
        window.Hide();
        Assert.Equal(!isAnswered, window.ActiveInTree);

        host.Seconds(seconds + 0.1f);
        Assert.False(window.ActiveInTree);
    }

    public void Dispose()
    {
        host.Dispose();
        MessageManager.Initialize();
        Window.CleanHistory();
    }
}
