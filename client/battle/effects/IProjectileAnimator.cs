using System.Numerics;
using Engine;
using Look;

namespace OrvClient.Battles;

/// <summary>Draws a flight. Places are those of the world; parts say how much of the way is done.</summary>
public interface IProjectileAnimator
{
    IEnumerable<WorldNode> Parts { get; }

    IEnumerable<Film> Shown { get; }

    /// <param name="totalSimDistance">In units of the board.</param>
    void Init(float totalSimDistance, float originHeight, float destinationHeight, Vector3 origin);

    /// <param name="angle">0 points up the screen, counter-clockwise.</param>
    void Step(Vector3 position, Vector3 stepDestination, float angle, float percentualPos, float percentualStep);

    /// <summary>It has arrived.</summary>
    /// <returns>How many seconds the impact lasts.</returns>
    float Finish();
}
