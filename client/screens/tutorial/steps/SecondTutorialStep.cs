using System.Collections;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Cards;

namespace OrvClient.Tutorial;

/// <summary>Makes a card of the deck better.</summary>
public sealed class SecondTutorialStep : TutorialStepMenu
{
    private const int indexCardUpgrade = 3;

    protected override IEnumerator InMenu()
    {
        var (isUpgraded, isShown) = (!CanUpgrade(), true);
        Canvas.Listen(MessageTypes.TutorialCardUpgraded, () => isUpgraded = true);
        Canvas.Listen<BoolMessage>(MessageTypes.UpgradeCardAnimationPlaying, isPlaying => isShown = !isPlaying.value);
        Canvas.BlockBattleButton();
        Canvas.Lock(static name => name.StartsWith("card ", StringComparison.Ordinal) || name.StartsWith("deck ", StringComparison.Ordinal) && name != $"deck {indexCardUpgrade}");
        yield return UntilWindowsClose();
        Menu.Instance.ChangeState(MenuStates.Cards);
        if (!isUpgraded)
            yield return Say(new DialogBox(Words.GuideUpgrade));

        Canvas.Point(() => In(MenuStates.Cards, () => Canvas.Find("upgrade") ?? Canvas.Find("info") ?? Canvas.Find($"deck {indexCardUpgrade}")));
        while (!isUpgraded)
            yield return null;

        Canvas.Point(null);
        TutorialManager.Instance!.MarkStepCompleted();
        // The player has seen the better card; home is next.
        while (!isShown)
            yield return null;
        (Canvas.Find("card info")?.Target as PopUp)?.Hide();
        yield return UntilWindowsClose();
        Menu.Instance.ChangeState(MenuStates.Battle);
        TutorialManager.Instance.AdvanceStep();
    }

    /// <summary>False when the program ended right after the upgrade: then nothing is left to do here.</summary>
    private static bool CanUpgrade() =>
        Profile.Cards.TryGetValue(Profile.CurrentDeck.Cards[indexCardUpgrade], out var card)
        && RarityData.TryGet(CardData.Data[card.Type].RarityType, out var rarity)
        && card.Level < rarity.MaxLevel && card.Amount >= RarityData.AmountToUpgrade(card.Level) && Player.Gold >= rarity.UpgradeCost[card.Level];
}
