using Engine;
using Language;
using Simulation.Display;
using static Simulation.Display.DisplayInfoTypes;

namespace OrvClient.UI;

/// <summary>How a figure is written: as a number with its unit, or as a word.</summary>
/// <param name="Value">Empty where the word says everything.</param>
/// <param name="Increase">What the next level adds; empty for what never grows.</param>
/// <param name="Word">One of the words that the figure's record offers, or -1.</param>
internal readonly record struct StatText(string Value, string Increase = "", int Word = -1)
{
    // Of battle steps in a second, and of board units in a cell.
    private const float StepsPerSecond = 10;
    private const float CellSize = 100;

    public static StatText Of(DisplayInfo info, int value)
    {
        var increase = info.valueNext - info.value;
        switch (info.type)
        {
            case UnitList or Hp or AreaDamage or Damage or DamageToTower or Heal or HealToTower or Shield or ShieldToTower or Force or Attraction:
            case SpawnLevel or SpawnCount or DamageOverTime or HealOverTime or DamageOverTimeToTower or HealOverTimeToTower:
                return new($"{value}", $"{increase}");

            case SpawnTime or Duration or FreezeDuration or StunDuration or FastDuration or SlowDuration or Cooldown or Interval or StepsToLive:
                return new($"{Number(value / StepsPerSecond, "0.##")} s", Number(increase / StepsPerSecond, "0.##"));

            case DamagePerSecond or HealPerSecond or DamagePerSecondToTower or HealPerSecondToTower:
                return new($"{value} /s", $"{increase}");

            case Chance or SlowModifier or FastModifier:
                return new($"{value}%", $"{increase}");

            case AttackSpeedMultiplier:
                return new($"{Number(value - 100, "0.#")}%");

            case AttackMinimumInterval or AttackSpeed:
                return new($"{Number(value / StepsPerSecond, "0.##")} s");

            case MovementSpeed:
                return new("", Word: value switch { <= 11 => 0, <= 18 => 1, <= 24 => 2, _ => 3 });

            // The value tells whom a unit ignores. None ignores only those on the ground, so that has no word of its own.
            case Target:
                return new("", Word: (value & 3) switch { 2 => 1, 3 => 2, _ => 0 });

            case AttackRange when value / CellSize < 2:
                return new("", Word: 0);

            case AttackRange or Radius:
                return new(Number(value / CellSize, "0.#"), Number(increase / CellSize, "0.#"));

            default:
                Log.Error($"DisplayInfoController Not Implemented Type: {info.type}");
                return new("");
        }
    }

    private static string Number(float value, string format) => value.ToString(format, LanguageConfig.Instance.Numbers);
}
