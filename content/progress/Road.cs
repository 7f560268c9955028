using Simulation.Ids;
using Simulation.Messages;
using Simulation.TrophyRoad;
using static Content.Progress.Rewards;

namespace Content.Progress;

/// <summary>
/// The trophy road. A step comes every few battles. At least one stands between two arenas or leagues, none on the
/// border itself, and the first of a new arena brings one of its cards.
/// </summary>
internal static class Road
{
    // How a step looks: a plain stretch, or one with something beside it.
    private const int Plain = 1;
    private const int Decorated = 2;

    private static readonly (int Trophies, PotentialReward Reward)[] steps =
    [
        (30, Gold(50)),
        (60, Chest(ChestTypes.Silver)),
        (90, Gems(10)),
        (110, Copies(CardTypes.Hedgehog, 5)),
        (130, Emote(EmoteTypes.Druid_wellPlayed)),
        (160, Copies(CardTypes.Footman, 10)),
        (200, Gold(100)),
        (250, Copies(CardTypes.Siege_Cannon, 2)),
        (300, Gems(10)),
        (350, Emote(EmoteTypes.Timber_Goblin)),
        (400, Chest(ChestTypes.Gold)),
        (450, Choice(Gold(150), Gems(10))),
        (510, Copies(CardTypes.Flying_Machine, 2)),
        (540, Emote(EmoteTypes.Bowman_myBadWhatAreYouDoing)),
        (570, Gold(150)),
        (640, Copies(CardTypes.Peasant_Settlement, 1)),
        (710, Colour(TeamColorTypes.Violet)),
        (780, Gems(15)),
        (850, Chest(ChestTypes.Gold)),
        (910, Copies(CardTypes.Pyromancer, 1)),
        (980, Gold(250)),
        (1060, Copies(CardTypes.Poison, 1)),
        (1100, Emote(EmoteTypes.Shaman_myBadWhatAreYouDoing)),
        (1140, Choice(Copies(CardTypes.Warg, 8), Copies(CardTypes.Skeleton_Barrel, 8))),
        (1220, Gems(20)),
        (1300, Chest(ChestTypes.Magical)),
        (1410, Copies(CardTypes.Stone_Golem, 1)),
        (1450, Avatar(AvatarTypes.Pyromancer_03)),
        (1500, Gold(400)),
        (1600, Copies(CardTypes.Zap, 5)),
        (1700, Avatar(AvatarTypes.TowerMage)),
        (1800, Gems(25)),
        (1900, Chest(ChestTypes.Magical)),
        (1950, Emote(EmoteTypes.GriffonRider_taunt)),
        (2010, Copies(CardTypes.Healing_Totem, 1)),
        (2100, Gold(600)),
        (2200, Copies(CardTypes.Freeze_Potion, 1)),
        (2300, Choice(Copies(CardTypes.Ninja, 2), Copies(CardTypes.Druid, 2))),
        (2400, Gems(30)),
        (2500, Chest(ChestTypes.Magical)),
        (2650, Colour(TeamColorTypes.Golden)),
        (2700, Avatar(AvatarTypes.Avatar_griffonRider_02)),
        (2800, Gold(1000)),
        (3050, Emote(EmoteTypes.StoneGolem_angry)),
        (3250, Gems(50)),
        (3550, Chest(ChestTypes.Magical)),
        (3750, Gold(2000)),
        (4050, Skin(TowerSkinTypes.Ice)),
        (4200, Gems(60)),
        (4350, Gold(3000)),
        (4500, Chest(ChestTypes.Magical)),
        (4650, Choice(Copies(CardTypes.Stone_Golem, 1), Copies(CardTypes.Freeze_Potion, 1))),
        (4800, Gold(4000)),
        (4950, Gems(80)),
        (5100, Choice(Copies(CardTypes.Phoenix, 1), Copies(CardTypes.Ice_Dragon, 1))),
        (5250, Gold(5000)),
        (5400, Chest(ChestTypes.Magical)),
        (5600, Copies(CardTypes.Mega_Ray, 1)),
        (5800, Gold(8000)),
        (6000, Gems(400)),
    ];

    public static TrophyRoadData Build() => new()
    {
        Rewards =
        {
            steps.Select(step => new TrophyRoadReward
            {
                Trophies = step.Trophies,
                Elements = { Always(step.Reward.Clone()) },
                PrefabDataID = step.Reward.Content is ContentTypes.Gold or ContentTypes.Gems ? Plain : Decorated,
            }),
        },
    };
}
