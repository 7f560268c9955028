namespace Engine;

/// <summary>One of the things that an animator does at the same time: the chest, and the card that flies out of it.</summary>
public sealed class AnimatorLayer(Animator animator)
{
    private readonly List<AnimatorState> states = [];
    private readonly Playhead playhead = new();

    public AnimatorState? Current { get; private set; }

    /// <summary>Stands for every state of the layer: its transitions are tried first.</summary>
    public AnimatorState Any { get; } = new("Any", null, null, false);

    /// <param name="clip">What moves meanwhile; a state may also just be.</param>
    /// <param name="tag">What the state means to those who watch the animator.</param>
    public AnimatorState Add(string name, Clip? clip = null, string? tag = null, bool loops = false)
    {
        states.Add(new(name, clip, tag, loops));
        return states[^1];
    }

    internal void Play(string name, float normalisedTime) =>
        Enter(states.Find(state => state.Name == name) ?? throw new ArgumentException($"{animator.Host.Path} has no state {name}."), normalisedTime);

    internal void Advance(float seconds)
    {
        if (Current == null)
        {
            if (states.Count == 0)
                return;
            Enter(states[0]);
        }
        else
        {
            var speed = Current.SpeedParameter == null ? 1 : animator.Get(Current.SpeedParameter);
            playhead.Advance(seconds * speed);
        }

        // An event may have deactivated everything.
        if (Current != null && (Ready(Any) ?? Ready(Current)) is { } transition)
        {
            foreach (var name in transition.Parameters)
                animator.Use(name);
            Enter(transition.Target);
        }
    }

    internal void Reset()
    {
        playhead.Start(null, loops: false);
        Current = null;
    }

    private AnimatorTransition? Ready(AnimatorState from)
    {
        foreach (var transition in from.Transitions)
        {
            if ((from != Any || transition.Target != Current) && transition.IsReady(animator, playhead.Normalised))
                return transition;
        }

        return null;
    }

    private void Enter(AnimatorState state, float normalisedTime = 0)
    {
        var left = Current;
        Current = state;
        playhead.Start(state.Clip, state.Loops, normalisedTime);
        if (left != null)
            animator.RaiseExited(left);
        // A listener may have gone to another state.
        if (Current == state)
            animator.RaiseEntered(state);
    }
}
