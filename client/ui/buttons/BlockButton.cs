using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>A toy block with a word, an icon or both. Its face sinks when it is pressed.</summary>
public class BlockButton : ReboundButton
{
    private const float Sink = Buttons.Side - 2;

    private readonly bool isRound;

    public BlockButton(Tone tone, Words? word = null, Action<Brush>? icon = null, float fontSize = 40, bool isRound = false)
    {
        this.isRound = isRound;
        TargetGraphic = new() { Name = "Block" };
        Face.Fill(bottom: Buttons.Side);
        Body.Add(TargetGraphic, Face);

        if (icon != null)
        {
            Icon = new(Sprite.Icon(icon));
            Face.Add(Icon);
        }

        Label = new(word, fontSize) { FitsBox = true, MinFontSize = 14, Narrowest = 0.85f };
        TmpText = Label;
        Tone = tone;
        if (!isRound)
            Face.Add(Label);
        Label.Fill(left: 18, right: 18);
    }

    /// <summary>What lies on the block and sinks with it.</summary>
    public Node Face { get; } = new() { Name = "Face" };
    public LanguageUpdater Label { get; }
    public ImageHSBA? Icon { get; }

    public Tone Tone
    {
        get;
        set
        {
            field = value;
            if (isRound)
                SetSprites(Sprites.Round(value), Sprites.Round(value, isPressed: true), Sprites.Round(Buttons.Disabled));
            else
                SetSprites(Sprites.Block(value), Sprites.Block(value, isPressed: true), Sprites.Block(Buttons.Disabled));

            // Plain on paper, outlined on colour.
            var isPaper = value == Buttons.Quiet;
            Label.Outline = isPaper ? null : Palette.Ink;
            SetTextColor(isPaper ? Palette.TextOnPaper : Palette.White);
        }
    }

    protected override void SetNormalState()
    {
        base.SetNormalState();
        Lie(0);
    }

    protected override void SetPressedState()
    {
        base.SetPressedState();
        Lie(Sink);
    }

    protected override void SetReleasedState()
    {
        base.SetReleasedState();
        Lie(0);
    }

    protected override void SetDisableState()
    {
        base.SetDisableState();
        TargetGraphic!.ResetColor();
        Lie(0);
        if (Label.Outline == null)
            Label.Color = Palette.TextOnPaper;
        if (Icon != null)
            Icon.Shift = ImageHSBA.COLOR_DESATURATED;
    }

    protected override void Resized()
    {
        if (Icon == null)
            return;

        // The icon takes the left end; alone it takes the middle.
        var height = Height - Buttons.Side;
        var isAlone = isRound || Label is { Word: null, PostText: "" };
        var size = height * (isRound ? 0.66f : 0.72f);
        Icon.Place(isAlone ? (Width - size) / 2 : height * 0.26f, (height - size) / 2, size, size);
        Label.Fill(left: height * 0.26f + size + 8, right: 18);
    }

    private void Lie(float sink)
    {
        Face.Fill(top: sink, bottom: Buttons.Side - sink);
        if (Icon?.Shift == ImageHSBA.COLOR_DESATURATED)
            Icon.ResetColor();
    }
}
