/*
 * Lists the gallery pages of the group "Items" and builds two of them itself, prices and player
 * lines. Each entry pairs a name with a function that makes the page, so listing them builds no
 * nodes. The other entries point to CardPages, DisplayerPages and PlayerPages, or create a node
 * directly.
 */
using Engine;
using Language;
using Look;
using Simulation.Ids;
using Simulation.Messages;
using static Simulation.Store.StoreProduct.Types;

namespace OrvClient.UI;

/// <summary>What many rooms show, alone.</summary>
internal static class ItemPages
{
    /// <summary>
    /// Passes methods, not their results: a page is made when its function is called, and each call
    /// makes a new one. Entries in lambdas are those whose page is simply a new object.
    /// </summary>
    public static IReadOnlyList<GalleryPage> All { get; } =
    [
        Page("Collection", CardPages.Collection),
        Page("Chosen card", CardPages.ChosenCard),
        Page("Card to place", CardPages.CardToPlace),
        Page("Card tiles", CardPages.Tiles),
        Page("Cards that are given", CardPages.Given),
        Page("Player lines", PlayerLines),
        Page("Names in texts", PlayerPages.Names),
        Page("Prices", Prices),
        Page("Rewards", DisplayerPages.Rewards),
        Page("Flights", static () => new SampleFlights()),
        Page("Emotes", DisplayerPages.Emotes),
        Page("Profile", PlayerPages.Profile),
        Page("Battle log", PlayerPages.BattleLog),
        Page("Selectors", PlayerPages.Selectors),
        Page("Clan emblem", PlayerPages.Emblem),
        Page("Country", static () => new CountrySelector(useNullCountry: true)),
    ];

    /// <summary>Prices that can be paid, and two that can't.</summary>
    public static Node Prices()
    {
        var column = Kit.Column(
            Kit.Row(Price(CurrencyTypes.Gold, 400), Price(CurrencyTypes.Gold, 20000)),
            Kit.Row(Price(CurrencyTypes.Gems, 50), Price(CurrencyTypes.Gems, 500)),
            Kit.Row(Price(CurrencyTypes.VideoReward, 1), Price(CurrencyTypes.VideoReward, 2), Price(CurrencyTypes.Free, 0)));
        column.Padding = new(16, 60, 16, 16);
        column.Spacing = 16;
        return column;

        // Gold alone gets a word and Free alone a colour of its own; the rest pass null for both.
        // Price(Gems, 50) thus has neither, while Price(Gold, 400) carries Words.Upgrade.
        static PriceButton Price(CurrencyTypes currency, int cost)
        {
            var button = Kit.Price(currency == CurrencyTypes.Gold ? Words.Upgrade : null, currency == CurrencyTypes.Free ? Palette.Gold : null);
            button.Show(currency, cost);
            return button;
        }
    }

    /// <summary>Players as lists know them: all, with a place, and only a sender.</summary>
    public static Node PlayerLines()
    {
        // The samples cover hard cases: a name that mixes Hebrew and Latin letters, a clan name
        // with markup in it, a long name, and a player without a clan.
        var (willow, hazel, moss) = (
            SampleGame.Profile("Willow", 1240, TeamColorTypes.Blue, AvatarTypes.Archer, "Night Owls", 106),
            SampleGame.Profile("\u05D0\u05D1\u05D2 Hazel", 4612, TeamColorTypes.Violet, AvatarTypes.TowerMage, "<b>Paws</b>", 603),
            SampleGame.Profile("Old Moss of the Long Names", 2986, TeamColorTypes.Green, AvatarTypes.Stone_Golem));
        var lines = new[] { new PlayerLine(), new PlayerLine(Kit.BrightValue("618", 27).Sized(60, 40)), new PlayerLine(beside: Kit.Icon(Signs.Cards, 40)), new PlayerLine(), new PlayerLine() };
        lines[0].Show(willow);
        // Willow appears twice, here on the ground meant for one's own line and at index 3 with a
        // rank and time.
        lines[0].Ground.Sprite = Sprites.Row(Bubbles.Own);
        lines[1].Show(hazel);
        lines[2].Show(moss);
        lines[3].Show(willow);
        lines[3].Say($"{Words.Elder.GetText()} · 3h");
        // Made by hand instead of through SampleGame.Profile, with just an id, name, avatar and
        // colour. The id is borrowed from moss.
        lines[4].Show(new PlayerDisplayInfo { PlayerId = moss.PlayerId, Name = "Pip", Avatar = (int)AvatarTypes.Goblin, TeamColor = (int)TeamColorTypes.Orange });
        var column = Kit.Column(lines);
        column.Padding = new(12, 60, 12, 16);
        column.Spacing = 6;
        return column;
    }

    /// <summary>
    /// Keeps the group name in one place, so that the entries above can't end up in different
    /// groups.
    /// </summary>
    private static GalleryPage Page(string name, Func<Node> build) => UIPages.Page("Items", name, build);
}
