using Engine;

namespace OrvClient.UI;

/// <summary>Hides something when the player presses elsewhere, or the back key. It lives in what it hides.</summary>
public sealed class AutoHideClickOutside(params Node[] rectTransformsToCheck) : Node
{
    /// <summary>How fast a finger has to move to hide it with <see cref="forceHideOnDrag"/>, in views a second.</summary>
    private const float FastDrag = 0.2f;

    private static readonly List<AutoHideClickOutside> shown = [];

    private long appeared;

    public readonly List<Node> rectTransformsToCheck = [.. rectTransformsToCheck];
    public readonly List<Node> gameObjectsToHide = [];
    public readonly List<Node> gameObjectsToShow = [];

    /// <summary>Hides when something inside is pressed instead.</summary>
    public bool inverseTouchValidation;
    public bool forceHideOnDrag;
    public Action? onHide;

    /// <summary>Hides what has come last of all that lies in this window, or over the screen without one.</summary>
    /// <returns>False when there is nothing.</returns>
    public static bool HideLast(Node? window)
    {
        if (shown.FindLast(one => window == null || one.IsUnder(window)) is not { } last)
            return false;
        last.Hide();
        return true;
    }

    protected override void Appeared()
    {
        appeared = Stage.Frame;
        shown.Add(this);
    }

    protected override void Vanished() => shown.Remove(this);

    protected override void Update()
    {
        // A quick tap that opened this is no press elsewhere.
        if (appeared == Stage.Frame)
            return;
        var hides = false;
        foreach (var touch in Stage.Pointers.Touches)
        {
            if (touch.Began && !touch.IsLate)
                hides = rectTransformsToCheck.Exists(node => node.ActiveInTree && node.Contains(touch.Position)) == inverseTouchValidation;
            var speed = touch.Delta / Stage.ViewSize / Math.Max(Stage.RealDelta, 0.001f);
            hides |= forceHideOnDrag && (Math.Abs(speed.X) >= FastDrag || Math.Abs(speed.Y) >= FastDrag);
        }

        if (hides)
            Hide();
    }

    private void Hide()
    {
        onHide?.Invoke();
        foreach (var node in gameObjectsToHide)
            node.Active = false;
        foreach (var node in gameObjectsToShow)
            node.Active = true;
    }
}
