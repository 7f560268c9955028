using System.Diagnostics;
using System.Numerics;
using Desktop;
using Engine;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using SDL;
using Simulation.Messages;
using static SDL.SDL3;

namespace Bench;

/// <summary>
/// What each page of the gallery costs the main thread: to be opened once more, to take over a new state of the player, and
/// to be scrolled. The graphics driver does nothing.
/// </summary>
internal static unsafe class ScreensBench
{
    private const int Updates = 20;
    private const int Frames = 90;
    public const float FrameSeconds = 1 / 60f;

    /// <param name="names">Parts of the names of pages; all when there are none.</param>
    public static void Run(string[] names) => OnSurface(surface =>
    {
        var pages = Rooms.Pages.Where(static page => page.Chapter != "Battle").ToArray();
        // What runs for the first time is compiled then, and general pictures are baked: that isn't this screen's doing.
        foreach (var page in pages)
            Measure(page, surface);
        Console.WriteLine($"{"milliseconds",-34}{"built",8}{"updated",9}{"scrolled",10}{"slowest",9}{"bytes a frame",15}{"nudged",9}");
        foreach (var page in pages)
        {
            if (names.Length == 0 || Array.Exists(names, name => page.Name.Contains(name, StringComparison.OrdinalIgnoreCase)))
                Print(page, Measure(page, surface));
        }

        if (names.Length == 0 || Array.Exists(names, static name => "Clan chat".Contains(name, StringComparison.OrdinalIgnoreCase)))
            MeasureTalk(Array.Find(pages, static page => page.Name == "Clan chat")!, surface);
    });

    /// <summary>A clan that talks a lot: what one more message costs, from the bus to the end of its frame.</summary>
    private static void MeasureTalk(GalleryPage page, GlSurface surface)
    {
        const int rows = 100;
        Singleton.Init();
        MessageManager.Initialize();
        ConfigData.config.ClanMaxChatMessages = rows;
        var stage = new Stage();
        stage.Add(page.Build());
        Frame(stage, surface);
        var members = SampleGame.Current.ClanData!.Members;
        var times = new double[rows];
        for (var i = 0; i < 2 * rows; i++)
        {
            // Never the same player twice: each message is a row of its own.
            var who = members[i % members.Count].Profile;
            var message = new ClanServiceMessage
            {
                Type = ClanServiceMessage.Types.ClanMessageTypes.Chat,
                Chat = new Chat { PlayerId = who.PlayerId, PlayerName = who.Name, Avatar = who.Avatar, TeamColor = who.TeamColor, Text = $"Message {i}, and a few more words", DateTime = (uint)i },
            };
            var time = Time(() =>
            {
                MessageManager.SendMessage(MessageTypes.Chat, message, now: true);
                Frame(stage, surface);
            });
            if (i >= rows)
                times[i - rows] = time;
            // It glides into its place.
            for (var frame = 0; frame < 30; frame++)
                Frame(stage, surface);
        }

        while (stage.Roots.Count > 0)
            stage.Roots[^1].Destroy();
        Array.Sort(times);
        Console.WriteLine($"A live message among {rows} rows: {times[rows / 2]:0.00}, slowest {times[^1]:0.00}");
    }

    /// <summary>Loads the game's content and gives a surface for which the driver does nothing.</summary>
    public static void OnSurface(Action<GlSurface> measure)
    {
        GalleryProgram.LoadContent();
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, Environment.GetEnvironmentVariable("DISPLAY") == null ? "offscreen" : null);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new InvalidOperationException($"No OpenGL here: {SDL_GetError()}");
        GlSurface.Request();
        var window = SDL_CreateWindow("Bench", 720, 1280, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        using (var surface = new GlSurface(window, FrameBench.WithoutDrawing))
        {
            SDL_GL_SetSwapInterval(0);
            measure(surface);
        }

        SDL_DestroyWindow(window);
    }

    private static void Print(GalleryPage page, Costs costs) => Console.WriteLine(
        $"{$"{page.Chapter}: {page.Name}",-34}{costs.Built,8:0.0}{costs.Updated,9:0.00}{(costs.Scrolls ? $"{costs.Scrolled:0.00}" : "-"),10}{costs.Slowest,9:0.00}{costs.Bytes,15:n0}{(costs.Scrolls ? $"{costs.Nudged:n0}" : "-"),9}");

    private static Costs Measure(GalleryPage page, GlSurface surface)
    {
        Singleton.Init();
        MessageManager.Initialize();
        var stage = new Stage();
        var built = Time(() =>
        {
            stage.Add(page.Build());
            Frame(stage, surface);
        });
        // Windows open, and pictures that are baked aside arrive.
        for (var i = 0; i < 60; i++)
            Frame(stage, surface);

        var updates = new double[Updates];
        for (var i = 0; i < Updates; i++)
        {
            updates[i] = Time(() =>
            {
                MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
                Frame(stage, surface);
            });
        }

        // A screen that doesn't scroll is measured as it stands.
        var view = stage.Roots.Select(static root => Scrolled(root)).FirstOrDefault(static found => found != null);
        var frames = new double[Frames];
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var way = (float)i / (Frames - 1);
            var start = Stopwatch.GetTimestamp();
            if (view != null)
                view.NormalizedPosition = view.Vertical ? new(0, 1 - way) : new(way, 1);
            Frame(stage, surface);
            frames[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        bytes = (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames;
        var nudged = view == null ? 0 : Nudge(view, stage, surface);
        while (stage.Roots.Count > 0)
            stage.Roots[^1].Destroy();
        Array.Sort(updates);
        Array.Sort(frames);
        return new(built, updates[Updates / 2], view != null, frames[Frames / 2], frames[^1], bytes, nudged);
    }

    /// <summary>Bytes a frame while nothing new comes into view.</summary>
    private static long Nudge(ScrollView view, Stage stage, GlSurface surface)
    {
        var (place, way) = (view.Content.AnchoredPosition, view.Vertical ? new Vector2(0, 1) : new Vector2(1, 0));
        var bytes = 0L;
        for (var i = 0; i < 2 * Frames; i++)
        {
            // There and back once, before it counts.
            if (i == Frames)
                bytes = GC.GetAllocatedBytesForCurrentThread();
            view.Content.AnchoredPosition = place + way * (i % 8);
            Frame(stage, surface);
        }

        return (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames;
    }

    private static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public static void Frame(Stage stage, GlSurface surface)
    {
        stage.Step(FrameSeconds);
        var canvas = surface.BackBuffer().Canvas;
        canvas.Clear();
        stage.Draw(canvas);
        surface.Present();
        stage.EndFrame();
    }

    /// <summary>The first view whose content is longer than itself.</summary>
    private static ScrollView? Scrolled(Node node)
    {
        if (!node.ActiveInTree)
            return null;
        if (node is ScrollView view && (view.Vertical ? view.Content.Height > view.Viewport.Height + 1 : view.Content.Width > view.Viewport.Width + 1))
            return view;
        return node.Children.Select(Scrolled).FirstOrDefault(static found => found != null);
    }

    private readonly record struct Costs(double Built, double Updated, bool Scrolls, double Scrolled, double Slowest, long Bytes, long Nudged);
}
