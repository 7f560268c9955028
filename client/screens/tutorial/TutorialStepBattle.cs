using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.Battles;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient.Tutorial;

/// <summary>A battle that has to be won. Hints and words pause it; after a defeat it is fought again.</summary>
public abstract class TutorialStepBattle : TutorialStep
{
    /// <summary>Seconds of the battle without a card of the player.</summary>
    private const int showReminderTime = 15;

    /// <summary>Seconds in which the player sees the next card.</summary>
    private const float delayWaitChangeCard = 0.25f;

    /// <summary>The player's cards that have been accepted so far.</summary>
    private int plays;

    /// <summary>What the player can spend.</summary>
    protected int CurrentElixir { get; private set; }

    private static BattleManagerBase Battle => BattleManagerBase.Instance;

    public override void BeginBattle(Node battle)
    {
        plays = 0;
        Lead(battle, InBattle);
        Canvas.Listen<PlayerStepStateMessage>(MessageTypes.PlayerStepState, OnPlayerStepState);
        Canvas.Listen<BattleMessage>(MessageTypes.PlayerInputs, message => plays += IsInputFromPlayer(message) ? 1 : 0);
        Canvas.Listen<BattleResultMessage>(MessageTypes.BattleResult, OnBattleResult);
    }

    protected abstract IEnumerator InBattle();

    protected override IEnumerator InMenu()
    {
        Canvas.Point(() => Menu.Instance.CurrentState switch
        {
            MenuStates.Battle => Canvas.Find("battle"),
            MenuStates.Waiting => null,
            _ => Canvas.Find($"section {MenuStates.Battle}"),
        });
        yield break;
    }

    protected static IEnumerator WaitStep(int step)
    {
        while (Battle.currentStep <= step)
            yield return null;
    }

    /// <summary>The battle pauses for the guide. A card that the player was holding can still be dropped: then the battle goes on, and he leaves.</summary>
    protected IEnumerator Say(params DialogBox[] boxes)
    {
        var before = plays;
        Battle.PauseSimulation();
        yield return Canvas.Say(CanvasDialogTutorial.AboveHand, boxes, isInterrupted: () => plays != before);
        Battle.ContinueSimulation();
    }

    /// <summary>Pauses until the player has dragged the one free card onto the board, and goes on when the next card lies in its place.</summary>
    /// <param name="slot">Of the hand.</param>
    /// <param name="place">Where it is shown to go, on the board.</param>
    protected IEnumerator Hint(int slot, Vector2i place)
    {
        var hand = Battle.GetButtonCardSlots(slot)!;
        // A paused battle brings no elixir.
        while (!CanPay(hand.cardType))
            yield return null;

        var card = hand.cardType;
        while (hand.cardType == card)
        {
            yield return AwaitPlay(slot, place);
            // A card on its way is missing. One that the battle didn't take comes back, and is shown again.
            while (hand.cardType == card && !IsThere(hand))
                yield return null;
        }

        yield return Wait.Seconds(delayWaitChangeCard);
        // What comes next may pause the battle, and with it the ghost of the card and the splash that it leaves.
        while (Battle.Board.Children.Any(static part => part is GhostContainer { IsShown: true } || part is FilmView film && film.Film == Films.ElixirSplash))
            yield return null;
    }

    /// <summary>From here on the player plays freely, and is reminded when nothing happens for long.</summary>
    protected IEnumerator Remind()
    {
        Canvas.UnblockBottomCards();
        while (true)
        {
            var (before, since) = (plays, Stage.Time);
            while (plays == before && Stage.Time < since + showReminderTime)
                yield return null;
            if (plays == before)
                yield return Say(new DialogBox(Words.GuideReminder));
        }
    }

    private IEnumerator AwaitPlay(int slot, Vector2i place)
    {
        var before = plays;
        var hint = new CanvasBattleTutorial(Battle, slot, place);
        Canvas.Add(hint);
        Canvas.BlockBottomCards(slot);
        while (plays == before)
            yield return null;

        hint.Leave();
        Canvas.BlockBottomCards(-1);
    }

    private static bool IsInputFromPlayer(BattleMessage message)
    {
        var playerId = ServiceProvider.gameService.PlayerData.PlayerId.Guid;
        return message.PlayerInputs.Any(input => input.PlayerId == playerId);
    }

    private static bool IsThere(ButtonCardSlot slot) =>
        slot.rectTransfrom.Children.OfType<BattleCardButton>().Any(card => card.Active && card.CardType == slot.cardType);

    private bool CanPay(int cardType) => CardData.TryGet(cardType, out var card) && card.ElixirCost <= CurrentElixir;

    private void OnPlayerStepState(PlayerStepStateMessage message)
    {
        if (message.teamOnScreen == 0)
            CurrentElixir = message.playerStepState.elixir - message.pendingElixir;
    }

    private void OnBattleResult(BattleResultMessage message)
    {
        Canvas.Destroy();
        FirstSteps.CountBattle(message.result == (int)BattleResults.Win);
        if (message.result == (int)BattleResults.Win)
            Complete();
    }
}
