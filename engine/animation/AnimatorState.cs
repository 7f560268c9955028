namespace Engine;

public sealed class AnimatorState(string name, Clip? clip, string? tag, bool loops)
{
    private readonly List<AnimatorTransition> transitions = [];

    public string Name { get; } = name;
    public string? Tag { get; } = tag;
    public Clip? Clip { get; } = clip;
    public bool Loops { get; } = loops;

    /// <summary>The parameter that says how fast the clip runs.</summary>
    public string? SpeedParameter { get; set; }

    internal IReadOnlyList<AnimatorTransition> Transitions => transitions;

    /// <summary>Taken as soon as all of its conditions hold. Of several, the first.</summary>
    public AnimatorTransition To(AnimatorState target)
    {
        transitions.Add(new(target));
        return transitions[^1];
    }
}

/// <summary>A way from one state to another. Without a condition it is taken in the next frame.</summary>
public sealed class AnimatorTransition(AnimatorState target)
{
    private readonly List<(string Name, Func<float, bool> Holds)> conditions = [];
    private float exitTime;

    internal AnimatorState Target { get; } = target;
    internal IEnumerable<string> Parameters => conditions.Select(static condition => condition.Name);

    /// <summary>A trigger or a true value.</summary>
    public AnimatorTransition When(string name) => When(name, static value => value != 0);
    public AnimatorTransition When(string name, int value) => When(name, now => now == value);

    public AnimatorTransition When(string name, Func<float, bool> holds)
    {
        conditions.Add((name, holds));
        return this;
    }

    /// <summary>Not before this share of the clip has been played.</summary>
    public AnimatorTransition After(float normalisedTime)
    {
        exitTime = normalisedTime;
        return this;
    }

    public AnimatorTransition AtEnd() => After(1);

    internal bool IsReady(Animator animator, float normalisedTime)
    {
        if (normalisedTime < exitTime)
            return false;
        foreach (var (name, holds) in conditions)
        {
            if (!holds(animator.Get(name)))
                return false;
        }

        return true;
    }
}
