using System.Collections;
using Engine;
using Language;
using OrvClient.UI;

namespace OrvClient.Tutorial;

/// <summary>The third battle is the player's own. The deck stays as it is until then.</summary>
public sealed class SixthTutorialStep : TutorialStepBattle
{
    protected override IEnumerator InMenu()
    {
        Canvas.LockOwnCards();
        return base.InMenu();
    }

    protected override IEnumerator InBattle()
    {
        yield return Wait.Seconds(0.25f);
        yield return Say(new DialogBox(Words.GuideYourTurn));
        yield return Remind();
    }
}
