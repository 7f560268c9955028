using System.Collections;
using Engine;
using Language;
using OrvClient.UI;
using Simulation.Tutorial;

namespace OrvClient.Tutorial;

/// <summary>Takes new cards into the deck.</summary>
public sealed class FifthTutorialStep : TutorialStepMenu
{
    protected override IEnumerator InMenu()
    {
        var current = FirstDeck.UseCards[0];
        Canvas.BlockBattleButton();
        Canvas.Lock(name => name.StartsWith("card ", StringComparison.Ordinal) && name != $"card {current.CardType}"
            || name.StartsWith("deck ", StringComparison.Ordinal) && name != $"deck {current.DeckSlot}");
        yield return UntilWindowsClose();
        Menu.Instance.ChangeState(MenuStates.Cards);
        yield return Say(new DialogBox(Words.GuideDeck));

        // While a place is chosen, the other cards are hidden.
        Canvas.Point(() => In(MenuStates.Cards, () => Canvas.Find("use") ?? Canvas.Find($"card {current.CardType}") ?? Canvas.Find($"deck {current.DeckSlot}")));
        foreach (var card in FirstDeck.UseCards)
        {
            current = card;
            while (!Profile.CurrentDeck.Cards.Contains(card.CardType))
                yield return null;
        }

        Canvas.Point(null);
        yield return Wait.Seconds(0.5f);
        Menu.Instance.ChangeState(MenuStates.Battle);
        Complete();
    }
}
