using System.Globalization;
using Engine;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>Sets a slider to a level from the preferences and tells its value in decibels. It writes no preference.</summary>
public sealed class AudioSliderUpdater(string playerPrefsName, Slider slider, Label text) : Node
{
    protected override void Created()
    {
        slider.Value = ServiceProvider.host.Platform.Preferences.GetFloat(playerPrefsName);
        slider.onValueChanged += Show;
        Show(slider.Value);
    }

    private void Show(float decibels) => text.Text = string.Create(CultureInfo.InvariantCulture, $"{decibels:F2} dB");
}
