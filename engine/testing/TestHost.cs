using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Runs a scene without a display, sixty frames a second of its own time, and plays the player. While it lives, its thread
/// is the stage's main thread: pump frames instead of awaiting. What goes wrong in a node is thrown by the frame.
/// </summary>
public sealed class TestHost : IDisposable
{
    public const float FrameSeconds = 1 / 60f;

    private readonly SynchronizationContext? contextBefore = SynchronizationContext.Current;
    private readonly int thread = Environment.CurrentManagedThreadId;
    private readonly List<string> errors = [];

    public TestHost(params ReadOnlySpan<Node> roots)
    {
        Log.Written += Listen;
        SynchronizationContext.SetSynchronizationContext(Stage.MainThread);
        foreach (var root in roots)
            Stage.Add(root);
        Frames();
    }

    public Stage Stage { get; } = new();

    /// <summary>Keeps errors in Errors instead of throwing them.</summary>
    public bool AllowsErrors { get; set; }
    public IReadOnlyList<string> Errors => errors;

    /// <summary>
    /// Opens a page of the gallery, plays with all of it like a child, and throws when something fails or nothing is
    /// seen. Every room tries its pages with it.
    /// </summary>
    public static void Try(GalleryPage page)
    {
        using var host = new TestHost(page.Build());
        using (var first = host.Picture(0.25f))
        using (var pixels = first.PeekPixels())
        {
            if (pixels.GetPixelSpan<int>().ToArray().Distinct().Count() < 3)
                throw new InvalidOperationException($"The page {page.Name} shows nothing.");
        }

        var view = host.Stage.ViewSize;
        for (var y = 40; y < view.Y; y += 80)
        {
            for (var x = 40; x < view.X; x += 160)
                host.Tap(x, y);
            host.Type("é");
            host.Drag(view.X / 2, y, y % 160 == 40 ? 40 : view.X / 2, view.Y - y, seconds: 0.1f);
        }
        host.Key(Keys.Escape);
        host.Seconds(1);
        using var last = host.Picture(0.25f);
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        // Nodes may have told others about themselves, as on the message bus.
        while (Stage.Roots.Count > 0)
            Stage.Roots[^1].Destroy();
        SynchronizationContext.SetSynchronizationContext(contextBefore);
    }

