/*
 * Shows an emote by id and reports presses and the end of its film. Initialize looks up the
 * record, replaces the old Emote with a new one and leaves it in its still pose; PlayMain then
 * starts the film and blocks the button. The end comes back through Emote.OnEmoteComplete to
 * OnCompleted, which frees the button before it tells the waiting callbacks. Initialize has to
 * come before PlayMain or PlayIdle, as without an emote there is nothing to play.
 */
using Engine;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>An emote in its bubble, or the empty place for one.</summary>
public class EmoteDisplayer : UI
{
    private const int None = -1;

    private readonly ReboundButton button;
    private readonly ImageHSBA image = new(Sprites.Tray) { Name = "Bubble" };
    private Emote? emoteInstance;
    private bool mute;

    // What tints an empty place.
    public SKColor colorInDeckSpriteEmpty = SKColors.White;
    public SKColor colorInBattleSpriteEmpty = SKColors.White;

    public Action<EmoteDisplayer>? onClicked;
    public Action<EmoteDisplayer>? onCompleted;

    public EmoteDisplayer()
    {
        button = new(image);
        button.onClick += () => onClicked?.Invoke(this);
        Add(button);
    }

    /// <summary>-1 for none.</summary>
    public int EmoteId { get; private set; } = None;
    public EmotePrefabData? EmotePrefabData { get; private set; }
    public bool Playing { get; private set; }

    public bool Mute
    {
        set
        {
            // Kept in a field too, so that an emote made later by Initialize starts with the same
            // setting.
            mute = value;
            if (emoteInstance != null)
                emoteInstance.mute = value;
        }
    }

    public void Initialize(Action<EmoteDisplayer>? clicked, int emoteId)
    {
        // None passes on a null record, which updates the click handler but leaves the shown emote
        // as it is. An id without a record changes nothing, not even the handler.
        if (emoteId == None)
            Initialize(clicked, emoteId, null);
        else if (ConfigExtraData.TryGetEmote(emoteId, out var emotePrefabData))
            Initialize(clicked, emoteId, emotePrefabData);
    }

    public void Initialize(Action<EmoteDisplayer>? clicked, int emoteId, EmotePrefabData? emotePrefabData)
    {
        onClicked = clicked;
        button.Touchable = clicked != null;
        // The same id again keeps the present Emote with its prepared films and its state; by then
        // the handler has already been replaced.
        if (emotePrefabData == null || emoteId == None || emoteId == EmoteId)
            return;

        // Has to precede the new values, since it resets EmoteId to None and drops callbacks that
        // wait for the old emote.
        RemoveEmote();
        (image.Sprite, image.Color) = (Sprites.Bubble, SKColors.White);
        (EmoteId, EmotePrefabData) = (emoteId, emotePrefabData);
        emoteInstance = new() { mute = mute, KeepsAspect = true };
        emoteInstance.OnEmoteComplete += OnCompleted;
        emoteInstance.SetAssets(emotePrefabData);
        emoteInstance.SetAnimIdle();
        button.Body.Add(emoteInstance.Fill(3, 3, 3, 7));
    }

    /// <summary>Makes the films ready for a place that is larger than usual.</summary>
    public void Prepare() => emoteInstance?.Prepare();

    public void PlayMain(Action<EmoteDisplayer>? completed = null, bool grayscale = false, bool addAnimIdle = true)
    {
        if (emoteInstance == null)
            return;
        button.Interactable = false;
        // Added rather than assigned: if PlayMain is called twice before the film ends, both
        // callbacks run at the one completion.
        onCompleted += completed;
        emoteInstance.SetAnimMain(grayscale);
        // With an idle film queued, completion is reported after that film, not after the main
        // one.
        if (addAnimIdle)
            emoteInstance.AddAnimIdle();
        Playing = true;
    }

    public void PlayIdle(bool grayscale = false)
    {
        emoteInstance?.SetAnimIdle(grayscale);
        // Callbacks that wait for the main film are dropped without being called.
        EndPlaying();
    }

    public void SetEmptlyDeck() => SetEmptly(colorInDeckSpriteEmpty);

    public void SetEmptlyBattle() => SetEmptly(colorInBattleSpriteEmpty);

    public void SetEmptly(SKColor color)
    {
        // Resets EmoteId to None, so the same emote can be initialized here again without being
        // taken for a repeat.
        RemoveEmote();
        EmotePrefabData = null;
        (image.Sprite, image.Color) = (Sprites.Tray, color);
    }

    public void SetButtonAnimation(bool status) => button.Animated = status;

    /// <summary>An emote that is taken away while it plays doesn't leave the button blocked.</summary>
    private void RemoveEmote()
    {
        emoteInstance?.Destroy();
        emoteInstance = null;
        EmoteId = None;
        EndPlaying();
    }

    private void OnCompleted()
    {
        // Taken before EndPlaying clears the field. Calling afterwards lets a callback start
        // PlayMain again with a new callback, which a later clearing would wipe out.
        var completed = onCompleted;
        EndPlaying();
        completed?.Invoke(this);
    }

    private void EndPlaying()
    {
        Playing = false;
        onCompleted = null;
        button.Interactable = true;
    }
}
