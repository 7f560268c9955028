using Simulation.Ids;
using Simulation.Messages;

namespace Content.Progress;

/// <summary>What players are given. The first alternative that fits the player is the one he gets.</summary>
internal static class Rewards
{
    public static PotentialReward Gold(int amount) => new()
    {
        Content = ContentTypes.Gold,
        Amount = amount,
        ResourceType = (int)GoldLook(amount),
    };

    public static PotentialReward Gems(int amount) => new()
    {
        Content = ContentTypes.Gems,
        Amount = amount,
        ResourceType = (int)GemLook(amount),
    };

    public static PotentialReward Chest(ChestTypes chest) => new() { Content = ContentTypes.Chests, Type = (int)chest, Amount = 1 };

    public static PotentialReward Copies(CardTypes card, int amount) => new() { Content = ContentTypes.Cards, Type = (int)card, Amount = amount };

    public static PotentialReward Avatar(AvatarTypes avatar) => Item(ContentTypes.Avatar, (int)avatar);

    public static PotentialReward Emote(EmoteTypes emote) => Item(ContentTypes.Emote, (int)emote);

    public static PotentialReward Colour(TeamColorTypes colour) => Item(ContentTypes.TeamColor, (int)colour);

    public static PotentialReward Skin(TowerSkinTypes skin) => Item(ContentTypes.TowerSkin, (int)skin);

    public static PotentialReward Choice(PotentialReward one, PotentialReward other) => new()
    {
        Content = ContentTypes.Picker,
        PickerElements = { Always(one), Always(other) },
    };

    public static RewardElement Always(PotentialReward reward) => new() { PotentialRewards = { reward } };

    /// <summary>The item, or something else for whoever has it already. Works on season tracks only.</summary>
    public static RewardElement Unless(PotentialReward item, PotentialReward other)
    {
        item.Condition = new GenericCondition { Condition = GenericCondition.Types.ConditionTypes.OwnedReward };
        return new RewardElement { PotentialRewards = { item, other } };
    }

    public static ResourceTypes GoldLook(int amount) => amount switch
    {
        <= 500 => ResourceTypes.Gold_heap,
        < 5000 => ResourceTypes.Gold_pile,
        _ => ResourceTypes.Gold_bag,
    };

    public static ResourceTypes GemLook(int amount) => amount switch
    {
        < 50 => ResourceTypes.Gem_heap,
        < 500 => ResourceTypes.Gem_pile,
        _ => ResourceTypes.Gem_bag,
    };

    private static PotentialReward Item(ContentTypes content, int type) => new() { Content = content, Type = type, Amount = 1 };
}
