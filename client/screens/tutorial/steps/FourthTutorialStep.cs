using System.Collections;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.Tutorial;

/// <summary>Opens the second battle's chest. It is done as soon as the cards are the player's.</summary>
public sealed class FourthTutorialStep : TutorialStepChest
{
    protected override IEnumerator InMenu()
    {
        Canvas.Listen(MessageTypes.OpenChestContent, () => IsOpened = true);
        Canvas.LockOwnCards();
        return base.InMenu();
    }
}
