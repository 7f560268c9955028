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

    [Theory]
    [InlineData(false, 0, 0.2f)]
    [InlineData(true, 0.3f, 0.5f)]
    public void A_tinted_button_shows_its_state_in_the_given_colours_or_adds_their_brightness_to_its_own(bool addColorValues, float hue, float saturation)
    {
        var image = new ImageHSBA { Shift = new(0.3f, 0.5f, 0.5f) };
        var tinted = new ButtonHSBA(image, Lit(0.5f), Lit(0.6f), Lit(0.4f), Lit(0.7f), Lit(0.1f)) { addColorValues = addColorValues, Interactable = false };
        using var host = Given.Stage(tinted.Place(100, 300, 400, 100));
        Assert.Equal(Lit(0.1f).hsbShift, image.Shift);

        tinted.Interactable = true;
        host.Frames();
        AssertLit(0.5f);
        host.Move(tinted.Position, PointerEvent.Mouse);
        AssertLit(0.6f);
        host.Press(tinted.Position, PointerEvent.Mouse);
        AssertLit(0.4f);
        host.Release(Vector2.Zero, PointerEvent.Mouse);
        AssertLit(0.7f);
        host.Tap(10, 10);
        AssertLit(0.5f);

        void AssertLit(float brightness) => Assert.Equal(new(hue, saturation, brightness), image.Shift with { Brightness = MathF.Round(image.Shift.Brightness, 2) });

        static CustomColor Lit(float brightness) => new(hsbShift: new(0, 0.2f, brightness));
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
