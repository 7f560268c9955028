using Microsoft.Extensions.Time.Testing;
using Server;
using Simulation;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.States;
using Simulation.Store;
using Simulation.Utils;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Store.StoreProduct.Types;

namespace Bench;

/// <summary>A newcomer who stays: comes every day, takes all that a day offers, and knows where it came from.</summary>
/// <param name="wantsPass">Saves gems for the season pass. Everybody else buys chests with them.</param>
internal sealed class Regular(
    GameServer server, FakeTimeProvider clock, bool wantsPass, Func<Simulator, Guid, Func<SimulationStepState, PlayerInput?>> sitDown)
    : Newcomer(server, clock, sitDown)
{
    private const int PassProduct = 801;
    private const int GemChest = 503;
    private const int BattlesWithoutClan = 3;
    private const int CopiesForFriends = 3;

    private readonly Queue<EventMessage> news = [];
    private readonly Queue<ClanCardRequest> wishes = [];
    private readonly HashSet<Guid> presents = [];
    private Season season = new();
    private StoreState store = new();
    private int tiers;

    public enum Source
    {
        Playing,
        Films,
        Gifts,
        Clan,
        Pass,
        Bought,
    }

    public Dictionary<Source, (int Gold, int Gems, int Cards)> Earned { get; } = Enum.GetValues<Source>().ToDictionary(source => source, _ => (0, 0, 0));

    /// <summary>In gems.</summary>
    public int PaidForPasses { get; private set; }

    /// <summary>Grows with everything that the player hasn't seen before.</summary>
    public int Discoveries => Profile.Cards.Count + Upgrades + Data.TrophyRoadState.LastReward + tiers + Data.InventoryEmotes.Count + Data.InventoryAvatars.Count;

    public override async Task TidyUpAsync()
    {
        while (news.TryDequeue(out var message))
            Send(new DataMessage { Type = DataMessageTypes.EventAck, EventId = message.Date });
        await AskAsync(new DataMessage { Type = DataMessageTypes.DayCycle });
        await VisitClanAsync();
        await VisitStoreAsync();
        foreach (var challenge in Data.DailyChallengesState.DailyChallenges.Where(challenge => challenge is { Active: true, Completed: true, Claimed: false }).ToArray())
            await AskAsync(new DataMessage { Type = DataMessageTypes.DailyChallenges, DailyChallenge = challenge.Id }, DataMessageTypes.DailyChallengesResponse);
        if (Data.AvailableBankGold > 0)
            await AskAsync(new DataMessage { Type = DataMessageTypes.ClaimAvailableBankGold }, DataMessageTypes.UpdateData);
        await ClaimTiersAsync(() => season.Free, DataMessageTypes.SeasonFreeRequest, DataMessageTypes.SeasonFreeResponse);
        if (Profile.HasPass)
            await ClaimTiersAsync(() => season.Pass, DataMessageTypes.SeasonPassRequest, DataMessageTypes.SeasonPassResponse);
        await base.TidyUpAsync();
    }

    protected override void Hear(DataMessage message)
    {
        season = message.Season ?? season;
        store = message.StoreState ?? store;
        if (message is { Type: DataMessageTypes.Event, EventMessage: { } happened })
            news.Enqueue(happened);
        if (message.ClanMessage is not { } clan)
            return;

        foreach (var wish in clan.ClanEvents?.CardRequests.AsEnumerable() ?? (clan is { Type: ClanMessageTypes.CardRequest, CardRequest: { } one } ? [one] : []))
            wishes.Enqueue(wish);
        foreach (var present in clan.ClanEvents?.SeasonPassRewards.AsEnumerable() ?? (clan.SeasonPassReward is { } gift ? [gift] : []))
        {
            if (present.CanClaim)
                presents.Add(present.PlayerId);
        }
    }

    protected override void Note(DataMessage request, PlayerData data, ProfileData profile)
    {
        var source = request.Type switch
        {
            DataMessageTypes.OpenChest => Source.Gifts,
            DataMessageTypes.SeasonPassRequest => Source.Pass,
            DataMessageTypes.Clan or DataMessageTypes.Date => Source.Clan,
            DataMessageTypes.BuyItem => store.Products[request.BuyItem.Id].Currency switch
            {
                CurrencyTypes.Free => Source.Gifts,
                CurrencyTypes.VideoReward => Source.Films,
                _ => Source.Bought,
            },
            _ => Source.Playing,
        };
        Earn(source, Data.Gold - data.Gold, Data.Gems - data.Gems, cards: 0);

        // Battles bring no copies: those that came before a login were given by the clan.
        Earn(request.Type == DataMessageTypes.Login ? Source.Clan : source, gold: 0, gems: 0, Copies(Profile) - Copies(profile));

        void Earn(Source from, int gold, int gems, int cards)
        {
            var before = Earned[from];
            Earned[from] = (before.Gold + Math.Max(0, gold), before.Gems + Math.Max(0, gems), before.Cards + Math.Max(0, cards));
        }

        static int Copies(ProfileData profile) => profile.Cards.Values.Sum(card => card.Amount);
    }

    private async Task ClaimTiersAsync(Func<RewardState> track, DataMessageTypes request, DataMessageTypes answer)
    {
        while (track().LastReward < Math.Min(season.CurrentTier, season.Free.Unlocked) && track().LastReward + 1 < SeasonData.Current.Tiers.Count)
        {
            await AskAsync(new DataMessage { Type = request, RewardRequest = new RewardRequest { Reward = track().LastReward + 1 } }, answer);
            tiers++;
        }
    }

    private async Task VisitStoreAsync()
    {
        foreach (var product in store.Products.Values.Where(product => product.Currency is CurrencyTypes.Free or CurrencyTypes.VideoReward).ToArray())
        {
            // Products without a limit would keep the player here for ever.
            while (product.MaxAmount + product.CoolDownSeconds > 0 && IsForSale(product.Type))
                await BuyAsync(product.Type);
        }

        if (wantsPass && !Profile.HasPass && Data.Gems >= store.Products[PassProduct].Cost)
        {
            PaidForPasses += store.Products[PassProduct].Cost;
            await BuyAsync(PassProduct);
        }

        while (!wantsPass && Data.Gems >= store.Products[GemChest].Cost)
            await BuyAsync(GemChest);
    }

    private bool IsForSale(int type) =>
        store.Products.TryGetValue(type, out var product)
        && store.Zones.Any(zone => zone.Displayers.Any(place => place.ProductType == type))
        && !product.IsSoldOut
        && (product.LastOpen == 0 || Const.DateTimeToSeconds(Now) >= product.LastOpen + product.CoolDownSeconds);

    private Task BuyAsync(int type) => AskAsync(new DataMessage { Type = DataMessageTypes.BuyItem, BuyItem = new BuyItem { Id = type } });

    private async Task VisitClanAsync()
    {
        if (Battles.Count < BattlesWithoutClan)
            return;

        if (Profile.ClanId is null or { IsEmpty: true })
        {
            var found = await AskAsync(new DataMessage { Type = DataMessageTypes.ClanSearch, ClanSearch = new ClanSearch() });
            var open = found.ClanSearch.ResultClans.First(clan => clan.AccessType == ClanData.Types.AccessTypes.Public && clan.RequiredArenaLevel <= Profile.ArenaLevel);
            await TellClanAsync(new ClanServiceMessage { Type = ClanMessageTypes.RequestJoin, ClanId = open.ClanId });
        }

        var wish = Profile.CurrentDeck.Cards.Where(card => GameLogic.CanRequestCard(Data, Profile, card, CardData.Data[card].RarityType, Now))
            .OrderBy(card => Profile.Cards[card].Amount - RarityData.AmountToUpgrade(Profile.Cards[card].Level))
            .FirstOrDefault();
        if (wish != CardData.NONE)
            await TellClanAsync(new ClanServiceMessage { Type = ClanMessageTypes.CardRequest, CardRequest = new ClanCardRequest { CardType = wish } });

        while (wishes.TryDequeue(out var other))
        {
            for (var copy = 0; copy < CopiesForFriends && other.PlayerId != Data.PlayerId && GameLogic.CanDonateCard(Profile, other.CardType); copy++)
            {
                await TellClanAsync(new ClanServiceMessage
                {
                    Type = ClanMessageTypes.CardDonation,
                    TargetMember = other.PlayerId,
                    CardDonation = new ClanCardDonation { CardType = other.CardType },
                });
            }
        }

        foreach (var friend in presents.ToArray())
        {
            presents.Remove(friend);
            await TellClanAsync(new ClanServiceMessage { Type = ClanMessageTypes.ClaimSeasonPassReward, TargetMember = friend });
        }
    }

    private Task TellClanAsync(ClanServiceMessage message)
    {
        Send(new DataMessage { Type = DataMessageTypes.Clan, ClanMessage = message });
        return AskAsync(new DataMessage { Type = DataMessageTypes.Date });
    }
}
