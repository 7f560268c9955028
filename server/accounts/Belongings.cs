using Server.Progress;
using Simulation.Messages;
using Simulation.Utils;

namespace Server.Accounts;

/// <summary>What players do with what they own: cards, decks, emotes, and how they show themselves.</summary>
internal sealed class Belongings(World world, Gifts gifts)
{
    private const int MostEmotes = 8;
    private const int NoCard = 0;
    private const int CountryLetters = 2;

    // How far the request to rate the game has come.
    private const int NotRated = 0;
    private const int RewardWaits = 1;
    private const int Done = 2;

    public bool UpgradeCard(Account account, DataMessage request, DataMessage answer) => GameLogic.UpgradeCard(
        account.Player, account.Profile, request.UpgradeCard.CardType, request.UpgradeCard.ExchangeGemPerGold);

    public bool SaveDecks(Account account, DataMessage request, DataMessage answer)
    {
        var (profile, wish) = (account.Profile, request.ProfileData);
        if (wish.Decks.Count != profile.Decks.Count || wish.ActiveDeck < 0 || wish.ActiveDeck >= wish.Decks.Count || !wish.Decks.All(IsPlayable))
            return false;

        profile.ActiveDeck = wish.ActiveDeck;
        profile.Decks.Clear();

        // Copies: others see the profile, so nothing else that a client sends may travel with it.
        profile.Decks.Add(wish.Decks.Select(deck => new Deck { Cards = { deck.Cards } }));
        return true;

        bool IsPlayable(Deck deck)
        {
            int[] cards = [.. deck.Cards.Where(card => card != NoCard)];
            return deck.Cards.Count <= Const.DECK_SIZE && cards.All(profile.Cards.ContainsKey) && cards.Distinct().Count() == cards.Length;
        }
    }

    public bool SaveEmoteDeck(Account account, DataMessage request, DataMessage answer)
    {
        var (player, wish) = (account.Player, request.EmoteDeck.Values);
        if (wish.Count > MostEmotes || !wish.All(player.InventoryEmotes.Contains))
            return false;

        player.EmoteDeck.Clear();
        player.EmoteDeck.Add(wish);
        return true;
    }

    public bool ChangeTowerSkin(Account account, DataMessage request, DataMessage answer)
    {
        if (!account.Player.InventoryTowerSkins.Contains(request.TowerSkin))
            return false;

        account.Player.TowerSkin = request.TowerSkin;
        return true;
    }

    public bool ChangeProfile(Account account, DataMessage request, DataMessage answer)
    {
        var wish = request.ProfileData;
        if (!account.Player.InventoryTeamColors.Contains(wish.TeamColor) || !account.Player.InventoryAvatars.Contains(wish.Avatar))
            return false;

        account.Profile.TeamColor = wish.TeamColor;
        account.Profile.Avatar = wish.Avatar;
        return true;
    }

    public bool ChangeName(Account account, DataMessage request, DataMessage answer)
    {
        var (player, config, name) = (account.Player, ConfigData.config, request.ProfileData.Name);
        var cost = player.LastChangeName == 0 ? 0 : config.ChangeNameCostAmount;
        if (!Const.ValidateAndTrimName(ref name) || name == account.Profile.Name
            || world.Seconds < player.LastChangeName + config.ChangeNamePeriod || player.Gems < cost)
        {
            return false;
        }

        player.Gems -= cost;
        player.LastChangeName = world.Seconds;
        account.Profile.Name = name;
        return true;
    }

    public bool ChangeCountry(Account account, DataMessage request, DataMessage answer)
    {
        var country = request.ProfileData.CountryCode;
        if (!IsCountry(country))
            return false;

        account.Profile.CountryCode = country;
        return true;
    }

    public static bool IsCountry(string code) => code.Length == CountryLetters && code.All(char.IsAsciiLetterUpper);

    /// <summary>The request names the stage that the player has just left behind.</summary>
    public bool RateUs(Account account, DataMessage request, DataMessage answer)
    {
        var player = account.Player;
        if (request.RateUs != player.RateUs && request.RateUs != Done)
            return false;

        switch (request.RateUs)
        {
            case NotRated:
                player.RateUs = RewardWaits;
                break;

            case RewardWaits:
                player.RateUs = Done;
                gifts.Give(account, ConfigData.config.RateUsRewardType, type: 0, ConfigData.config.RateUsRewardAmount, account.Profile.ArenaLevel);
                break;

            default:
                // The player is never asked again, also without a reward.
                player.RateUs = Done;
                break;
        }

        return true;
    }

    public bool DeleteInbox(Account account, DataMessage request, DataMessage answer)
    {
        // An invitation that was accepted is gone already.
        account.Inbox.Messages.Remove(request.InboxMessage);
        return true;
    }
}
