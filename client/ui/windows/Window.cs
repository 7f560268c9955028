using System.Globalization;
using Engine;

namespace OrvClient.UI;

/// <summary>
/// A popup in the stack of windows: the last one opened is in front, takes the back key, and uncovers the one below when
/// it closes.
/// </summary>
public class Window : PopUp
{
    private const int MIN_SORTING_ORDER = Layers.Windows;
    private const int Step = 10;

    private static readonly List<Window> windowHistory = [];
    private static readonly Queue<Window> exclusiveWindows = [];
    private static readonly HashSet<Node> blockers = [];
    private static bool isHeldBack;

    private readonly List<SubCanvasOrderer> layers = [];

    /// <summary>
    /// Whether the back key closes windows. It doesn't while anybody blocks it, see <see cref="Block"/>.
    /// </summary>
    public static new bool Enabled
    {
        get
        {
            blockers.RemoveWhere(static owner => !owner.ActiveInTree);
            return blockers.Count == 0;
        }
    }

    /// <summary>The window in front; none when all are closed.</summary>
    public static Window? Current => windowHistory.FindLast(static window => window.IsAlive);

    /// <summary>Some window has the whole screen for itself. Those that grow over a fog leave what is behind it in sight.</summary>
    public static bool IsScreenCovered => windowHistory.Exists(static window => window.ActiveInTree && !window.executeAnimation);

    /// <summary>When it opens again over another window, closing that one uncovers it once more.</summary>
    protected virtual bool StaysBelow => false;

    /// <summary>Another window lies under this one.</summary>
    protected static bool HasHistory => windowHistory.Count > 1;

    public bool IsOpen => windowHistory.Contains(this);

    /// <summary>Switches the back key off, until the owner releases it or is hidden.</summary>
    public static void Block(Node owner) => blockers.Add(owner);

    public static void Release(Node owner) => blockers.Remove(owner);

    /// <summary>Opens the window in front of all others.</summary>
    /// <param name="hideCurrent">Hides the window that was in front until this one closes.</param>
    /// <param name="exclusive">Waits until no other window is open, and the loading screen has gone.</param>
    /// <returns>False when it waits.</returns>
    public virtual bool Show(bool hideCurrent = false, bool exclusive = false)
    {
        DropDestroyed($"[Show({hideCurrent}, {exclusive})] Se intento ocultar una ventana que es null. currentWindow: {{0}}; newWindow: {Name}");
        if (exclusive && !IsOpen && (isHeldBack || windowHistory.Count > 0))
        {
            if (!exclusiveWindows.Contains(this))
                exclusiveWindows.Enqueue(this);
            return false;
        }

        if (hideCurrent && !IsOpen && windowHistory.Count > 0)
            windowHistory[^1].Active = false;

        // One that is open already comes to the front.
        if (!StaysBelow || Current == this)
            windowHistory.Remove(this);
        windowHistory.Add(this);
        // Set first, so that what opens with the window can stand in front of it.
        ToFrontOrder();
        ShowPopUp();
        return true;
    }

    /// <summary>Brings a covered window back to the front.</summary>
    public virtual void Restore()
    {
        ToFrontOrder();
        Active = true;
    }

    public override void Hide()
    {
        DropDestroyed($"[RemoveFromHistory] Se intento restaurar una ventana que es null. currentWindow: {Name}; restoreWindow: {{0}}");
        var wasInFront = Current == this;
        var place = windowHistory.LastIndexOf(this);
        var wasOpen = place >= 0;
        if (wasOpen)
            windowHistory.RemoveAt(place);
        if (wasInFront)
            Current?.Restore();
        base.Hide();

        if (wasOpen)
            ShowWaiting();
    }

    /// <summary>Puts a window that is made when it is needed over the whole scene in which its maker stands.</summary>
    public void AddOver(Node maker)
    {
        var scene = maker;
        while (scene.Parent != null)
            scene = scene.Parent;
        scene.Add(this);
    }

    /// <summary>
    /// The back key: closes the window in front, or what lies over it and goes with a press beside it, too. It asks with
    /// <paramref name="show"/> when there is neither.
    /// </summary>
    public static void CloseWindow(Func<bool, bool, bool>? show = null)
    {
        if (!Enabled || AutoHideClickOutside.HideLast(Current))
            return;
        if (Front is { closeOnClickOutside: true } and not Window)
            Front.Hide();
        else if (Current is { } window)
            window.Hide();
        else
            show?.Invoke(false, false);
    }

    /// <summary>
    /// Puts all windows away at once, without <see cref="Hide"/>. A window that holds something releases it in Vanished.
    /// </summary>
    /// <param name="but">Goes by itself.</param>
    public static void CloseAll(Window? but = null)
    {
        while (windowHistory.Count > 0)
        {
            var window = windowHistory[^1];
            windowHistory.RemoveAt(windowHistory.Count - 1);
            if (window != but)
                window.Vanish();
        }
    }

    /// <summary>Forgets which windows are open or wait: their scene goes.</summary>
    public static void CleanHistory()
    {
        windowHistory.Clear();
        exclusiveWindows.Clear();
        isHeldBack = false;
    }

    /// <summary>
    /// Lets exclusive windows wait behind the loading screen, until <see cref="LetIn"/>. Of those that a battle overtakes
    /// nobody has seen anything, so their news come again.
    /// </summary>
    public static void HoldBack() => isHeldBack = true;

    /// <summary>Ends the wait, also when the player asks for one of these windows before it is over.</summary>
    public static void LetIn()
    {
        isHeldBack = false;
        ShowWaiting();
    }

    internal void Attach(SubCanvasOrderer layer)
    {
        layers.Add(layer);
        layer.SortingLayerModifier(Order ?? MIN_SORTING_ORDER);
    }

    internal void Detach(SubCanvasOrderer layer) => layers.Remove(layer);

    private static void ShowWaiting()
    {
        while (!isHeldBack && windowHistory.Count == 0 && exclusiveWindows.TryDequeue(out var next))
        {
            if (next.IsAlive)
                next.Show(false, true);
        }
    }

    /// <summary>The last window stands above the one before it, which keeps its order when others below it close.</summary>
    private void ToFrontOrder()
    {
        var order = (windowHistory.SkipLast(1).LastOrDefault()?.Order ?? MIN_SORTING_ORDER) + Step;
        Order = order;
        foreach (var layer in layers)
            layer.SortingLayerModifier(order);
    }

    /// <summary>Windows that went with their parent while they were open.</summary>
    private static void DropDestroyed(string warning)
    {
        foreach (var window in windowHistory.FindAll(static window => !window.IsAlive))
        {
            Log.Warning(string.Format(CultureInfo.InvariantCulture, warning, window.Name));
            windowHistory.Remove(window);
        }
    }
}
