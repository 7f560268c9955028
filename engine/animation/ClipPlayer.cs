namespace Engine;

/// <summary>Plays one clip after another on a node. While the node is inactive, it stands still.</summary>
public sealed class ClipPlayer(Node host) : Player(host)
{
    private readonly Playhead playhead = new();
    private (Clip Clip, bool Loops)? next;

    /// <summary>A clip has come to its end, or to one of its ends if it loops.</summary>
    public event Action<Clip>? Completed;

    /// <summary>What plays now, or has played last.</summary>
    public Clip? Clip => playhead.Clip;
    public bool IsPlaying { get; private set; }

    /// <summary>Starts a clip from its beginning and forgets the others. It shows at once.</summary>
    public void Play(Clip clip, bool loops = false)
    {
        next = null;
        IsPlaying = true;
        playhead.Start(clip, loops);
    }

    /// <summary>Plays a clip when the present one is at its end. There is room for one.</summary>
    public void Queue(Clip clip, bool loops = false)
    {
        if (IsPlaying)
            next = (clip, loops);
        else
            Play(clip, loops);
    }

    /// <summary>Leaves everything where it is.</summary>
    public void Stop()
    {
        next = null;
        IsPlaying = false;
    }

    private protected override void Advance(float seconds)
    {
        if (!IsPlaying || !playhead.Advance(seconds))
            return;
        var ended = playhead.Clip!;
        if (next is { } queued)
            Play(queued.Clip, queued.Loops);
        else
            IsPlaying = playhead.Loops;
        Completed?.Invoke(ended);
    }
}
