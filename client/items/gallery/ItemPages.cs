using Engine;

namespace OrvClient.UI;

/// <summary>What several rooms show, alone and with made-up data.</summary>
internal static class ItemPages
{
    public static IReadOnlyList<GalleryPage> All { get; } =
    [
        UIPages.Page("Items", "Collection", CardPages.Collection),
        UIPages.Page("Items", "Card tiles", CardPages.Tiles),
        UIPages.Page("Items", "Rewards", DisplayerPages.Rewards),
        UIPages.Page("Items", "Flights", static () => new SampleFlights()),
        UIPages.Page("Items", "Emotes", DisplayerPages.Emotes),
        UIPages.Page("Items", "Profile", PlayerPages.Profile),
        UIPages.Page("Items", "Battle log", PlayerPages.BattleLog),
        UIPages.Page("Items", "Selectors", PlayerPages.Selectors),
        UIPages.Page("Items", "Clan emblem", PlayerPages.Emblem),
        UIPages.Page("Items", "Country", static () => new CountrySelector(useNullCountry: true)),
    ];
}
