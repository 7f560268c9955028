using Engine;

namespace OrvClient.UI;

/// <summary>A button whose picture takes another shift of its colours in each state.</summary>
public sealed class ButtonHSBA : ReboundButton, IPointerEnter, IPointerExit
{
    private readonly ImageHSBA targetImage;
    private readonly CustomColor[] transitionsColor;
    private readonly CustomColor[] colorStates;
    private bool isHighlighted;
    private bool isSelected;

    /// <summary>Without it, the button looks like any other.</summary>
    public bool useHSBATintTransition = true;

    /// <summary>The picture keeps its own colour, and the states only add their brightness. Disabled stays as it is given.</summary>
    public bool addColorValues;

    /// <param name="highlighted">While the pointer is over it.</param>
    /// <param name="selected">From a press on it until the next one elsewhere.</param>
    public ButtonHSBA(ImageHSBA targetImage, CustomColor normal, CustomColor highlighted, CustomColor pressed, CustomColor selected, CustomColor disabled)
        : base(targetImage)
    {
        TargetGraphic = this.targetImage = targetImage;
        transitionsColor = [normal, highlighted, pressed, selected, disabled];
        colorStates = [.. transitionsColor];
    }

    private enum Tint { Normal, Highlighted, Pressed, Selected, Disabled }

    private Tint CurrentTint => !Interactable ? Tint.Disabled
        : IsPressed ? Tint.Pressed
        : isSelected ? Tint.Selected
        : isHighlighted ? Tint.Highlighted
        : Tint.Normal;

    /// <summary>Makes the present colour of the picture the one that the states add to.</summary>
    public void CalculateCustomColors()
    {
        var own = targetImage.Shift;
        for (var i = 0; i < (int)Tint.Disabled; i++)
        {
            var added = transitionsColor[i].hsbShift.Brightness - ImageHSBA.COLOR_NORMAL.Brightness;
            colorStates[i] = addColorValues ? new(hsbShift: new(own.Hue, own.Saturation, own.Brightness + added)) : transitionsColor[i];
        }
    }

    public void OnPointerEnter(PointerEvent e) => isHighlighted = true;

    void IPointerExit.OnPointerExit(PointerEvent e)
    {
        isHighlighted = false;
        OnPointerExit(e);
    }

    protected override void Created()
    {
        // First, because a disabled button greys its picture out.
        CalculateCustomColors();
        base.Created();
    }

    protected override void Vanished()
    {
        isHighlighted = isSelected = false;
        base.Vanished();
    }

    protected override void LateUpdate()
    {
        var touches = Stage.Pointers.Touches;
        if (touches.Count > 0 && touches[^1].Began)
            isSelected = Interactable && touches[^1].Pressed?.IsUnder(this) == true;
        if (useHSBATintTransition)
            targetImage.CustomColor = colorStates[(int)CurrentTint];
    }
}
