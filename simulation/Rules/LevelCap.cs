using Simulation.Cards;
using Simulation.Matches;

namespace Simulation.Rules;

/// <summary>Brings players and cards to a common level.</summary>
internal sealed class LevelCap(LevelCapParameters parameters) : IRule
{
    public void Apply(PlayerState[] players)
    {
        foreach (var player in players)
        {
            player.level = parameters.PlayerLevel.Cap(player.level);
            for (var i = 0; i < player.deck.Count; i++)
            {
                var (card, level) = player.deck.GetAt(i);
                player.deck.SetAt(i, CapCard(card, level));
            }
        }
    }

    // The cap means the level that players see; a rare card's level 1 shows as a higher one.
    private int CapCard(int card, int level)
    {
        var startingLevel = RarityData.Data[CardData.Data[card].RarityType].StartingLevel;
        return parameters.CardLevel.Cap(startingLevel + level - 1) - startingLevel + 1;
    }
}
