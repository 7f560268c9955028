using Simulation.Ids;
using Simulation.Messages;
using static Simulation.Messages.BuyItem.Types;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Tests;

public sealed class StoreTests : IDisposable
{
    private const int Day = 86400;
    private const int FilmedGems = 300;
    private const int SmallGift = 204;
    private const int GemPack = 301;
    private const int CardsOfTheDay = 602;
    private const int WelcomeOffer = 901;
    private const int OfferOfTheWeek = 1301;

    private readonly Place place = new();

    public void Dispose() => place.Dispose();

    [Fact]
    public async Task A_week_shows_every_zone_and_product_there_is()
    {
        using var player = await ReturnWithAsync(account => (account.Profile.Rating, account.Profile.BattlePlayed) = (600, 20));
        var (zones, products) = (new HashSet<int>(), new HashSet<int>());
        for (var day = 0; day < 7; day++)
        {
            var state = (await NextDayAsync(player)).StoreState;
            zones.UnionWith(state.Zones.Select(zone => zone.ZoneFormatType));
            products.UnionWith(state.Zones.SelectMany(zone => zone.Displayers).Select(place => place.ProductFormatType));
        }

        Assert.Equal(Enum.GetValues<StoreZoneFormatTypes>(), zones.Order().Select(look => (StoreZoneFormatTypes)look));
        Assert.Equal(Enum.GetValues<StoreProductFormatTypes>(), products.Order().Select(look => (StoreProductFormatTypes)look));
    }

    [Fact]
    public async Task Whoever_has_nothing_pays_with_films()
    {
        using var player = await ReturnWithAsync(account => (account.Player.Gold, account.Player.Gems) = (0, 0));
        Assert.Equal(ResponseTypes.Failed, await BuyAsync(player, FilmedGems));
        Assert.Equal((1, 0), (player.Store.Products[FilmedGems].Paid, player.Data.Gems));
        Assert.Equal(ResponseTypes.Valid, await BuyAsync(player, FilmedGems));
        Assert.Equal((0, 5), (player.Store.Products[FilmedGems].Paid, player.Data.Gems));
    }

    [Theory]
    [InlineData(GemPack, ResponseTypes.Failed)]
    [InlineData(CardsOfTheDay, ResponseTypes.Valid)]
    public async Task Gems_stand_in_for_missing_gold_but_not_to_buy_gems(int product, ResponseTypes response)
    {
        using var player = await ReturnWithAsync(account => (account.Player.Gold, account.Player.Gems) = (50, 100));
        var answer = await player.AskAsync(
            new DataMessage { Type = DataMessageTypes.BuyItem, BuyItem = new BuyItem { Id = product, ExchangeGemPerGold = true } }, DataMessageTypes.BuyItem);
        Assert.Equal(response, answer.BuyItem.Response);
        Assert.Equal(response == ResponseTypes.Valid, player.Data.Gems < 100);
    }

    [Fact]
    public async Task Offers_cool_down_and_end()
    {
        using var player = await ReturnWithAsync(account => account.Player.Gems = 1000);
        Assert.Equal(ResponseTypes.Valid, await BuyAsync(player, SmallGift));
        Assert.Equal(ResponseTypes.Failed, await BuyAsync(player, SmallGift));
        place.Server.Execute("clock 14400");
        Assert.Equal(ResponseTypes.Valid, await BuyAsync(player, SmallGift));

        // Two days of each week, which begins on a Sunday.
        var days = new List<bool>();
        for (var day = 0; day < 10; day++)
            days.Add(Shows((await NextDayAsync(player)).StoreState, OfferOfTheWeek));
        Assert.Equal([true, false, true, true, false, false, false, false, false, true], days);
    }

    [Fact]
    public async Task A_clock_that_was_ahead_keeps_no_offer_shut()
    {
        using var player = await Player.SignUpAsync(place);
        place.Server.Execute($"clock {100 * Day}");
        Assert.Equal(ResponseTypes.Valid, await BuyAsync(player, SmallGift));
        place.Server.Execute($"clock {-100 * Day}");
        Assert.Equal(ResponseTypes.Failed, await BuyAsync(player, SmallGift));
        place.Server.Execute("clock 14400");
        Assert.Equal(ResponseTypes.Valid, await BuyAsync(player, SmallGift));
    }

