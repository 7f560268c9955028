using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The native window and the loop that runs a stage in it. Everything here belongs on the program's main thread.
/// </summary>
public sealed unsafe class GameWindow : IWindow, IDisposable
{
    /// <summary>After a long halt the game goes on where it was, instead of jumping.</summary>
    private const float LongestFrame = 0.1f;

    private const int PausedWaitMilliseconds = 50;
    private const int RestingFrameRate = 30;

    /// <summary>Without any input for so long, fewer frames will do.</summary>
    private const ulong SecondsUntilRest = 5;

    private readonly Stage stage;
    private readonly SDL_Window* window;
    private readonly IWindowSurface surface;
    private readonly Surroundings surroundings = new();
    private readonly DesktopNotifications notifications = new();
    private readonly SKColor ground;
    private readonly SoundCard card;
    private ulong lastFrame;
    private ulong nextFrame;
    private ulong lastInput;
    private Vector2 mouse;
    private bool isMinimised;
    private volatile bool isAskedToEnd;

    /// <param name="usesOpenGl">By itself, the window asks OpenGL to draw if there is a graphics card behind it.</param>
    /// <param name="ground">Fills the window until something is drawn there.</param>
    public GameWindow(Stage stage, string title, bool? usesOpenGl = null, SKColor ground = default)
    {
        this.stage = stage;
        this.ground = ground;
        NativeHeap.KeepMemory();
        NativeHeap.KeepPicturesApart();
        SDL_SetHint(SDL_HINT_APP_NAME, title); // Otherwise notifications bear the name of the program's file.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"); // Otherwise each touch arrives as a mouse, too.
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"); // And each press of a pen as a finger and a mouse.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"); // Otherwise the click that leads back to the window presses nothing.
        // Otherwise it looks for Wayland first, and loads ten libraries for that.
        if (OperatingSystem.IsLinux() && SDL_GetHint(SDL_HINT_VIDEO_DRIVER) == null && !Has("WAYLAND_DISPLAY") && Has("DISPLAY"))
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,wayland");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new InvalidOperationException($"No display: {SDL_GetError()}");

        var withOpenGl = !(usesOpenGl ?? HasGraphicsCard) ? null : OpenWithOpenGl(title, acceptsSoftware: usesOpenGl == true, out window);
        surface = withOpenGl as IWindowSurface ?? new ProcessorSurface(window = Open(title, 0));

        // Shown at once, so that the player sees that something happens.
        SDL_ShowWindow(window);
        surface.BackBuffer().Canvas.Clear(ground);
        surface.Present();

        card = new(stage.Mixer);
        stage.Window = this;
        stage.Paused += card.Pause;

        static bool Has(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
    }

    public int FrameRate { get; set; } = IWindow.UsualFrameRate;

    public bool MayRest { get; set; }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool KeepsAwake { get; set; }

    public float Scale => Box.Scale;

    public void StartText(Vector2 lowerLeft, Vector2 size)
    {
        var box = Box;
        var density = SDL_GetWindowPixelDensity(window);
        var corner = box.ToPixels(lowerLeft + new Vector2(0, size.Y)) / density;
        var extent = size * box.Scale / density;
        var area = new SDL_Rect { x = (int)corner.X, y = (int)corner.Y, w = (int)extent.X, h = (int)extent.Y };
        SDL_SetTextInputArea(window, &area, 0);
        SDL_StartTextInput(window);
    }

    public void StopText() => SDL_StopTextInput(window);

    public void Notify(Reminder reminder, SKImage? picture) => notifications.Show(reminder, picture);

    public void ClearNotifications() => notifications.Clear();

    /// <summary>Runs frames until the stage quits or the player closes the window.</summary>
    public void Run()
    {
        // .NET keeps these signals from SDL.
        void End(PosixSignalContext context)
        {
            context.Cancel = true;
            isAskedToEnd = true;
        }
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);

