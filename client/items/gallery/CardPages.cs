using Engine;
using Language;
using Look;
using Simulation.Cards;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>Cards in all their states.</summary>
internal static class CardPages
{
    public static Node Collection() => new CollectionPage();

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
            tile.Init(new Card { Type = types[index], Level = 4 }, Words.Level);
            return tile;
        }

        var column = Kit.Column(
            Kit.Row(Tile(0, 3, static _ => { }), Tile(1, 2, static tile => tile.IsNew = true), Tile(2, 0, static tile => tile.Lock(interactive: true)), Tile(3, 1, static tile => tile.Initialize(null, null))),
            Kit.Row(Small(4), Small(5), Small(6), Small(7)));
        column.Padding = new(16, 60, 16, 16);
        column.Spacing = 24;
        return column;
    }

    /// <summary>Every card of the game, as a player who has been around for a while owns them.</summary>
    private sealed class CollectionPage : Node
    {
        private static readonly (Words Name, Comparison<CardDisplayer> Compare)[] orders =
        [
            (Words.ByRarity, CardDisplayer.CompareByRarity),
            (Words.ByElixir, CardDisplayer.CompareByMana),
            (Words.ByLevel, CardDisplayer.CompareByLevel),
            (Words.ByArena, CardDisplayer.CompareByArena),
        ];

        private readonly FlowLayoutGroup grid = new() { SpacingX = 10, SpacingY = 14, Alignment = Alignment.UpperCenter, Padding = new(12, 24, 12, 40) };
        private readonly List<CardDisplayer> tiles = [];
        private readonly BlockButton buttonSort = Kit.Button(orders[0].Name, Signs.Sort);
        private int order;

        public CollectionPage()
        {
            foreach (var card in CardData.List)
            {
                var seed = card.Type * 7919;
                var level = 1 + seed % 5;
                var tile = new CardDisplayer().Sized(160, 204);
                tile.Initialize(Upgrade, new Card { Type = card.Type, Level = level, Amount = seed % 11 * RarityData.AmountToUpgrade(level) / 8 });
                tiles.Add(tile);
                grid.Add(tile);
            }

            var bar = Kit.Planks(86).Fill(left: -20, top: -20, right: -20);
            var header = new Node().Place(0, 0, 720, 104);
            var view = new ScrollView(grid);
            header.Add(bar, Kit.Icon(Signs.Cards, 70).Place(20, 12, 76, 76), Kit.Title(Words.Cards, 40).On(SkiaSharp.SKTextAlign.Left).Place(108, 8, 260, 50),
                new Label($"{tiles.Count}/{tiles.Count}", 26, Palette.Gold.Light) { Outline = Palette.Ink, Align = SkiaSharp.SKTextAlign.Left }.Place(108, 54, 200, 34),
                buttonSort.Place(400, 12, 300, 80));
            buttonSort.Label.FontSize = 28;
            buttonSort.onClick += () => Sort(order + 1);
            Add(view.Fill(top: 96), header);
            Sort(0);
        }

        private void Sort(int next)
        {
            order = next % orders.Length;
            buttonSort.Label.Word = orders[order].Name;
            tiles.Sort(orders[order].Compare);
            for (var i = 0; i < tiles.Count; i++)
            {
                grid.Insert(0, tiles[i]);
                tiles[i].PlayAnimation();
            }
        }

        /// <summary>There is always one more copy to find.</summary>
        private static void Upgrade(CardDisplayer tile)
        {
            var card = tile.Card!.Clone();
            if (tile.CanUpgrade)
            {
                card.Amount -= RarityData.AmountToUpgrade(card.Level);
                card.Level++;
                Singleton.Instance.SoundPlayer.PlaySound(Sounds.LevelUp);
                tile.Refresh(card, 0);
                tile.PlayAnimation();
                return;
            }

            var found = Math.Max(1, RarityData.AmountToUpgrade(card.Level) / 4);
            tile.Refresh(card, found);
            tile.Face.Bar.Play(0.5f, () =>
            {
                card.Amount += found;
                tile.Refresh(card, 0);
            });
        }
    }
}
