using Engine;

namespace OrvClient.UI;

/// <summary>
/// Gives what it lies in a name by which other rooms find it: "battle", "chest 0", "card 42". The tutorial points at it, locks
/// it and hears what becomes of it, and needs to know nothing else of its room.
/// </summary>
public sealed class Landmark : Node
{
    internal Landmark(string name)
    {
        Name = name;
        IgnoresLayout = true;
        this.Sized(0, 0);
    }

    public event Action? Pressed;
    public event Action? Shown;
    public event Action? Hidden;

    /// <summary>What has the name.</summary>
    public Node Target => Parent!;

    /// <summary>A locked button shakes its head under the finger and does nothing.</summary>
    public bool IsLocked { set => (Target as ReboundButton)?.IsLocked = value; }

    /// <summary>The one that can be seen now, wherever it is.</summary>
    public static Landmark? Find(Stage stage, string name)
    {
        foreach (var root in stage.Roots)
        {
            if (root.Find<Landmark>(landmark => landmark.ActiveInTree && landmark.Name == name) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Everywhere, also those that can't be seen now.</summary>
    public static IEnumerable<Landmark> All(Stage stage)
    {
        var open = new Stack<Node>(stage.Roots);
        while (open.TryPop(out var node))
        {
            if (node is Landmark landmark)
                yield return landmark;
            foreach (var child in node.Children)
                open.Push(child);
        }
    }

    protected override void Created()
    {
        if (Target is ReboundButton button)
            button.onClick += () => Pressed?.Invoke();
    }

    protected override void Appeared() => Shown?.Invoke();

    protected override void Vanished() => Hidden?.Invoke();
}

public static class Landmarks
{
    /// <summary>Names a node; a second call renames it.</summary>
    public static T Landmark<T>(this T node, string name) where T : Node
    {
        if (node.Children.OfType<Landmark>().FirstOrDefault() is { } landmark)
            landmark.Name = name;
        else
            node.Add(new Landmark(name));
        return node;
    }
}
