using System.Numerics;
using Look;

namespace OrvClient.Battles;

/// <summary>A ghost that moves, for cards whose units aren't what appears first.</summary>
public sealed class GhostAnimationMotor : FilmView
{
    private const float Paleness = 0.8f;

    public GhostAnimationMotor(Film film) : base(film) => (Scale, Opacity) = (Vector2.One, Paleness);
}
