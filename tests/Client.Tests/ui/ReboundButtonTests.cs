using System.Numerics;
using Engine;
using OrvClient.UI;

namespace Client.Tests.UI;

public class ReboundButtonTests
{
    private readonly ReboundButton button = new ReboundButton { Settings = new() { pixelsToScale = 20 } }.Place(100, 100, 400, 100);
    private int clicks;

    public ReboundButtonTests() => button.onClick += () => clicks++;

    [Fact]
    public void A_button_of_400_by_100_loses_20_units_under_the_finger_and_gets_them_back()
    {
        using var host = Given.Stage(button);
        var middle = button.ToView(button.Size / 2);

        host.Press(middle);
        Assert.True(button.Body.Scale.X < 1, "It answers in the frame of the press.");
        host.Seconds(0.5f);
        Assert.Equal(0.95f, button.Body.Scale.X, 0.0001);
        Assert.Equal(0.95f, button.Body.Scale.Y, 0.0001);

        host.Release(middle);
        host.Seconds(1);
        Assert.Equal((Vector2.One, 1), (button.Body.Scale, clicks));
    }

    [Fact]
    public void A_finger_that_leaves_the_button_clicks_nothing()
    {
        using var host = Given.Stage(button);
        host.Press(button.ToView(button.Size / 2));
        host.Move(Vector2.Zero);

        Assert.False(button.IsPressed);
        Assert.Equal(Vector2.One, button.Body.Scale);
        host.Release(Vector2.Zero);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void A_button_that_is_hidden_under_the_finger_comes_back_as_it_was()
    {
        var block = Kit.Gold(null).Place(100, 300, 400, 108);
        using var host = Given.Stage(block);
        var normal = block.TargetGraphic!.Sprite;
        host.Press(block.ToView(block.Size / 2));
        Assert.NotEqual(normal, block.TargetGraphic.Sprite);

        block.Active = false;
        host.Release(Vector2.Zero);
        block.Active = true;

        Assert.Equal((normal, false), (block.TargetGraphic.Sprite, block.IsPressed));
    }

    [Fact]
    public void A_disabled_button_only_tells_that_it_was_pressed()
    {
        using var host = Given.Stage(button);
        var refusals = 0;
        button.onClickDisabled += () => refusals++;

        button.Interactable = false;
        host.Tap(button);
        button.Interactable = true;
        button.BlockAction = true;
        host.Tap(button);

        Assert.Equal((1, 0), (refusals, clicks));
    }

    [Fact]
    public void A_toggle_turns_with_every_click_unless_its_screen_does_that()
    {
        var toggle = Kit.Toggle().Place(100, 300, 104, 54);
        using var host = Given.Stage(toggle);
        var changes = new List<bool>();
        toggle.onValueChange += () => changes.Add(toggle.IsOn);

        host.Tap(toggle);
        host.Tap(toggle);
        toggle.ChangeValueIsOnAutomatically = false;
        host.Tap(toggle);

        Assert.Equal([true, false], changes);
    }
}
