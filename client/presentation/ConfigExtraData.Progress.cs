using Language;
using Look;
using OrvClient.UI;
using Simulation.Ids;

namespace OrvClient;

/// <summary>What players win, wear and own.</summary>
public static partial class ConfigExtraData
{
    private static readonly Dictionary<int, ChestPrefabData> chests = new()
    {
        [(int)ChestTypes.Wood] = new(Words.WoodenChest, Chests.Wood, Coffer.Wood),
        [(int)ChestTypes.Silver] = new(Words.SilverChest, Chests.Silver, Coffer.Silver),
        [(int)ChestTypes.Gold] = new(Words.GoldenChest, Chests.Gold, Coffer.Gold),
        [(int)ChestTypes.Magical] = new(Words.MagicalChest, Chests.Magical, Coffer.Magical),
        [(int)ChestTypes.TutorialBasic] = new(Words.StarterChest, Chests.First, Coffer.First),
    };

    private static readonly Dictionary<int, ArenaPrefabData> arenas = new()
    {
        [(int)ArenaTypes.One] = new(Words.Meadow, Theme.Meadow),
        [(int)ArenaTypes.Two] = new(Words.Shore, Theme.Shore),
        [(int)ArenaTypes.Three] = new(Words.Autumn, Theme.Autumn),
        [(int)ArenaTypes.Four] = new(Words.Fungus, Theme.Fungus),
        [(int)ArenaTypes.Five] = new(Words.Desert, Theme.Desert),
        [(int)ArenaTypes.Six] = new(Words.Winter, Theme.Winter),
    };

    private static readonly Dictionary<int, LeaguePrefabData> leagues = new()
    {
        [1] = new(Leagues.Of(0), Words.CopperLeague),
        [2] = new(Leagues.Of(1), Words.SilverLeague),
        [3] = new(Leagues.Of(2), Words.GoldenLeague),
        [4] = new(Leagues.Of(3), Words.StarLeague),
    };

    private static readonly Dictionary<int, TrophyRoadPrefabData> trophyRoad = new()
    {
        [1] = new(RoadPictures.Stretch),
        [2] = new(RoadPictures.Stretch, RoadPictures.Lantern),
    };

