using Simulation.Tutorial;

namespace Content.Validation;

internal static class TutorialRules
{
    private const int FirstPlayedStep = 5;

    public static IEnumerable<string> Faults(ContentPack pack) =>
        pack.Tutorial.SelectMany(script => Faults(script.Value, pack).Select(fault => $"Tutorial battle {script.Key}: {fault}"));

    private static IEnumerable<string> Faults(BattleTutorial script, ContentPack pack)
    {
        var match = pack.Matches.Data[Board.Matches.Tutorial];
        if (script.Deck.Distinct().Count() != script.Deck.Count || script.Deck.Any(card => !pack.Cards.Data.ContainsKey(card)))
            yield return "the deck repeats a card or holds one that doesn't exist";

        var step = 0;
        foreach (var play in script.FixedInputs)
        {
            step += play.StepDelta;
            if (play.StepDelta < 0 || step < FirstPlayedStep || step >= match.TotalSteps + match.ExtraSteps)
                yield return $"step {step} never comes";
        }

        if (script.RepeatInputs.Count > 0 && (script.RepeatInputs.Any(play => play.StepDelta < 0) || script.RepeatInputs.Sum(play => play.StepDelta) < 1))
            yield return "the repeated plays take no time";

        foreach (var play in script.FixedInputs.Concat(script.RepeatInputs).Where(play => !script.Deck.Contains(play.CardType)))
            yield return $"card {play.CardType} isn't in the deck";
    }
}
