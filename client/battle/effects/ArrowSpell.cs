using System.Numerics;
using Engine;
using Look;

namespace OrvClient.Battles;

/// <summary>A volley: the arrows leave together and spread out until they land.</summary>
public sealed class ArrowSpell : IProjectileAnimator
{
    private const int Count = 14;

    private readonly ProjectileAnimator[] arrows = [.. Enumerable.Range(0, Count).Select(static _ => new ProjectileAnimator(Films.Arrow, Films.HitSpark) { maxHeight = 2.2f })];
    private readonly Vector3[] offsets = new Vector3[Count];

    /// <param name="radius">Of the place where they land, in units of the world.</param>
    public ArrowSpell(float radius)
    {
        // A sunflower's seeds cover a circle evenly; turned each time, no two volleys look the same.
        var turn = Random.Shared.NextSingle();
        for (var i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 0.381966f + turn) * MathF.Tau);
            offsets[i] = new Vector3(cos, sin, 0) * radius * MathF.Sqrt((i + 0.5f) / Count);
        }
    }

    public IEnumerable<WorldNode> Parts => arrows;
    public IEnumerable<Film> Shown => arrows[0].Shown;

    public void Init(float totalSimDistance, float originHeight, float destinationHeight, Vector3 origin)
    {
        foreach (var arrow in arrows)
            arrow.Init(totalSimDistance, originHeight, destinationHeight, origin);
    }

    public void Step(Vector3 position, Vector3 stepDestination, float angle, float percentualPos, float percentualStep)
    {
        for (var i = 0; i < Count; i++)
            arrows[i].Step(position + offsets[i] * percentualPos, stepDestination + offsets[i] * percentualStep, angle, percentualPos, percentualStep);
    }

    public float Finish() => arrows.Max(static arrow => arrow.Finish());
}
