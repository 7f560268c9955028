using Simulation.Ids;
using Simulation.Inventory;

namespace Content.Progress;

/// <summary>How players show themselves: faces, colours, emotes and tower skins.</summary>
internal static class Wardrobe
{
    /// <summary>Every card brings an avatar; those without a card, at the end, are won or bought.</summary>
    private static readonly (AvatarTypes Avatar, CardTypes Card, string Name)[] avatars =
    [
        (AvatarTypes.Soldier, CardTypes.Footman, "Squire"),
        (AvatarTypes.Archer, CardTypes.Bowman, "Ranger"),
        (AvatarTypes.Goblin, CardTypes.Goblin_Gang, "Acornling"),
        (AvatarTypes.Spiderbot, CardTypes.Spiderbot, "Kettlewalker"),
        (AvatarTypes.Peasant_Spear, CardTypes.Riflemen, "Peashooter"),
        (AvatarTypes.Goblin_Artillery, CardTypes.Siege_Cannon, "Toad Cannon"),
        (AvatarTypes.Arrow_Sup, CardTypes.Arrow_Volley, "Arrow Rain"),
        (AvatarTypes.The_Rock, CardTypes.The_Rock, "Rolling Pumpkin"),
        (AvatarTypes.Pikeman, CardTypes.Pikemen, "Pikeman"),
        (AvatarTypes.Bat, CardTypes.Bats, "Mothling"),
        (AvatarTypes.Fireball, CardTypes.Fireball, "Fireball"),
        (AvatarTypes.Centaur, CardTypes.Centaur, "Gooseknight"),
        (AvatarTypes.Goblin_Plane, CardTypes.Flying_Machine, "Lampmoth"),
        (AvatarTypes.Peasant_House, CardTypes.Peasant_Settlement, "Windmill"),
        (AvatarTypes.Pyromancer_Attacking, CardTypes.Pyromancer, "Stargazer"),
        (AvatarTypes.Poison, CardTypes.Poison, "Sour Brew"),
        (AvatarTypes.Stone_Golem, CardTypes.Stone_Golem, "Ovenback"),
        (AvatarTypes.Zap, CardTypes.Zap, "Thunder"),
        (AvatarTypes.Totem, CardTypes.Healing_Totem, "Lantern"),
        (AvatarTypes.Freeze_Potion, CardTypes.Freeze_Potion, "Cold Snap"),
        (AvatarTypes.Goblin_Tessaro, CardTypes.Bomber, "Jambadger"),
        (AvatarTypes.Papa_Pitufo, CardTypes.Hedgehog, "Pinhog"),
        (AvatarTypes.Skeleton_warrior, CardTypes.Skeleton_Army, "Ant"),
        (AvatarTypes.Bear_Trap, CardTypes.Bear_Trap, "Cheese Trap"),
        (AvatarTypes.Werewolf, CardTypes.Warg, "Clockhound"),
        (AvatarTypes.Lightning_Vel, CardTypes.Flying_Mine, "Bumblebomb"),
        (AvatarTypes.Skeleton, CardTypes.Skeleton_Barrel, "Picnic Balloon"),
        (AvatarTypes.Necro, CardTypes.Necromancer, "Knitwitch"),
        (AvatarTypes.Rogue, CardTypes.Rogue, "Snackoon"),
        (AvatarTypes.Lumberjack, CardTypes.Lumberjack, "Beaverjack"),
        (AvatarTypes.Goblin_House, CardTypes.Goblin_Foundry, "Toaster"),
        (AvatarTypes.Druid, CardTypes.Druid, "Gardener"),
        (AvatarTypes.Troll_Warrior, CardTypes.Troll_Warrior, "Tolltroll"),
        (AvatarTypes.Ninja, CardTypes.Ninja, "Pyjaminja"),
        (AvatarTypes.Water_Golem, CardTypes.Water_Golem, "Grand Pudding"),
        (AvatarTypes.Fenix, CardTypes.Phoenix, "Henix"),
        (AvatarTypes.Ice_Dragon, CardTypes.Ice_Dragon, "Sorbeast"),
        (AvatarTypes.Mega_Ray, CardTypes.Mega_Ray, "Sunsnail"),
        (AvatarTypes.Shield, CardTypes.Magic_Barrier, "Bubble Bath"),
        (AvatarTypes.Berserker_Potion, CardTypes.Berserker_Potion, "Drumroll"),
        (AvatarTypes.TowerMage, CardTypes.None, "Tower Mage"),
        (AvatarTypes.Pyromancer_03, CardTypes.None, "Sooty Stargazer"),
        (AvatarTypes.Avatar_griffonRider_02, CardTypes.None, "Angry Goose"),
        (AvatarTypes.Knockback_Warrior, CardTypes.None, "Crowned Squire"),
        (AvatarTypes.Totem_02, CardTypes.None, "Sleeping Lantern"),
        (AvatarTypes.Hedgehog, CardTypes.None, "Sorry Ranger"),
        (AvatarTypes.Flying_Mine, CardTypes.None, "Astonished Toad"),
        (AvatarTypes.Skeleton_Barrel, CardTypes.None, "Merry Pumpkin"),
        (AvatarTypes.Spiderbot_House, CardTypes.None, "Dancing Kettle"),
    ];

    private static readonly AvatarTypes[] avatarsForSale = [AvatarTypes.Hedgehog, AvatarTypes.Flying_Mine, AvatarTypes.Skeleton_Barrel, AvatarTypes.Spiderbot_House];

