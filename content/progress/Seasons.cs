using Simulation.Ids;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.Utils;
using static Content.Progress.Rewards;
using static Simulation.Seasons.SeasonEditorData.Types;

namespace Content.Progress;

/// <summary>The season pass. A season is a calendar month.</summary>
internal static class Seasons
{
    // Players without a pass carry season 0, and a first season has no winners to look back on.
    private const int First = 2;

    // As many as there are sets of rewards.
    private const int Months = 3;

    // Earlier than any machine that runs the game: the calendar counts the seasons from here.
    private static readonly DateTime opening = new(2025, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private static readonly (RewardElement Free, RewardElement Pass)[] tiers =
    [
        (Always(Gold(100)), Always(Chest(ChestTypes.Gold))),
        (Always(Copies(CardTypes.Footman, 10)), Always(Gold(300))),
        (Always(Gems(10)), Always(Gold(600))),
        (Always(Gold(120)), Always(Copies(CardTypes.Spiderbot, 10))),
        (Always(Chest(ChestTypes.Silver)), Always(Gems(20))),
        (Always(Gold(140)), Always(Gold(400))),
        (Always(Copies(CardTypes.Bats, 15)), Always(Chest(ChestTypes.Magical))),
        (Always(Gold(160)), Always(Copies(CardTypes.Centaur, 10))),
        (Always(Gems(10)), Always(Gold(500))),
        (Always(Chest(ChestTypes.Gold)), Always(Gems(40))),
        (Always(Gold(180)), Always(Gold(500))),
        (Always(Copies(CardTypes.Pikemen, 20)), Always(Copies(CardTypes.Siege_Cannon, 12))),
        (Always(Gold(200)), Always(Chest(ChestTypes.Magical))),
        (Always(Gems(15)), Always(Gold(600))),
        (Always(Chest(ChestTypes.Silver)), Always(Choice(Copies(CardTypes.Pyromancer, 2), Copies(CardTypes.Poison, 2)))),
        (Always(Gold(220)), Always(Gems(30))),
        (Always(Copies(CardTypes.Riflemen, 25)), Always(Gold(700))),
        (Always(Gold(240)), Always(Chest(ChestTypes.Magical))),
        (Always(Gems(15)), Always(Copies(CardTypes.Flying_Machine, 12))),
        (Always(Chest(ChestTypes.Gold)), Always(Gold(1200))),
        (Always(Gold(280)), Always(Gold(800))),
        (Always(Copies(CardTypes.Fireball, 5)), Always(Gems(30))),
        (Always(Gold(320)), Always(Chest(ChestTypes.Magical))),
        (Always(Gems(15)), Always(Gold(1000))),
        (Always(Chest(ChestTypes.Silver)), Always(Copies(CardTypes.Peasant_Settlement, 3))),
        (Always(Gold(360)), Always(Gold(1200))),
        (Always(Copies(CardTypes.Bowman, 30)), Always(Gems(50))),
        (Always(Gold(400)), Always(Chest(ChestTypes.Magical))),
        (Always(Gems(25)), Always(Copies(CardTypes.Stone_Golem, 1))),
        (Always(Chest(ChestTypes.Magical)), Always(Gold(4000))),
    ];

    /// <summary>
    /// What only the pass brings, by its tier; who has it already gets what the tier holds otherwise. Each month has the
    /// next of three, then the first again.
    /// </summary>
    private static readonly Dictionary<int, PotentialReward[]> treats = new()
    {
        [3] = [Emote(EmoteTypes.Pyromancer_wellPlayed), Emote(EmoteTypes.VoidVelkkin_Confused), Emote(EmoteTypes.HealingTotem_happy)],
        [10] = [Colour(TeamColorTypes.Pink), Avatar(AvatarTypes.Knockback_Warrior), Avatar(AvatarTypes.Totem_02)],
        [20] = [Emote(EmoteTypes.GriffonRider_owning), Emote(EmoteTypes.Shaman_iWonIAmTheBest), Emote(EmoteTypes.VoidVelkkin_Happy)],
        [30] = [Skin(TowerSkinTypes.Plant), Skin(TowerSkinTypes.Steampunk), Skin(TowerSkinTypes.Water)],
    };

    /// <summary>What every season is generated from, the first one as well as those that the server adds.</summary>
    public static SeasonEditorData Editor() => new()
    {
        PeriodType = PeriodTypes.MonthlyOnDayNumber,
        PeriodNumber = 1,
        TierTemplates =
        {
            tiers.Select((tier, index) => new SeasonTierTemplate
            {
                FreeTemplates = { Enumerable.Range(0, Months).Select(_ => Variant(tier.Free.Clone())) },
                PassTemplates = { Enumerable.Range(0, Months).Select(month => Variant(Pass(tier.Pass, index + 1, month))) },
            }),
        },
    };

    public static SeasonData Build(DateTime now)
    {
        var month = new DateTime(now.Year, now.Month, 1, 0, 0, 0, DateTimeKind.Utc);
        var months = Math.Max(0, (month.Year - opening.Year) * 12 + month.Month - opening.Month);
        return SeasonData.Generate(
            version: 0, Editor(), template: months % Months, Const.DateTimeToSeconds(month), First + months, now);
    }

    private static RewardElement Pass(RewardElement reward, int tier, int month) =>
        treats.TryGetValue(tier, out var treat) ? Unless(treat[month].Clone(), reward.PotentialRewards[0].Clone()) : reward.Clone();

    private static RewardElementTemplate Variant(RewardElement reward) => new() { Elements = { reward } };
}
