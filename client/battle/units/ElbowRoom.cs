using System.Numerics;
using Engine;

namespace OrvClient.Battles;

/// <summary>
/// Shows a crowd as many instead of as one clump: a unit that stands in another's picture is drawn a little beside its own
/// place. The battle itself knows nothing of it.
/// </summary>
/// <param name="units">Of both sides.</param>
/// <param name="walls">Lower left and upper right corners, in the world, of what nobody can walk on.</param>
public sealed class ElbowRoom(IReadOnlyDictionary<int, IUnitMotor> units, (Vector2 Low, Vector2 High)[] walls) : Node
{
    /// <summary>Pixels that a figure needs beside another, for each of its shadow's radius.</summary>
    private const float Shoulders = 1.6f;

    private const float Push = 9;
    private const float Return = 3;

    /// <summary>Faster than any push, and slow enough for the eye.</summary>
    private const float StepBack = 150;

    /// <summary>How much less it helps to stand behind another than beside: heads hide the faces above them.</summary>
    private const float Behind = 0.5f;

    /// <summary>Enough for fourteen on a bridge, and less than a cell: where they are drawn, a spell still finds them.</summary>
    private static readonly Vector2 most = new(23, 16);

    private readonly List<UnitMotor> crowd = [];
    private readonly List<Vector2> pushes = [];

    protected override void Update()
    {
        crowd.Clear();
        pushes.Clear();
        foreach (var (_, view) in (Dictionary<int, IUnitMotor>)units)
        {
            if (view is not UnitMotor { IsDead: false, IsHidden: false } unit)
                continue;
            crowd.Add(unit);
            pushes.Add(default);
        }

        for (var i = 1; i < crowd.Count; i++)
        {
            for (var j = 0; j < i; j++)
                Part(i, j);
        }

        var seconds = Math.Min(Stage.Delta, 0.05f);
        for (var i = 0; i < crowd.Count; i++)
        {
            var unit = crowd[i];
            if (unit.Figure.Stays)
                continue;
            var aside = Vector2.Clamp(unit.Aside + (pushes[i] * Push - unit.Aside * Return) * seconds, -most, most);
            unit.Aside = unit.PrefabData.isFlyingUnit ? aside : aside + WayBack(unit, aside, StepBack * seconds);
        }
    }

    /// <summary>Nobody is pushed off a bridge.</summary>
    private Vector2 WayBack(UnitMotor unit, Vector2 aside, float most)
    {
        var own = unit.AnchoredPosition * UnitMotorBase.Pixel - unit.Aside;
        var drawn = own + aside;
        var feet = new Vector2(unit.Figure.Shadow / 2, 0);
        foreach (var wall in walls)
        {
            var (low, high) = (wall.Low * UnitMotorBase.Pixel - feet, wall.High * UnitMotorBase.Pixel + feet);
            if (drawn.X <= low.X || drawn.X >= high.X || drawn.Y <= low.Y || drawn.Y >= high.Y)
                continue;

            // On a bridge the way out is to the side, and on the shore it is back.
            var isOnBridge = own.Y > low.Y && own.Y < high.Y;
            var way = isOnBridge
                ? new Vector2((own.X < (low.X + high.X) / 2 ? low.X : high.X) - drawn.X, 0)
                : new Vector2(0, Math.Clamp(own.Y, low.Y, high.Y) - drawn.Y);
            return Vector2.Clamp(way, new(-most), new(most));
        }

        return default;
    }

    private void Part(int i, int j)
    {
        var (one, other) = (crowd[i], crowd[j]);
        if (one.PrefabData.isFlyingUnit != other.PrefabData.isFlyingUnit)
            return;
        var room = (one.Figure.Shadow + other.Figure.Shadow) * Shoulders;
        var way = (one.AnchoredPosition - other.AnchoredPosition) * UnitMotorBase.Pixel * new Vector2(1, Behind);
        var distance = way.Length();
        if (distance >= room)
            return;

        // Who stands on one spot parts to the sides, always the same way.
        way = distance > 1 ? way / distance : new(one.State.id > other.State.id ? 1 : -1, 0);
        way *= (room - distance) / 2;
        pushes[i] += way;
        pushes[j] -= way;
    }
}
