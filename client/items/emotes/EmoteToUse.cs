
namespace OrvClient.UI;

/// <summary>Holds the emote that looks for its place in the deck.</summary>
public sealed class EmoteToUse : UI
{
    private readonly EmoteDisplayer emoteDisplayer = new();

    public Action? onShow;
    public Action? onHide;

    public EmoteToUse()
    {
        Active = false;
        AutoHide = new(this);
        Add(emoteDisplayer, AutoHide);
    }

    /// <summary>Takes in what else may be pressed without letting the emote go.</summary>
    public AutoHideClickOutside AutoHide { get; }

    public int EmoteId => emoteDisplayer.EmoteId;
    public EmotePrefabData? EmotePrefabData => emoteDisplayer.EmotePrefabData;

    public void Initialized(Action? shown, Action? hidden)
    {
        (onShow, onHide) = (shown, hidden);
        AutoHide.onHide += Hide;
    }

    public void Show(int emoteId, EmotePrefabData emotePrefabData)
    {
        onShow?.Invoke();
        Active = true;
        emoteDisplayer.Initialize(null, emoteId, emotePrefabData);
        emoteDisplayer.PlayIdle();
    }

    public void Hide()
    {
        onHide?.Invoke();
        Active = false;
    }
}
