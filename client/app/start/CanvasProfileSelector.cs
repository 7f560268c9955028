using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Lets a developer go on with one of the profiles on this machine, or begin a new one. The start doesn't ask that.</summary>
public sealed class CanvasProfileSelector : Notice
{
    private readonly Dropdown profileDropdown = new();
    private readonly BlockButton selectButton = Kit.Gold(Words.Continue);
    private readonly BlockButton newProfileButton = Kit.Button(Words.NewProfile);
    private Action<string>? continuation;
    private Action? newProfile;

    public CanvasProfileSelector() : base(Words.ChooseProfile)
    {
        Frame.AddContent(Kit.Icon(Signs.Friends, 130), profileDropdown, selectButton, newProfileButton);
        selectButton.onClick += Select;
        newProfileButton.onClick += CreateNew;
    }

    /// <param name="continuation">Told the profile that was chosen.</param>
    public void Show(string[] profiles, Action<string> continuation, Action newProfile)
    {
        (this.continuation, this.newProfile) = (continuation, newProfile);
        if (profiles.Length == 0)
            profileDropdown.Active = selectButton.Active = false;
        else
            profileDropdown.AddOptions(profiles);
        ShowPopUp();
    }

    private void Select()
    {
        Hide();
        continuation?.Invoke(profileDropdown.Selected);
    }

    private void CreateNew()
    {
        Hide();
        newProfile?.Invoke();
    }
}
