using Engine;
using OrvClient.UI;

namespace Client.Tests.UI;

public class LandmarkTests
{
    [Fact]
    public void Another_room_finds_a_button_hears_it_and_can_lock_it()
    {
        var (window, pressed) = (new Node(), 0);
        var button = Kit.Gold(null).Landmark("card 17");
        button.onClick += () => pressed++;
        window.Add(button.Place(100, 100, 300, 100));
        using var screen = Opened.With(() => window);
        Assert.Null(Landmark.Find(screen.Host.Stage, "card 42"));

        button.Landmark("card 42");
        var landmark = Landmark.Find(screen.Host.Stage, "card 42")!;
        var heard = new List<string>();
        landmark.Pressed += () => heard.Add("pressed");
        landmark.Hidden += () => heard.Add("hidden");
        landmark.Shown += () => heard.Add("shown");

        screen.Host.Tap(button);
        landmark.IsLocked = true;
        screen.Host.Tap(button);
        window.Active = false;
        window.Active = true;

        Assert.Equal((button, 1), (landmark.Target, pressed));
        Assert.Equal(["pressed", "hidden", "shown"], heard);
    }
}