    private static readonly (EmoteTypes Emote, string Name, From From)[] emotes =
    [
        (EmoteTypes.Mage_Happy, "Hooray", From.Start),
        (EmoteTypes.Pikeman_taunt, "Love", From.Start),
        (EmoteTypes.Bowman_sad, "Sad", From.Start),
        (EmoteTypes.Pyromancer_Angry_2, "Boiling", From.Start),
        (EmoteTypes.Peasant_happy, "Hello", From.Start),
        (EmoteTypes.StoneGolem_special_1, "Applause", From.Start),
        (EmoteTypes.Timber_Goblin, "Sleepy", From.Reward),
        (EmoteTypes.StoneGolem_angry, "Angry", From.Reward),
        (EmoteTypes.Pyromancer_wellPlayed, "Puzzled", From.Reward),
        (EmoteTypes.GriffonRider_owning, "Proud", From.Reward),
        (EmoteTypes.Druid_wellPlayed, "Thank you", From.Reward),
        (EmoteTypes.Bowman_myBadWhatAreYouDoing, "Sorry", From.Reward),
        (EmoteTypes.Shaman_myBadWhatAreYouDoing, "Oops", From.Reward),
        (EmoteTypes.GriffonRider_taunt, "Honk", From.Reward),
        (EmoteTypes.VoidVelkkin_Confused, "Idea", From.Reward),
        (EmoteTypes.HealingTotem_happy, "Good night", From.Reward),
        (EmoteTypes.Shaman_iWonIAmTheBest, "Crowned", From.Reward),
        (EmoteTypes.VoidVelkkin_Happy, "Dance", From.Reward),
        (EmoteTypes.Riflemen_wow, "Wow", From.Store),
        (EmoteTypes.KoboldScout_taunt, "Hurry", From.Store),
        (EmoteTypes.Orc_EasyPeasy, "Laughter", From.Store),
        (EmoteTypes.Bats_playerOpponentDamaged, "Floods", From.Store),
        (EmoteTypes.Peasant_easyPeasyBoringMatch, "Yawn", From.Store),
        (EmoteTypes.Riflemen_happy, "Kisses", From.Store),
    ];

    private static readonly (TeamColorTypes Colour, From From)[] colours =
    [
        (TeamColorTypes.Blue, From.Start),
        (TeamColorTypes.Red, From.Start),
        (TeamColorTypes.Orange, From.Start),
        (TeamColorTypes.Violet, From.Reward),
        (TeamColorTypes.Green, From.Start),
        (TeamColorTypes.Yellow, From.Store),
        (TeamColorTypes.White, From.Store),
        (TeamColorTypes.Black, From.Store),
        (TeamColorTypes.Pink, From.Reward),
        (TeamColorTypes.Golden, From.Reward),
        (TeamColorTypes.GreenLight, From.Store),
    ];

    private static readonly (TowerSkinTypes Skin, string Name, From From)[] skins =
    [
        (TowerSkinTypes.Default, "Stone", From.Start),
        (TowerSkinTypes.Ice, "Ice", From.Reward),
        (TowerSkinTypes.Plant, "Ivy", From.Reward),
        (TowerSkinTypes.Steampunk, "Clockwork", From.Reward),
        (TowerSkinTypes.Water, "Sea Shell", From.Reward),
        (TowerSkinTypes.Lava, "Volcano", From.Store),
        (TowerSkinTypes.Electric, "Storm", From.Store),
    ];

    private enum From
    {
        Start,
        Store,
        Reward,
    }

    public static AvatarCollection Avatars()
    {
        var collection = new AvatarCollection();
        foreach (var (avatar, card, _) in avatars)
            collection.Data.Add((int)avatar, new AvatarData { Type = (int)avatar, GetFromCardType = (int)card, AvailableInStore = avatarsForSale.Contains(avatar) });
        return collection;
    }

    public static EmoteCollection Emotes()
    {
        var collection = new EmoteCollection();
        foreach (var (emote, _, from) in emotes)
            collection.Data.Add((int)emote, new EmoteData { Type = (int)emote, GiveAtStart = from == From.Start, AvailableInStore = from == From.Store });
        return collection;
    }

    public static TeamColorCollection Colours()
    {
        var collection = new TeamColorCollection();
        foreach (var (colour, from) in colours)
            collection.Data.Add((int)colour, new TeamColorData { Type = (int)colour, GiveAtStart = from == From.Start, AvailableInStore = from == From.Store });
        return collection;
    }

    public static TowerSkinCollection Skins()
    {
        var collection = new TowerSkinCollection();
        foreach (var (skin, _, from) in skins)
        {
            collection.Data.Add((int)skin, new TowerSkinData
            {
                Type = (int)skin,
                GiveAtStart = from == From.Start,
                AvailableInStore = from == From.Store,
                MainSkin = (int)skin,
                SecondarySkin = (int)skin,
            });
        }

        return collection;
    }

    public static AvatarNames AvatarNames() => new() { Names = { avatars.ToDictionary(avatar => (int)avatar.Avatar, avatar => avatar.Name) } };

    public static EmoteNames EmoteNames() => new() { Names = { emotes.ToDictionary(emote => (int)emote.Emote, emote => emote.Name) } };

    public static TeamColorNames ColourNames() => new() { Names = { colours.ToDictionary(colour => (int)colour.Colour, colour => colour.Colour.ToString()) } };

    public static TowerSkinNames SkinNames() => new() { Names = { skins.ToDictionary(skin => (int)skin.Skin, skin => skin.Name) } };
}
