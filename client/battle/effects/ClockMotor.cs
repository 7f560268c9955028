using System.Collections.Concurrent;
using System.Numerics;
using Look;
using Simulation.Cards;
using Simulation.Utils;
using SkiaSharp;
using static Simulation.Effects.EffectDefinition.Types;

namespace OrvClient.Battles;

/// <summary>Fills a ring on the ground while a card's units are on their way.</summary>
public sealed class ClockMotor : FilmView
{
    private static readonly ConcurrentDictionary<SKColor, Film> clocks = new();

    /// <param name="place">In the world.</param>
    public ClockMotor(Vector3 place, int cardType, SKColor team)
    {
        Film = Of(team);
        // Under everybody's feet.
        Ground = place with { Z = place.Z + 60 };
        Seconds = SpawnSeconds(cardType);
        Zoom = Math.Max(1, Reach(cardType) / Marks.ClockRadius);
    }

    /// <summary>Baked before the battle for both colours.</summary>
    public static void Load(SKColor team) => Reels.Of(Of(team));

    /// <summary>0 for spells: they act at once.</summary>
    public static float SpawnSeconds(int cardType) =>
        CardData.TryGet(cardType, out var card) && card.EffectDefinition.Type == EffectModules.Spawner
            ? card.EffectDefinition.SpawnerParameters.SpawnTime * Glide.StepSeconds
            : 0;

    /// <summary>Around all feet and the rings under them.</summary>
    private static float Reach(int cardType)
    {
        var reach = 0f;
        if (CardData.TryGet(cardType, out var card))
        {
            foreach (var unit in card.GetGhosts(1).units ?? [])
            {
                if (ConfigExtraData.TryGetUnit(unit.type, out var data))
                    reach = Math.Max(reach, new Vector2(unit.position.x, unit.position.y).Length() * UnitMotorBase.Pixel / Const.CELL_SIZE + data.figure.Shadow + 9);
            }
        }

        return reach;
    }

    private static Film Of(SKColor team) => clocks.GetOrAdd(team, Films.DeployClock);
}
