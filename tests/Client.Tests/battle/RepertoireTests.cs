using Client.Tests.UI;
using OrvClient;
using OrvClient.Battles;
using Simulation.Cards;
using Simulation.Effects;
using Simulation.Ids;
using Simulation.Units;
using Simulation.Units.Modules;
using static Simulation.Effects.EffectDefinition.Types;
using static Simulation.Ids.CardTypes;
using static Simulation.Units.Modules.AttackDefinition.Types;
using static Simulation.Units.Modules.MovementDefinition.Types;

namespace Client.Tests.Battles;

/// <summary>Every rule of the battle and every kind of view has a card that shows it.</summary>
public sealed class RepertoireTests
{
    private static readonly Dictionary<Enum, CardTypes> rules = new()
    {
        [EffectModules.Damage] = Footman,
        [EffectModules.Heal] = Healing_Totem,
        [EffectModules.Shield] = Magic_Barrier,
        [EffectModules.Area] = Fireball,
        [EffectModules.Projectile] = Bowman,
        [EffectModules.Fast] = Berserker_Potion,
        [EffectModules.Slow] = Poison,
        [EffectModules.Freeze] = Freeze_Potion,
        [EffectModules.Stun] = Zap,
        [EffectModules.Delayer] = Spiderbot,
        [EffectModules.Repeater] = Peasant_Settlement,
        [EffectModules.Translate] = The_Rock,
        [EffectModules.Teleport] = Ninja,
        [EffectModules.Spawner] = Goblin_Gang,
        [EffectModules.RadialForce] = Pikemen,
        [EffectModules.DestroyTarget] = Flying_Mine,
        [EffectModules.TargetJump] = Zap,
        [EffectModules.Proc] = Hedgehog,
        [EffectModules.Relocate] = Mega_Ray,
        [EffectModules.Attraction] = Bear_Trap,
        [AttackModules.Normal] = Footman,
        [AttackModules.Accelerating] = Bowman,
        [AttackModules.ChargeAttack] = Centaur,
        [AttackModules.SpecialProc] = Druid,
        [MovementModules.Land] = Footman,
        [MovementModules.Building] = Siege_Cannon,
        [MovementModules.Air] = Bats,
        [MovementModules.Charge] = Warg,
    };

    private static readonly Dictionary<Type, CardTypes> views = new()
    {
        [typeof(ProjectileMotor)] = Riflemen,
        [typeof(FXAnimatedMotor)] = Poison,
        [typeof(FXParticleMotor)] = Hedgehog,
        [typeof(FXSpellMotor)] = Magic_Barrier,
        [typeof(FXPlaySound)] = Necromancer,
        [typeof(FXTogether)] = Berserker_Potion,
        [typeof(JumpingRay)] = Zap,
        [typeof(SunRay)] = Mega_Ray,
        [typeof(UnitMotor)] = Footman,
        [typeof(MegaRayMotor)] = Mega_Ray,
    };

    private static readonly Dictionary<string, (CardTypes Card, Func<CardTypes, bool> Shows)> details = new()
    {
        ["something happens on arrival"] = (Water_Golem, static card => Units(card).Any(static unit => unit.OnSpawn != null)),
        ["something happens while it lives"] = (Healing_Totem, static card => Units(card).Any(static unit => unit.WhileAlive != null)),
        ["something happens when it is hit"] = (Ninja, static card => Units(card).Any(static unit => unit.OnReceiveDamage != null)),
        ["something happens when it falls"] = (Phoenix, static card => Units(card).Any(static unit => unit.OnDeath != null)),
        ["nobody can aim at it"] = (Bear_Trap, static card => Units(card).Any(static unit => ((UnitCategories)unit.Categories).HasFlag(UnitCategories.NoTarget))),
        ["steps are heard"] = (Skeleton_Army, static card => Looks(card).Any(static unit => unit.unitSounds.ContainsKey(UnitSubStates.Moving))),
        ["a charge sounds of its own"] = (Warg, static card => Looks(card).Any(static unit => unit.unitSounds.TryGetValue(UnitSubStates.Charging, out var charge)
            && charge.GetClip() != unit.unitSounds[UnitSubStates.Moving].GetClip())),
        ["comes out of the ground"] = (Rogue, static card => Looks(card).Any(static unit => unit.comesFromBelow)),
        ["a shot in the team's colour"] = (Druid, static card => Shots(card).Any(static shot => shot.useTeamColor)),
        ["a part of a shot spins by itself"] = (Necromancer, static card => Shots(card).Any(static shot => shot.cycleAnim != null)),
        ["rolls the other way for the other side"] = (Lumberjack, static card => Views(card).OfType<FXAnimatedMotor>().Any(static view => view.runReverseOnEnemyTeam)),
        ["a ghost that tells its reach"] = (Bear_Trap, static card => ConfigExtraData.TryGetCard((int)card, out var look) && look.showsReach),
        ["a ghost that moves"] = (Berserker_Potion, static card => ConfigExtraData.TryGetCard((int)card, out var look) && look.ghost != null),
    };

