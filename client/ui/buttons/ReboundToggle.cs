using Engine;
using Language;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A button that is on or off and shows it. Every part of its look is optional.</summary>
public class ReboundToggle : ReboundButton
{
    private bool isOn;

    /// <summary>Shown while it is on, or while it is off.</summary>
    public Node? objectActive, objectDesactive;
    public ImageHSBA? imageToggle;
    public Sprite? spriteActive, spriteDesactive;
    public CustomColor? colorActive, colorDesactive;
    public ImageHSBA? imageIco;
    public CustomColor? colorIcoActive, colorIcoDesactive;
    public LanguageUpdater? language;
    public SKColor? colorTextActive, colorTextDesactive;
    public Words? wordActive, wordDesactive;
    public Action? onValueChange;

    public ReboundToggle(params ReadOnlySpan<Node> parts) : base(parts)
    {
    }

    /// <summary>Every click turns it. Otherwise the screen does so once it is allowed.</summary>
    public bool ChangeValueIsOnAutomatically { get; set; } = true;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            OnSetProperty();
            onValueChange?.Invoke();
        }
    }

    protected override void Created()
    {
        Initialize();
        // After whatever the screen does on a click.
        onClick += () =>
        {
            if (ChangeValueIsOnAutomatically)
                IsOn = !IsOn;
        };
    }

    protected override void OnSetProperty()
    {
        base.OnSetProperty();
        Refresh();
    }

    // The look comes from the value, not from the finger.
    protected override void SetNormalState() => ResetScale();

    protected override void SetPressedState()
    {
    }

    protected override void SetReleasedState()
    {
    }

    /// <summary>Shows the value.</summary>
    protected virtual void Refresh()
    {
        if (objectActive != null)
            objectActive.Active = isOn;
        if (objectDesactive != null)
            objectDesactive.Active = !isOn;
        if (imageToggle != null)
        {
            imageToggle.Sprite = (isOn ? spriteActive : spriteDesactive) ?? imageToggle.Sprite;
            imageToggle.CustomColor = isOn ? colorActive : colorDesactive;
        }

        if (imageIco != null)
            imageIco.CustomColor = isOn ? colorIcoActive : colorIcoDesactive;
        if (language != null)
        {
            language.Color = (isOn ? colorTextActive : colorTextDesactive) ?? language.Color;
            language.Word = (isOn ? wordActive : wordDesactive) ?? language.Word;
        }
    }
}
