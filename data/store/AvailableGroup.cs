using Simulation.Cards;

namespace Simulation.Store;

/// <summary>What the products of a group can still offer. Each is its owner's own copy.</summary>
public sealed class AvailableGroup
{
    /// <param name="source">The avatars, team colours, emotes and tower skins.</param>
    /// <param name="rarityCards">The cards, by rarity type.</param>
    /// <param name="fixGroup">What the group's products give anyway; its cards are left out.</param>
    public AvailableGroup(Group source, IReadOnlyDictionary<int, List<int>> rarityCards, Group fixGroup)
    {
        Avatars = [.. source.Avatars];
        TeamColors = [.. source.TeamColors];
        Emotes = [.. source.Emotes];
        TowerSkins = [.. source.TowerSkins];
        Cards = rarityCards.ToDictionary(
            rarity => rarity.Key,
            rarity => rarity.Value.Where(card => CardData.TryGet(card, out var data) && !IsFixed(data)).ToList());

        bool IsFixed(CardData card) =>
            fixGroup.Cards.TryGetValue(card.RarityType, out var fixedCards) && fixedCards.Contains(card.Type);
    }

    public List<int> Avatars { get; set; }

    public List<int> TeamColors { get; set; }

    public List<int> Emotes { get; set; }

    public List<int> TowerSkins { get; set; }

    /// <summary>By rarity type.</summary>
    public Dictionary<int, List<int>> Cards { get; set; }

    /// <summary>Takes out what is offered elsewhere.</summary>
    public void Substract(Group group)
    {
        Avatars.RemoveAll(group.Avatars.Contains);
        TeamColors.RemoveAll(group.TeamColors.Contains);
        Emotes.RemoveAll(group.Emotes.Contains);
        TowerSkins.RemoveAll(group.TowerSkins.Contains);
        foreach (var (rarity, cards) in group.Cards)
            Cards[rarity].RemoveAll(cards.Contains);
    }
}
