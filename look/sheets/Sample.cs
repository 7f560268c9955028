namespace Look.Sheets;

/// <summary>Made-up cards for the pictures.</summary>
public static class Sample
{
    public static readonly CardLook Squire = new(Cards.Squire, Rarity.Common, 3) { Level = 7, Amount = 12, Needed = 50 };
    public static readonly CardLook Pikeman = new(Cards.Pikeman, Rarity.Common, 3) { Level = 6, Amount = 18, Needed = 20 };
    public static readonly CardLook Stargazer = new(Cards.Stargazer, Rarity.Epic, 5) { Level = 3, Amount = 3, Needed = 10 };

    /// <summary>Every card, with figures that differ.</summary>
    public static readonly IReadOnlyList<CardLook> Deck =
    [
        .. Cards.All.Select((art, i) => new CardLook(art, (Rarity)(i * 7 % 10 / 3), 2 + i * 5 % 6)
        {
            Level = 1 + i * 5 % 12, Amount = 3 + i * 37 % 90, Needed = 10 + i * 23 % 80,
        }),
    ];
}
