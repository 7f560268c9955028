using Engine;
using Simulation.Cards;
using Simulation.Messages;
using static Language.Words;

namespace OrvClient.UI;

/// <summary>Cards in all their states.</summary>
internal static class CardPages
{
    /// <summary>Every card of the game, as a player who has been around for a while owns them.</summary>
    public static Node Collection()
    {
        var grid = new FlowLayoutGroup { SpacingX = 12, SpacingY = 14, Alignment = Alignment.UpperCenter, Padding = new(14, 20, 14, 40) };
        var tiles = new List<CardDisplayer>();
        foreach (var card in CardData.List)
        {
            var rarity = RarityData.Data[card.RarityType];
            var seed = card.Type * 7919;
            var level = 1 + seed % 5;
            var needed = RarityData.AmountToUpgrade(level);
            var tile = new CardDisplayer().Sized(158, 200);
            tile.Initialize(static clicked => clicked.PlayAnimation(), new Card { Type = card.Type, Level = level, Amount = seed % 11 * needed / 8 });
            tiles.Add(tile);
        }

        tiles.Sort(CardDisplayer.CompareByRarity);
        tiles.Reverse();
        foreach (var tile in tiles)
            grid.Add(tile);
        return new ScrollView(grid);
    }

    public static Node Tiles()
    {
        var types = CardData.List.Select(static card => card.Type).ToArray();
        CardDisplayer Tile(int index, int level, Action<CardDisplayer> change)
        {
            var tile = new CardDisplayer().Sized(150, 190);
            tile.Initialize(static _ => { }, new Card { Type = types[index], Level = level, Amount = 3 });
            change(tile);
            return tile;
        }

        BasicCardDisplay Small(int index)
        {
            var tile = new BasicCardDisplay();
            tile.Init(new Card { Type = types[index], Level = 4 }, Level);
            return tile;
        }

        var column = Kit.Column(
            Kit.Row(Tile(0, 3, static _ => { }), Tile(1, 2, static tile => tile.IsNew = true), Tile(2, 0, static tile => tile.Lock(interactive: true)), Tile(3, 1, static tile => tile.Initialize(null, null))),
            Kit.Row(Small(4), Small(5), Small(6), Small(7)));
        column.Padding = new(16, 60, 16, 16);
        column.Spacing = 24;
        return column;
    }
}