    private static readonly Dictionary<int, AvatarPrefabData> avatars = new()
    {
        [(int)AvatarTypes.Soldier] = new(Sprites.Portrait(Avatars.Squire)),
        [(int)AvatarTypes.Archer] = new(Sprites.Portrait(Avatars.Ranger)),
        [(int)AvatarTypes.Goblin] = new(Sprites.Portrait(Avatars.Acornling)),
        [(int)AvatarTypes.Spiderbot] = new(Sprites.Portrait(Avatars.Kettlewalker)),
        [(int)AvatarTypes.Peasant_Spear] = new(Sprites.Portrait(Avatars.Peashooter)),
        [(int)AvatarTypes.Goblin_Artillery] = new(Sprites.Portrait(Avatars.ToadCannon)),
        [(int)AvatarTypes.Arrow_Sup] = new(Sprites.Portrait(Spells.Arrows)),
        [(int)AvatarTypes.The_Rock] = new(Sprites.Portrait(Spells.Pumpkin)),
        [(int)AvatarTypes.Pikeman] = new(Sprites.Portrait(Avatars.Pikeman)),
        [(int)AvatarTypes.Bat] = new(Sprites.Portrait(Avatars.Mothling)),
        [(int)AvatarTypes.Fireball] = new(Sprites.Portrait(Spells.Fireball)),
        [(int)AvatarTypes.Centaur] = new(Sprites.Portrait(Avatars.Gooseknight)),
        [(int)AvatarTypes.Goblin_Plane] = new(Sprites.Portrait(Avatars.Lampmoth)),
        [(int)AvatarTypes.Peasant_House] = new(Sprites.Portrait(Avatars.Windmill)),
        [(int)AvatarTypes.Pyromancer_Attacking] = new(Sprites.Portrait(Avatars.Stargazer)),
        [(int)AvatarTypes.Poison] = new(Sprites.Portrait(Spells.Potion)),
        [(int)AvatarTypes.Stone_Golem] = new(Sprites.Portrait(Avatars.Ovenback)),
        [(int)AvatarTypes.Zap] = new(Sprites.Portrait(Spells.Thunder)),
        [(int)AvatarTypes.Totem] = new(Sprites.Portrait(Avatars.Lantern)),
        [(int)AvatarTypes.Freeze_Potion] = new(Sprites.Portrait(Spells.Frost)),
        [(int)AvatarTypes.Goblin_Tessaro] = new(Sprites.Portrait(Avatars.Jambadger)),
        [(int)AvatarTypes.Papa_Pitufo] = new(Sprites.Portrait(Avatars.Pinhog)),
        [(int)AvatarTypes.Skeleton_warrior] = new(Sprites.Portrait(Avatars.Ant)),
        [(int)AvatarTypes.Bear_Trap] = new(Sprites.Portrait(Avatars.CheeseTrap)),
        [(int)AvatarTypes.Werewolf] = new(Sprites.Portrait(Avatars.Clockhound)),
        [(int)AvatarTypes.Lightning_Vel] = new(Sprites.Portrait(Avatars.Bumblebomb)),
        [(int)AvatarTypes.Skeleton] = new(Sprites.Portrait(Avatars.PicnicBalloon)),
        [(int)AvatarTypes.Necro] = new(Sprites.Portrait(Avatars.Knitwitch)),
        [(int)AvatarTypes.Rogue] = new(Sprites.Portrait(Avatars.Snackoon)),
        [(int)AvatarTypes.Lumberjack] = new(Sprites.Portrait(Avatars.Beaverjack)),
        [(int)AvatarTypes.Goblin_House] = new(Sprites.Portrait(Avatars.Toaster)),
        [(int)AvatarTypes.Druid] = new(Sprites.Portrait(Avatars.Gardener)),
        [(int)AvatarTypes.Troll_Warrior] = new(Sprites.Portrait(Avatars.Tolltroll)),
        [(int)AvatarTypes.Ninja] = new(Sprites.Portrait(Avatars.Pyjaminja)),
        [(int)AvatarTypes.Water_Golem] = new(Sprites.Portrait(Avatars.GrandPudding)),
        [(int)AvatarTypes.Fenix] = new(Sprites.Portrait(Avatars.Henix)),
        [(int)AvatarTypes.Ice_Dragon] = new(Sprites.Portrait(Avatars.Sorbeast)),
        [(int)AvatarTypes.Mega_Ray] = new(Sprites.Portrait(Avatars.Sunsnail)),
        [(int)AvatarTypes.Shield] = new(Sprites.Portrait(SpellToys.Bubbles)),
        [(int)AvatarTypes.Berserker_Potion] = new(Sprites.Portrait(SpellToys.Drumroll)),
        [(int)AvatarTypes.TowerMage] = new(Sprites.Portrait(Avatars.Keeper)),
        [(int)AvatarTypes.Knockback_Warrior] = new(Sprites.Portrait(Avatars.Crowned)),
        [(int)AvatarTypes.Pyromancer_03] = new(Sprites.Portrait(Avatars.Sooty)),
        [(int)AvatarTypes.Hedgehog] = new(Sprites.Portrait(Avatars.Begging)),
        [(int)AvatarTypes.Avatar_griffonRider_02] = new(Sprites.Portrait(Avatars.Goose)),
        [(int)AvatarTypes.Flying_Mine] = new(Sprites.Portrait(Avatars.Gaping)),
        [(int)AvatarTypes.Skeleton_Barrel] = new(Sprites.Portrait(Avatars.Merry)),
        [(int)AvatarTypes.Totem_02] = new(Sprites.Portrait(Avatars.Nightcap)),
        [(int)AvatarTypes.Spiderbot_House] = new(Sprites.Portrait(Avatars.Dancer)),
    };

