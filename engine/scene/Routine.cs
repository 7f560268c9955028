using System.Collections;

namespace Engine;

/// <summary>What a routine waits for, beside null (the next frame), a Task and another Routine.</summary>
public readonly record struct Wait
{
    internal enum Kinds { EndOfFrame, Seconds, RealSeconds }

    internal Kinds Kind { get; private init; }
    internal float Time { get; private init; }

    /// <summary>Until this frame has been drawn.</summary>
    public static Wait EndOfFrame => new() { Kind = Kinds.EndOfFrame };

    /// <summary>Game seconds: they stand still while the game is paused.</summary>
    public static Wait Seconds(float seconds) => new() { Kind = Kinds.Seconds, Time = seconds };

    public static Wait RealSeconds(float seconds) => new() { Kind = Kinds.RealSeconds, Time = seconds };
}

/// <summary>An iterator at work on a node; the handle that stops it.</summary>
public sealed class Routine
{
    private readonly IEnumerator steps;
    private object? awaited;
    private Routine? nested;
    private double until;
    private long steppedFrame;
    private bool stepping;

    internal Routine(Node host, IEnumerator steps)
    {
        Host = host;
        this.steps = steps;
    }

    public bool IsRunning { get; private set; } = true;
    internal Node Host { get; }
    internal bool WaitsForEndOfFrame => awaited is Wait { Kind: Wait.Kinds.EndOfFrame };

    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        nested?.Stop();
        // An iterator can't be disposed while it runs: one that stops itself is disposed after its step.
        if (!stepping)
            (steps as IDisposable)?.Dispose();
    }

    internal bool IsReady(Stage stage) => awaited switch
    {
        null => stage.Frame > steppedFrame,
        Wait { Kind: Wait.Kinds.Seconds } => stage.Time >= until,
        Wait { Kind: Wait.Kinds.RealSeconds } => stage.RealTime >= until,
        Wait => false,
        Task task => task.IsCompleted,
        Routine other => !other.IsRunning,
        _ => throw new InvalidOperationException($"{Host.Path} waits for a {awaited.GetType()}, which no routine can."),
    };

    internal void Step(Stage stage)
    {
        stepping = true;
        steppedFrame = stage.Frame;
        try
        {
            if (awaited is Task { IsFaulted: true } task)
                throw task.Exception.GetBaseException();
            if (!steps.MoveNext())
                IsRunning = false;
            // It may have been stopped by its own step.
            else if (IsRunning)
                Await(stage, steps.Current);
        }
        catch (Exception error)
        {
            IsRunning = false;
            Log.Exception(error, $"{Host.Path} failed in a routine.");
        }
        stepping = false;
        if (!IsRunning)
            (steps as IDisposable)?.Dispose();
    }

    private void Await(Stage stage, object? next)
    {
        nested = next is IEnumerator inner ? Host.Run(inner) : null;
        awaited = nested ?? next;
        until = awaited switch
        {
            Wait { Kind: Wait.Kinds.Seconds } wait => stage.Time + wait.Time,
            Wait { Kind: Wait.Kinds.RealSeconds } wait => stage.RealTime + wait.Time,
            _ => 0,
        };
    }
}
