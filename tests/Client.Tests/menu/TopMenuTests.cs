using Client.Tests.UI;
using Engine;
using Language;
using Look;
using OrvClient;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Messages;

namespace Client.Tests.Menus;

public class TopMenuTests
{
    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void What_was_won_in_a_window_brings_the_bar_in_front_of_it_for_a_while(bool isCovered, bool comes)
    {
        var (bar, window) = (new CanvasTopMenu(), new Window());
        using var screen = Opened.With(() =>
        {
            var node = new Node();
            node.Add(bar, window);
            return node;
        });
        if (isCovered)
            window.Show();

        screen.Send(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage { particleTypes = ParticleTypes.Gold, received = 50 });
        screen.Host.Seconds(0.5f);
        Assert.Equal(comes, bar.Order > window.Order);
        screen.Host.Seconds(4);

        Assert.Null(bar.Order);
    }

    [Fact]
    public void The_bar_stands_still_wherever_it_is_in_sight()
    {
        var (bar, panel, page) = (new CanvasTopMenu(), new Window(), new Window { executeAnimation = false });
        using var screen = Opened.With(() =>
        {
            var node = new Node();
            node.Add(bar, panel, page);
            return node;
        });
        var place = bar.Position;
        panel.Show();
        Win();
        for (var i = 0; i < 300; i++)
        {
            screen.Host.Frames();
            Assert.Equal(place, bar.Position);
        }

        panel.Hide();
        page.Show();
        Win();
        screen.Host.Frames(3);
        Assert.NotEqual(place, bar.Position);

        page.Hide();
        screen.Host.Frames(2);
        Assert.Equal(place, bar.Position);

        void Win() => screen.Send(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage { particleTypes = ParticleTypes.Gold, received = 50 });
    }

    [Fact]
    public void Gold_flies_when_the_loading_screen_has_gone_and_a_windows_gems_when_it_has()
    {
        using var screen = Opened.With(static () =>
        {
            var node = new Node();
            node.Add(new CanvasTopMenu(), new CanvasReferral());
            return node;
        });
        Singleton.Instance.LoaderSceneManager.Show();
        screen.Send(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage { particleTypes = ParticleTypes.Gold, received = 50 });
        screen.Send(MessageTypes.ReferralReward, new EventMessage { Referral = new() { ReferredName = "Pip" } });
        var flights = screen.Host.Find<TranslateEffectListener>().Children;
        Assert.Equal((0, 0), Flying());

        Singleton.Instance.LoaderSceneManager.LoadFinish();
        screen.Host.Seconds(0.5f);
        Assert.True(Flying() is (> 0, 0));

        Window.Current!.Hide();
        screen.Host.Frames(2);
        Assert.True(Flying() is (_, > 0));

        (int Gold, int Gems) Flying() => (flights[0].Children.Count, flights[1].Children.Count);
    }

    [Fact]
    public void A_burst_flies_where_the_last_one_was_sent_and_lets_its_counter_go()
    {
        var (counter, elsewhere) = (Kit.Counter(Treasure.Gold).Place(0, 0, 220, 42), new Node().Place(600, 1200, 60, 60));
        var effect = new TranslateEffect(Treasure.Gold, counter);
        using var screen = Opened.With(() =>
        {
            var node = new Node();
            node.Add(counter, elsewhere, effect);
            return node;
        });
        counter.Value = 10;
        effect.Init(counter, elsewhere, null);
        screen.Host.Seconds(2);

        effect.Init();
        counter.Value = 60;
        screen.Host.Seconds(0.6f);
        screen.Host.Find("10");
        Assert.InRange(effect.Children[0].Position.X, 600, 660);

        screen.Host.Seconds(2);
        screen.Host.Find("60");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_next_reward_takes_back_nothing_of_the_last_one(bool isKnownFirst)
    {
        var counter = Kit.Counter(Treasure.Gold).Place(0, 0, 220, 42);
        using var screen = Opened.With(() => counter);
        counter.Value = 100;
        counter.Hold();
        counter.Value = 150;
        counter.Release();
        screen.Host.Seconds(0.3f);

        if (isKnownFirst)
            counter.Value = 180;
        counter.Hold();

        screen.Host.Find("150");
    }

    [Fact]
    public void Coins_fly_behind_the_guides_words()
    {
        using var screen = Opened.With(static () => new CanvasTopMenu());
        screen.Send(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage { particleTypes = ParticleTypes.Gold, received = 50 });
        screen.Host.Frames(2);
        var coins = screen.Host.Find<TranslateEffect>();
        Assert.True(coins.Order > Layers.Guide);

        var guide = new CanvasDialogTutorial(CanvasDialogTutorial.AboveSections, new DialogBox(Words.GuideHello));
        screen.Host.Stage.Add(guide);
        screen.Host.Frames(2);
        Assert.True(coins.Order < guide.Order);

        guide.Destroy();
        screen.Host.Frames(2);
        Assert.True(coins.Order > Layers.Guide);
    }
}
