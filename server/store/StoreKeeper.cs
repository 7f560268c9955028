using Server.Accounts;
using Server.Clans;
using Server.Progress;
using Simulation.Cards;
using Simulation.Chests;
using Simulation.Messages;
using Simulation.Store;
using Simulation.Utils;
using static Simulation.Messages.DateCondition.Types;
using static Simulation.Messages.GenericCondition.Types;
using static Simulation.Store.StoreProduct.Types;
using static Simulation.Store.StoreState.Types;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;
using static Simulation.Store.StoreState.Types.StoreZoneState.Types;

namespace Server.Store;

/// <summary>Makes each player's store from the catalogue, and sells.</summary>
internal sealed class StoreKeeper(World world, Gifts gifts, ClanHall hall, Referrals referrals)
{
    // Marks an item for which nothing was left to choose.
    private const int Nothing = -1;

    private const uint SecondsPerWeek = 7 * 86400;

    // Players whose offers of the day have changed since they last saw the store.
    private readonly HashSet<Guid> unaware = [];

    /// <summary>What is on offer for a day is chosen anew, and in a new week also what was for that week; everything else stays.</summary>
    public void BeginDay(Account account)
    {
        foreach (var product in account.Store.Products.Values.Where(IsOver).ToArray())
            account.Store.Products.Remove(product.Type);
        Refresh(account);
        unaware.Add(account.Id);
    }

    /// <summary>
    /// Brings the shelves in line with the catalogue and with what the player may see now. The caller tells the player.
    /// </summary>
    public void Refresh(Account account)
    {
        unaware.Remove(account.Id);
        var old = account.Store;
        var store = new StoreState();
        var pools = StoreData.CloneAvailableGroups(RarityData.Data.Keys.ToDictionary(
            rarity => rarity,
            rarity => ChestContent.Useful(account.Profile, rarity, account.Profile.ArenaLevel).ToList()));

        // An item that one product still offers isn't offered by another.
        foreach (var product in old.Products.Values)
        {
            if (StoreData.TryGetProduct(product.Type, out var definition))
                Reserve(product, pools[definition.Group]);
        }

        foreach (var product in StoreData.ProductList)
        {
            var state = old.Products.GetValueOrDefault(product.Type);
            if (state == null && !Holds(product.GenerationCondition, account))
                continue;

            state = Update(product, state, account, pools[product.Group]);
            // A player in the first arenas may not be offered any card of a high rarity yet, and some own every emote.
            if (!state.ItemStates.Any(item => item.Item == Nothing))
                store.Products.Add(product.Type, state);
        }

        foreach (var zone in StoreData.ZoneOrderList)
            AddZone(zone, store, account);
        account.Store = store;
    }

    public bool Show(Account account, DataMessage request, DataMessage answer)
    {
        Refresh(account);
        answer.StoreState = account.Store;
        return true;
    }

    public bool Buy(Account account, DataMessage request, DataMessage answer)
    {
        answer.BuyItem = request.BuyItem;
        answer.BuyItem.Response = BuyItem.Types.ResponseTypes.Failed;
        var meansOldOffer = unaware.Contains(account.Id);
        Refresh(account);
        answer.StoreState = account.Store;

        var isShown = account.Store.Zones.Any(zone => zone.Displayers.Any(place => place.ProductType == request.BuyItem.Id));
        if (!isShown || !account.Store.Products.TryGetValue(request.BuyItem.Id, out var product) || !IsForSale(product))
            return false;
        if (meansOldOffer && product.Cycle != CycleTypes.Fix)
            return false;
        if (!SeasonKeeper.KnowsSeason(account, world) && product.ItemStates.Any(static item => item.ContentType == ContentTypes.SeasonPass))
            return false;
        if (!Pay(account.Player, product, request.BuyItem.ExchangeGemPerGold && product.AllowsExchange))
            return false;

        // Some videos are still to be watched: nothing has been bought yet, but this one counts.
        if (product.Currency == CurrencyTypes.VideoReward && product.Paid < product.Cost)
            return true;

        product.Paid = 0;
        product.BoughtAmount++;
        product.LastOpen = world.Seconds;
        foreach (var item in product.ItemStates)
            answer.ChestContents = gifts.Give(account, item.ContentType, item.Item, item.Amount, account.Profile.ArenaLevel) ?? answer.ChestContents;

        if (product.ItemStates.Any(item => item.ContentType == ContentTypes.SeasonPass))
            hall.ShareSeasonPass(account);
        referrals.Reward(account, product);

        Refresh(account);
        answer.StoreState = account.Store;
        answer.BuyItem.Response = BuyItem.Types.ResponseTypes.Valid;
        return true;
    }

