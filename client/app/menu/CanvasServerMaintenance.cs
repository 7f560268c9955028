using Engine;
using Language;
using Look;
using OrvClient.Utils;

namespace OrvClient.UI;

/// <summary>The server is being looked after. The player may try again at any time.</summary>
public sealed class CanvasServerMaintenance : Notice
{
    private readonly Label textTimeLeft = Kit.Value("", 48);
    private readonly Node timeLeft;

    public CanvasServerMaintenance() : base(Words.WeAreBuilding)
    {
        var buttonRetry = Kit.Gold(Words.TryAgain);
        timeLeft = Kit.Row(Kit.Icon(Signs.Clock, 62), textTimeLeft).High(70);
        Frame.AddContent(new ImageHSBA(MenuPictures.Mending).High(240), Kit.Text(Words.MaintenanceText, 30), timeLeft, buttonRetry);
        buttonRetry.onClick += () =>
        {
            Hide();
            Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu());
        };
    }

    /// <param name="secondsLeft">Until the announced end, which may have passed.</param>
    public void Show(int secondsLeft)
    {
        ShowPopUp();
        Run(TimerUtils.StartTimerCoroutine(secondsLeft, () => timeLeft.Active = false, (text, _) => textTimeLeft.Text = text));
    }
}
