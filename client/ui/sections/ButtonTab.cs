using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>One tab of a bar: the open one lies on top like a sheet of paper.</summary>
public sealed class ButtonTab : ReboundButton
{
    private readonly ImageHSBA sheet = new(Sprites.OpenTab) { Name = "Sheet" };
    private readonly LanguageUpdater text;
    private int index;
    private bool isTutorialBlocked;

    public Action<int>? onClicked;

    public ButtonTab(Words name)
    {
        text = new(name, 28) { FitsBox = true };
        Body.Add(sheet, text.Fill(left: 10, right: 10, bottom: 3));
        // The bar makes the sound, also when the game opens a tab.
        HasSound = false;
        Grow = 1;
        onClick += OnClick;
    }

    public bool IsActive { get; private set; }

    public void Init(int tabIndex, Action<int> clicked)
    {
        isTutorialBlocked = false;
        index = tabIndex;
        // Once, however often the bar is initialised.
        onClicked -= clicked;
        onClicked += clicked;
        Deactivate();
    }

    public void Activate() => Show(true);

    public void Deactivate() => Show(false);

    /// <summary>The tutorial leads elsewhere.</summary>
    public void DisableButtonOnlyTutorial()
    {
        if (!Singleton.Instance.IsTutorialRunning)
            return;
        isTutorialBlocked = true;
        Interactable = false;
    }

    private void Show(bool isOpen)
    {
        if (isTutorialBlocked)
            return;
        IsActive = isOpen;
        sheet.Visible = isOpen;
        text.Color = isOpen ? Palette.TextOnPaper : Palette.Paper.Light;
        text.Outline = isOpen ? null : Palette.Ink;
    }

    private void OnClick()
    {
        if (!isTutorialBlocked && !IsActive)
            onClicked?.Invoke(index);
    }
}
