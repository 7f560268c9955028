using System.Globalization;
using Server.Accounts;
using Server.Clans;
using Server.Progress;
using Simulation.Cards;
using Simulation.Chests;
using Simulation.Inventory;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.EventMessage.Types;

namespace Server;

/// <summary>Gives players things on command, to try something out. They come by the same code as in the game.</summary>
internal sealed class Presents(World world, DayKeeper days, SeasonKeeper seasons, Gifts gifts, ClanHall hall, Referrals referrals, Mailbox mailbox)
{
    /// <param name="words">The player's name, which may have several words, and what to give.</param>
    /// <returns>False when there is no such player or present.</returns>
    public bool Give(string[] words) => words switch
    {
        [.. var name, "pass"] => Give(name, GivePass),
        [.. var name, "friends"] => Give(name, GiveFromFriends),
        [.. var name, "card", var card, var amount] when TryRead(card, out var type) && TryRead(amount, out var copies) && copies > 0 && CardData.Data.ContainsKey(type) =>
            Give(name, account => gifts.Give(account, ContentTypes.Cards, type, copies, account.Profile.ArenaLevel)),
        [.. var name, var thing, var number] when TryRead(number, out var value) && value >= 0 => Give(name, thing, value),
        _ => false,
    };

    private bool Give(string[] name, string thing, int value)
    {
        switch (thing)
        {
            case "gold":
                return Give(name, account => gifts.Give(account, ContentTypes.Gold, type: 0, value, account.Profile.ArenaLevel));
            case "gems":
                return Give(name, account => gifts.Give(account, ContentTypes.Gems, type: 0, value, account.Profile.ArenaLevel));
            case "crowns":
                return Give(name, account => seasons.AddCrowns(account, value));
            case "trophies":
                return Give(name, account => account.Profile.Rating = value);
            case "level" when value >= 1 && value <= Const.PLAYER_MAX_LEVEL:
                return Give(name, account => (account.Profile.Level, account.Profile.Experience) = (value, 0));
            case "tower" when TowerSkinData.TryGet(value, out _):
                return Give(name, account => gifts.Give(account, ContentTypes.TowerSkin, value, amount: 1, account.Profile.ArenaLevel));
            case "chest" when ChestData.Data.ContainsKey(value):
                return Give(name, account => ChestSlots.Fill(account, value, account.Profile.ArenaLevel));
            default:
                return false;
        }
    }

    private bool Give(string[] name, Action<Account> change)
    {
        // Neighbours may have the same name, but the computer plays for them and has no use for presents.
        var account = world.Accounts.All
            .FirstOrDefault(account => !account.IsNeighbour && account.Profile.Name.Equals(string.Join(' ', name), StringComparison.OrdinalIgnoreCase));
        if (account == null)
            return false;

        days.CatchUp(account);
        change(account);
        account.Settle();
        world.Accounts.Save(account);
        mailbox.Push(account.Id, account.Update());
        return true;
    }

    private void GivePass(Account account)
    {
        gifts.Give(account, ContentTypes.SeasonPass, type: 0, amount: 1, account.Profile.ArenaLevel);
        hall.ShareSeasonPass(account);
    }

    /// <summary>As if two members of a clan had given a card each, and a friend had bought gems.</summary>
    private void GiveFromFriends(Account account)
    {
        foreach (var (donor, card) in world.Accounts.All.Where(static other => other.IsNeighbour).Zip(account.Profile.Cards.Keys.Order().Take(2).ToArray()))
        {
            gifts.Give(account, ContentTypes.Cards, card, amount: 1, account.Profile.ArenaLevel);
            mailbox.Post(account, new EventMessage
            {
                Type = EventMessageTypes.Donation,
                Donation = new EventDonation { PlayerId = donor.Player.PlayerId, PlayerName = donor.Profile.Name, CardType = card },
            });
        }

        var friend = new Account { Player = new PlayerData { ReferralShortId = account.Profile.ShortId }, Profile = new ProfileData { Name = "Pip" } };
        if (account.Store.Products.Values.FirstOrDefault(static product => product.ItemStates.Any(static item => item.Reward > 0)) is { } pack)
            referrals.Reward(friend, pack);
    }

    private static bool TryRead(string number, out int value)
    {
        var isNumber = int.TryParse(number, CultureInfo.InvariantCulture, out value);
        value = Math.Min(value, Account.Most);
        return isNumber;
    }
}
