using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Tests;

/// <summary>The real window, on a virtual screen where there is no other.</summary>
public sealed unsafe class GameWindowTests
{
    private sealed class Listener : Node, IPointerDown, IPointerUp, IWheel
    {
        public List<string> Heard { get; } = [];

        public void OnPointerDown(PointerEvent e) => Heard.Add($"down {e.Id} {Place(e)}");
        public void OnPointerUp(PointerEvent e) => Heard.Add($"up {e.Id} {Place(e)}");
        public void OnWheel(PointerEvent e) => Heard.Add($"wheel {e.Wheel.Y}");

        private static string Place(PointerEvent e) => $"{e.Position.X:0} {e.Position.Y:0}";
    }

    /// <summary>Elsewhere than on Linux, notifications are shown on the real one.</summary>
    private static readonly SlowDesktop? desktop = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libdbus-1.so.3", out _) ? new() : null;

    static GameWindowTests()
    {
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") == null && Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") == null)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
    }

    [Fact]
    public void Reports_what_the_player_does()
    {
        var listener = new Listener { Touchable = true };
        using var canvas = new Canvas(listener);
        using var window = Open(canvas.Stage);
        window.RunFrame();
        using var shown = window.Capture();
        var (left, top) = ((shown.Width - 720 * window.Scale) / 2, (shown.Height - 1280 * window.Scale) / 2);
        float X(float x) => left + x * window.Scale;
        float Y(float y) => top + y * window.Scale;

        Push(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true, x = X(360), y = Y(320) } });
        Push(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, button = 1, x = X(180), y = Y(320) } });
        Push(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 3, down = true } });
        Push(new() { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = -2 } });
        Push(new() { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, fingerID = (SDL_FingerID)7, x = 0.5f, y = 0.5f } });
        Push(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true, x = X(360), y = Y(320) } });
        Push(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } });
        window.RunFrame();
        Assert.Equal(["down 0 360 960", "up 0 180 960", "wheel -2", "down 8 360 640", "down 0 360 960", "up 0 360 960"], listener.Heard);

        var pauses = new List<bool>();
        canvas.Stage.Paused += pauses.Add;
        window.KeepsAwake = true;
        Push(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED } });
        window.RunFrame();
        Assert.True(SDL_ScreenSaverEnabled());
        Push(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_RESTORED } });
        window.RunFrame();
        Assert.False(SDL_ScreenSaverEnabled());
        Assert.Equal([true, false], pauses);

        window.Clipboard = "añ日";
        Assert.Equal("añ日", window.Clipboard);

        Push(new() { type = (uint)SDL_EventType.SDL_EVENT_QUIT });
        window.Run();
        Assert.True(canvas.Stage.HasQuit);
    }

    [Fact]
    public void Notifications_hold_up_nobody_and_go_when_the_player_is_back()
    {
        using var window = Open(new Stage());
        using var picture = Texture.Bake(64, 64, static canvas => canvas.Clear(SKColors.Gold));

        window.Notify(new(0, default, "¡Test!", "It goes again at once.") { Action = "Open" }, picture.Image);
        window.Notify(new(1, default, "Late", "Nobody is told this."), null);
        var first = desktop?.Hear();
        window.ClearNotifications();
        window.RunFrame();
        if (first == null)
            return;

        Assert.Contains("¡Test!", first.Text, StringComparison.Ordinal);
        desktop!.Answer(first, id: 7);
        var last = desktop.Hear();
        Assert.Equal(("CloseNotification", 7), (last.Name, BitConverter.ToInt32(last.Body)));
    }

    [Fact]
    public void A_sound_card_is_heard_once_it_is_plugged_in_and_tells_nothing_of_a_minimised_game()
    {
        // A file takes the place of the device. It can't be opened as long as its folder isn't there.
        var folder = Directory.CreateTempSubdirectory("sound");
        var heard = Path.Combine(folder.FullName, "device", "heard");
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk");
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, heard);
        try
        {
            var stage = new Stage();
            using var window = Open(stage);
            new SoundSource(stage.Mixer, stage.Mixer.Music) { Clip = new([.. Enumerable.Repeat(0.5f, 1000)]), Loops = true }.Play();
            for (var i = 0; i < 10; i++)
                window.RunFrame();

            folder.CreateSubdirectory("device");
            Push(new() { adevice = new() { type = SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED, which = SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK } });
            Until(() => File.Exists(heard) && Samples().Any(static sample => sample > 0));

            stage.Pause(true);
            new SoundSource(stage.Mixer, stage.Mixer.Effects).PlayOnce(new([.. Enumerable.Repeat(-1f, 1000)]));
            for (var i = 0; i < 10; i++)
                window.RunFrame();
            stage.Pause(false);
            var before = Samples().Length;
            Until(() => Samples().Length > before + Sound.Rate / 4);
            Assert.DoesNotContain(Samples(), static sample => sample < 0);

            void Until(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
            {
                window.RunFrame();
                return condition();
            }, TimeSpan.FromSeconds(20)));

            float[] Samples() => MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(heard)).ToArray();
        }
        finally
        {
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
            folder.Delete(recursive: true);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Shows_what_tests_see_without_a_display(bool usesOpenGl)
    {
        var stage = new Stage();
        using var window = Open(stage, usesOpenGl);
        foreach (var page in EnginePages.All)
        {
            var root = page.Build();
            stage.Add(root);
            for (var i = 0; i < 10; i++)
                window.RunFrame();

            using var shown = window.Capture();
            using var expected = new SKBitmap(shown.Width, shown.Height);
            using var plain = new SKCanvas(expected);
            var scale = window.Scale;
            plain.Clear(SKColors.Black);
            plain.Translate((shown.Width - 720 * scale) / 2, (shown.Height - 1280 * scale) / 2);
            plain.Scale(scale);
            stage.Draw(plain);
            if (Difference(shown, expected) > 0.005)
            {
                TestContext.Current.AddAttachment("shown.png", shown.Encode(SKEncodedImageFormat.Png, 100).ToArray());
                TestContext.Current.AddAttachment("expected.png", expected.Encode(SKEncodedImageFormat.Png, 100).ToArray());
                Assert.Fail($"{page.Name} differs by {Difference(shown, expected):p2}.");
            }
            root.Destroy();
        }
    }

    private static GameWindow Open(Stage stage, bool? usesOpenGl = null)
    {
        try
        {
            return new(stage, "Test", usesOpenGl);
        }
        catch (InvalidOperationException error)
        {
            Assert.Skip($"The window can't be tested here: {error.Message}");
            throw;
        }
    }

    private static void Push(SDL_Event e) => SDL_PushEvent(&e);

    /// <summary>The mean difference of a colour, 0 to 1.</summary>
    private static double Difference(SKBitmap a, SKBitmap b)
    {
        var (left, right) = (a.Pixels, b.Pixels);
        return left.Zip(right, (x, y) => Math.Abs(x.Red - y.Red) + Math.Abs(x.Green - y.Green) + Math.Abs(x.Blue - y.Blue)).Average() / 3 / 255;
    }
}
