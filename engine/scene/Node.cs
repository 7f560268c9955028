namespace Engine;

/// <summary>
/// The only scene class: buttons, pictures, texts, windows, managers and unit views are nodes.
/// </summary>
public partial class Node
{
    private readonly List<Node> children = [];
    private bool active = true;
    private bool entered;
    private List<Action>? releases;

    /// <summary>For logs and tests; the type's name by default.</summary>
    public string Name { get => field ?? GetType().Name; set; }

    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;

    /// <summary>The stage this node stands on; null while it is outside of a tree.</summary>
    public Stage? StageOrNull { get; private set; }
    public Stage Stage => StageOrNull ?? throw new InvalidOperationException($"{Path} stands on no stage.");

    /// <summary>False switches the node off with all below it; then they cost nothing.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || !IsAlive)
                return;
            active = value;
            StartsHidden = false;
            if (!value)
                Leave();
            else if (Parent?.ActiveInTree ?? StageOrNull != null)
                Enter();
            Parent?.ChildrenChanged();
        }
    }

    /// <summary>Created with its parent but switched off at once, so that it can hear the message that shows it.</summary>
    public bool StartsHidden { get; set; }

    /// <summary>This node and all above it are active, on a stage.</summary>
    public bool ActiveInTree => entered;

    /// <summary>Is updated and answers the pointer.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Is drawn, with all below it.</summary>
    public bool Visible { get; set; } = true;

    /// <summary>A root that stays when another scene is loaded.</summary>
    public bool SurvivesScenes { get; set; }

    /// <summary>False as soon as the node or one above it has been destroyed.</summary>
    public bool IsAlive { get; private set; } = true;

    internal bool IsCreated { get; private set; }
    internal bool IsStarted { get; set; }

    /// <summary>Where the node stands, for logs: "Stage/Menu/CanvasExit".</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    public void Add(params ReadOnlySpan<Node> nodes)
    {
        foreach (var node in nodes)
            Insert(children.Count, node);
    }

    /// <summary>Puts a node under this one, and takes it from where it was. With keepPlace it stays where it is on the screen.</summary>
    public void Insert(int index, Node node, bool keepPlace = false)
    {
        if (!node.IsAlive || !IsAlive)
            throw new InvalidOperationException($"{node.Path} can't be put under {Path}: one of them is destroyed.");
        for (var above = this; above != null; above = above.Parent)
        {
            if (above == node)
                throw new InvalidOperationException($"{node.Path} can't be put under itself.");
        }

        var place = keepPlace ? node.Place() : default;
        if (node.Parent == this)
        {
            children.Remove(node);
            children.Insert(Math.Min(index, children.Count), node);
            ChildrenChanged();
            return;
        }

        var wasEntered = node.entered;
        if (node.Parent == null)
            node.StageOrNull?.Forget(node);
        else
            node.Parent.Detach(node);
        if (wasEntered && !entered)
            node.Leave();

        children.Insert(Math.Min(index, children.Count), node);
        node.Parent = this;
        node.SetStage(StageOrNull);
        node.Dirty();
        if (keepPlace)
            node.Restore(place);
        ChildrenChanged();
        if (entered && !node.entered)
            node.EnterFirst();
    }

    /// <summary>Takes a node out without destroying it.</summary>
    public void Remove(Node node)
    {
        if (node.Parent != this)
            return;
        node.Leave();
        Detach(node);
        node.SetStage(null);
        node.Dirty();
    }

    private void Detach(Node node)
    {
        children.Remove(node);
        node.Parent = null;
        ChildrenChanged();
    }

    /// <summary>Puts this node in front of its siblings.</summary>
    public void ToFront() => Parent?.Insert(Parent.children.Count, this);

    /// <summary>Puts this node behind its siblings.</summary>
    public void ToBack() => Parent?.Insert(0, this);

    public int Index => Parent?.children.IndexOf(this) ?? 0;

    /// <summary>Gone at once for everybody: it leaves its parent and reads as not alive, its children too.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            return;
        Leave();
        Parent?.Detach(this);
        StageOrNull?.Forget(this);
        Bury();
    }

    /// <summary>Destroys the node after some game seconds.</summary>
    public void Destroy(float seconds) => Stage.After(seconds, Destroy);

    public void Clear()
    {
        for (var i = children.Count - 1; i >= 0; i--)
            children[i].Destroy();
    }

    /// <summary>Takes back what the node has told others about itself, once it is destroyed.</summary>
    public void WhenDestroyed(Action release)
    {
        if (!IsAlive)
            throw new InvalidOperationException($"{Path} is destroyed already.");
        (releases ??= []).Add(release);
    }

    private void Bury()
    {
        IsAlive = false;
        for (var i = children.Count - 1; i >= 0; i--)
            children[i].Bury();
        if (IsCreated)
            Guard(Destroyed, nameof(Destroyed));
        foreach (var release in releases ?? [])
            Guard(release, nameof(WhenDestroyed));
        releases = null;
        Free();
        StageOrNull = null;
    }

    /// <summary>The first of this type below this node, in drawing order.</summary>
    public T? Find<T>(Func<T, bool>? match = null) where T : Node
    {
        foreach (var child in children)
        {
            if (child is T found && (match == null || match(found)))
                return found;
            if (child.Find(match) is { } below)
                return below;
        }
        return null;
    }

    /// <summary>Itself or the nearest node above it of this type.</summary>
    public T? Above<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
        {
            if (node is T found)
                return found;
        }

        return null;
    }

    /// <summary>Whether this is the given node or somewhere below it.</summary>
    public bool IsUnder(Node node)
    {
        for (var above = this; above != null; above = above.Parent)
        {
            if (above == node)
                return true;
        }

        return false;
    }

    /// <summary>Once, synchronously, the first time the node is active in the tree: parents first.</summary>
    protected virtual void Created() { }

    /// <summary>Once, before its first frame.</summary>
    protected virtual void Started() { }

    /// <summary>Whenever the node becomes active in the tree.</summary>
    protected virtual void Appeared() { }

    /// <summary>Whenever it stops being so.</summary>
    protected virtual void Vanished() { }

    /// <summary>Only after Created.</summary>
    protected virtual void Destroyed() { }

    /// <summary>Every frame while active and enabled.</summary>
    protected virtual void Update() { }

    /// <summary>Every frame, after all updates, routines and animators.</summary>
    protected virtual void LateUpdate() { }

    /// <summary>A child came, went, moved or changed its activity. Layout groups listen.</summary>
    protected virtual void ChildrenChanged() { }

    /// <summary>Tells the parent's layout that this node would like another size.</summary>
    protected void PreferredSizeChanged() => Parent?.ChildrenChanged();

    /// <summary>Frees what the node holds outside of managed memory; runs also when it was never created.</summary>
    protected virtual void Free() { }

    internal void RunStarted()
    {
        IsStarted = true;
        Guard(Started, nameof(Started));
    }

    // Written out, because passing a callback to Guard makes garbage in every frame.
    internal void RunUpdate()
    {
        try
        {
            Update();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{Path} failed in Update.");
        }
    }

    internal void RunLateUpdate()
    {
        try
        {
            LateUpdate();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{Path} failed in LateUpdate.");
        }
    }

    /// <summary>A fault in one node is logged with its path and stops nobody else.</summary>
    private void Guard(Action callback, string name)
    {
        try
        {
            callback();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{Path} failed in {name}.");
        }
    }

    internal void EnterAsRoot(Stage stage)
    {
        SetStage(stage);
        EnterFirst();
    }

    private void EnterFirst()
    {
        if (!StartsHidden)
        {
            if (active)
                Enter();
            return;
        }

        StartsHidden = false;
        Create();
        active = false;
    }

    private void Enter()
    {
        if (entered)
            return;
        entered = true;
        CreateSelf();
        if (!entered)
            return; // It switched itself off while it was created.
        Guard(Appeared, nameof(Appeared));
        for (var i = 0; i < children.Count && entered; i++)
        {
            if (!children[i].entered)
                children[i].EnterFirst();
        }
    }

    /// <summary>Creates the node and its active children without letting them appear.</summary>
    private void Create()
    {
        CreateSelf();
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (child.active)
                child.Create();
        }
    }

    private void CreateSelf()
    {
        if (IsCreated)
            return;
        IsCreated = true;
        Guard(Created, nameof(Created));
    }

    private void Leave()
    {
        if (!entered)
            return;
        entered = false;
        StageOrNull?.StopRoutines(this);
        ResetPlayers();
        for (var i = children.Count - 1; i >= 0; i--)
            children[i].Leave();
        Guard(Vanished, nameof(Vanished));
    }

    private void SetStage(Stage? stage)
    {
        if (StageOrNull == stage)
            return;
        StageOrNull = stage;
        foreach (var child in children)
            child.SetStage(stage);
    }
}
