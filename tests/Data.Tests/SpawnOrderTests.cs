/*
 * Pins the exact order that GetUnitsToSpawn gives to units of several kinds. The test builds
 * SpawnerParameters from a short text and prints each result as kind and number, where offset.X
 * carries the unit's place within its kind, from 1.
 */
using Simulation.Effects;
using Simulation.Messages;

namespace Data.Tests;

/// <summary>Units of one step receive their ids in this order, so a change breaks every replay.</summary>
public class SpawnOrderTests
{
    // Each letter is a unit kind; its numbers are the delays of its units.
    [Theory]
    [InlineData("", "")]
    [InlineData("A0 B0", "B1 A1")]
    [InlineData("A0 B B0 C0", "C1 B1 A1")]
    [InlineData("A0 B0 C0 D0 E0", "B1 A1 E1 D1 C1")]
    [InlineData("A0,10 B0,5 C5", "B1 A1 B2 C1 A2")]
    [InlineData("A5,5,3", "A3 A2 A1")]
    [InlineData("A5,3,5", "A2 A1 A3")]
    [InlineData("A0,0,0", "A1 A2 A3")]
    [InlineData(
        "A0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0",
        "A1 A18 A17 A16 A15 A14 A13 A12 A11 A10 A9 A8 A7 A6 A5 A4 A3 A2 A19 A20")]
    public void Orders_units_by_step_and_ties_by_the_merge(string units, string expected)
    {
        // In "A5,5,3" the third unit comes first with delay 3, then the tie at 5 yields 2 before
        // 1. Three equal delays of 0 keep their order but twenty don't, so swapping in a stable
        // sort would break the expected lists.
        var spawner = new SpawnerParameters();
        foreach (var kind in units.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var spawn = new SpawnUnits { Type = kind[0] };
            // A kind without numbers, such as B, still adds an entry, with no units in it.
            foreach (var delay in kind[1..].Split(',', StringSplitOptions.RemoveEmptyEntries))
            {
                var number = new Position { X = spawn.UnitParameters.Count + 1 };
                spawn.UnitParameters.Add(new SpawnUnitParameters { Delay = int.Parse(delay), Position = number });
            }

            spawner.Units.Add(spawn);
        }

        var order = spawner.GetUnitsToSpawn();

        Assert.Equal(expected, string.Join(' ', order.Select(unit => $"{(char)unit.unitType}{unit.offset.X}")));
        // The list is built once and reused, so units have to be added before the first call.
        Assert.Same(order, spawner.GetUnitsToSpawn());
    }
}
