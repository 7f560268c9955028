using Engine;
using Language;

namespace OrvClient.UI;

/// <summary>
/// Stands in the way until the player has answered. It isn't one of the windows that the back key closes: that one asks
/// whether the player wants to go, in front of it.
/// </summary>
public abstract class Notice : PopUp
{
    protected Notice(Words title, params ReadOnlySpan<Node> content)
    {
        closeOnClickOutside = false;
        Order = Layers.Notices;
        Frame = Kit.Frame(title, content);
        Frame.ButtonClose.Active = false;
        Add(Frame);
    }

    protected Frame Frame { get; }

    /// <summary>Made for one use.</summary>
    public override void Hide()
    {
        base.Hide();
        Destroy();
    }
}