    private static readonly Dictionary<int, TeamColorPrefabData> teamColors = new()
    {
        [(int)TeamColorTypes.Blue] = Team(TeamColorTypes.Blue, TeamColorTypes.Red, Words.Blue),
        [(int)TeamColorTypes.Red] = Team(TeamColorTypes.Red, TeamColorTypes.Blue, Words.Red),
        [(int)TeamColorTypes.Orange] = Team(TeamColorTypes.Orange, TeamColorTypes.Blue, Words.Orange),
        [(int)TeamColorTypes.Violet] = Team(TeamColorTypes.Violet, TeamColorTypes.Yellow, Words.Violet),
        [(int)TeamColorTypes.Green] = Team(TeamColorTypes.Green, TeamColorTypes.Blue, Words.Green),
        [(int)TeamColorTypes.Yellow] = Team(TeamColorTypes.Yellow, TeamColorTypes.Violet, Words.Yellow),
        [(int)TeamColorTypes.White] = Team(TeamColorTypes.White, TeamColorTypes.Black, Words.White),
        [(int)TeamColorTypes.Black] = Team(TeamColorTypes.Black, TeamColorTypes.White, Words.Black),
        [(int)TeamColorTypes.Pink] = Team(TeamColorTypes.Pink, TeamColorTypes.Blue, Words.Pink),
        [(int)TeamColorTypes.Golden] = Team(TeamColorTypes.Golden, TeamColorTypes.Blue, Words.Golden),
        [(int)TeamColorTypes.GreenLight] = Team(TeamColorTypes.GreenLight, TeamColorTypes.Violet, Words.Lime),
    };

    private static readonly Dictionary<int, EmotePrefabData> emotes = new()
    {
        [(int)EmoteTypes.Mage_Happy] = new(Emotes.Hooray, Words.EmoteHooray, static () => Sounds.Hooray),
        [(int)EmoteTypes.Pikeman_taunt] = new(Emotes.Love, Words.EmoteLove, static () => Sounds.Love),
        [(int)EmoteTypes.Bowman_sad] = new(Emotes.Sad, Words.EmoteSad, static () => Sounds.Sad),
        [(int)EmoteTypes.Pyromancer_Angry_2] = new(Emotes.Boiling, Words.EmoteBoiling, static () => Sounds.Boiling),
        [(int)EmoteTypes.Timber_Goblin] = new(Emotes.Sleepy, Words.EmoteSleepy, static () => Sounds.Sleepy),
        [(int)EmoteTypes.StoneGolem_angry] = new(Emotes.Angry, Words.EmoteAngry, static () => Sounds.Angry),
        [(int)EmoteTypes.Pyromancer_wellPlayed] = new(Emotes.Puzzled, Words.EmotePuzzled, static () => Sounds.Puzzled),
        [(int)EmoteTypes.GriffonRider_owning] = new(Emotes.Proud, Words.EmoteProud, static () => Sounds.Proud),
        [(int)EmoteTypes.Peasant_happy] = new(Courtesies.Greeting, Words.EmoteHello, static () => Voices.Greeting),
        [(int)EmoteTypes.StoneGolem_special_1] = new(Courtesies.WellPlayed, Words.EmoteApplause, static () => Voices.WellPlayed),
        [(int)EmoteTypes.Druid_wellPlayed] = new(Courtesies.Thanks, Words.EmoteThankYou, static () => Voices.Thanks),
        [(int)EmoteTypes.Bowman_myBadWhatAreYouDoing] = new(Courtesies.Sorry, Words.EmoteSorry, static () => Voices.Sorry),
        [(int)EmoteTypes.HealingTotem_happy] = new(Courtesies.GoodNight, Words.EmoteGoodNight, static () => Voices.GoodNight),
        [(int)EmoteTypes.Riflemen_wow] = new(Antics.Wow, Words.EmoteWow, static () => Voices.Wow),
        [(int)EmoteTypes.Shaman_myBadWhatAreYouDoing] = new(Antics.Oops, Words.EmoteOops, static () => Voices.Oops),
        [(int)EmoteTypes.KoboldScout_taunt] = new(Antics.Hurry, Words.EmoteHurry, static () => Voices.Hurry),
        [(int)EmoteTypes.Orc_EasyPeasy] = new(Antics.Laughing, Words.EmoteLaughter, static () => Voices.Laughing),
        [(int)EmoteTypes.VoidVelkkin_Happy] = new(Antics.Dancing, Words.EmoteDance, static () => Voices.Dancing),
        [(int)EmoteTypes.Bats_playerOpponentDamaged] = new(Moods.Tears, Words.EmoteFloods, static () => Voices.Tears),
        [(int)EmoteTypes.GriffonRider_taunt] = new(Moods.Honk, Words.EmoteHonk, static () => Voices.Honk),
        [(int)EmoteTypes.Shaman_iWonIAmTheBest] = new(Moods.Crowned, Words.EmoteCrowned, static () => Voices.Crowned),
        [(int)EmoteTypes.Peasant_easyPeasyBoringMatch] = new(Moods.Yawning, Words.EmoteYawn, static () => Voices.Yawning),
        [(int)EmoteTypes.VoidVelkkin_Confused] = new(Moods.Thinking, Words.EmoteIdea, static () => Voices.Thinking),
        [(int)EmoteTypes.Riflemen_happy] = new(Moods.Kisses, Words.EmoteKisses, static () => Voices.Kisses),
    };

