using System.Numerics;
using SkiaSharp;

namespace Look;

/// <summary>Turns seen points into closed paths.</summary>
internal static class Contour
{
    // The larger a rim is seen, the more corners it needs to look round.
    private static readonly Vector2[][] circles = [Circle(20), Circle(32), Circle(56), Circle(96)];

    /// <summary>The rim of a turned ellipsoid: again an ellipse, made from the unit circle by a triangular matrix.</summary>
    public static void AddRim(List<Vector2> points, Vector2 centre, Matrix4x4 toView, Vector3 radii, float zoom)
    {
        var x = new Vector3(toView.M11, toView.M21, toView.M31) * radii;
        var y = -new Vector3(toView.M12, toView.M22, toView.M32) * radii;
        var a = Math.Max(x.Length(), 0.01f);
        var b = Vector3.Dot(x, y) / a;
        var c = MathF.Sqrt(Math.Max(y.LengthSquared() - b * b, 0));
        var size = a * zoom;
        foreach (var point in circles[size > 60 ? 3 : size > 15 ? 2 : size > 11 ? 1 : 0])
            points.Add(centre + new Vector2(a * point.X, b * point.X + c * point.Y));
    }

    /// <summary>A cloth stretched around the points. Sorts them.</summary>
    public static SKPath Hull(List<Vector2> points)
    {
        points.Sort((p, q) => p.X != q.X ? p.X.CompareTo(q.X) : p.Y.CompareTo(q.Y));
        var hull = new List<Vector2>(points.Count);
        for (var side = 0; side < 2; side++)
        {
            var start = hull.Count;
            foreach (var point in points)
            {
                while (hull.Count >= start + 2 && Bend(hull[^2], hull[^1], point) <= 0)
                    hull.RemoveAt(hull.Count - 1);
                hull.Add(point);
            }

            hull.RemoveAt(hull.Count - 1);
            points.Reverse();
        }

        return Polygon(hull);
    }

    public static SKPath Polygon(List<Vector2> points)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(points[0].X, points[0].Y);
        for (var i = 1; i < points.Count; i++)
            path.LineTo(points[i].X, points[i].Y);
        path.Close();
        return path.Detach();
    }

    /// <summary>Roundness 0 keeps the corners, 1 leaves no straight side.</summary>
    public static SKPath Rounded(List<Vector2> corners, float roundness)
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i < corners.Count; i++)
        {
            var corner = corners[i];
            var before = Vector2.Lerp(corner, corners[(i + corners.Count - 1) % corners.Count], roundness / 2);
            var after = Vector2.Lerp(corner, corners[(i + 1) % corners.Count], roundness / 2);
            if (i == 0)
                path.MoveTo(before.X, before.Y);
            else
                path.LineTo(before.X, before.Y);
            path.QuadTo(corner.X, corner.Y, after.X, after.Y);
        }

        path.Close();
        return path.Detach();
    }

    /// <summary>A line with round ends, as a shape that can itself be outlined.</summary>
    public static SKPath Thick(List<Vector2> points, float width)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(points[0].X, points[0].Y);
        for (var i = 1; i < points.Count; i++)
            builder.LineTo(points[i].X, points[i].Y);
        using var line = builder.Detach();
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        return pen.GetFillPath(line) ?? throw new InvalidOperationException($"A line of width {width} has no outline.");
    }

    private static float Bend(Vector2 a, Vector2 b, Vector2 c) =>
        (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    private static Vector2[] Circle(int corners) => [.. Enumerable.Range(0, corners)
        .Select(i => new Vector2(MathF.Cos(i * MathF.Tau / corners), MathF.Sin(i * MathF.Tau / corners)))];
}
