namespace OrvClient.UI;

/// <summary>A panel behind a tab.</summary>
public class TabPanel : UI
{
    public virtual void Hide() => Active = false;
    public virtual void Show() => Active = true;

    public virtual void Toggle(bool active)
    {
        if (active)
            Show();
        else
            Hide();
    }
}
