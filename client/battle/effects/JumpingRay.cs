using System.Numerics;
using Engine;
using Look;
using Simulation.States;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>Lightning that leaps from one to the next: a new ray for each step.</summary>
public sealed class JumpingRay : WorldNode, IFXMotor
{
    private const float timeToLive = 0.3f;

    private PositionTransformer transformer = null!;

    public Sound? audioStart { get; init; }

    public void Init(FXStepState state, PositionTransformer positionTransformer, bool isOwn) => transformer = positionTransformer;

    public void Step(FXStepState state)
    {
        if (state.finished)
        {
            // Rays that have been drawn end by themselves.
            Destroy();
            return;
        }

        Singleton.Instance.SoundPlayer.PlaySound(audioStart);
        Parent!.Add(new FXLightning(PlaceOf(state.position, state.targetId), PlaceOf(state.originPosition, state.originId), timeToLive));
    }

    private Vector3 PlaceOf(Simulation.Utils.Vector2i board, int unitId)
    {
        transformer.GetUnitHeightData(unitId, out var height, out var order);
        return transformer.BoardToWorldPos(transformer.RotatePosition(board), order) + new Vector3(0, height, 0);
    }
}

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
