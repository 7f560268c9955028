using Simulation.Utils;

namespace Simulation.Maps;

/// <summary>A line across the board that units pass at one of its points, such as the bridges of a river.</summary>
internal sealed class PointLines
{
    public readonly int Xposition;
    public readonly Point[] points;

    public PointLines(WaypointLineData data)
    {
        Xposition = data.XPosition;
        points = [.. data.YPositions.Select(y => new Point(new Vector2i(Xposition, y), data.Radius))];
    }
}
