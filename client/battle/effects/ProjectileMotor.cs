using System.Numerics;
using Engine;
using Look;
using Simulation.States;
using Simulation.Utils;

namespace OrvClient.Battles;

/// <summary>
/// Something on its way from its origin to its target. It knows where it is at each step; its animator draws the flight.
/// </summary>
public sealed class ProjectileMotor : WorldNode, IFXMotor
{
    /// <summary>So near to a target, a step aside would spin the shot round.</summary>
    private const int SteadyFrom = 25;

    private readonly IProjectileAnimator projectileAnimator;
    private PositionTransformer transformer = null!;
    private Vector2i lastPos;
    private Vector2i origin;
    private float angle;
    private Vector2 originAside;
    private Vector2 targetAside;
    private float originZOrder;
    private float targetZOrder;

    public ProjectileMotor(IProjectileAnimator animator)
    {
        projectileAnimator = animator;
        Add([.. animator.Parts]);
    }

    public FXStepState State { get; private set; } = null!;
    public IEnumerable<Film> Shown => projectileAnimator.Shown;

    public Sound? audioStart { get; init; }
    public Sound? audioExplotion { get; init; }

    public void Init(FXStepState state, PositionTransformer positionTransformer, bool isOwn)
    {
        transformer = positionTransformer;
        BattleManagerBase.Instance.PlaySound(audioStart);
        transformer.GetUnitHeightData(state.originId, out var originHeight, out originZOrder, shoots: true);
        transformer.GetUnitHeightData(state.targetId, out var destinationHeight, out targetZOrder);

        originAside = transformer.AsideOf(state.originId);

        // The first snapshot of a shot already shows it one step away from its origin.
        lastPos = origin = transformer.RotatePosition(state.originPosition);
        var position = transformer.BoardToWorldPos(origin, originZOrder) + Aside(0);
        Depth = position.Z;
        if (projectileAnimator is ProjectileAnimator single)
            single.Dress((isOwn ? BattleManagerBase.Instance.teamColor0 : BattleManagerBase.Instance.teamColor1).customColor.rgbColor, state.radius);
        projectileAnimator.Init((state.targetPosition - state.originPosition).Magnitude, originHeight, destinationHeight, position);
    }

    public void Step(FXStepState state)
    {
        State = state;
        var newPos = transformer.RotatePosition(state.position);
        // The shot follows a target that runs away.
        var target = transformer.RotatePosition(state.targetPosition);
        var (from, to) = (Part(lastPos, target), Part(newPos, target));
        // A unit that has fallen meanwhile is hit where it was last drawn.
        if (transformer.AsideOf(state.targetId) is var aside && aside != default)
            targetAside = aside;
        var position = transformer.BoardToWorldPos(lastPos, DepthAt(from)) + Aside(from);
        var stepDestination = transformer.BoardToWorldPos(newPos, DepthAt(to)) + Aside(to);
        var way = target - lastPos;
        if (way.Magnitude > SteadyFrom)
            angle = MathF.Atan2(way.x, way.y) * 180 / MathF.PI - 90;
        Depth = stepDestination.Z;
        projectileAnimator.Step(position, stepDestination, angle, from, to);
        lastPos = newPos;
        if (!state.finished)
            return;

        BattleManagerBase.Instance.PlaySound(audioExplotion);
        Destroy(projectileAnimator.Finish());
    }

    /// <summary>How much of the way lies behind a place. A shot without a way has arrived.</summary>
    private float Part(Vector2i place, Vector2i target)
    {
        var (done, left) = ((float)(place - origin).Magnitude, (target - place).Magnitude);
        return left == 0 ? 1 : done / (done + left);
    }

    /// <summary>It leaves where its unit is seen, and hits where the other one is.</summary>
    private Vector3 Aside(float part) => new(Vector2.Lerp(originAside, targetAside, part), 0);

    private float DepthAt(float part) => originZOrder + part * (targetZOrder - originZOrder);
}
