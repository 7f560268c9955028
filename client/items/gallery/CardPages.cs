/*
 * Builds sample pages of cards for the gallery without asking a server for any. Tiles and Given
 * lay out single displays in chosen states, while the three collection pages share CollectionPage,
 * which differs by its init properties. That page fills a grid from CardData, then links the grid,
 * the selection panel and the card to place through callbacks: a pressed tile opens the selection,
 * and using it shows the card over a hidden grid.
 */
using Engine;
using Language;
using Look;
using OrvClient.UI.Cards;
using Simulation.Cards;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Cards in all their states.</summary>
internal static class CardPages
{
    public static Node Collection() => new CollectionPage();

    /// <summary>
    /// Tile 7 is the eighth, so the grid needs at least eight cards.
    /// </summary>
    public static Node ChosenCard() => new CollectionPage { ChosenTile = 7 };

    public static Node CardToPlace() => new CollectionPage { ChosenTile = 7, IsPlacing = true };

    public static Node Tiles()
    {
        // The numbers below are places in this list, not card types; the highest is 9, so ten
        // cards are needed.
        var types = CardData.List.Select(static card => card.Type).ToArray();
        CardDisplayer Tile(int index, int level, Action<CardDisplayer> change)
        {
            var tile = new CardDisplayer().Sized(150, 190);
            tile.Initialize(static _ => { }, new Card { Type = types[index], Level = level, Amount = 3 });
            // Runs after Initialize, so that a change can override what was set there, as the
            // fourth tile does by initializing again with null.
            change(tile);
            return tile;
        }

        BasicCardDisplay Small(int index)
        {
            var tile = new BasicCardDisplay();
            tile.Init(new Card { Type = types[index], Level = 4 }, Words.Level);
            return tile;
        }

        ButtonCardInfo Telling(int index, bool locked)
        {
            var tile = new ButtonCardInfo().Sized(150, 190);
            tile.Init(new Card { Type = types[index], Level = 2 }, CardData.Data[types[index]], locked);
            tile.onClick += tile.PlayAnimation;
            return tile;
        }

        var column = Kit.Column(
            Kit.Row(Tile(0, 3, static _ => { }), Tile(1, 2, static tile => tile.IsNew = true), Tile(2, 0, LockUntilPressed), Tile(3, 1, static tile => tile.Initialize(null, null))),
            Kit.Row(Small(4), Small(5), Small(6), Small(7)),
            Kit.Row(Telling(8, locked: false), Telling(9, locked: true)));
        column.Padding = new(16, 60, 16, 16);
        column.Spacing = 24;
        return column;

        static void LockUntilPressed(CardDisplayer tile)
        {
            tile.Lock(interactive: true);
            // Assigned after Initialize, so it replaces the empty handler given there.
            tile.onClicked = static pressed => pressed.PlayAnimation();
        }
    }

    /// <summary>The full tile as gold, gems, copies and nothing, and who has given some.</summary>
    public static Node Given()
    {
        var card = CardData.List.First();
        var column = Kit.Column(
            Kit.Row(
                Tile(static tile => tile.ShowGold(1250, 250)),
                Tile(static tile => tile.ShowGems(64, 12)),
                Tile(tile =>
                {
                    tile.Init(card, canUpgrade: true, locked: false, setActive: true);
                    tile.ShowCard(new Card { Type = card.Type, Level = 4, Amount = 15 }, new Card { Type = card.Type, Amount = 6 });
                }),
                Tile(static tile => tile.Empty())),
            Kit.Tray(new DonatorText(new("Bramble", card.Type, 4), useBackground: true), new DonatorText(new("Old Moss", card.Type, 2), useBackground: false)));
        column.Padding = new(16, 60, 16, 16);
        column.Spacing = 24;
        return column;

        // Name and amount are separate labels which the display fills but doesn't place. The name
        // takes 0 to 44, the tile 48 to 238 and the amount 242 to 290, which is the height of the
        // whole.
        static Node Tile(Action<CardDisplay> show)
        {
            var tile = new CardDisplay { textName = Kit.Title(null, 28), textPlusAmount = Kit.BrightValue("", 34) };
            show(tile);
            var place = new Node().Sized(150, 290);
            place.Add(tile.textName.Place(0, 0, 150, 44), tile.Place(0, 48, 150, 190), tile.textPlusAmount.Place(0, 242, 150, 48));
            return place;
        }
    }