    private bool IsOver(StoreProductState product) => product.Cycle switch
    {
        CycleTypes.Daily => true,
        // An offer stays for as long as it was promised, also into the next week.
        CycleTypes.Offer => product.StartDisplay / SecondsPerWeek != world.Seconds / SecondsPerWeek && world.Seconds >= product.StartDisplay + product.Duration,
        _ => false,
    };

    private StoreProductState Update(StoreProduct product, StoreProductState? old, Account account, AvailableGroup pool)
    {
        var state = new StoreProductState
        {
            Type = product.Type,
            Currency = product.Currency,
            Cost = product.Cost,
            Discount = product.Discount,
            Cycle = product.Cycle,
            MaxAmount = product.MaxAmount,
            CoolDownSeconds = product.CoolDownSeconds,
            Duration = product.Duration,
            Paid = old?.Paid ?? 0,
            BoughtAmount = old?.BoughtAmount ?? 0,
            LastOpen = old?.LastOpen ?? 0,
            StartDisplay = old?.StartDisplay ?? world.Seconds,
        };

        foreach (var type in product.Items)
        {
            if (!StoreData.TryGetItem(type, out var item))
                continue;

            var chosen = old?.ItemStates.FirstOrDefault(before => before.Type == type && before.ContentType == item.ContentType
                && (item.ContentType != ContentTypes.Cards || CardData.Data.ContainsKey(before.Item)));
            var itemState = item.IsPersistent && chosen != null ? chosen.Clone() : Choose(item, account, pool);
            itemState.Owned = IsOwned(itemState, account);
            state.ItemStates.Add(itemState);
            if (product.AddCardCost && itemState.ContentType == ContentTypes.Cards && itemState.Item != Nothing
                && GameLogic.TryGetCardCost(itemState.Item, itemState.Amount, product.Currency, out var cost))
            {
                state.Cost += cost;
            }
        }

        var owned = state.ItemStates.Count(item => item.Owned);
        state.OwnedState = owned == 0 ? OwnedStates.None : owned < state.ItemStates.Count ? OwnedStates.Some : OwnedStates.All;
        return state;
    }

    private static void Reserve(StoreProductState product, AvailableGroup pool)
    {
        foreach (var item in product.ItemStates)
        {
            var choice = item.ContentType switch
            {
                ContentTypes.Cards => pool.Cards.Values.FirstOrDefault(cards => cards.Contains(item.Item)),
                ContentTypes.Avatar => pool.Avatars,
                ContentTypes.TeamColor => pool.TeamColors,
                ContentTypes.Emote => pool.Emotes,
                ContentTypes.TowerSkin => pool.TowerSkins,
                _ => null,
            };
            choice?.Remove(item.Item);
        }
    }

    private StoreItemState Choose(StoreItem item, Account account, AvailableGroup pool)
    {
        var player = account.Player;
        var state = new StoreItemState { Type = item.Type, ContentType = item.ContentType };
        switch (item.ContentType)
        {
            case ContentTypes.Chests:
                state.Item = ChestFor(item.ChestParameters, account.Profile.ArenaLevel);
                break;
            case ContentTypes.Cards:
                var cards = item.CardParameters;
                state.Item = cards.Fixed ? cards.Type : Draw(pool.Cards.GetValueOrDefault(DrawRarity(cards)) ?? []);
                state.Amount = world.Random.Next(cards.MinAmount, cards.MaxAmount + 1);
                break;
            case ContentTypes.Gold:
                state.Amount = item.GoldParameters.Amount;
                state.ResourceType = item.GoldParameters.ResourceType;
                state.Item = item.GoldParameters.ResourceType;
                break;
            case ContentTypes.Gems:
                state.Amount = item.GemParameters.Amount;
                state.ResourceType = item.GemParameters.ResourceType;
                state.Reward = item.GemParameters.Reward;
                break;
            case ContentTypes.Avatar:
                state.Item = Choose(item.AvatarParameters, pool.Avatars, player.InventoryAvatars);
                break;
            case ContentTypes.TeamColor:
                state.Item = Choose(item.TeamColorParameters, pool.TeamColors, player.InventoryTeamColors);
                break;
            case ContentTypes.Emote:
                state.Item = Choose(item.EmoteParameters, pool.Emotes, player.InventoryEmotes);
                break;
            case ContentTypes.TowerSkin:
                state.Item = Choose(item.TowerSkinParameters, pool.TowerSkins, player.InventoryTowerSkins);
                break;
        }

        return state;
    }

