using System.Collections;
using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.Tutorial;

/// <summary>Opens the first battle's chest. It is done with its first card.</summary>
public sealed class FirstTutorialStep : TutorialStepChest
{
    private static readonly int[] cardShown = [Animator.Hash("Card Show Classic"), Animator.Hash("Card Show Legendary")];

    protected override IEnumerator InMenu()
    {
        Canvas.Listen<IntMessage>(MessageTypes.OnStateExit, state => IsOpened |= cardShown.Contains(state.value));
        return base.InMenu();
    }
}