    /// <summary>Every card of the game, as a player who has been around for a while owns them.</summary>
    private sealed class CollectionPage : Node
    {
        private readonly CardGrid grid = new() { Padding = new(24, 24, 24, 40) };
        private readonly CardSelection cardSelection = new();
        private readonly CardToUse cardToUse = new();
        private readonly BlockButton buttonSort = Kit.Button(null, Signs.Sort);

        /// <summary>
        /// An index into grid.Tiles, or -1 to open nothing.
        /// </summary>
        public int ChosenTile { get; init; } = -1;

        public bool IsPlacing { get; init; }

        public CollectionPage()
        {
            foreach (var card in CardData.List)
            {
                // Not random, so each run shows the same collection. Levels run from 1 to 5, and
                // copies from 0 to 10 eighths of what the next level needs, so some cards lack
                // copies and some have more than enough. Type 3 gives 23757: level 1 + 2 = 3, and
                // 8 eighths, exactly the amount needed.
                var seed = card.Type * 7919;
                var level = 1 + seed % 5;
                grid.Show(new Card { Type = card.Type, Level = level, Amount = seed % 11 * RarityData.AmountToUpgrade(level) / 8 });
            }

            var bar = Kit.Planks(86).Fill(left: -20, top: -20, right: -20);
            var header = new Node().Place(0, 0, 720, 104);
            var view = new ScrollView(grid);
            // Added to the grid rather than to the page, so the panel belongs to the scrolled
            // content and keeps its place beside the tiles.
            grid.Add(cardSelection);
            // Both counts are the same because each card is owned; they are read after the loop
            // that fills the grid.
            header.Add(bar, Kit.Icon(Signs.Cards, 70).Place(20, 12, 76, 76), Kit.Title(Words.Cards, 40).On(SKTextAlign.Left).Place(108, 8, 260, 50),
                new Label($"{grid.Tiles.Count}/{grid.Tiles.Count}", 26, Palette.Gold.Light) { Outline = Palette.Ink, Align = SKTextAlign.Left }.Place(108, 54, 200, 34),
                buttonSort.Place(400, 12, 300, 80));
            buttonSort.Label.FontSize = 28;
            // Steps on from the order the grid has now, and Sort then puts the new order's name on
            // the button.
            buttonSort.onClick += () => Sort(grid.OrderType.Next(), glides: true);
            grid.onClicked = tile => cardSelection.Show(tile, activeButtonUse: true);
            cardSelection.Initialize(static _ => { }, tile => cardToUse.Show(tile.Card!));
            // The card to place is a sibling of the view, not its child, so it stays visible while
            // the view is inactive.
            cardToUse.Initialize(() => view.Active = false, () => view.Active = true);
            Add(view.Fill(top: 96), header, cardToUse.Place(0, 240, 720, 320));
            Sort(OrderTypes.ByLevel, glides: false);
        }

        /// <summary>
        /// Init properties are set after the constructor has run, so ChosenTile and IsPlacing can't
        /// be read there and are acted on here.
        /// </summary>
        protected override void Started()
        {
            if (ChosenTile == -1)
                return;
            // Lays the page out first, so the tiles have their places before a panel is opened for
            // one of them.
            Arrange();
            if (IsPlacing)
                cardToUse.Show(grid.Tiles[ChosenTile].Card!);
            else
                cardSelection.Show(grid.Tiles[ChosenTile], activeButtonUse: true);
        }

        /// <summary>
        /// The one way to sort, for the first order and for presses alike, so that the button's
        /// word can't differ from the grid's order.
        /// </summary>
        private void Sort(OrderTypes order, bool glides)
        {
            grid.Sort(order, glides);
            buttonSort.Label.Word = order.Name();
        }
    }
}
