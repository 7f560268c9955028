using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>Cards of some rarity that nobody knows yet, and how many there are.</summary>
public sealed class CardBack : Node
{
    /// <param name="top">Above the number.</param>
    /// <param name="bottom">Below it.</param>
    public CardBack(Rarity rarity, Label amount, float top, float bottom = 6)
    {
        Name = $"{rarity}";
        Add(new ImageHSBA(MenuPictures.BackOfCard(rarity)), amount.Fill(top: top, bottom: bottom));
    }
}
