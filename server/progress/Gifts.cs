using Server.Accounts;
using Simulation.Inventory;
using Simulation.Messages;
using Simulation.Seasons;

namespace Server.Progress;

/// <summary>Puts things into players' hands, whatever they come from.</summary>
internal sealed class Gifts(ChestContent chests)
{
    /// <param name="type">Of the chest, card or cosmetic item.</param>
    /// <param name="chestLevel">The arena that a chest belongs to.</param>
    /// <returns>What was inside, when it was a chest.</returns>
    public ChestContents? Give(Account account, ContentTypes content, int type, int amount, int chestLevel)
    {
        var player = account.Player;
        switch (content)
        {
            case ContentTypes.Chests:
                return Open(account, type, chestLevel);
            case ContentTypes.Cards:
                GiveCards(account, type, amount);
                break;
            case ContentTypes.Gold:
                player.Gold += amount;
                break;
            case ContentTypes.Gems:
                player.Gems += amount;
                break;
            case ContentTypes.Avatar:
                Add(player.InventoryAvatars, type);
                break;
            case ContentTypes.TeamColor:
                Add(player.InventoryTeamColors, type);
                break;
            case ContentTypes.Emote:
                Add(player.InventoryEmotes, type);
                break;
            case ContentTypes.TowerSkin:
                Add(player.InventoryTowerSkins, type);
                break;
            case ContentTypes.SeasonPass:
                account.Profile.PassSeasonNumber = SeasonData.Current.SeasonNumber;
                break;
            default:
                throw new InvalidOperationException($"{content} can't be given.");
        }

        return null;
    }

    public ChestContents Open(Account account, int type, int level)
    {
        var contents = chests.Roll(account.Profile, type, level);
        account.Player.Gold += contents.Gold;
        account.Player.Gems += contents.Gems;
        foreach (var card in contents.Cards)
            GiveCards(account, card.Type, card.Amount);

        var today = account.Player.DayCycleStats;
        today.ChestGold += contents.Gold;
        today.ChestGems += contents.Gems;
        today.ChestCards += contents.Cards.Sum(card => card.Amount);
        return contents;
    }

    public static void GiveCards(Account account, int type, int amount)
    {
        if (!account.Profile.Cards.TryGetValue(type, out var card))
        {
            account.Profile.Cards.Add(type, card = new Card { Type = type, Level = 1 });
            foreach (var avatar in AvatarData.CardUnlock.GetValueOrDefault(type) ?? [])
                Add(account.Player.InventoryAvatars, avatar);
        }

        card.Amount += amount;
    }

    private static void Add(ICollection<int> inventory, int type)
    {
        if (!inventory.Contains(type))
            inventory.Add(type);
    }
}
