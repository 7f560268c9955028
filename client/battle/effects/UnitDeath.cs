using System.Numerics;
using Look;

namespace OrvClient.Battles;

/// <summary>The cloud in which a unit vanishes.</summary>
public sealed class UnitDeath : FilmView
{
    /// <param name="place">On the ground.</param>
    /// <param name="height">Of the middle of the unit, in units of the world.</param>
    /// <param name="radius">Of its shadow.</param>
    public UnitDeath(Vector3 place, float height, float radius) : base(Films.Death)
    {
        Zoom = Math.Clamp(radius / 24, 0.5f, 1.1f);
        Ground = place with { Z = place.Z - 0.002f };
        Lift = height * UnitMotorBase.Pixel;
    }

    protected override void Created() => BattleManagerBase.Instance.PlaySound(Sounds.Death, 0.6f);
}
