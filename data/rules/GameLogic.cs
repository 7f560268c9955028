using System.Diagnostics.CodeAnalysis;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Store;

namespace Simulation.Utils;

/// <summary>
/// What a player may do, and what follows from it. A rule that refuses answers false and changes nothing.
/// </summary>
public static class GameLogic
{
    /// <summary>Pays for the card's next level, as <see cref="TryPayGold"/> does, and takes its copies.</summary>
    public static bool UpgradeCard(
        PlayerData playerData, ProfileData profileData, int upgradeCardType, bool exchangeGemPerGold)
    {
        if (!profileData.Cards.TryGetValue(upgradeCardType, out var card)
            || !TryGetRarity(card.Type, out var rarity)
            || card.Level < 0
            || card.Level >= Math.Min(rarity.MaxLevel, RarityData.upgradeAmount.Length))
        {
            return false;
        }

        var copies = RarityData.upgradeAmount[card.Level];
        if (card.Amount < copies)
            return false;

        if (!TryPayGold(playerData, rarity.UpgradeCost[card.Level], exchangeGemPerGold))
            return false;

        profileData.Experience += rarity.ExperienceGain[card.Level];
        card.Amount -= copies;
        card.Level++;
        return true;
    }

    /// <summary>Takes the player's gold, or with the exchange the missing part in gems.</summary>
    public static bool TryPayGold(PlayerData playerData, int cost, bool exchangeGemPerGold)
    {
        var missingGold = Math.Max(cost - playerData.Gold, 0);
        var gemCost = missingGold > 0 ? GetGoldPerGemCost(missingGold) : 0;
        if (missingGold > 0 && (!exchangeGemPerGold || playerData.Gems < gemCost))
            return false;

        playerData.Gold += missingGold - cost;
        playerData.Gems -= gemCost;
        return true;
    }

    /// <summary>The gems that buy an amount of gold: at least one.</summary>
    public static int GetGoldPerGemCost(int gold) => Math.Max(gold / Const.GOLD_PER_GEM, 1);

    /// <summary>Raises the player by one level at most.</summary>
    public static bool CheckForPlayerLevelUp(ProfileData profileData)
    {
        if (profileData.Level >= Const.PLAYER_MAX_LEVEL)
            return false;

        if (profileData.Level < 1)
            throw new InvalidOperationException("No se puede tener nivel mas bajo que 1");

        var needed = Const.EXPERIENCE_PER_LEVEL[profileData.Level - 1];
        if (profileData.Experience < needed)
            return false;

        profileData.Level++;
        profileData.Experience -= needed;
        return true;
    }

    /// <summary>Whether the player may ask the clan for the card now.</summary>
    public static bool CanRequestCard(
        PlayerData playerData, ProfileData profileData, int cardType, int rarityType, DateTime now)
    {
        var elapsed = now - Const.SecondsToDateTime(playerData.LastDonationRequest);
        return elapsed.TotalSeconds >= ConfigData.config.RequestDonationPeriod
            && RarityData.TryGet(rarityType, out var rarity)
            && profileData.Cards.TryGetValue(cardType, out var card)
            && CanRequestRarity(playerData, profileData, rarity.Type, now)
            && card.Level != 0
            && card.Level < rarity.MaxLevel;
    }

    /// <summary>Whether the player's arena allows one more request of the rarity.</summary>
    public static bool CanRequestRarity(PlayerData playerData, ProfileData profileData, int rarityType, DateTime now)
    {
        if (!ArenaData.TryGetDonationData(profileData.ArenaLevel, rarityType, out var donation)
            || donation.RequestAmount <= 0
            || !ConditionEvaluator.Evaluate(donation.Condition, playerData, profileData, now))
        {
            return false;
        }

        var requests = 0;
        playerData.DonationState?.RarityRequestAmount.TryGetValue(rarityType, out requests);
        return donation.RequestsPerCycle <= 0 || requests < donation.RequestsPerCycle;
    }

    public static bool CanDonateCard(ProfileData profileData, int cardType) =>
        profileData.Cards.TryGetValue(cardType, out var card) && card.Amount > 0;

    /// <summary>How many decks a player of this level has.</summary>
    public static int DeckAmount(int level) => level switch
    {
        < 4 => 1,
        < 8 => 3,
        _ => 5,
    };

    /// <summary>Adds the decks that the player's level has unlocked.</summary>
    public static bool CheckDeckAmount(ProfileData profileData)
    {
        var decks = DeckAmount(profileData.Level);
        if (profileData.Decks.Count >= decks)
            return false;

        CreateCardDecks(profileData, decks);
        return true;
    }

    public static void CreateCardDecks(ProfileData profileData, int totalDecks)
    {
        var deck = new Deck();
        FillDefaultDeck(deck);
        while (profileData.Decks.Count < totalDecks)
            profileData.Decks.Add(deck.Clone());
    }

    /// <summary>Adds the first cards that a new player has.</summary>
    public static void FillDefaultDeck(Deck deck)
    {
        foreach (var card in CardData.ListWithoutCoomingSoon)
        {
            if (card.IsOwnedFromStart && deck.Cards.Count < Const.DECK_SIZE)
                deck.Cards.Add(card.Type);
        }
    }

    /// <summary>The store's price of some copies of a card, in gold or in gems.</summary>
    public static bool TryGetCardCost(
        int cardType, int amount, StoreProduct.Types.CurrencyTypes currency, out int cost)
    {
        cost = 0;
        if (!TryGetRarity(cardType, out var rarity))
            return false;

        cost = amount * rarity.ShopCost;
        if (currency == StoreProduct.Types.CurrencyTypes.Gems)
            cost = GetGoldPerGemCost(cost);

        return true;
    }

    /// <summary>Rewards the player for giving one card to the clan.</summary>
    public static void CardDonationUpdate(PlayerData playerData, ProfileData profileData, int cardType)
    {
        if (!TryGetRarity(cardType, out var rarity))
            return;

        playerData.Gold += rarity.DonationGold;
        profileData.Experience += rarity.DonationXP;
        profileData.WeekDonations += rarity.DonationValue;
        profileData.DayDonations += rarity.DonationValue;
        profileData.TotalDonations += rarity.DonationValue;
    }

    private static bool TryGetRarity(int cardType, [NotNullWhen(true)] out RarityData? rarity)
    {
        rarity = null;
        return CardData.TryGet(cardType, out var card) && RarityData.TryGet(card.RarityType, out rarity);
    }
}
