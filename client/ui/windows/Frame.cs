using Engine;
using Language;

namespace OrvClient.UI;

/// <summary>
/// The panel of every window: paper in a wooden frame, its title on a ribbon, the close button on its corner. It is as
/// high as what stands in it.
/// </summary>
public class Frame : Column
{
    private const float CloseSize = 58;

    /// <summary>What the close button needs of the title's line, and its tails.</summary>
    private const float Corner = 84;

    public Frame(Words? title, params ReadOnlySpan<Node> content)
    {
        Touchable = true;
        AnchorMin = AnchorMax = new(0.5f);
        Width = 656;
        FitsHeight = true;
        Padding = new(36, 74, 36, 40);
        Spacing = 16;
        Alignment = Alignment.UpperCenter;

        Add(new ImageHSBA(Sprites.Window) { Name = "Ground", IgnoresLayout = true });
        Add(content);

        Ribbon = new(title) { IgnoresLayout = true, AnchoredPosition = new(0, -8), Most = Width - 2 * Corner };
        Ribbon.Active = title != null;
        ButtonClose = Kit.Close();
        ButtonClose.IgnoresLayout = true;
        ButtonClose.AnchorMin = ButtonClose.AnchorMax = new(1, 1);
        ButtonClose.Size = new(CloseSize, CloseSize + 4);
        ButtonClose.onClick = () => Above<PopUp>()?.Hide();
        Add(Ribbon, ButtonClose);
        Resized();
    }

    public Ribbon Ribbon { get; }
    public LanguageUpdater Title => Ribbon.Label;

    /// <summary>Closes the window. Hidden where the player has to choose.</summary>
    public BlockButton ButtonClose { get; }

    /// <summary>Parts that are added later stand below the others; the close button stays in front.</summary>
    public void AddContent(params ReadOnlySpan<Node> parts)
    {
        foreach (var part in parts)
            Insert(Ribbon.Index, part);
    }

    /// <summary>The close button stands out at the corner, but not beyond the screen.</summary>
    protected override void Resized()
    {
        // Called before there is one, too.
        if (ButtonClose != null)
            ButtonClose.AnchoredPosition = new(Math.Min(-22, (Engine.Stage.View.X - Width) / 2 - CloseSize / 2 - 5), -18);
    }
}
