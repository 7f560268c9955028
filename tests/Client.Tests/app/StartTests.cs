using Client.Tests.UI;
using Engine;
using OrvClient;
using OrvClient.Services;
using OrvClient.UI;

namespace Client.Tests.App;

/// <summary>What is settled before the menu, apart from consent.</summary>
public sealed class StartTests : IDisposable
{
    private readonly List<string> heard = [];
    private readonly TestHost host;

    public StartTests()
    {
        Given.Start();
        host = Given.Stage();
    }

    private static Platform Platform => ServiceProvider.host.Platform;

    [Fact]
    public void The_only_environment_is_taken_without_a_question()
    {
        var environment = Singleton.Instance.EnvironmentManager;
        Singleton.Instance.Begin(new Settings { Server = "games.example" });

        environment.SelectEnvironment(() => heard.Add($"{environment.Environment} at {environment.IP}"));

        Assert.Equal(["beta at games.example"], heard);
        Assert.Equal(4, Platform.Preferences.GetInt("SelectedEnvironment"));
        Assert.Equal(Path.Combine(Platform.Folder, "beta") + Path.DirectorySeparatorChar, environment.DataPath);
        Assert.True(Directory.Exists(environment.DataPath));
    }

    [Theory]
    [InlineData(4, "Connect", "Production")]
    [InlineData(7, "Connect", "Local")]
    [InlineData(4, "Production,Staging,Connect", "Staging")]
    public void Of_several_environments_the_last_one_is_offered_or_else_the_first(int stored, string presses, string expected)
    {
        Platform.Preferences.Set("SelectedEnvironment", stored);
        var chooser = Add(new CanvasEnvironment());

        chooser.Show(["Local", "Production", "Staging"], heard.Add);
        Press(presses);

        Assert.Equal([expected], heard);
        Assert.Equal((false, "127.0.0.1"), (chooser.IsAlive, Platform.Preferences.GetText("ServerLocalIp")));
    }

    [Theory]
    [InlineData("Pip,<b>Oak", "Continue", "Pip")]
    [InlineData("Pip,<b>Oak", "Pip,<b>Oak,Continue", "<b>Oak")]
    [InlineData("", "New profile", "new")]
    public void A_profile_is_chosen_or_a_new_one_begun(string profiles, string presses, string expected)
    {
        var chooser = Add(new CanvasProfileSelector());

        chooser.Show(profiles.Split(',', StringSplitOptions.RemoveEmptyEntries), heard.Add, () => heard.Add("new"));
        host.Frames();
        Assert.Equal(profiles != "", chooser.Find<Label>(static label => label is { ActiveInTree: true, Text: "Continue" }) != null);
        Press(presses);

        Assert.Equal([expected], heard);
        Assert.False(chooser.IsAlive);
    }

    [Fact]
    public void The_start_goes_on_also_when_tracking_is_refused()
    {
        var window = Add(new CanvasAppTracking());
        window.Show(() => heard.Add($"asked: {Platform.Preferences.GetInt("AppTracking")}"));

        window.OnRequestAppTrackingTransparency("denied");

        Assert.Equal(["asked: 1"], heard);
        Assert.False(window.IsAlive);
    }

    public void Dispose() => host.Dispose();

    private T Add<T>(T screen) where T : Node
    {
        host.Stage.Add(screen);
        return screen;
    }

    private void Press(string buttons)
    {
        foreach (var button in buttons.Split(','))
        {
            host.Seconds(0.5f);
            host.Tap(button);
        }

        host.Frames();
    }
}
