using System.Numerics;
using Engine;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// The button of the whole game. It sinks and shrinks within the frame in which it is pressed and springs back when it is
/// let go, also while the game is paused. What moves with it belongs into its <see cref="Body"/>.
/// </summary>
public class ReboundButton : UI, IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    private const float Finger = 80;

    private bool interactable = true;
    private bool initialized;
    private bool isPointerDown;
    private bool isPointerUp;
    private float deltaPressed;
    private float deltaReleased;
    private Sprite? initialSprite;
    private ColorShift initialGraphicColor;
    private SKColor initialTextColor;
    private Vector2 initialLocalScale = Vector2.One;
    private Vector2 pressedScale = Vector2.One;
    private Vector2 measuredSize;

    /// <summary>What is shown while the finger is down; the normal picture without one.</summary>
    public Sprite? spriteButtonPressed;
    public Sprite? spriteButtonDisable;

    /// <summary>The part that shrinks under the finger.</summary>
    public Node? targetScale;
    public Action? onClick;

    /// <summary>The player pressed the button while it was disabled: time to tell why.</summary>
    public Action? onClickDisabled;

    public ReboundButton(params ReadOnlySpan<Node> parts)
    {
        TouchSize = Finger;
        targetScale = Body;
        Body.Add(parts);
        Add(Body);
    }

    public enum State
    {
        Normal = 0,
        Pressed = 1,
        Released = 2,
        Disabled = 3,
    }

    /// <summary>Holds everything that is seen of the button.</summary>
    public Node Body { get; } = new() { Name = "Body" };

    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            OnSetProperty();
        }
    }

    /// <summary>Gives way under the finger.</summary>
    public bool Animated { get; set; } = true;

    /// <summary>What <see cref="Animated"/> was when the button was initialised, for screens that switch it off for a while.</summary>
    public bool AnimatedInitialValue { get; private set; }

    /// <summary>Moves when it is clicked, but calls nothing.</summary>
    public bool BlockAction { get; set; }

    /// <summary>The same for the tutorial, when it wants another button to be pressed; see <see cref="Landmark"/>.</summary>
    public bool IsLocked { get; set; }

    /// <summary>Whether it takes quick taps that began on what lay there before. Off where something is paid or begins.</summary>
    public bool TakesHaste { get; set; } = true;

    /// <summary>Makes the usual click of the game. Switch it off for a button with a sound of its own.</summary>
    public bool HasSound { get; set; } = true;

    public ImageHSBA? TargetGraphic { get; set; }
    public Label? TmpText { get; set; }
    public ReboundButtonSettings Settings { get => field ??= ConfigExtraData.ReboundButtonSettings; set; }

    public bool IsPressed => ActiveInTree && Enabled && interactable && isPointerDown;

    protected State CurrentState { get; private set; }

    public void Initialize(bool forceInitialize = false)
    {
        if (initialized && !forceInitialize)
            return;
        SetColorValues();
        SetScaleValues();
        AnimatedInitialValue = Animated;
        initialized = true;
        OnSetProperty();
    }

    /// <summary>Gives the button another look, whatever state it is in.</summary>
    public void SetSprites(Sprite normal, Sprite? pressed = null, Sprite? disabled = null)
    {
        initialSprite = normal;
        (spriteButtonPressed, spriteButtonDisable) = (pressed, disabled);
        if (initialized)
            OnSetProperty();
        else if (TargetGraphic != null)
            TargetGraphic.Sprite = normal;
    }

    /// <summary>The same for the colour of the text.</summary>
    public void SetTextColor(SKColor color)
    {
        initialTextColor = color;
        if (TmpText != null && interactable)
            TmpText.Color = color;
    }

    /// <summary>Makes the present look the normal one. Needed after the picture or its colour has been changed.</summary>
    public void SetColorValues()
    {
        if (TargetGraphic != null)
            (initialSprite, initialGraphicColor) = (TargetGraphic.Sprite, TargetGraphic.Shift);
        if (TmpText != null)
            initialTextColor = TmpText.Color;
    }

    /// <summary>Measures how far the button shrinks. It does so by itself when its size has changed.</summary>
    public void SetScaleValues()
    {
        if (targetScale == null)
            return;
        initialLocalScale = targetScale.Scale;
        Measure();
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (!interactable || !initialized)
            return;
        isPointerDown = true;
        isPointerUp = false;
        if (targetScale != null && targetScale.Size != measuredSize)
            Measure();
        DoStateTransition(State.Pressed);
    }

    public void OnPointerUp(PointerEvent e) => OnPointerExit(e);

    public void OnPointerExit(PointerEvent e)
    {
        if (isPointerUp || !interactable || !initialized || !isPointerDown)
            return;
        isPointerDown = false;
        SetNormalState();
        CurrentState = State.Normal;
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!initialized)
            return;
        if (!interactable)
        {
            onClickDisabled?.Invoke();
            return;
        }

        isPointerDown = false;
        isPointerUp = true;
        DoStateTransition(State.Released);
        if (IsLocked)
        {
            Body.Refuse();
            return;
        }

        if (HasSound)
            Singleton.Instance.SoundPlayer.PlayGenericButton();
        if (!BlockAction)
            onClick?.Invoke();
    }

    protected override void Created() => Initialize();

    protected override void Appeared() => ResetScale();

    /// <summary>A button that is hidden doesn't hear that the finger leaves it.</summary>
    protected override void Vanished()
    {
        isPointerDown = isPointerUp = false;
        OnSetProperty();
    }

    protected override void Update()
    {
        switch (CurrentState)
        {
            case State.Pressed:
                deltaPressed = Advance(deltaPressed, Settings.pressedAnimationDuration);
                Squeeze(initialLocalScale, pressedScale, Settings.pressedCurve(deltaPressed));
                break;

            case State.Released when deltaReleased >= 1 || Settings.releasedAnimationDuration <= 0:
                isPointerUp = false;
                ResetScale();
                break;

            case State.Released:
                deltaReleased = Advance(deltaReleased, Settings.releasedAnimationDuration);
                Squeeze(pressedScale, initialLocalScale, Settings.releasedCurve(deltaReleased));
                break;
        }
    }

    protected virtual void OnSetProperty()
    {
        if (interactable)
        {
            DoStateTransition(isPointerDown ? State.Pressed : isPointerUp ? State.Released : State.Normal);
            return;
        }

        isPointerDown = isPointerUp = false;
        deltaPressed = deltaReleased = 0;
        DoStateTransition(State.Disabled);
    }

    protected virtual void SetNormalState()
    {
        if (interactable)
            ShowNormalLook();
        ResetScale();
    }

    protected virtual void SetPressedState()
    {
        ShowNormalLook();
        if (TargetGraphic != null && spriteButtonPressed != null)
            TargetGraphic.Sprite = spriteButtonPressed;
    }

    protected virtual void SetReleasedState() => ShowNormalLook();

    protected virtual void SetDisableState()
    {
        if (targetScale != null)
            targetScale.Scale = initialLocalScale;
        if (TargetGraphic != null)
        {
            TargetGraphic.Sprite = spriteButtonDisable ?? TargetGraphic.Sprite;
            TargetGraphic.Shift = Settings.disabledCustomColor.hsbShift;
        }

        if (TmpText != null)
            TmpText.Color = Settings.textDisableColor;
    }

    protected virtual void ResetScale()
    {
        CurrentState = interactable ? State.Normal : State.Disabled;
        if (targetScale != null && initialized)
            targetScale.Scale = initialLocalScale;
    }

    private void Measure()
    {
        measuredSize = targetScale!.Size;
        var size = Math.Clamp(Math.Max(measuredSize.X, measuredSize.Y), Settings.minSize, Settings.maxSize);
        var scale = 1 - Settings.pixelsToScale / size / Math.Max(initialLocalScale.X, initialLocalScale.Y);
        pressedScale = scale * initialLocalScale;
    }

    private void DoStateTransition(State state)
    {
        if (!initialized)
            return;
        switch (state)
        {
            case State.Normal:
                SetNormalState();
                break;
            case State.Pressed:
                deltaPressed = 0;
                SetPressedState();
                break;
            case State.Released:
                deltaReleased = 0;
                SetReleasedState();
                break;
            case State.Disabled:
                SetDisableState();
                break;
        }

        CurrentState = state;
    }

    private void ShowNormalLook()
    {
        if (TargetGraphic != null)
            (TargetGraphic.Sprite, TargetGraphic.Shift) = (initialSprite, initialGraphicColor);
        if (TmpText != null)
            TmpText.Color = initialTextColor;
    }

    private void Squeeze(Vector2 from, Vector2 to, float part)
    {
        if (targetScale != null && Animated)
            targetScale.Scale = from + (to - from) * part;
    }

    private float Advance(float delta, float duration) => duration <= 0 ? 1 : Math.Min(1, delta + Stage.RealDelta / duration);
}
