using System.Numerics;
using Engine;
using Simulation.States;
using Simulation.Utils;

namespace OrvClient.Battles;

/// <summary>
/// Something on its way from its origin to its target. It knows where it is at each step; its animator draws the flight.
/// </summary>
public sealed class ProjectileMotor : WorldNode, IFXMotor
{
    private readonly IProjectileAnimator projectileAnimator;
    private PositionTransformer transformer = null!;
    private Vector2i lastPos;
    private Vector2i origin;
    private Vector3 targetPosition;
    private float totalSimDistance;
    private float originZOrder;
    private float targetZOrder;

    public ProjectileMotor(IProjectileAnimator animator)
    {
        projectileAnimator = animator;
        Add([.. animator.Parts]);
    }

    public FXStepState State { get; private set; } = null!;

    public Sound? audioStart { get; init; }
    public Sound? audioExplotion { get; init; }

    public void Init(FXStepState state, PositionTransformer positionTransformer, bool isOwn)
    {
        transformer = positionTransformer;
        BattleManagerBase.Instance.PlaySound(audioStart);
        transformer.GetUnitHeightData(state.originId, out var originHeight, out originZOrder, shoots: true);
        transformer.GetUnitHeightData(state.targetId, out var destinationHeight, out targetZOrder);

        lastPos = transformer.RotatePosition(state.position);
        origin = transformer.RotatePosition(state.originPosition);
        var position = transformer.BoardToWorldPos(lastPos, originZOrder);
        targetPosition = transformer.BoardToWorldPos(transformer.RotatePosition(state.targetPosition), targetZOrder);
        totalSimDistance = (state.targetPosition - state.originPosition).Magnitude;
        Depth = position.Z;
        projectileAnimator.Init(totalSimDistance, originHeight, destinationHeight, position);
    }

    public void Step(FXStepState state)
    {
        State = state;
        var newPos = transformer.RotatePosition(state.position);
        var (from, to) = (Part(lastPos), Part(newPos));
        var position = transformer.BoardToWorldPos(lastPos, DepthAt(from));
        var stepDestination = transformer.BoardToWorldPos(newPos, DepthAt(to));
        var way = targetPosition - position;
        var angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - 90;
        Depth = stepDestination.Z;
        projectileAnimator.Step(position, stepDestination, angle, from, to);
        lastPos = newPos;
        if (!state.finished)
            return;

        BattleManagerBase.Instance.PlaySound(audioExplotion);
        Destroy(projectileAnimator.Finish());
    }

    /// <summary>How much of the way lies behind a place. A shot without a way has arrived.</summary>
    private float Part(Vector2i place) => totalSimDistance == 0 ? 1 : (place - origin).Magnitude / totalSimDistance;

    private float DepthAt(float part) => originZOrder + part * (targetZOrder - originZOrder);
}