    [Fact]
    public async Task An_offer_keeps_its_time_when_the_week_turns()
    {
        // It does tomorrow.
        place.Server.Execute($"clock {2 * Day}");
        using var player = await Player.SignUpAsync(place);
        var begin = player.Store.Products[OfferOfTheWeek].StartDisplay;
        Assert.Equal(begin, (await NextDayAsync(player)).StoreState.Products[OfferOfTheWeek].StartDisplay);
    }

    [Fact]
    public async Task Nobody_is_offered_what_he_owns()
    {
        const int emote = 1001;
        EmoteTypes[] all = [EmoteTypes.Riflemen_wow, EmoteTypes.KoboldScout_taunt, EmoteTypes.Orc_EasyPeasy, EmoteTypes.Bats_playerOpponentDamaged, EmoteTypes.Peasant_easyPeasyBoringMatch];
        using var player = await ReturnWithAsync(account =>
        {
            account.Player.Gems = 100;
            account.Player.InventoryEmotes.Add(all.Select(emote => (int)emote));
        });

        // The last one is for sale as long as it isn't owned, and marked as sold until the day is over.
        var offer = (await NextDayAsync(player)).StoreState;
        Assert.Equal((int)EmoteTypes.Riflemen_happy, offer.Products[emote].ItemStates[0].Item);
        Assert.False(Shows(offer, emote + 1));
        Assert.Equal(ResponseTypes.Valid, await BuyAsync(player, emote));
        Assert.True(Shows(player.Store, emote));
        Assert.False(Shows((await NextDayAsync(player)).StoreState, emote));
    }

    [Fact]
    public async Task The_welcome_offer_comes_with_the_second_arena_and_goes_for_good()
    {
        using var beginner = await Player.SignUpAsync(place);
        Assert.False(Shows(beginner.Store, WelcomeOffer));

        using var player = await ReturnWithAsync(account => account.Profile.Rating = 300);
        Assert.True(Shows(player.Store, WelcomeOffer));
        Assert.Equal(ResponseTypes.Valid, await BuyAsync(player, WelcomeOffer));
        Assert.False(Shows(player.Store, WelcomeOffer));
        Assert.False(Shows((await NextDayAsync(player)).StoreState, WelcomeOffer));
    }

    [Fact]
    public async Task A_friends_gem_pack_rewards_who_has_invited_him()
    {
        using var inviter = await Player.SignUpAsync(place, "Kim");
        var (id, gems) = (inviter.Profile.ShortId, inviter.Data.Gems);
        using var player = await ReturnWithAsync(account => (account.Player.Gold, account.Player.ReferralShortId) = (5000, id));
        using var again = await inviter.ReturnAsync(place);
        Assert.Equal(ResponseTypes.Valid, await BuyAsync(player, GemPack));

        var news = (await again.HearAsync(DataMessageTypes.Event)).EventMessage.Referral;
        Assert.Equal((Referral.Types.ReferralTypes.Reward, "Robin", GemPack), (news.Type, news.ReferredName, news.RewardItem));
        Assert.Equal(gems + again.Store.Products[GemPack].ItemStates[0].Reward, again.Data.Gems);
    }

    private static bool Shows(Simulation.Store.StoreState state, int product) =>
        state.Zones.SelectMany(zone => zone.Displayers).Any(shown => shown.ProductType == product);

    private static async Task<ResponseTypes> BuyAsync(Player player, int product) =>
        (await player.AskAsync(new DataMessage { Type = DataMessageTypes.BuyItem, BuyItem = new BuyItem { Id = product } }, DataMessageTypes.BuyItem)).BuyItem.Response;

    private async Task<DataMessage> NextDayAsync(Player player)
    {
        place.Server.Execute($"clock {Day}");
        return await player.AskAsync(new DataMessage { Type = DataMessageTypes.DayCycle }, DataMessageTypes.DayCycle);
    }

    private async Task<Player> ReturnWithAsync(Action<Accounts.Account> change)
    {
        using var player = await Player.SignUpAsync(place);
        place.Edit(player.Id, change);
        return await player.ReturnAsync(place);
    }
}
