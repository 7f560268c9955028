using Engine;

namespace OrvClient.UI;

/// <summary>A window that lifts a node from elsewhere over its fog, and hides it again when it goes.</summary>
public sealed class ShowGameObject : Window
{
    private Node? toHide;

    public void Show(Node node)
    {
        toHide?.Active = false;
        toHide = node;
        Show();
        Lift();
    }

    public override void Restore()
    {
        base.Restore();
        Lift();
    }

    protected override void Vanished() => toHide?.Active = false;

    private void Lift()
    {
        toHide?.Order = Order + 1;
        toHide?.Active = true;
    }
}
