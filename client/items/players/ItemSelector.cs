using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Wears a mark until the player has looked at it.</summary>
public interface IMarked
{
    bool IsNew { get; set; }
}

/// <summary>
/// Lets the player choose one of what is owned; below it stands what can still be won. What has arrived since the last time
/// is marked as new until the selector closes.
/// </summary>
public abstract class ItemSelector<TDisplayer> : Column where TDisplayer : Node, IMarked
{
    private const int InRow = 4;
    private const float Gap = 12;

    private readonly FlowLayoutGroup availableContainer = Container();
    private readonly FlowLayoutGroup unavailableContainer = Container();
    private readonly ImageHSBA selector = new(Sprites.Row(Palette.Gold)) { Name = "Chosen" };
    private readonly Dictionary<int, TDisplayer> displayers = [];
    private int owned;

    /// <summary>Also shows what the player doesn't have yet.</summary>
    public bool showNotAvailable = true;

    /// <summary>The chosen type; -1 before any is.</summary>
    public int selectedIndex = -1;

    public Action<int>? onSelected;

    protected ItemSelector()
    {
        Spacing = 16;
        Padding = new(14, 18, 14, 18);
        Add(availableContainer, unavailableContainer);
    }

    /// <summary>Something in here is still marked as new.</summary>
    public bool AnyNew => displayers.Values.Any(static displayer => displayer.IsNew);

    public void Init(IReadOnlyCollection<int> inventory)
    {
        foreach (var type in AllTypes())
        {
            var isOwned = inventory.Contains(type);
            if (!displayers.TryGetValue(type, out var displayer))
            {
                if (!isOwned && (!showNotAvailable || !IsUnlockable(type)))
                    continue;
                displayers[type] = displayer = Create();
                Show(displayer, type, isOwned, isNew: isOwned && IsNew(type));
            }
            else if (isOwned && displayer.Parent == unavailableContainer)
            {
                Show(displayer, type, isOwned: true, isNew: true);
            }

            var container = isOwned ? availableContainer : unavailableContainer;
            if (displayer.Parent != container)
                container.Add(displayer);
        }

        unavailableContainer.Active = unavailableContainer.Children.Count > 0;
        owned = inventory.Count;
        Measure();
    }

    public void Close()
    {
        foreach (var displayer in displayers.Values)
            displayer.IsNew = false;
        SetViewed();
    }

    /// <returns>True when something has arrived since the last time.</returns>
    protected bool Select(int type, IReadOnlyCollection<int> inventory)
    {
        var hasMore = owned > 0 && owned < inventory.Count;
        Init(inventory);
        if (displayers.TryGetValue(type, out var displayer))
            Mark(displayer, type);
        return hasMore;
    }

    /// <summary>Chooses it, or tells where it can be got.</summary>
    protected void Press(TDisplayer displayer, int type, bool isOwned)
    {
        if (!isOwned)
        {
            displayer.Refuse(WhereToGet(type));
            return;
        }

        Singleton.Instance.SoundPlayer.PlayGenericButton();
        Mark(displayer, type);
        onSelected?.Invoke(type);
    }

    protected abstract IEnumerable<int> AllTypes();
    protected abstract TDisplayer Create();
    protected abstract void Show(TDisplayer displayer, int type, bool isOwned, bool isNew);
    protected abstract Words WhereToGet(int type);
    protected abstract bool IsNew(int type);
    protected abstract void SetViewed();

    protected virtual bool IsUnlockable(int type) => true;

    protected override void Resized()
    {
        base.Resized();
        Measure();
    }

    private void Mark(TDisplayer displayer, int type)
    {
        selectedIndex = type;
        displayer.IsNew = false;
        displayer.Insert(0, selector.Fill(-6, -6, -6, -6));
    }

    private void Measure()
    {
        var size = (InnerWidth - Gap * (InRow - 1)) / InRow - 0.1f;
        foreach (var displayer in displayers.Values)
            displayer.Sized(size, size);
    }

    private static FlowLayoutGroup Container() => new() { SpacingX = Gap, SpacingY = Gap, FitsHeight = true };
}
