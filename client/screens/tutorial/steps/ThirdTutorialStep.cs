using System.Collections;
using Language;
using OrvClient.UI;

namespace OrvClient.Tutorial;

/// <summary>The second battle: someone comes over the bridge, and three troops stand in the way.</summary>
public sealed class ThirdTutorialStep : TutorialStepBattle
{
    protected override IEnumerator InBattle()
    {
        Canvas.BlockBottomCards(-1);
        // By now somebody can be seen.
        yield return WaitStep(25);
        yield return Say(new DialogBox(Words.GuideDefend));
        foreach (var place in TutorialBattleService.GuidedPlaces)
            yield return Hint(slot: 0, place.ToVector2i());
        yield return Remind();
    }
}