    private int Choose(StoreItem.Types.InventoryParameters parameters, List<int> pool, ICollection<int> owned)
    {
        if (parameters.Fixed)
            return parameters.Type;
        if (parameters.ExcludeOwned)
            pool.RemoveAll(owned.Contains);
        return Draw(pool);
    }

    /// <summary>Takes one out, so that no two products of a group offer the same.</summary>
    private int Draw(List<int> pool)
    {
        if (pool.Count == 0)
            return Nothing;

        var index = world.Random.Next(pool.Count);
        var drawn = pool[index];
        pool.RemoveAt(index);
        return drawn;
    }

    /// <summary>The numbers beside the rarities are their weights.</summary>
    private int DrawRarity(StoreItem.Types.CardParameters cards)
    {
        var drawn = world.Random.Next(Math.Max(1, cards.Rarities.Values.Sum()));
        foreach (var (rarity, weight) in cards.Rarities.OrderBy(rarity => rarity.Key))
        {
            if (drawn < weight)
                return rarity;
            drawn -= weight;
        }

        return RarityData.baseRarity;
    }

    private static int ChestFor(StoreItem.Types.ChestParameters parameters, int arenaLevel) =>
        parameters.AllowFallbackChest && ChestData.TryGet(parameters.Type, out var chest) && arenaLevel < chest.MinArenaLevel
            ? chest.FallbackChestType
            : parameters.Type;

    private static bool IsOwned(StoreItemState item, Account account) => item.ContentType switch
    {
        ContentTypes.Avatar => account.Player.InventoryAvatars.Contains(item.Item),
        ContentTypes.TeamColor => account.Player.InventoryTeamColors.Contains(item.Item),
        ContentTypes.Emote => account.Player.InventoryEmotes.Contains(item.Item),
        ContentTypes.TowerSkin => account.Player.InventoryTowerSkins.Contains(item.Item),
        ContentTypes.SeasonPass => account.Profile.HasPass,
        _ => false,
    };

    private void AddZone(StoreZone zone, StoreState store, Account account)
    {
        var state = new StoreZoneState
        {
            Type = zone.Type,
            Region = zone.Region,
            ZoneFormatType = zone.ZoneFormatType,
            TitleWord = zone.TitleWord,
        };
        foreach (var place in zone.Displayers)
        {
            var element = place.DisplayerElements.FirstOrDefault(element =>
                store.Products.TryGetValue(element.ProductType, out var product)
                && IsOnOffer(product, account)
                && Holds(element.Condition, account, product));
            if (element != null)
                state.Displayers.Add(new StoreDisplayerElementState { ProductType = element.ProductType, ProductFormatType = element.ProductFormatType });
        }

        if (state.Displayers.Count > 0)
            store.Zones.Add(state);
    }

    private bool IsOnOffer(StoreProductState state, Account account)
    {
        if (!StoreData.TryGetProduct(state.Type, out var product) || !Holds(product.AvailableCondition, account, state))
            return false;
        if (state.Duration > 0 && world.Seconds >= state.StartDisplay + state.Duration)
            return false;

        // After a date, the product stays on offer; a weekday comes round again.
        var isDay = product.DisplayFromType is DisplayFromTypes.DayOfWeek or DisplayFromTypes.DayOfMonth;
        return Holds(
            new GenericCondition
            {
                Condition = ConditionTypes.CurrentDate,
                Comparator = isDay ? ComparatorTypes.Equal : ComparatorTypes.GreaterEqual,
                DateCondition = new DateCondition { DateEvaluation = (DateEvaluationTypes)product.DisplayFromType, DateValue = product.DisplayFrom },
            },
            account);
    }

    private bool Holds(GenericCondition? condition, Account account, StoreProductState? product = null) =>
        ConditionEvaluator.Evaluate(condition, account.Player, account.Profile, world.Now, account.Player.RemoteConfig, product);

    private bool IsForSale(StoreProductState product) =>
        !product.IsSoldOut && (product.CoolDownSeconds <= 0 || world.Seconds >= product.LastOpen + product.CoolDownSeconds);

    private static bool Pay(PlayerData player, StoreProductState product, bool exchangeGemPerGold)
    {
        switch (product.Currency)
        {
            case CurrencyTypes.Free:
                return true;

            case CurrencyTypes.VideoReward:
                product.Paid++;
                return true;

            case CurrencyTypes.Gems when player.Gems >= product.Cost:
                player.Gems -= product.Cost;
                return true;

            case CurrencyTypes.Gold:
                return GameLogic.TryPayGold(player, product.Cost, exchangeGemPerGold);

            default:
                return false;
        }
    }
}
