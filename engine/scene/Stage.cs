using System.Collections.Concurrent;
using System.Numerics;

namespace Engine;

/// <summary>
/// Everything that runs together: the roots, the time, the routines and the work posted to the main thread. One frame
/// after the other, driven by the window or by a test.
/// </summary>
public sealed partial class Stage
{
    /// <summary>One logical view, letterboxed into any window.</summary>
    public static readonly Vector2 View = new(720, 1280);

    private readonly List<Node> roots = [];
    private readonly List<Node> walk = [];
    private readonly List<Routine> routines = [];
    private readonly List<(double Time, Action Action)> delayed = [];
    private readonly List<(double Time, TaskCompletionSource Done)> realDelays = [];
    private readonly MainThread mainThread = new();

    public Vector2 ViewSize { get; init; } = View;
    public IReadOnlyList<Node> Roots => roots;
    public Mixer Mixer { get; } = new();

    /// <summary>Game seconds since the start.</summary>
    public double Time { get; private set; }
    public double RealTime { get; private set; }

    /// <summary>Game seconds of this frame.</summary>
    public float Delta { get; private set; }
    public float RealDelta { get; private set; }

    /// <summary>How fast game time runs; 0 in a paused battle.</summary>
    public float TimeScale { get; set; } = 1;
    public long Frame { get; private set; }

    /// <summary>Continues awaited work on the thread that runs the frames.</summary>
    public SynchronizationContext MainThread => mainThread;

    /// <summary>Runs each frame after the input and the posted work, before any node: the message bus.</summary>
    public event Action? FrameBegins;

    public void Add(Node root)
    {
        roots.Add(root);
        root.EnterAsRoot(this);
    }

    /// <summary>A root has been destroyed.</summary>
    internal void Forget(Node root) => roots.Remove(root);

    /// <summary>Runs something after some game seconds.</summary>
    public void After(float seconds, Action action) => delayed.Add((Time + seconds, action));

    /// <summary>A wait for code that awaits instead of yielding, in real engine seconds.</summary>
    public Task Delay(float seconds)
    {
        var done = new TaskCompletionSource();
        realDelays.Add((RealTime + seconds, done));
        return done.Task;
    }

    /// <summary>Everything of a frame but drawing. Call EndFrame once it has been drawn.</summary>
    public void Step(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        Delta = seconds * TimeScale;
        RealTime += RealDelta;
        Time += Delta;

        SynchronizationContext.SetSynchronizationContext(mainThread);
        Mixer.Update(RealDelta);
        DispatchInput();
        mainThread.Run();
        Guard(FrameBegins);
        RunDelayed();
        StepLoading();

        Start();
        foreach (var node in walk)
        {
            if (node.ActiveInTree && node.Enabled)
                node.RunUpdate();
        }

        StepRoutines(endOfFrame: false);
        StepAnimators();

        // What has come in this frame is drawn in it, too.
        Start();
        foreach (var node in walk)
        {
            if (node.ActiveInTree && node.Enabled)
                node.RunLateUpdate();
        }

        Arrange();
    }

    public void EndFrame()
    {
        StepRoutines(endOfFrame: true);
        walk.Clear();
    }

    partial void DispatchInput();
    partial void StepLoading();
    partial void StepAnimators();
    partial void Arrange();

    internal void Run(Routine routine)
    {
        routines.Add(routine);
        routine.Step(this);
    }

    internal void StopRoutines(Node host)
    {
        for (var i = 0; i < routines.Count; i++)
        {
            if (routines[i].Host == host)
                routines[i].Stop();
        }
    }

    private void StepRoutines(bool endOfFrame)
    {
        // Those started meanwhile have had their first step already.
        var count = routines.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = routines[i];
            if (routine.IsRunning && (endOfFrame ? routine.WaitsForEndOfFrame : routine.IsReady(this)))
                routine.Step(this);
        }
        routines.RemoveAll(static routine => !routine.IsRunning);
    }

    private void RunDelayed()
    {
        for (var i = 0; i < delayed.Count; i++)
        {
            if (delayed[i].Time > Time)
                continue;
            var action = delayed[i].Action;
            delayed.RemoveAt(i--);
            Guard(action);
        }
        for (var i = 0; i < realDelays.Count; i++)
        {
            if (realDelays[i].Time > RealTime)
                continue;
            var done = realDelays[i].Done;
            realDelays.RemoveAt(i--);
            done.SetResult();
        }
    }

    private static void Guard(Action? work)
    {
        try
        {
            work?.Invoke();
        }
        catch (Exception error)
        {
            Log.Exception(error, "Work at the beginning of the frame failed.");
        }
    }

    /// <summary>Starts all new nodes, and those that they add while they start.</summary>
    private void Start()
    {
        bool isMore;
        do
        {
            isMore = false;
            Collect();
            foreach (var node in walk)
            {
                if (node.IsStarted || !node.ActiveInTree)
                    continue;
                node.RunStarted();
                isMore = true;
            }
        }
        while (isMore);
    }

    /// <summary>Lists all active nodes, parents first, so that callbacks may change the tree while it is walked.</summary>
    private void Collect()
    {
        walk.Clear();
        foreach (var root in roots)
            Collect(root);
    }

    private void Collect(Node node)
    {
        if (!node.ActiveInTree)
            return;
        walk.Add(node);
        for (var i = 0; i < node.Children.Count; i++)
            Collect(node.Children[i]);
    }
}

/// <summary>Work that other threads and awaits hand to the main thread; it runs at the beginning of a frame.</summary>
internal sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> posted = new();

    public override void Post(SendOrPostCallback d, object? state) => posted.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Current == this)
        {
            d(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Post(_ =>
        {
            d(state);
            done.Set();
        }, null);
        done.Wait();
    }

    public void Run()
    {
        // Only what is here now: work that posts itself again waits for the next frame.
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var item); count--)
        {
            try
            {
                item.Work(item.State);
            }
            catch (Exception error)
            {
                Log.Exception(error, "Posted work failed.");
            }
        }
    }
}
