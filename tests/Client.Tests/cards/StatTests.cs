using Client.Tests.UI;
using Language;
using OrvClient;
using OrvClient.Battles;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Display;
using Simulation.Effects;
using Simulation.Ids;
using static Simulation.Display.DisplayInfoTypes;

namespace Client.Tests.Cards;

public class StatTests
{
    // A test before may have spoken another language.
    public StatTests() => LanguageConfig.Instance.SetLanguage(0);

    [Theory]
    [InlineData(Hp, 1078, 1176, "1078", "98", -1)]
    [InlineData(Duration, 25, 30, "2.5 s", "0.5", -1)]
    [InlineData(DamagePerSecond, 99, 99, "99 /s", "0", -1)]
    [InlineData(SlowModifier, 35, 40, "35%", "5", -1)]
    [InlineData(AttackSpeedMultiplier, 135, 140, "35%", "", -1)]
    [InlineData(AttackRange, 150, 150, "", "", 0)]
    [InlineData(AttackRange, 250, 250, "2.5", "0", -1)]
    [InlineData(MovementSpeed, 11, 11, "", "", 0)]
    [InlineData(MovementSpeed, 18, 18, "", "", 1)]
    [InlineData(MovementSpeed, 24, 24, "", "", 2)]
    [InlineData(MovementSpeed, 25, 25, "", "", 3)]
    [InlineData(Target, 5, 5, "", "", 0)]
    [InlineData(Target, 6, 6, "", "", 1)]
    [InlineData(Target, 7, 7, "", "", 2)]
    public void Figures_are_written_as_players_say_them(DisplayInfoTypes type, int value, int next, string text, string increase, int word) =>
        Assert.Equal(new StatText(text, increase, word), StatText.Of(new DisplayInfo(type, value, next), value));

    [Fact]
    public void Decimals_are_written_as_the_language_does()
    {
        LanguageConfig.Instance.SetLanguage(1);
        Assert.Equal(new StatText("1,4 s", "0,1"), StatText.Of(new DisplayInfo(Duration, 14, 15), 14));
    }

    [Fact]
    public void A_card_with_several_units_tells_of_each()
    {
        DisplayInfo Unit(int count) => new(UnitGroup, [new(SpawnCount, count), new(SpawnLevel, 3), new(Hp, 100), new(OnDeathGroup, [new(Damage, 5)])]);

        // Alone, a unit is the card.
        Assert.Equal("BaseStats: Hp; OnDeath: Damage", Told(StatGroup.OfCard([new(UnitList, [Unit(1)])])));
        Assert.Equal("BaseStats: SpawnCount Hp; OnDeath: Damage", Told(StatGroup.OfCard([new(UnitList, [Unit(3)])])));
        Assert.Equal("BaseStats: SpawnLevel SpawnCount SpawnLevel SpawnCount", Told(StatGroup.OfCard([new(UnitList, [Unit(1), Unit(2)])])));
        Assert.Equal("BaseStats: Hp; OnDeath: Damage", Told(StatGroup.OfUnit(Unit(3).infos!)));
        Assert.Equal("OnDeath: Damage", Told(StatGroup.OfUnit([new(OnDeathGroup, [new(UnitList, [Unit(2)]), new(Damage, 5)])])));
        // One that only bursts is what bursts out of it.
        Assert.Equal("BaseStats: Damage", Told(StatGroup.OfCard([new(UnitList, [new(UnitGroup, [new(OnDeathGroup, [new(Damage, 5)])])])])));
    }

    [Fact]
    public void Every_card_of_the_game_can_be_told()
    {
        Given.Start();
        foreach (var card in CardData.List)
        {
            var effect = card.EffectDefinition;
            var rows = StatGroup.OfCard(effect.GetIDisplayInfo()!.GetInfo(1, (DisplayInfoTypes)effect.ShowDisplayInfo, 0, false, null)).SelectMany(static group => group.Rows).ToList();

            Assert.NotEmpty(rows);
            Assert.All(rows, static row => Assert.NotEqual(new StatText(""), StatText.Of(row.Info, row.Info.value)));
        }
    }

    [Fact]
    public void No_rule_of_a_card_is_left_out_of_its_page()
    {
        Given.Start();

        Assert.Empty(
            from card in CardData.List
            from effect in new Repertoire([card.Type], []).Definitions.OfType<EffectDefinition>()
            where effect.GetIDisplayInfo() == null
            select $"{effect.Type} of {(CardTypes)card.Type} has no line in GetIDisplayInfo");
    }

    [Fact]
    public void Every_figure_has_its_title_and_picture() => Assert.Empty(
        from type in Enum.GetValues<DisplayInfoTypes>()
        where type != None && !$"{type}".EndsWith("Group", StringComparison.Ordinal) && !ConfigExtraData.TryGetDisplayInfo((long)type, out _)
        select $"{type} has no row in ConfigExtraData.Battle.cs");

    private static string Told(List<StatGroup> groups) =>
        string.Join("; ", groups.Select(static group => $"{group.Type}: {string.Join(' ', group.Rows.Select(static row => row.Info.type))}"));
}
