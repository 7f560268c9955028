using Engine;
using OrvClient.Services;
using OrvClient.UI;

namespace Client.Tests.UI;

public class SliderTests
{
    [Theory]
    [InlineData(370, "-30.00 dB")]
    [InlineData(121, "-79.80 dB")]
    [InlineData(719, "20.00 dB")]
    [InlineData(0, "-80.00 dB")]
    public void A_level_begins_as_it_was_kept_and_follows_the_finger_between_its_ends(float x, string expected)
    {
        Given.Start();
        var preferences = ServiceProvider.host.Platform.Preferences;
        preferences.Set("level", -12.5f);
        var (slider, text) = (new Slider(-80, 20).Place(100, 100, 540, 40), new Label());
        using var host = Given.Stage(slider, new AudioSliderUpdater("level", slider, text));
        Assert.Equal("-12.50 dB", text.Text);

        host.Drag(500, 120, x, 400);

        Assert.Equal(expected, text.Text);
        Assert.Equal(Math.Clamp(x, 120, 620), host.Find("Knob").Position.X, 0.01);
        Assert.Equal(-12.5f, preferences.GetFloat("level"));
    }
}
