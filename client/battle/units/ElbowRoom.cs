using System.Numerics;
using Engine;

namespace OrvClient.Battles;

/// <summary>
/// Shows a crowd as many instead of as one clump: whoever stands in another's picture is drawn a little beside the own
/// place. The battle itself knows nothing of it.
/// </summary>
public sealed class ElbowRoom(IReadOnlyDictionary<int, IUnitMotor> units) : Node
{
    /// <summary>Pixels that a figure needs beside another, for each of its shadow's radius.</summary>
    private const float Shoulders = 1.6f;

    private const float Push = 9;
    private const float Return = 3;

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
            if (!crowd[i].Figure.Stays)
                crowd[i].Aside = Vector2.Clamp(crowd[i].Aside + (pushes[i] * Push - crowd[i].Aside * Return) * seconds, -most, most);
        }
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
