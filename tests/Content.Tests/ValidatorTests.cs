using Content.Validation;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;

namespace Content.Tests;

public class ValidatorTests
{
    [Fact]
    public void The_content_has_no_faults() => Assert.Empty(Validator.Faults(new ContentPack(LoadedContent.Today)));

    [Theory]
    [InlineData(99, 0, -9)]
    [InlineData(99, 99, -8)]
    [InlineData(99, 2000, -5)]
    [InlineData(5, 5, -5)]
    public void A_loss_in_the_first_arena_costs_ten_trophies_at_most(int trophies, int opponent, int expected)
    {
        var pack = new ContentPack(LoadedContent.Today);

        var change = RatingSystem.GetRatingDelta(pack.Config.RatingConfig, pack.Arenas.Data[(int)ArenaTypes.One], trophies, opponent, BattleResults.Lose);

        Assert.Equal(expected, change);
    }

    /// <summary>One mistake each, and a piece of the line that tells where it is.</summary>
    private static readonly Dictionary<string, Action<ContentPack>> mistakes = new()
    {
        ["Card 12 Fireball: effectDefinition.projectileParameters.effectDefinitions[0].areaParameters.effectDefinitions[0].damageParameters.damage has numbers for 10 levels, not for level 1 to 11"] =
            pack => Card(pack, CardTypes.Fireball).EffectDefinition.ProjectileParameters.EffectDefinitions[0].AreaParameters
                .EffectDefinitions[0].DamageParameters.Damage.RemoveAt(10),
        ["Unit 13 Footman.hpMax has numbers for 12 levels"] = pack => pack.Units.Data[13].HpMax.RemoveAt(0),
        ["Unit 13 Footman.attackDefinition.normalParameters: hits at step 13 of a round of 12"] =
            pack => pack.Units.Data[13].AttackDefinition.NormalParameters.PreAttackTime = 13,
        ["Unit 32: the level screen shows a tower's damage"] = pack => pack.Units.Data[32].AttackDefinition.NormalParameters.EffectDefinitionsTarget.Clear(),
        ["Card 12 Fireball: effectDefinition.projectileParameters: needs a velocity"] = pack => Card(pack, CardTypes.Fireball).EffectDefinition.ProjectileParameters.Velocity = 0,
        ["spawns unit 13, which doesn't exist"] = pack => pack.Units.Data.Remove(13),
        ["Delayer holds SpawnerParameters"] =
            pack => Card(pack, CardTypes.Footman).EffectDefinition.Type = Simulation.Effects.EffectDefinition.Types.EffectModules.Delayer,
        ["Card 42 is a starter, but the tutorial shows it as new"] = pack =>
        {
            Card(pack, CardTypes.Goblin_Gang).TutorialStarter = false;
            Card(pack, CardTypes.Bats).TutorialStarter = true;
        },
        ["Card 21 Pikemen is missing, and the tutorial shows it"] = pack => pack.Cards.Data.Remove(21),
        ["is the first deck's number 5, where the tutorial needs a troop for 3 elixir at most"] = pack => Card(pack, CardTypes.Bowman).ElixirCost = 4,
        ["The tutorial can't wait for chest 10"] = pack => pack.Chests.Data[10].SecondsToUnlock = 4,
        ["Rarity 1 Rare ends at level 14"] = pack => pack.Rarities.Data[1].StartingLevel++,
        ["open its zones with the other team's side towers in their order"] =
            pack => pack.Maps.Data[0].TeamData[1].RestrictedZones[0].LinkedUnitIndex = 2,
        ["a step exactly at 500 trophies"] = pack => pack.Road.Rewards.First(step => step.Trophies > 500).Trophies = 500,
        ["no step between 2600 and 3200 trophies"] = pack =>
        {
            foreach (var step in pack.Road.Rewards.Where(step => step.Trophies is > 2600 and <= 3200).ToList())
                pack.Road.Rewards.Remove(step);
        },
        ["Trophy road at 30 must end with something for everybody"] = pack =>
            pack.Road.Rewards.First(step => step.Trophies == 30).Elements[0].PotentialRewards[^1].Condition = new(),
        ["Season tier 4, pass must end with something for everybody"] = pack => pack.Season.Tiers[4].PassRewards[0].PotentialRewards.Clear(),
        ["Season tier 4, pass gives Chests 9, which doesn't exist"] = pack =>
            pack.Season.Tiers[4].PassRewards[0] = Progress.Rewards.Always(new PotentialReward { Type = 9, Amount = 1 }),
        ["Challenge 12 Fight with the Arrow Rain asks for a card that new players don't have"] = pack => Card(pack, CardTypes.Arrow_Volley).StartAmount = 0,
        ["Config has no rating zone for 500"] = pack => pack.Config.RatingConfig.Zones.RemoveAt(2),
        ["The store sells a gem for 19.4 gold and gives 25 for it"] = pack => pack.Store.Products[303].Cost = 20000,
        ["Product 501 holds more than one chest"] = pack => pack.Store.Products[501].Items.Add(pack.Store.Products[502].Items),
        ["Product 300 is given for films without end"] = pack => pack.Store.Products[300].MaxAmount = 0,
        ["Nobody can get TowerSkin 3"] = pack => pack.Road.Rewards.Remove(pack.Road.Rewards.Single(step => step.Trophies == 4050)),
        [$"Nobody can get Emote {(int)EmoteTypes.Riflemen_wow}"] = pack => pack.Emotes.Data[(int)EmoteTypes.Riflemen_wow].AvailableInStore = false,
        ["Store item 4010 of Gold holds None"] = pack => pack.Store.Items[4010].ClearParameters(),
    };

    public static TheoryData<string> Faults => [.. mistakes.Keys];

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_mistake_is_named(string fault)
    {
        var pack = new ContentPack(LoadedContent.Today);

        mistakes[fault](pack);

        Assert.Contains(Validator.Faults(pack), line => line.Contains(fault, StringComparison.Ordinal));
    }

    private static Simulation.Cards.CardData Card(ContentPack pack, CardTypes card) => pack.Cards.Data[(int)card];
}
