using Engine;

namespace OrvClient.UI;

/// <summary>An area that takes clicks without a look, a movement or a sound. Clicks on what lies in it aren't its own.</summary>
public sealed class SimpleButton : Node, IPointerClick
{
    public Action? onClicked;

    public void SetInteractive(bool isInteractive) => Touchable = isInteractive;

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Over == this)
            onClicked?.Invoke();
    }
}
