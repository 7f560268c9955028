using Engine;
using OrvClient.UI;
using static Language.Words;

namespace Client.Tests.UI;

public class WindowTests
{
    private readonly Window first = new SmallWindow();
    private readonly Window second = new SmallWindow();
    private readonly Window third = new SmallWindow();

    [Fact]
    public void Each_window_stands_in_front_of_the_one_before()
    {
        using var host = Given.Stage(first, second);

        first.Show();
        second.Show();
        Assert.Equal((60, 70), (first.Order, second.Order));

        second.Hide();
        Assert.Equal((60, true, false), (first.Order, first.Active, second.Active));
    }

    [Fact]
    public void The_screen_stays_dim_while_a_window_takes_the_place_of_another()
    {
        using var host = Given.Stage(first, second, third);
        first.Show();
        // Later than any other test closes a window: the last time is remembered.
        host.Seconds(20);
        first.Hide();
        second.Show();
        host.Frames();
        Assert.Equal(1, second.Find<Fog>()!.Opacity);

        host.Seconds(1);
        Window.CloseAll();
        third.Show();
        host.Frames();
        Assert.Equal(1, third.Find<Fog>()!.Opacity);
    }

    [Fact]
    public void A_holder_of_popups_is_there_while_any_of_them_is()
    {
        var holder = new CanvasPanels(first, second, third);
        using var host = Given.Stage(holder);
        Assert.False(holder.Active);

        first.Show();
        second.Show();
        second.Hide();
        Assert.Equal((true, false), (first.ActiveInTree, third.ActiveInTree));

        first.Hide();
        Assert.False(holder.Active);
    }

    [Fact]
    public void The_last_window_stands_in_front_whichever_has_closed_before()
    {
        using var host = Given.Stage(first, second, third);
        first.Show();
        second.Show();
        third.Show();

        second.Hide();
        second.Show();
        Assert.True(second.Order > third.Order);

        first.Hide();
        second.Hide();
        Assert.Equal(60, third.Order);
        third.Hide();
    }

    [Fact]
    public void A_lifted_node_stands_just_over_its_window_and_goes_with_it()
    {
        var (window, lifted) = (new ShowGameObject(), new Node { Active = false });
        using var host = Given.Stage(lifted, first, second, window);
        first.Show();

        window.Show(lifted);
        Assert.Equal((true, true, 71), (first.Active, lifted.Active, lifted.Order));

        second.Show(hideCurrent: true);
        Assert.False(lifted.Active);
        second.Hide();
        Assert.True(lifted.Active);

        window.Hide();
        Assert.False(lifted.Active);
    }

    [Fact]
    public void An_exclusive_window_waits_until_the_last_one_has_closed()
    {
        using var host = Given.Stage(first, second, third);
        first.Show();

        Assert.False(second.Show(exclusive: true));
        Assert.False(third.Show(exclusive: true));
        first.Hide();
        Assert.Equal((true, 60, false), (second.Active, second.Order, third.Active));

        second.Hide();
        Assert.True(third.Active);
        third.Hide();
    }

    [Fact]
    public void A_waiting_window_that_has_gone_keeps_no_other_waiting()
    {
        using var host = Given.Stage(first, second, third);
        first.Show();
        second.Show(exclusive: true);
        third.Show(exclusive: true);

        second.Destroy();
        first.Hide();
        Assert.True(third.Active);
        third.Hide();
    }

    [Fact]
    public void A_window_that_closes_takes_no_other_with_it()
    {
        using var host = Given.Stage(first, second, third);
        first.Show();
        second.Show();

        first.Hide();
        third.Hide();

        Assert.Equal((false, true, second), (first.Active, second.Active, Window.Current));
    }

    [Fact]
    public void Escape_closes_the_window_in_front_and_then_asks()
    {
        using var host = Given.Stage(first, second);
        var asked = 0;
        host.Stage.Back += () => Window.CloseWindow((_, _) => ++asked > 0);
        first.Show();
        second.Show();

        host.Key(Keys.Escape);
        Assert.Equal((true, false, 0), (first.Active, second.Active, asked));
        host.Key(Keys.Escape);
        Assert.Equal((false, 0), (first.Active, asked));
        host.Key(Keys.Escape);
        Assert.Equal(1, asked);
    }

