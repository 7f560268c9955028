using System.Collections;
using Client.Tests.UI;
using Engine;
using Language;
using OrvClient;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;

namespace Client.Tests.Menus;

/// <summary>Nobody waits at the loading screen for what lies beside home.</summary>
public class BehindHomeTests
{
    [Fact]
    public void What_can_wait_comes_after_the_loading_screen_one_piece_a_frame()
    {
        var node = new Node();
        using var screen = Opened.With(() => node);
        var loader = Singleton.Instance.LoaderSceneManager;
        var frames = new List<long>();

        loader.Show();
        loader.Later(node, () => frames.Add(screen.Host.Stage.Frame));
        loader.Later(node, () => frames.Add(screen.Host.Stage.Frame));
        screen.Host.Seconds(1);
        Assert.Empty(frames);

        loader.LoadFinish();
        screen.Host.Seconds(1);
        Assert.Equal(2, frames.Distinct().Count());
        Assert.False(loader.Active);

        loader.Later(node, frames.Clear);
        Assert.Empty(frames);
    }

    [Fact]
    public void Nobody_presses_home_before_it_can_be_seen()
    {
        var button = Kit.Gold(Words.Battle);
        var clicks = 0;
        button.onClick += () => clicks++;
        using var screen = Opened.With(() => button.Place(100, 600, 400, 120));
        Singleton.Instance.LoaderSceneManager.Show();
        Singleton.Instance.LoaderSceneManager.LoadFinish();

        screen.Host.Frames(3);
        screen.Host.Tap(300, 660);
        Assert.Equal(0, clicks);
        screen.Host.Seconds(0.2f);
        screen.Host.Tap(300, 660);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void The_first_scene_takes_nothing_back_of_what_is_loaded()
    {
        using var screen = Opened.With(static () => new Node());
        var loader = Singleton.Instance.LoaderSceneManager;
        loader.Show();
        loader.Prepared = 1;
        screen.Host.Seconds(1);
        var bar = loader.Find<AnimatedSliderAndText>()!;
        var before = bar.PlusPercent;
        Assert.True(before > 0.3f);

        loader.LoadScene(new SlowScene());
        Assert.Equal(before, bar.PlusPercent);

        // The player tries again: that way is a new one.
        loader.LoadScene(new SlowScene());
        Assert.Equal(0, bar.PlusPercent);
        loader.LoadFinish();
    }

    [Fact]
    public void A_search_whose_end_is_never_answered_can_be_cancelled_again()
    {
        var search = new CanvasWaitingBattle();
        using var screen = Opened.With(() => search);
        search.Show();
        screen.Host.Frames();

        foreach (var (seconds, cancels) in new[] { (1, 1), (5, 1), (0, 2) })
        {
            screen.Host.Tap("Cancel");
            Assert.Equal(cancels, screen.Asked.Count(static asked => asked == "MatchRequestCancel"));
            screen.Host.Seconds(seconds);
        }
    }

    [Fact]
    public void Whoever_goes_back_to_a_battle_finds_it_or_may_give_up()
    {
        var search = new CanvasWaitingBattle();
        using var screen = Opened.With(game =>
        {
            game.LeftBattleEnd = game.Date.AddMinutes(1);
            return search;
        });
        search.Show();
        screen.Host.Seconds(1);
        screen.Host.Find("Back to battle");
        screen.Host.Key(Keys.Escape);
        Assert.DoesNotContain("MatchRequestCancel", screen.Asked);

        // It has just ended.
        screen.Host.Seconds(5);
        screen.Host.Find("Looking for an opponent…");
        screen.Host.Tap("Cancel");
        Assert.Contains("MatchRequestCancel", screen.Asked);
    }

    [Fact]
    public void Whoever_goes_to_the_store_earlier_finds_it_open()
    {
        using var screen = Opened.With(static () => new CanvasStore());
        Singleton.Instance.LoaderSceneManager.Active = true;
        screen.Send(MessageTypes.LoginSucceeded);
        screen.Send(MessageTypes.UpdateData);
        var zones = screen.Host.Find<CanvasStore>().Find<ScrollView>()!;
        Assert.Null(zones.Find<StoreZoneDisplayer>());

        screen.Host.Find<CanvasStore>().Show();
        Assert.NotNull(zones.Find<StoreZoneDisplayer>());
    }

    private sealed class SlowScene : ILoaderScene
    {
        public float Percent => 0;
        public bool Finished => false;

        public IEnumerator LoadSceneCoroutine()
        {
            yield return null;
        }
    }
}
