
namespace OrvClient.UI;

/// <summary>A row of tabs, each with one panel.</summary>
public class TabController : TabBar
{
    private readonly Tab[] tabs;

    public TabController(params Tab[] tabs) : base(tabs.Select(static tab => tab.button))
    {
        this.tabs = tabs;
        for (var i = 0; i < tabs.Length; i++)
            tabs[i].button.Init(i, ChangeTab);
    }

    /// <summary>Whether the player can choose.</summary>
    public bool IsActive { get; set; } = true;

    public void ChangeTab(int tab)
    {
        if (!IsActive)
            return;
        Singleton.Instance.SoundPlayer.PlayGenericButton();
        SetTabActive(tab);
    }

    public void SetTabActive(int tab)
    {
        for (var i = 0; i < tabs.Length; i++)
        {
            if (i == tab)
                tabs[i].button.Activate();
            else
                tabs[i].button.Deactivate();
            tabs[i].panel.Toggle(i == tab);
        }
    }

    /// <summary>Shows or hides a tab itself.</summary>
    public void ChangeTabState(int index, bool state)
    {
        if (IsActive)
            tabs[index].button.Active = state;
    }

    public sealed record Tab(ButtonTab button, TabPanel panel);
}