        while (!stage.HasQuit)
            RunFrame();
    }

    public void RunFrame()
    {
        ReadEvents();
        HoldScreen();
        card.Update();
        if (isAskedToEnd)
            stage.Quit();

        var now = SDL_GetTicksNS();
        if (lastFrame == 0)
            lastFrame = now;
        stage.Step(MathF.Min((now - lastFrame) / 1e9f, LongestFrame));
        lastFrame = now;
        if (!isMinimised)
        {
            Paint();
            surface.Present();
        }
        stage.EndFrame();

        // Drawing may not wait for the display's refresh, so the loop sleeps. Times are counted from frame to frame: a sleep that
        // takes too long doesn't add up, and nothing has to spin until the very moment.
        var isResting = MayRest && surface is ProcessorSurface && now - lastInput > SecondsUntilRest * 1_000_000_000;
        nextFrame = Math.Max(nextFrame + 1_000_000_000 / (ulong)Math.Max(1, isResting ? RestingFrameRate : FrameRate), now);
        var end = SDL_GetTicksNS();
        if (nextFrame <= end || isMinimised)
            return;

        // Input ends the rest at once.
        if (isResting)
            SDL_WaitEventTimeout(null, (int)((nextFrame - end) / 1_000_000));
        else
            SDL_DelayNS(nextFrame - end);
    }

    /// <summary>What the player sees, in the window's pixels.</summary>
    public SKBitmap Capture()
    {
        Paint();
        using var image = surface.BackBuffer().Snapshot();
        return SKBitmap.FromImage(image);
    }

    public void Dispose()
    {
        stage.Window = new NoWindow();
        stage.Paused -= card.Pause;
        card.Dispose();
        surroundings.Dispose();
        surface.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private Letterbox Box
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return Letterbox.Fit(stage.ViewSize, Math.Max(1, width), Math.Max(1, height));
        }
    }

    /// <summary>Linux names its cards in files. Where there is none, finding out through OpenGL costs 300 ms.</summary>
    private static bool HasGraphicsCard =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl") || File.Exists("/dev/dxg");

    private GlSurface? OpenWithOpenGl(string title, bool acceptsSoftware, out SDL_Window* opened)
    {
        GlSurface.Request();
        opened = null;
        try
        {
            opened = Open(title, SDL_WindowFlags.SDL_WINDOW_OPENGL);
            var drawn = new GlSurface(opened);
            if (!drawn.IsSoftware || acceptsSoftware)
                return drawn;
            drawn.Dispose();
        }
        catch (InvalidOperationException error) when (!acceptsSoftware)
        {
            Log.Info($"The processor draws, because OpenGL doesn't: {error.Message}");
        }
        SDL_DestroyWindow(opened);
        return null;
    }

    private SDL_Window* Open(string title, SDL_WindowFlags flags)
    {
        var (width, height) = FirstSize(stage.ViewSize);
        var opened = SDL_CreateWindow(title, width, height, flags
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (opened == null)
            throw new InvalidOperationException($"No window: {SDL_GetError()}");
        SDL_SetWindowMinimumSize(opened, 180, 320); // Nobody can play in a smaller one.
        return opened;
    }

    /// <summary>The view in its own size, or as high as fits on the screen.</summary>
    private static (int Width, int Height) FirstSize(Vector2 view)
    {
        SDL_Rect screen;
        var display = SDL_GetPrimaryDisplay();
        SDL_GetDisplayUsableBounds(display, &screen);
        var height = MathF.Floor(MathF.Min(view.Y * SDL_GetDisplayContentScale(display), screen.h * 0.9f));
        // Rather too wide than too narrow by a part of a pixel, which would show as a line above and below.
        return ((int)MathF.Ceiling(height * view.X / view.Y), (int)height);
    }

    private void Paint()
    {
        var canvas = surface.BackBuffer().Canvas;
        canvas.Clear(ground);
        canvas.Save();
        canvas.SetMatrix(Box.Matrix);
        canvas.ClipRect(new(0, 0, stage.ViewSize.X, stage.ViewSize.Y));
        stage.Draw(canvas);
        canvas.Restore();
        surroundings.Draw(canvas, canvas.DeviceClipBounds.Size, Box.Pixels, stage.Scenery, stage.Dimness, stage.RealTime);
    }

    /// <summary>A game that nobody sees lets the screen sleep and lock itself.</summary>
    private void HoldScreen()
    {
        // The desktop hears of both through one line: this would wait behind a notification that isn't answered.
        var isHeld = KeepsAwake && !isMinimised;
        if (isHeld != SDL_ScreenSaverEnabled() || notifications.AreWaiting)
            return;
        if (isHeld)
            SDL_DisableScreenSaver();
        else
            SDL_EnableScreenSaver();
    }

    private void ReadEvents()
    {
        // Minimised, the game still hears its server, about 20 times a second.
        if (isMinimised)
            SDL_WaitEventTimeout(null, PausedWaitMilliseconds);
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Read(e);
    }

    private void Read(in SDL_Event e)
    {
        var input = stage.Input;
        if (e.Type is >= SDL_EventType.SDL_EVENT_KEY_DOWN and <= SDL_EventType.SDL_EVENT_FINGER_CANCELED)
            lastInput = SDL_GetTicksNS();
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                isAskedToEnd = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            // Wayland tells no more than this of a minimised window. Elsewhere, a covered one still sounds.
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED when SDL_GetCurrentVideoDriver() == "wayland":
                stage.Pause(isMinimised = true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                stage.Pause(isMinimised = false);
                break;
            case SDL_EventType.SDL_EVENT_NOTIFICATION_ACTION_INVOKED:
                SDL_RestoreWindow(window);
                SDL_RaiseWindow(window);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // If the mouse button is released over another window, no event comes.
                input.Pointer(0, PointerPhases.Cancel, mouse);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                stage.Return();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                mouse = FromWindow(e.motion.x, e.motion.y);
                input.Pointer(0, PointerPhases.Move, mouse);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == 1:
                mouse = FromWindow(e.button.x, e.button.y);
                input.Pointer(0, e.button.down ? PointerPhases.Down : PointerPhases.Up, mouse);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Wheel(mouse, new(e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Touch(e, PointerPhases.Down);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Touch(e, PointerPhases.Move);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Touch(e, PointerPhases.Up);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(e, PointerPhases.Cancel);
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !e.adevice.recording:
                card.Add(e.adevice.which);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                input.Key(KeyOf(e.key.key), ModifiersOf(e.key.mod), e.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Text(e.text.GetText() ?? "");
                break;
        }
    }

    // The mouse comes in the window's units, the view lies in pixels.
    private Vector2 FromWindow(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window);
        return Box.ToView(x * density, y * density);
    }

    // Fingers come as shares of the window. Pointer 0 is the mouse.
    private void Touch(in SDL_Event e, PointerPhases phase)
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        stage.Input.Pointer((long)e.tfinger.fingerID + 1, phase, Box.ToView(e.tfinger.x * width, e.tfinger.y * height));
    }

    private static Keys KeyOf(SDL_Keycode key) => key switch
    {
        // The back key of phones means the same.
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Keys.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Keys.Enter,
        SDL_Keycode.SDLK_TAB => Keys.Tab,
        SDL_Keycode.SDLK_BACKSPACE => Keys.Backspace,
        SDL_Keycode.SDLK_DELETE => Keys.Delete,
        SDL_Keycode.SDLK_LEFT => Keys.Left,
        SDL_Keycode.SDLK_RIGHT => Keys.Right,
        SDL_Keycode.SDLK_UP => Keys.Up,
        SDL_Keycode.SDLK_DOWN => Keys.Down,
        SDL_Keycode.SDLK_HOME => Keys.Home,
        SDL_Keycode.SDLK_END => Keys.End,
        SDL_Keycode.SDLK_PAGEUP => Keys.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Keys.PageDown,
        SDL_Keycode.SDLK_A => Keys.A,
        SDL_Keycode.SDLK_C => Keys.C,
        SDL_Keycode.SDLK_V => Keys.V,
        SDL_Keycode.SDLK_X => Keys.X,
        SDL_Keycode.SDLK_Z => Keys.Z,
        _ => Keys.Other,
    };

    private static KeyModifiers ModifiersOf(SDL_Keymod mod)
    {
        var command = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        return ((mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0)
            | ((mod & command) != 0 ? KeyModifiers.Command : 0)
            | ((mod & SDL_Keymod.SDL_KMOD_ALT) != 0 ? KeyModifiers.Alt : 0);
    }
}
