using System.Numerics;
using SkiaSharp;

namespace Look;

/// <summary>The pieces of one figure in one pose, as the viewer sees them. Joints add to it; a <see cref="Painter"/> paints it.</summary>
/// <param name="zoom">How much larger than on the board it will be painted: large pictures need finer edges.</param>
public sealed class Sculpture(float zoom = 1) : IDisposable
{
    private readonly List<Piece> pieces = [];

    /// <summary>The room that the figure takes around its place on the ground, borders included.</summary>
    public SKRect Bounds
    {
        get
        {
            var all = pieces[0].Path.Bounds;
            foreach (var piece in pieces)
                all = SKRect.Union(all, piece.Path.Bounds);
            all.Inflate(Painter.BoardBorder + 1, Painter.BoardBorder + 1);
            return all;
        }
    }

    /// <summary>The far ones first. Marks follow the solid that they lie on.</summary>
    internal IEnumerable<Piece> Pieces => pieces.OrderBy(piece => piece.Depth);

    public void Dispose()
    {
        foreach (var piece in pieces)
            piece.Path.Dispose();
    }

    internal void AddSolid(Matrix4x4 toView, Tone tone, ReadOnlySpan<Ball> balls)
    {
        var rims = new List<Vector2>(balls.Length * 20);
        var depth = 0f;
        foreach (var ball in balls)
        {
            var centre = Vector3.Transform(ball.Centre, toView);
            depth += centre.Z / balls.Length;
            Contour.AddRim(rims, Flat(centre), toView, new Vector3(ball.Width, ball.Height, ball.Depth), zoom);
        }

        var axis = Flat(Vector3.Transform(balls[^1].Centre, toView)) - Flat(Vector3.Transform(balls[0].Centre, toView));
        pieces.Add(new Piece(Contour.Hull(rims), depth, tone, Axis: axis));
    }

    internal void AddPlate(Matrix4x4 toView, Tone tone, float roundness, ReadOnlySpan<Vector3> corners) =>
        pieces.Add(new Piece(Contour.Rounded(See(toView, corners, out var depth), roundness), depth, tone));

    internal void AddRod(Matrix4x4 toView, Tone tone, float radius, ReadOnlySpan<Vector3> points) =>
        pieces.Add(new Piece(Contour.Thick(See(toView, points, out var depth), radius * 2), depth, tone));

    internal void AddThread(Matrix4x4 toView, SKColor color, float width, Vector3 from, Vector3 to) =>
        pieces.Add(new Piece(Contour.Thick(See(toView, [from, to], out var depth), width), depth, Color: color));

    internal void AddPatch(Matrix4x4 toView, SKColor color, ReadOnlySpan<Vector3> corners) =>
        pieces.Add(new Piece(Contour.Polygon(See(toView, corners, out var depth)), depth, Color: color));

    internal void AddSpot(Matrix4x4 toView, SKColor color, float width, float height)
    {
        var facesViewer = Vector3.TransformNormal(Vector3.UnitZ, toView).Z > 0.12f;
        if (!facesViewer)
            return;

        var rim = new List<Vector2>(20);
        Contour.AddRim(rim, Flat(Vector3.Transform(Vector3.Zero, toView)), toView, new Vector3(width, height, 0), zoom);
        var solid = pieces.FindLast(piece => piece.Tone != null) ?? throw new InvalidOperationException("A spot needs a solid to lie on.");
        pieces.Add(new Piece(Contour.Polygon(rim), solid.Depth, Color: color, Solid: solid.Path));
    }

    private static List<Vector2> See(Matrix4x4 toView, ReadOnlySpan<Vector3> points, out float depth)
    {
        var seen = new List<Vector2>(points.Length);
        depth = 0;
        foreach (var point in points)
        {
            var place = Vector3.Transform(point, toView);
            seen.Add(Flat(place));
            depth += place.Z / points.Length;
        }

        return seen;
    }

    private static Vector2 Flat(Vector3 seen) => new(seen.X, -seen.Y);
}
