using Language;

namespace OrvClient.UI;

/// <summary>The player's cards and decks.</summary>
public sealed class CanvasDecks : EmptySection
{
    public CanvasDecks() : base(Words.Cards)
    {
    }
}