    [Fact]
    public void Escape_closes_a_popup_that_is_no_window_before_it_asks()
    {
        var (menu, notice, choice) = (new PopUp(), new PopUp { closeOnClickOutside = false }, new Node());
        choice.Add(new AutoHideClickOutside(choice) { gameObjectsToHide = { choice } });
        using var host = Given.Stage(choice, first, menu, notice);
        var asked = 0;
        host.Stage.Back += () => Window.CloseWindow((_, _) => ++asked > 0);
        first.Show();
        menu.ShowPopUp();
        second.AddOver(first);
        second.Show();

        host.Key(Keys.Escape);
        Assert.Equal((true, true, false), (first.Active, menu.Active, second.Active));
        host.Key(Keys.Escape);
        Assert.Equal((true, false), (first.Active, menu.Active));
        host.Key(Keys.Escape);
        notice.ShowPopUp();
        Assert.Equal((false, true), (first.Active, choice.Active));
        host.Key(Keys.Escape);
        Assert.Equal((false, 0), (choice.Active, asked));
        host.Key(Keys.Escape);
        Assert.Equal((true, 1), (notice.Active, asked));
    }

    [Fact]
    public void The_back_key_is_free_again_when_whoever_blocked_it_has_gone()
    {
        var (advertisement, animation) = (new Node(), new Node());
        using var host = Given.Stage(first, advertisement, animation);
        first.Show();
        Window.Block(advertisement);
        Window.Block(animation);

        Window.Release(advertisement);
        Window.CloseWindow();
        Assert.True(first.Active);

        animation.Destroy();
        Window.CloseWindow();
        Assert.False(first.Active);
    }

    [Fact]
    public void A_press_beside_the_frame_closes_it_and_one_on_it_does_not()
    {
        using var host = Given.Stage(first);
        first.Show();
        host.Frames(3);
        // Whoever taps two buttons at once has seen nothing of it.
        host.Tap(360, 40);
        Assert.True(first.Active);
        host.Seconds(0.5f);

        host.Tap(360, 640);
        Assert.True(first.Active);
        host.Tap(360, 40);
        Assert.False(first.Active);
    }

    [Fact]
    public void Opens_over_a_paused_battle()
    {
        using var host = Given.Stage(first);
        host.Stage.TimeScale = 0;

        first.Show();
        Assert.Equal(PopUpState.Opening, first.PopUpState);
        Assert.True(host.Find<Frame>().Scale.X < 0.9f);

        host.Seconds(1);
        Assert.Equal(PopUpState.Idle, first.PopUpState);
        Assert.Equal(1, host.Find<Frame>().Scale.X, 0.001);
    }

    [Fact]
    public void A_layer_of_a_window_rises_with_it()
    {
        var layer = new SubCanvasOrderer(3);
        first.Add(layer);
        using var host = Given.Stage(first, second);

        second.Show();
        first.Show();
        Assert.Equal((70, 73), (first.Order, layer.Order));
        second.Hide();
        first.Hide();
        first.Show();
        Assert.Equal((60, 63), (first.Order, layer.Order));
    }

    [Fact]
    public void Only_the_full_screen_window_in_front_hears_a_press()
    {
        var (below, above) = (new FullScreen(), new FullScreen());
        using var host = Given.Stage(below, above);
        below.Show();
        above.Show();

        host.Tap(360, 640);
        Assert.Equal((0, 1), (below.Clicks, above.Clicks));

        Window.CloseAll(but: above);
        Assert.Equal((false, true, null), (below.Active, above.Active, Window.Current));
    }

    private sealed class FullScreen : Window
    {
        public FullScreen() => closeOnClickOutside = false;

        public int Clicks { get; private set; }

        protected override void OnClickAnywhere() => Clicks++;
    }

    private sealed class SmallWindow : Window
    {
        public SmallWindow() => Add(Kit.Frame(New, Kit.Text(Welcome)));
    }
}
