using Engine;
using Language;
using Look;
using OrvClient.UI;

namespace OrvClient.Tutorial;

/// <summary>Asks whether the player can do without the guide.</summary>
public sealed class CanvasTutorialSkip : Window
{
    private readonly BlockButton buttonNo = Kit.Confirm(Words.GoOn);
    private readonly BlockButton buttonYes = Kit.Cancel(Words.Skip, Signs.Faster);

    public CanvasTutorialSkip()
    {
        var picture = new Node { Name = "Merle" }.High(230);
        picture.Add(
            new ImageHSBA(Sprites.Tray), new ImageHSBA(MenuPictures.ChestRays).Place(142, -35, 300, 300),
            Kit.Icon(Portrait.Of(Troops.Stargazer)).Place(187, 8, 210, 210));
        Add(Kit.Frame(Words.SkipFirstSteps, picture, Kit.Text(Words.SkipFirstStepsText), Kit.Row(buttonNo, buttonYes)));
        buttonNo.onClick += Hide;
        buttonYes.onClick += OnClickYes;
    }

    /// <summary>However the question is put away, the answer is no.</summary>
    public override void Hide()
    {
        Singleton.Instance.Analytics.LogEvent("tutorial_skip_no");
        base.Hide();
    }

    private void OnClickYes()
    {
        buttonYes.Interactable = false;
        Singleton.Instance.Analytics.LogEvent("tutorial_skip_yes");
        TutorialManager.Instance?.FinishTutorial();
        Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu());
    }
}
