using System.Numerics;
using Simulation.Maps;
using Simulation.States;
using Simulation.Units;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>
/// Lines for developers who want to see what the simulation measures. Places are those of the world; without
/// <see cref="DebugLines"/> on the board, nothing is drawn.
/// </summary>
public static class Draw
{
    /// <summary>Of the mark on a cell, in units of the board.</summary>
    private const int CellMark = 30;

    /// <summary>Flat on the board.</summary>
    /// <param name="duration">Seconds; otherwise one frame.</param>
    public static void Ellipse(Vector3 centre, float radiusX, float radiusY, int segments, SKColor color, float duration = 0) =>
        Ellipse(centre, Vector3.UnitZ, Vector3.UnitY, radiusX, radiusY, segments, color, duration);

    /// <summary>Across a direction, and turned so that its top is up.</summary>
    public static void Ellipse(Vector3 centre, Vector3 forward, Vector3 up, float radiusX, float radiusY, int segments, SKColor color, float duration = 0)
    {
        var right = Vector3.Normalize(Vector3.Cross(up, forward));
        var top = Vector3.Normalize(Vector3.Cross(forward, right));
        for (var i = 1; i <= segments; i++)
            Line(Point(i - 1), Point(i), color, duration);

        Vector3 Point(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / segments);
            return centre + right * sin * radiusX + top * cos * radiusY;
        }
    }

    /// <summary>An area of the board, whose x goes up the screen.</summary>
    public static void Rectangle(Rectangle area, Vector3 boardOffset, Vector2 boardDefinition, SKColor color)
    {
        var (min, max) = (area.Min, area.Max);
        Rectangle(Corner(min.X, min.Y), Corner(min.X, max.Y), Corner(max.X, min.Y), Corner(max.X, max.Y), color);

        Vector3 Corner(int x, int y) => new Vector3(new Vector2(y, x) / boardDefinition, 0) + boardOffset;
    }

    public static void Rectangle(Vector3 leftBottom, Vector3 rightBottom, Vector3 leftTop, Vector3 rightTop, SKColor color)
    {
        Line(leftBottom, rightBottom, color);
        Line(leftBottom, leftTop, color);
        Line(leftTop, rightTop, color);
        Line(rightBottom, rightTop, color);
    }

    /// <summary>Its body in green, its reach in red and its sight in yellow; where it moves in white, and where it faces in green.</summary>
    /// <param name="bottomTeam">Whose side is at the bottom of the screen.</param>
    public static void Unit(UnitData unit, UnitStepState state, PositionTransformer transformer, Vector3 position, Vector3 movement, int bottomTeam)
    {
        Circle(position, unit.MovementDefinition.Radius, transformer, 10, SKColors.Lime);
        Circle(position, unit.AttackDefinition.Radius, transformer, 20, SKColors.Red);
        Circle(position, unit.TargetingDefinition.TargetingParameters.Radius, transformer, 30, SKColors.Yellow);
        Line(position, position + movement, SKColors.White);
        var direction = transformer.BoardToWorldPosWithoutOffset(state.Direction * (bottomTeam == 0 ? 10 : -10));
        Line(position, position + new Vector3(direction, 0), SKColors.Lime);
    }

    /// <summary>The cell where its path ends in cyan, and the next one in magenta, if the snapshot tells them.</summary>
    public static void UnitPath(UnitStepState state, PositionTransformer transformer)
    {
        if (state.stepStateDebug?.pathStepState is not { } path)
            return;
        Mark(path.target, SKColors.Cyan);
        if (path.hasNextCell)
            Mark(path.nextCell, SKColors.Magenta);

        void Mark(Vector2i cell, SKColor color)
        {
            var middle = transformer.RotatePosition(cell * Const.CELL_SIZE + Vector2i.one * Const.CELL_HALFSIZE);
            Circle(transformer.BoardToWorldPos(middle), CellMark, transformer, 10, color);
        }
    }

    /// <param name="radius">In units of the board.</param>
    private static void Circle(Vector3 centre, int radius, PositionTransformer transformer, int segments, SKColor color)
    {
        var size = transformer.BoardToWorldPosWithoutOffset(Vector2i.one * radius);
        Ellipse(centre, size.X, size.Y, segments, color);
    }

    private static void Line(Vector3 from, Vector3 to, SKColor color, float duration = 0) => DebugLines.Shown?.Line(from, to, color, duration);
}
