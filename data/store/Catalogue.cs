using Simulation.Cards;
using Simulation.Inventory;
using Simulation.Messages;

namespace Simulation.Store;

/// <summary>One loaded catalogue with everything that follows from it.</summary>
internal sealed class Catalogue
{
    public Catalogue(StoreCollection content)
    {
        Content = content;
        ZoneOrderList = [.. content.Zones.Values.OrderBy(zone => zone.Order)];
        foreach (var product in content.Products.Values)
            AddFixed(product);

        // Built when first read: the inventory may be loaded after the store.
        AvailableGroups = new(() => FixedGroups.ToDictionary(group => group.Key, group => AvailableBeside(group.Value)));
    }

    public StoreCollection Content { get; }

    public List<StoreZone> ZoneOrderList { get; }

    public Dictionary<int, Group> FixedGroups { get; } = [];

    public Lazy<Dictionary<int, Group>> AvailableGroups { get; }

    private static Group AvailableBeside(Group fixedGroup) => new()
    {
        Avatars = [.. AvatarData.Store.Where(avatar => !fixedGroup.Avatars.Contains(avatar))],
        TeamColors = [.. TeamColorData.Store.Where(color => !fixedGroup.TeamColors.Contains(color))],
        Emotes = [.. EmoteData.Store.Where(emote => !fixedGroup.Emotes.Contains(emote))],
        TowerSkins = [.. TowerSkinData.Store.Where(skin => !fixedGroup.TowerSkins.Contains(skin))],
    };

    private void AddFixed(StoreProduct product)
    {
        if (!FixedGroups.TryGetValue(product.Group, out var group))
            FixedGroups.Add(product.Group, group = new Group());

        foreach (var type in product.Items)
        {
            if (Content.Items.TryGetValue(type, out var item))
                AddFixed(item, group);
        }
    }

    private static void AddFixed(StoreItem item, Group group)
    {
        switch (item.ContentType)
        {
            case ContentTypes.Cards when item.CardParameters.Fixed:
                AddCard(item.CardParameters.Type, group);
                break;
            case ContentTypes.Avatar when item.AvatarParameters.Fixed:
                group.Avatars.Add(item.AvatarParameters.Type);
                break;
            case ContentTypes.TeamColor when item.TeamColorParameters.Fixed:
                group.TeamColors.Add(item.TeamColorParameters.Type);
                break;
            case ContentTypes.Emote when item.EmoteParameters.Fixed:
                group.Emotes.Add(item.EmoteParameters.Type);
                break;
            case ContentTypes.TowerSkin when item.TowerSkinParameters.Fixed:
                group.TowerSkins.Add(item.TowerSkinParameters.Type);
                break;
        }
    }

    private static void AddCard(int type, Group group)
    {
        if (!CardData.TryGet(type, out var card))
            return;

        if (!group.Cards.TryGetValue(card.RarityType, out var cards))
            group.Cards.Add(card.RarityType, cards = []);

        cards.Add(type);
    }
}
