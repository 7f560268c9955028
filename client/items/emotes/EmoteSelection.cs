using System.Numerics;
using Engine;
using Language;

namespace OrvClient.UI;

/// <summary>Opens beside an emote, plays it and offers to use it.</summary>
public sealed class EmoteSelection : UI
{
    /// <summary>It stands out beyond the sides, and stays in sight, too.</summary>
    private const float Outline = 6;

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
        AnchoredPosition += offSet;
        StayInside();
        Active = true;
        emoteDisplayer.Initialize(null, emoteDisplayerClicked.EmoteId, emoteDisplayerClicked.EmotePrefabData);
        emoteDisplayer.PlayMain();
        this.Pop(0.6f);
        onShow?.Invoke();
    }

    public void Hide() => Active = false;

    /// <summary>Never beyond the sides, nor below the end of what it lies in. A short list ends above the end of its view.</summary>
    private void StayInside()
    {
        var room = Parent!.Size / 2 - Size / 2 - new Vector2(Outline);
        var end = Parent.Height / 2 - Math.Max(Parent.Height, Above<ScrollView>()?.Viewport.Height ?? 0);
        var place = AnchoredPosition;
        place.X = Math.Clamp(place.X, -Math.Max(room.X, 0), Math.Max(room.X, 0));
        place.Y = Math.Max(place.Y, end + Height / 2 + Outline);
        AnchoredPosition = place;
    }
}
