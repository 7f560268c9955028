/*
 * Places a small panel by the pressed emote and plays a copy of it in a displayer of its own.
 * Initialize wires the use button and the click outside to Hide, and Show then copies the id and
 * record from the pressed displayer. Confirming hands the panel's own displayer to onClicked, not
 * the one that was pressed.
 */
using System.Numerics;
using Engine;
using Language;

namespace OrvClient.UI;

/// <summary>Opens beside an emote, plays it and offers to use it.</summary>
public sealed class EmoteSelection : UI
{
    private readonly EmoteDisplayer emoteDisplayer = new();
    private readonly BlockButton buttonUse = Kit.Confirm(Words.Use);
    private readonly AutoHideClickOutside autoHide;
    private bool initialized;

    /// <summary>From the emote that was pressed.</summary>
    public Vector2 offSet;
    public Action<EmoteDisplayer>? onClicked;
    public Action? onShow;

    public EmoteSelection()
    {
        Active = false;
        Touchable = true;
        autoHide = new(this);
        this.Sized(200, 270);
        Add(new ImageHSBA(Sprites.Paper), emoteDisplayer.Place(20, 16, 160, 150), buttonUse.Place(16, 176, 168, 80), autoHide);
    }

    public int EmoteId => emoteDisplayer.EmoteId;
    public EmotePrefabData? EmotePrefabData => emoteDisplayer.EmotePrefabData;

    public void Initialize(Action<EmoteDisplayer> clicked, Action? shown = null)
    {
        if (initialized)
            return;
        // A second call is ignored; otherwise the handlers would pile up and one press would use
        // the emote twice.
        initialized = true;
        onClicked += clicked;
        onShow = shown;
        buttonUse.onClick += () =>
        {
            onClicked?.Invoke(emoteDisplayer);
            Hide();
        };
        autoHide.onHide += Hide;
    }

    public void Show(EmoteDisplayer emoteDisplayerClicked)
    {
        Position = emoteDisplayerClicked.Position;
        // The offset counts from the position just copied, and StayInside comes last because the
        // offset may push the panel over the edge.
        AnchoredPosition += offSet;
        this.StayInside();
        Active = true;
        // No click handler, so the inner emote can't be pressed. For the same emote as last time
        // the instance is kept, and PlayMain restarts it.
        emoteDisplayer.Initialize(null, emoteDisplayerClicked.EmoteId, emoteDisplayerClicked.EmotePrefabData);
        emoteDisplayer.PlayMain();
        this.Pop(0.6f);
        onShow?.Invoke();
    }

    public void Hide() => Active = false;
}
