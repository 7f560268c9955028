using Look;
using OrvClient.UI;
using Simulation.Ids;

namespace OrvClient;

/// <summary>
/// The pictures of units, by unit type and skin. Loaded ones are in <see cref="UnitPrefabData.unitSkins"/>.
/// </summary>
public sealed class UnitAssetManager : AssetManager<(int Type, int Skin), UnitAssetState>
{
    /// <summary>All units that these cards bring, in their own looks.</summary>
    public List<IAssetState> LoadCardsAsync(IEnumerable<int> cardTypes)
    {
        var states = new List<IAssetState>();
        foreach (var cardType in cardTypes)
        {
            if (cardType == 0 || !ConfigExtraData.TryGetCard(cardType, out var card))
                continue;
            foreach (var unit in card.unitsSpawned)
                states.Add(LoadAsync((unit, 0), canUnload: true));
        }

        return states;
    }

    protected override UnitAssetState Create((int Type, int Skin) key) => new(key.Type, key.Skin);
}

public sealed class UnitAssetState(int type, int skin) : AssetState<UnitSkin>
{
    protected override UnitSkin? Bake()
    {
        if (!ConfigExtraData.TryGetUnit(type, out var unit))
            return null;
        if (type is not ((int)UnitTypes.Mage_Tower or (int)UnitTypes.Crystal_Tower))
            return new(Sheet(unit.figure));
        if (!ConfigExtraData.TryGetTowerSkin(skin, out var towers))
            return null;

        return type == (int)UnitTypes.Mage_Tower
            ? new(Sheet(towers.skin.Central)) { hurt = Sheet(towers.skin.CentralHurt), ruin = Sheet(towers.skin.CentralRuin) }
            : new(Sheet(towers.skin.Side)) { hurt = Sheet(towers.skin.SideHurt), ruin = Sheet(towers.skin.SideRuin), keeper = Sheet(Towers.Keeper) };
    }

    protected override void Publish(UnitSkin? asset)
    {
        if (!ConfigExtraData.TryGetUnit(type, out var unit))
            return;
        if (asset == null)
            unit.unitSkins.Remove(skin);
        else
            unit.unitSkins[skin] = asset;
    }

    private static SpriteSheet Sheet(Troop troop) => new(troop, Sprite.Scale);
}
