using Simulation.Cards;

namespace OrvClient.UI;

/// <summary>Who has given the player which card, and how many.</summary>
public sealed class DonatorCardData(string playerName, int cardType, int amount)
{
    public string PlayerName { get; } = playerName;
    public int CardType { get; } = cardType;
    public int Amount { get; set; } = amount;

    /// <summary>Called once the player has been told.</summary>
    public Action? OnTold { get; init; }

    /// <summary>In the colour of its rarity, if wanted; nothing for a card that isn't known.</summary>
    public string GetCardName(bool withColor)
    {
        if (!CardData.TryGet(CardType, out var card) || !ConfigExtraData.TryGetCard(CardType, out var record) || !ConfigExtraData.TryGetRarity(card.RarityType, out var rarity))
            return "";
        var name = record.cardName.GetText();
        return withColor ? $"<color=#{rarity.customColor.HexColor}>{name}</color>" : name;
    }
}
