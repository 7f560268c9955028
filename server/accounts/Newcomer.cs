using Server.Progress;
using Simulation.Cards;
using Simulation.Chests;
using Simulation.Inventory;
using Simulation.Messages;
using Simulation.Store;
using Simulation.Tutorial;
using Simulation.Utils;

namespace Server.Accounts;

/// <summary>What everybody begins with.</summary>
internal static class Newcomer
{
    private const int Gold = 100;
    private const int Gems = 100;
    private const int Nothing = -1;

    public static Account Create(Guid id, string name, int teamColor, int avatar, DateTime now)
    {
        var account = new Account
        {
            Player = new PlayerData
            {
                PlayerId = id,
                Gold = Gold,
                Gems = Gems,
                RegisterDate = Const.DateTimeToSeconds(now),
                Slots = { Enumerable.Range(0, ChestSlots.Count).Select(_ => new ChestSlot()) },
                ChestSlotInQueue = Nothing,
                FreeChestAmount = 1,
                FreeChestNextTime = Const.DateTimeToSeconds(now),
                InventoryAvatars = { AvatarData.Initial },
                InventoryTeamColors = { TeamColorData.Initial },
                InventoryEmotes = { EmoteData.Initial },
                InventoryTowerSkins = { TowerSkinData.Initial },
                EmoteDeck = { EmoteData.Initial },
                TowerSkin = TowerSkinData.Initial.FirstOrDefault(),
                DayCycleStats = new DayCycleStatsState(),
                DonationState = new DonationState(),
                DailyChallengesState = new DailyChallengesState(),
                TrophyRoadState = new RewardState { LastReward = Nothing, LastElement = Nothing },
            },
            Profile = new ProfileData
            {
                PlayerId = id,
                ShortId = ShortId.Of(id),
                Name = name,
                TeamColor = TeamColorData.Initial.Contains(teamColor) ? teamColor : TeamColorData.Initial.FirstOrDefault(),
                Avatar = AvatarData.Initial.Contains(avatar) ? avatar : AvatarData.Initial.FirstOrDefault(),
                Level = 1,
                LastLogin = Const.DateTimeToSeconds(now),
            },
            Inbox = new Inbox(),
            MatchResults = new MatchResults(),
            Store = new StoreState(),
        };
        foreach (var card in CardData.ListWithoutCoomingSoon.Where(card => card.IsOwnedFromStart))
            account.Profile.Cards.Add(card.Type, new Card { Type = card.Type, Level = Math.Max(1, card.StartLevel), Amount = card.StartAmount });
        return account;
    }

    /// <summary>Players come from their first steps, which happen without the server. It knows what they have there.</summary>
    public static void TakeFirstSteps(Account account)
    {
        GameLogic.CheckDeckAmount(account.Profile);
        foreach (var chest in FirstDeck.Chests)
        {
            account.Player.Gold += chest.Gold;
            foreach (var card in chest.Cards.Where(static card => CardData.Data.ContainsKey(card.Type)))
                Gifts.GiveCards(account, card.Type, card.Amount);
        }

        GameLogic.UpgradeCard(account.Player, account.Profile, (int)FirstDeck.Upgraded, exchangeGemPerGold: false);
        foreach (var card in FirstDeck.UseCards.Where(static card => CardData.Data.ContainsKey(card.CardType)))
        {
            foreach (var deck in account.Profile.Decks.Where(deck => !deck.Cards.Contains(card.CardType) && card.DeckSlot < deck.Cards.Count))
                deck.Cards[card.DeckSlot] = card.CardType;
        }

        if (ChestData.Data.ContainsKey(ChestData.TutorialChest))
            account.Player.Slots[0].Type = ChestData.TutorialChest;
    }
}