    public void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            Stage.Step(FrameSeconds);
            Stage.EndFrame();
            if (errors.Count > 0 && !AllowsErrors)
                throw new InvalidOperationException(string.Join(Environment.NewLine, errors));
        }
    }

    public void Seconds(float seconds) => Frames((int)MathF.Ceiling(seconds / FrameSeconds));

    /// <summary>
    /// Pumps frames until something is so. Each takes a millisecond, in which other threads can do their part.
    /// </summary>
    /// <param name="seconds">How long it may take at most, on the stage and in the world: far longer than ever on a busy machine.</param>
    /// <param name="awaited">Told when it never comes; otherwise the condition itself.</param>
    public void Until(Func<bool> condition, float seconds = 120, [CallerArgumentExpression(nameof(condition))] string awaited = "")
    {
        var (start, stageStart) = (Stopwatch.GetTimestamp(), Stage.RealTime);
        while (!condition())
        {
            if (Stage.RealTime - stageStart > seconds && Stopwatch.GetElapsedTime(start).TotalSeconds > seconds)
                throw new TimeoutException($"Waited {seconds} s in vain for {awaited}. The stage shows:{Environment.NewLine}{Tree()}");
            Frames();
            Thread.Sleep(1);
        }
    }

    /// <summary>Does something as long as a condition holds, which may take a hundred times.</summary>
    /// <param name="held">Told when it holds for ever; otherwise the condition itself.</param>
    public void While(Func<bool> condition, Action act, [CallerArgumentExpression(nameof(condition))] string held = "")
    {
        for (var times = 0; condition(); times++)
        {
            if (times == 100)
                throw new TimeoutException($"This never ends: {held}. The stage shows:{Environment.NewLine}{Tree()}");
            act();
        }
    }

    /// <summary>
    /// Pumps frames until what is seen has come, and hardly anything moves for a second. Some pages never rest, such as a
    /// battle: they are left after a while.
    /// </summary>
    public void Rest(float seconds = 6)
    {
        const float Glance = 0.25f;
        var end = Stage.RealTime + seconds;
        var before = Look();
        for (var quiet = 0; quiet < 4 && Stage.RealTime < end;)
        {
            for (var passed = 0f; passed < Glance; passed += FrameSeconds)
            {
                Frames();
                // Other threads do their part: they compute battles and bake pictures.
                Thread.Sleep(4);
            }

            var now = Look();
            var moved = 0;
            for (var i = 0; i < now.Length; i++)
            {
                if (Math.Abs(now[i] - before[i]) > 12)
                    moved++;
            }

            quiet = moved < now.Length / 50 ? quiet + 1 : 0;
            before = now;
        }

        byte[] Look()
        {
            using var picture = Picture(0.25f);
            using var pixels = picture.PeekPixels();
            return pixels.GetPixelSpan<byte>().ToArray();
        }
    }

    /// <summary>The first node that shows this text, has this name or ends this path: "CanvasExit/ReboundButton".</summary>
    public Node Find(string name) => Find<Node>(
        node => node is Label label && label.Text == name || node.Path == name || node.Path.EndsWith($"/{name}", StringComparison.Ordinal), name);

    /// <param name="wanted">Told when there is none; otherwise the condition itself.</param>
    public T Find<T>(Func<T, bool>? match = null, [CallerArgumentExpression(nameof(match))] string wanted = "any") where T : Node
    {
        foreach (var root in Stage.Roots)
        {
            if (Find(root, match) is { } found)
                return found;
        }

        throw new InvalidOperationException($"No {typeof(T).Name} ({wanted}) can be seen. The stage shows:{Environment.NewLine}{Tree()}");
    }

    public void Tap(string name) => Tap(Find(name));

    /// <summary>Taps the middle of a node, and complains when something else lies there.</summary>
    public void Tap(Node node)
    {
        Press(Middle(node));
        var pressed = Stage.Pointers.Touches[^1].Pressed;
        if (pressed == null || !pressed.IsUnder(node) && !node.IsUnder(pressed))
            throw new InvalidOperationException($"{node.Path} can't be tapped: {pressed?.Path ?? "nothing"} is there.");
        Release(Middle(node));
    }

    /// <summary>Taps a place by the measures of a drawn screen, like Node.Place.</summary>
    public void Tap(float x, float y)
    {
        Press(Drawn(x, y));
        Release(Drawn(x, y));
    }

    /// <summary>Drags from the middle of a node, y downward, and lets go at full speed.</summary>
    public void Drag(Node node, float x, float y, float seconds = 0.2f)
    {
        var from = Middle(node);
        Drag(from, from + new Vector2(x, -y), seconds);
    }

    public void Drag(float fromX, float fromY, float toX, float toY, float seconds = 0.2f) =>
        Drag(Drawn(fromX, fromY), Drawn(toX, toY), seconds);

    public void Press(Vector2 place, long finger = 1) => Report(finger, PointerPhases.Down, place);
    public void Move(Vector2 place, long finger = 1) => Report(finger, PointerPhases.Move, place);
    public void Release(Vector2 place, long finger = 1) => Report(finger, PointerPhases.Up, place);

    /// <summary>Turns the mouse wheel over a node; lines are positive away from the player.</summary>
    public void Wheel(Node node, float lines)
    {
        Stage.Input.Wheel(Middle(node), new(0, lines));
        Frames();
    }

    public void Type(string text)
    {
        Stage.Input.Text(text);
        Frames();
    }

    public void Key(Keys key, KeyModifiers modifiers = KeyModifiers.None)
    {
        Stage.Input.Key(key, modifiers, isRepeat: false);
        Frames();
    }

    /// <summary>All active nodes, one a line, with their places on the drawn screen.</summary>
    public string Tree()
    {
        var text = new StringBuilder();
        foreach (var root in Stage.Roots)
            Write(text, root, 0);
        return text.ToString();
    }

    /// <summary>What a window of this scale would show.</summary>
    public SKImage Picture(float scale = 1)
    {
        var size = Stage.ViewSize * scale;
        using var surface = SKSurface.Create(new SKImageInfo((int)size.X, (int)size.Y));
        surface.Canvas.Clear(SKColors.Black);
        surface.Canvas.Scale(scale);
        Stage.Draw(surface.Canvas);
        return surface.Snapshot();
    }

    public void Save(string file)
    {
        using var picture = Picture();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    private void Drag(Vector2 from, Vector2 to, float seconds)
    {
        Press(from);
        var steps = (int)MathF.Ceiling(seconds / FrameSeconds);
        for (var i = 1; i <= steps; i++)
            Move(Vector2.Lerp(from, to, (float)i / steps));
        Release(to);
    }

    private void Report(long finger, PointerPhases phase, Vector2 place)
    {
        Stage.Input.Pointer(finger, phase, place);
        Frames();
    }

    private Vector2 Drawn(float x, float y) => new(x, Stage.ViewSize.Y - y);

    private static Vector2 Middle(Node node) => node.ToView(node.Size / 2);

    private static T? Find<T>(Node node, Func<T, bool>? match) where T : Node
    {
        if (!node.ActiveInTree || !node.Visible)
            return null;
        if (node is T found && (match == null || match(found)))
            return found;
        foreach (var child in node.Children)
        {
            if (Find(child, match) is { } below)
                return below;
        }

        return null;
    }

    private void Write(StringBuilder text, Node node, int depth)
    {
        if (!node.ActiveInTree)
            return;
        var corner = node.Corners.UpperLeft;
        text.AppendLine($"{new string(' ', depth * 2)}{node.Name} ({corner.X:0}, {Stage.ViewSize.Y - corner.Y:0}, {node.Width:0}, {node.Height:0}){(node.Visible ? "" : " invisible")}");
        foreach (var child in node.Children)
            Write(text, child, depth + 1);
    }

    // Tests run beside each other and share the log.
    private void Listen(Log.Levels level, string text)
    {
        if (level == Log.Levels.Error && Environment.CurrentManagedThreadId == thread)
            errors.Add(text);
    }
}
