/*
 * Checks the rules for upgrades, levels, card requests, decks, prices and donations. GameLogic
 * works directly on the player and profile it is handed and looks up costs and limits in the
 * static content. The constructor therefore loads one card and its rarity before each case, and
 * tests that need other content load it over that. Refusals are returned as false.
 */
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Store.StoreProduct.Types;

namespace Data.Tests;

public class GameLogicTests
{
    private const int CardType = 20;
    private const int Rare = 1;

    private static readonly DateTime Now = new(2024, 3, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The profile holds this same object, so a change made here is seen by GameLogic and the other
    /// way round.
    /// </summary>
    private readonly Card card = new() { Type = CardType, Level = 1, Amount = 5 };
    private readonly PlayerData player = new() { Gold = 100, Gems = 10 };
    private readonly ProfileData profile = new() { Level = 1 };

    /// <summary>
    /// At card level 1 the entries at index 1 apply: 150 gold to upgrade and 4 experience gained.
    /// </summary>
    public GameLogicTests()
    {
        profile.Cards.Add(CardType, card);
        Given.Cards(new CardData { Type = CardType, RarityType = Rare });
        Given.Rarities(new RarityData
        {
            Type = Rare,
            MaxLevel = 3,
            UpgradeCost = { 0, 150, 400 },
            ExperienceGain = { 0, 4, 5 },
            ShopCost = 20,
            DonationGold = 5,
            DonationXP = 1,
            DonationValue = 2,
        });
    }

    /// <summary>
    /// An upgrade takes 2 cards. Gems are touched only where gold is short: with 100 gold, 50 are
    /// missing and cost 50 / 20 = 2 gems, while the 19 missing from 131 still cost 1.
    /// </summary>
    [Theory]
    [InlineData(150, 0, false, 0, 0)]
    [InlineData(200, 7, true, 50, 7)]
    [InlineData(100, 10, true, 0, 8)]
    [InlineData(131, 1, true, 0, 0)]
    public void Upgrades_a_card_for_gold_and_for_gems_where_gold_is_missing(
        int gold, int gems, bool exchange, int goldLeft, int gemsLeft)
    {
        player.Gold = gold;
        player.Gems = gems;

        Assert.True(GameLogic.UpgradeCard(player, profile, CardType, exchange));

        Assert.Equal((goldLeft, gemsLeft), (player.Gold, player.Gems));
        Assert.Equal((2, 3), (card.Level, card.Amount));
        Assert.Equal(4, profile.Experience);
    }

    /// <summary>
    /// Each case fails for one reason: gold is short without exchange, 1 gem where 2 are needed,
    /// too few cards, a card at its highest level, a card the profile lacks.
    /// </summary>
    [Theory]
    [InlineData(149, 10, false, 1, 5, CardType)]
    [InlineData(100, 1, true, 1, 5, CardType)]
    [InlineData(900, 0, false, 1, 1, CardType)]
    [InlineData(900, 0, false, 3, 99, CardType)]
    [InlineData(900, 0, false, 1, 5, 404)]
    public void A_refused_upgrade_changes_nothing(int gold, int gems, bool exchange, int level, int amount, int type)
    {
        (player.Gold, player.Gems, card.Level, card.Amount) = (gold, gems, level, amount);
        // Clones are needed because the call works on the originals; messages compare by value.
        var before = (player.Clone(), profile.Clone());

        Assert.False(GameLogic.UpgradeCard(player, profile, type, exchange));

        Assert.Equal(before, (player, profile));
    }

    /// <summary>
    /// Rounds down but never below 1, so 39 gold cost 1 gem and a negative amount does too.
    /// </summary>
    [Theory]
    [InlineData(-5, 1)]
    [InlineData(19, 1)]
    [InlineData(39, 1)]
    [InlineData(40, 2)]
    public void A_gem_buys_20_gold(int gold, int gems) => Assert.Equal(gems, GameLogic.GetGoldPerGemCost(gold));

    /// <summary>
    /// Level 1 takes 20 experience, and the rest is carried over: 75 leaves 55. One call raises one
    /// level at most, and at level 13 even 99999 changes nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 19, 1, 19)]
    [InlineData(1, 20, 2, 0)]
    [InlineData(1, 75, 2, 55)]
    [InlineData(13, 99999, 13, 99999)]
    public void Rises_one_level_at_a_time(int level, int experience, int newLevel, int newExperience)
    {
        (profile.Level, profile.Experience) = (level, experience);

        Assert.Equal(newLevel > level, GameLogic.CheckForPlayerLevelUp(profile));

        Assert.Equal((newLevel, newExperience), (profile.Level, profile.Experience));
    }

    /// <summary>
    /// The first case is allowed and most others change one value. The wait is over at exactly 3600
    /// seconds; card levels 0 and 3, the highest, are refused; a second request fits the cycle but
    /// a third doesn't; arena level 1 has no arena.
    /// </summary>
    [Theory]
    [InlineData(3600, 1, 0, 1, true)]
    [InlineData(3599, 1, 0, 1, false)]
    [InlineData(3600, 0, 0, 1, false)]
    [InlineData(3600, 3, 0, 1, false)]
    [InlineData(3600, 1, 2, 1, false)]
    [InlineData(3600, 1, 1, 1, true)]
    [InlineData(3600, 1, 0, 0, false)]
    [InlineData(3600, 1, 0, 1, false, 1)]
    public void Asks_for_cards_within_the_arena_s_limits(
        int elapsed, int level, int requests, int requestAmount, bool expected, int arenaLevel = 0)
    {
        Given.Config(new ConfigData { RequestDonationPeriod = 3600 });
        var donation = new ArenaDonationData { RequestAmount = requestAmount, RequestsPerCycle = 2 };
        Given.Arenas(new ArenaData { DonationData = { [Rare] = donation } });
        card.Level = level;
        profile.ArenaLevel = arenaLevel;
        player.LastDonationRequest = Const.DateTimeToSeconds(Now.AddSeconds(-elapsed));
        // Without requests the state stays null, so a player who never asked is covered too.
        if (requests > 0)
            player.DonationState = new DonationState { RarityRequestAmount = { [Rare] = requests } };

        Assert.Equal(expected, GameLogic.CanRequestCard(player, profile, CardType, Rare, Now));
    }

    /// <summary>
    /// More decks come at levels 4 and 8. A deck takes the first eight cards in file order that
    /// have a start level, so card 2 is skipped and 9 moves in. The second call returns false
    /// because no deck is missing any more.
    /// </summary>
    [Theory]
    [InlineData(3, 1)]
    [InlineData(4, 3)]
    [InlineData(7, 3)]
    [InlineData(8, 5)]
    public void Higher_levels_have_more_decks_of_the_first_cards(int level, int decks)
    {
        var types = Enumerable.Range(1, 12);
        Given.Cards([.. types.Select(type => new CardData { Type = type, StartLevel = type == 2 ? 0 : 1 })]);
        profile.Level = level;

        Assert.True(GameLogic.CheckDeckAmount(profile));
        Assert.False(GameLogic.CheckDeckAmount(profile));

        Assert.Equal(decks, profile.Decks.Count);
        Assert.All(profile.Decks, deck => Assert.Equal([1, 3, 4, 5, 6, 7, 8, 9], deck.Cards));
    }

    /// <summary>
    /// Ten cards at 20 gold each cost 200, which is 10 gems at 20 gold a gem. An unknown card
    /// returns false with a cost of 0.
    /// </summary>
    [Theory]
    [InlineData(CardType, 10, CurrencyTypes.Gold, 200)]
    [InlineData(CardType, 10, CurrencyTypes.Gems, 10)]
    [InlineData(404, 10, CurrencyTypes.Gold, null)]
    public void Prices_cards_by_rarity(int type, int amount, CurrencyTypes currency, int? expected)
    {
        Assert.Equal(expected.HasValue, GameLogic.TryGetCardCost(type, amount, currency, out var cost));
        Assert.Equal(expected ?? 0, cost);
    }

    [Fact]
    public void Rewards_a_donation()
    {
        Assert.True(GameLogic.CanDonateCard(profile, CardType));

        GameLogic.CardDonationUpdate(player, profile, CardType);

        Assert.Equal((105, 1), (player.Gold, profile.Experience));
        // Each counter grows by the rarity's DonationValue of 2, not by one per donation.
        Assert.Equal((2, 2, 2), (profile.WeekDonations, profile.DayDonations, profile.TotalDonations));
    }
}
