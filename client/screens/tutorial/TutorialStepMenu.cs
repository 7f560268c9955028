using System.Collections;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Messages;

namespace OrvClient.Tutorial;

/// <summary>A step at home or among the cards. The battle button rests until it is done.</summary>
public abstract class TutorialStepMenu : TutorialStep
{
    protected static PlayerData Player => ServiceProvider.gameService.PlayerData;

    protected static ProfileData Profile => ServiceProvider.gameService.ProfileData;

    protected IEnumerator Say(params DialogBox[] boxes) => Canvas.Say(CanvasDialogTutorial.AboveSections, boxes);

    /// <summary>Chests open, cards fly home, levels rise: first things first.</summary>
    protected static IEnumerator UntilWindowsClose()
    {
        while (Window.Current != null || !Window.Enabled)
            yield return null;
    }

    /// <summary>The button of a section, if the player has strayed from it; otherwise what is to be pressed there.</summary>
    protected Landmark? In(MenuStates section, Func<Landmark?> next) =>
        Menu.Instance.CurrentState == section ? next() : Canvas.Find($"section {section}");
}