    public static TheoryData<string> Details => [.. details.Keys];

    public RepertoireTests() => Given.Start();

    [Fact]
    public void Every_rule_has_its_card()
    {
        Enum[] all = [.. Enum.GetValues<EffectModules>(), .. Enum.GetValues<AttackModules>().Cast<Enum>(), .. Enum.GetValues<MovementModules>().Cast<Enum>()];
        Assert.Empty(all.Except(rules.Keys));
        Assert.All(rules, static rule => Assert.Contains(rule.Key, Of(rule.Value).Definitions.Select(static definition => definition switch
        {
            EffectDefinition effect => effect.Type,
            AttackDefinition attack => attack.Type,
            MovementDefinition movement => (Enum)movement.Type,
            _ => null,
        })));
    }

    [Fact]
    public void Every_view_has_its_card()
    {
        var kinds = typeof(IFXMotor).Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && (type.IsAssignableTo(typeof(IFXMotor)) || type.IsAssignableTo(typeof(IUnitMotor))));

        // Towers stand in every battle.
        Assert.Equal(kinds.Except([typeof(TowerMotor)]).ToHashSet(), views.Keys.ToHashSet());
        Assert.All(views, static view => Assert.Contains(view.Key, Views(view.Value).Select(static shown => shown.GetType())
            .Concat(Looks(view.Value).Select(static unit => unit.unitPrefab().GetType()))));
    }

    [Theory]
    [MemberData(nameof(Details))]
    public void Every_detail_has_its_card(string detail) => Assert.True(details[detail].Shows(details[detail].Card));

    /// <summary>Who fights can be told with closed eyes.</summary>
    [Fact]
    public void No_two_cards_strike_with_the_same_sound()
    {
        var blows = CardData.ListWithoutCoomingSoon.ToDictionary(
            static card => (CardTypes)card.Type,
            static card => Looks((CardTypes)card.Type).Select(static unit => unit.unitSounds[UnitSubStates.Attacking].GetClip()).OfType<Engine.Sound>().Distinct().ToArray());

        // Ants come in two ways.
        blows.Remove(Skeleton_Barrel);
        Assert.All(blows.SelectMany(static card => card.Value).GroupBy(static sound => sound), static sound => Assert.Single(sound));
    }

    private static Repertoire Of(CardTypes card) => new([(int)card], []);

    private static IEnumerable<UnitData> Units(CardTypes card) => Of(card).Definitions.OfType<UnitData>();

    private static IEnumerable<UnitPrefabData> Looks(CardTypes card) =>
        Of(card).Units.Select(static unit => ConfigExtraData.TryGetUnit(unit, out var look) ? look : throw new InvalidOperationException($"Unit {unit} has no look."));

    private static IEnumerable<IFXMotor> Views(CardTypes card)
    {
        foreach (var effect in Of(card).Effects)
        {
            Assert.True(ConfigExtraData.TryGetFX(effect, out var look));
            var view = look.prefab();
            yield return view;
            foreach (var part in view is FXTogether together ? together.Parts : [])
                yield return part;
        }
    }

    private static IEnumerable<ProjectileAnimator> Shots(CardTypes card) =>
        Views(card).OfType<ProjectileMotor>().SelectMany(static shot => shot.Children).OfType<ProjectileAnimator>();
}