    private static readonly Dictionary<int, TextEmotePrefabData> textEmotes = new()
    {
        [(int)TextEmoteTypes.GoodLuck] = new(Words.GoodLuck, 26),
        [(int)TextEmoteTypes.WellPlayed] = new(Words.WellPlayed, 26),
        [(int)TextEmoteTypes.Wow] = new(Words.Wow, 32),
        [(int)TextEmoteTypes.ThankYou] = new(Words.ThankYou, 26),
        [(int)TextEmoteTypes.GoodGame] = new(Words.GoodGame, 26),
        [(int)TextEmoteTypes.Oops] = new(Words.Oops, 32),
    };

    private static readonly Dictionary<int, TowerSkinPrefabData> towerSkins = new()
    {
        [(int)TowerSkinTypes.Default] = new(Towers.Stone, Words.TowersOfStone),
        [(int)TowerSkinTypes.Ice] = new(Towers.Ice, Words.TowersOfIce),
        [(int)TowerSkinTypes.Plant] = new(Towers.Ivy, Words.TowersOfIvy),
        [(int)TowerSkinTypes.Lava] = new(Towers.Volcano, Words.TowersOfLava),
        [(int)TowerSkinTypes.Electric] = new(Towers.Storm, Words.TowersOfStorm),
        [(int)TowerSkinTypes.Water] = new(Towers.Shell, Words.TowersOfShells),
        [(int)TowerSkinTypes.Steampunk] = new(Towers.Clockwork, Words.TowersOfClockwork),
    };

    private static readonly Dictionary<int, ResourcePrefabData> resources = new()
    {
        [(int)ResourceTypes.Gold_heap] = Gold(Hoards.GoldHeap),
        [(int)ResourceTypes.Gold_pile] = Gold(Hoards.GoldPile),
        [(int)ResourceTypes.Gold_bag] = Gold(Hoards.GoldSack),
        [(int)ResourceTypes.Gem_heap] = Gems(Hoards.GemHeap) with { heaps = [(0, Hoards.GemPair), (10, Hoards.GemHeap), (15, Hoards.GemMound), (30, Hoards.GemHill)] },
        [(int)ResourceTypes.Gem_pile] = Gems(Hoards.GemPile),
        [(int)ResourceTypes.Gem_bag] = Gems(Hoards.GemSack),
    };

    private static readonly Dictionary<int, DailyChallengerData> dailyChallenges = new()
    {
        [1] = new(Stats.Battle, Words.WinTwoBattles),
        [2] = new(Stats.Battle, Words.PlayThreeRanked),
        [3] = new(Stats.Tower, Words.WinPerfect),
        [4] = new(Treasure.Crown, Words.TakeCrowns),
        [5] = new(Treasure.Trophy, Words.WinTrophies),
        [6] = new(Chests.Silver.Closed, Words.WinChest),
        [7] = new(Treasure.Gold, Words.FindGold),
        [8] = new(Signs.Cards, Words.FindCards),
        [9] = new(Avatars.Squire, Words.FightWithSquire),
        [10] = new(Avatars.Acornling, Words.FightWithAcornlings),
        [11] = new(Avatars.Ranger, Words.FightWithRanger),
        [12] = new(Spells.Arrows, Words.FightWithArrowRain),
    };

    private static TeamColorPrefabData Team(TeamColorTypes color, TeamColorTypes alternative, Words name) =>
        new(new CustomColor(TeamPaint.Colors[(int)color], TeamPaint.Shifts[(int)color]), (int)alternative, name);

    private static ResourcePrefabData Gold(Action<Brush> icon) => new(icon, Palette.Gold.Shade, Palette.Gold.Light, Palette.Gold.Light, Words.Gold);
    private static ResourcePrefabData Gems(Action<Brush> icon) => new(icon, Palette.Violet.Shade, Palette.Pink.Face, Palette.Pink.Light, Words.Gems);
}
