using System.Collections.Concurrent;
using System.Numerics;
using Look;
using Simulation.Cards;
using SkiaSharp;
using static Simulation.Effects.EffectDefinition.Types;

namespace OrvClient.Battles;

/// <summary>Turns once while a card's units are on their way.</summary>
public sealed class ClockMotor : FilmView
{
    private const float Lowest = 58;
    private const float AboveHead = 16;

    private static readonly ConcurrentDictionary<SKColor, Film> clocks = new();

    /// <param name="place">In the world.</param>
    public ClockMotor(Vector3 place, int cardType, SKColor team)
    {
        Film = Of(team);
        Ground = place with { Z = place.Z - 10 };
        Lift = Math.Max(Lowest, Head(cardType) + AboveHead);
        Seconds = SpawnSeconds(cardType);
    }

    /// <summary>Baked before the battle for both colours.</summary>
    public static void Load(SKColor team) => Reels.Of(Of(team));

    /// <summary>0 for spells: they act at once.</summary>
    public static float SpawnSeconds(int cardType) =>
        CardData.TryGet(cardType, out var card) && card.EffectDefinition.Type == EffectModules.Spawner
            ? card.EffectDefinition.SpawnerParameters.SpawnTime * Glide.StepSeconds
            : 0;

    /// <summary>Nobody wants to see a clock instead of a face. Who digs has none yet.</summary>
    private static float Head(int cardType) =>
        ConfigExtraData.TryGetCard(cardType, out var card) && card.unitsSpawned is [var first, ..]
        && ConfigExtraData.TryGetUnit(first, out var unit) && !unit.comesFromBelow
            ? unit.figure.Altitude + unit.figure.Height + (unit.isFlyingUnit ? UnitMotorBase.Pixel : 0)
            : 0;

    private static Film Of(SKColor team) => clocks.GetOrAdd(team, Films.DeployClock);
}
