using Engine;

namespace OrvClient.UI;

/// <summary>A row of tabs, each with any number of things that are shown while it is open.</summary>
public class TabControllerPro : TabBar
{
    private readonly Tab[] tabs;

    /// <summary>Takes the least height that the open tab asks for.</summary>
    public Node? layoutElement;

    /// <summary>A tab was opened.</summary>
    public Action<int>? onChangeTab;

    public TabControllerPro(params Tab[] tabs) : base(tabs.Select(static tab => tab.button)) => this.tabs = tabs;

    /// <summary>-1 before the first.</summary>
    public int CurrentTab { get; private set; } = -1;

    public void Initialize()
    {
        for (var i = 0; i < tabs.Length; i++)
            tabs[i].button.Init(i, ChangeTab);
        // All look closed now, also the one that was open.
        CurrentTab = -1;
        SetTabActive(0);
    }

    public void ChangeTab(int index)
    {
        Singleton.Instance.SoundPlayer.PlayGenericButton();
        SetTabActive(index);
    }

    /// <summary>Without a sound, when the player hasn't pressed the tab.</summary>
    public void SetTabActive(int index)
    {
        if (index == CurrentTab)
            return;

        CurrentTab = index;
        for (var i = 0; i < tabs.Length; i++)
        {
            if (i == index)
                tabs[i].button.Activate();
            else
                tabs[i].button.Deactivate();
            foreach (var panel in tabs[i].panels)
                panel.Active = i == index;
        }

        if (layoutElement != null && tabs[index].minHeightLayoutElement > 0)
            layoutElement.Height = tabs[index].minHeightLayoutElement;
        onChangeTab?.Invoke(index);
    }

    public void DisableButtonOnlyTutorial(int index)
    {
        if (!Singleton.Instance.IsTutorialRunning)
            return;
        if (index >= 0 && index < tabs.Length)
            tabs[index].button.DisableButtonOnlyTutorial();
        else
            Log.Error($"[TabController.DisableButtonOnlyTutorial] El indice esta fuera de rango: {index}");
    }

    protected override void Created()
    {
        // Nobody has chosen yet.
        if (CurrentTab == -1)
            Initialize();
    }

    public sealed record Tab(ButtonTab button, params Node[] panels)
    {
        public int minHeightLayoutElement { get; init; }
    }
}
