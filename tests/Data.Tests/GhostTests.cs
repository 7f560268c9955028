/*
 * Checks what a card's effect offers as a preview before it is played. GetGhosts reads the effect
 * and fills in a spell, a list of units, or neither, so callers must expect null for both. The
 * cards are built in place and no store is loaded.
 */
using Simulation.Cards;
using Simulation.Effects;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Effects.EffectDefinition.Types;

namespace Data.Tests;

public class GhostTests
{
    /// <summary>
    /// Radius has one entry per level; at level 2 the second, 300, applies.
    /// </summary>
    private static readonly EffectDefinition Area = new()
    {
        Type = EffectModules.Area,
        AreaParameters = new AreaParameters { Radius = { 250, 300 } },
    };

    /// <summary>
    /// The radius comes from the area nested in the movement, speed and steps from the movement
    /// itself.
    /// </summary>
    [Fact]
    public void A_moving_spell_shows_the_area_it_hits_and_its_way()
    {
        var spell = Ghosts(new EffectDefinition
        {
            Type = EffectModules.Translate,
            TranslateParameters = new TranslateParameters { Speed = 20, Steps = 7, EffectDefinitions = { Area } },
        }).spell;

        Assert.Equal((300, 20, 7), (spell!.radius, spell.speed, spell.steps));
    }

    /// <summary>
    /// There is one ghost for each entry in UnitParameters; the SpawnCount of 5 doesn't multiply
    /// them.
    /// </summary>
    [Fact]
    public void A_spawner_shows_every_unit_in_its_place()
    {
        var ghost = Ghosts(new EffectDefinition
        {
            Type = EffectModules.Spawner,
            SpawnerParameters = new SpawnerParameters { Units = { Units(1, -50, 50), Units(2, 0) } },
        });

        Assert.Null(ghost.spell);
        Assert.Equal(
            [(1, new Vector2i(-50, 0)), (1, new Vector2i(50, 0)), (2, Vector2i.zero)],
            ghost.units!.Select(unit => (unit.type, unit.position)));

        static SpawnUnits Units(int type, params int[] xs) => new()
        {
            Type = type,
            SpawnCount = 5,
            UnitParameters = { xs.Select(x => new SpawnUnitParameters { Position = new Position { X = x } }) },
        };
    }

    /// <summary>
    /// An area shows only when something moves it, and a delayer around a heal has nothing to show
    /// either.
    /// </summary>
    [Fact]
    public void Other_effects_show_nothing()
    {
        var delayedHeal = new EffectDefinition
        {
            Type = EffectModules.Delayer,
            DelayerParameters = new DelayerParameters { EffectDefinitions = { new EffectDefinition { Type = EffectModules.Heal } } },
        };

        foreach (var effect in new[] { Area, delayedHeal })
        {
            var ghost = Ghosts(effect);
            Assert.Null(ghost.spell);
            Assert.Null(ghost.units);
        }
    }

    private static Ghost Ghosts(EffectDefinition effect) => new CardData { EffectDefinition = effect }.GetGhosts(level: 2);
}
