using SkiaSharp;

namespace Look;

/// <summary>Outlines that are easier to compute than to write down.</summary>
public static class Forms
{
    public static SKPath Star(float x, float y, int tips, float outer, float inner, float turn = 0)
    {
        var points = new SKPoint[tips * 2];
        for (var i = 0; i < points.Length; i++)
            points[i] = Around(x, y, turn + i * MathF.PI / tips, i % 2 == 0 ? outer : inner);
        return Polygon(points);
    }

    public static SKPath Gear(float x, float y, int teeth, float outer, float inner, float hole)
    {
        var points = new List<SKPoint>();
        for (var i = 0; i < teeth; i++)
        {
            foreach (var (part, radius) in new[] { (-0.37f, inner), (-0.21f, outer), (0.21f, outer), (0.37f, inner) })
                points.Add(Around(x, y, (i + part) * MathF.Tau / teeth, radius));
        }

        using var wheel = Polygon([.. points]);
        using var middle = Brush.Circle(x, y, hole);
        return wheel.Op(middle, SKPathOp.Difference);
    }

    /// <summary>The point at an angle from the top, clockwise.</summary>
    private static SKPoint Around(float x, float y, float angle, float radius)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new SKPoint(x + radius * sin, y - radius * cos);
    }

    private static SKPath Polygon(SKPoint[] points)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(points, close: true);
        return builder.Detach();
    }
}
