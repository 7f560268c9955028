using System.Numerics;
using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>A ray that trembles for a moment.</summary>
public sealed class FXLightning : WorldNode
{
    private const float verticePerUnit = 2;
    private const float randomTarget = 0.3f * UnitMotorBase.Pixel;

    private readonly SKPoint[] points;
    private readonly SKPoint currentTarget;
    private readonly float duration;
    private float elapsedTime;

    public FXLightning(Vector3 target, Vector3 origin, float timeToLive)
    {
        Scale = new(1 / UnitMotorBase.Pixel);
        AnchoredPosition = new(origin.X, origin.Y);
        Depth = Math.Min(target.Z, origin.Z) - 0.3f;
        duration = timeToLive;

        var way = target - origin;
        currentTarget = new(way.X * UnitMotorBase.Pixel, -way.Y * UnitMotorBase.Pixel);
        points = new SKPoint[Math.Max((int)(new Vector2(way.X, way.Y).Length() * verticePerUnit), 2)];
        Randomize();
    }

    protected override float Overhang => 700;

    protected override void Update()
    {
        elapsedTime += Stage.Delta;
        if (elapsedTime >= duration)
            Destroy();
        else if (Stage.Delta > 0)
            Randomize();
    }

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        using var blasts = new Blasts(canvas);
        blasts.Ray(points, 1 - elapsedTime / duration);
    }

    private void Randomize()
    {
        for (var i = 1; i < points.Length - 1; i++)
            points[i] = new(currentTarget.X * i / (points.Length - 1) + Offset(), currentTarget.Y * i / (points.Length - 1) + Offset());
        points[^1] = currentTarget;

        static float Offset() => (Random.Shared.NextSingle() * 2 - 1) * randomTarget;
    }
}
