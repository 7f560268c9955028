namespace Engine;

/// <summary>
/// A small state machine that plays clips, built in code:
/// <code>
/// var animator = new Animator(this);
/// var chest = animator.AddLayer();
/// var closed = chest.Add("Closed", clipClosed);
/// var shake = chest.Add("Shake", clipShake, tag: "Chest Shake");
/// closed.To(shake).When("Tap");
/// shake.To(closed).AtEnd();
/// </code>
/// Each layer begins in its first state. Deactivating the node resets states and parameters.
/// </summary>
public sealed class Animator(Node host) : Player(host)
{
    private readonly List<AnimatorLayer> layers = [];
    private readonly Dictionary<string, float> values = [];
    private readonly HashSet<string> triggers = [];
    private readonly List<string> usedTriggers = [];

    /// <summary>A state was entered, also when it was played anew. By its tag others know what it means.</summary>
    public event Action<AnimatorState>? Entered;
    public event Action<AnimatorState>? Exited;

    /// <summary>Layers are evaluated in order; what a later one moves wins.</summary>
    public AnimatorLayer AddLayer()
    {
        layers.Add(new(this));
        return layers[^1];
    }

    /// <summary>The same number for a name on every machine and in every run.</summary>
    public static int Hash(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    public void SetBool(string name, bool value) => values[name] = value ? 1 : 0;
    public void SetInteger(string name, int value) => values[name] = value;
    public void SetFloat(string name, float value) => values[name] = value;

    /// <summary>Stays set until a transition uses it. All layers see it in that frame.</summary>
    public void SetTrigger(string name)
    {
        triggers.Add(name);
        // Set again while a transition uses it, it counts for the next one.
        usedTriggers.Remove(name);
    }

    public void ResetTrigger(string name) => triggers.Remove(name);

    public float Get(string name) => triggers.Contains(name) ? 1 : values.GetValueOrDefault(name);

    /// <summary>Goes to a state at once, also to the present one, from a share of its clip on.</summary>
    public void Play(string state, int layer = 0, float normalisedTime = 0) => layers[layer].Play(state, normalisedTime);

    internal void Use(string name)
    {
        if (triggers.Contains(name))
            usedTriggers.Add(name);
    }

    internal void RaiseEntered(AnimatorState state) => Entered?.Invoke(state);
    internal void RaiseExited(AnimatorState state) => Exited?.Invoke(state);

    internal override void Reset()
    {
        foreach (var layer in layers)
            layer.Reset();
        values.Clear();
        triggers.Clear();
    }

    private protected override void Advance(float seconds)
    {
        foreach (var layer in layers)
        {
            if (Host.ActiveInTree)
                layer.Advance(seconds);
        }

        foreach (var name in usedTriggers)
            triggers.Remove(name);
        usedTriggers.Clear();
    }
}
