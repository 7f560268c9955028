using System.Numerics;
using Engine;
using Look;
using Simulation.States;
using Simulation.Utils;

namespace OrvClient.Battles;

/// <summary>Lightning that leaps from one to the next: a new ray for each step.</summary>
public sealed class JumpingRay : WorldNode, IFXMotor
{
    private const float timeToLive = 0.3f;

    private PositionTransformer transformer = null!;

    public FXStepState State { get; private set; } = null!;
    public IEnumerable<Film> Shown => [];

    public Sound? audioStart { get; init; }

    public void Init(FXStepState state, PositionTransformer positionTransformer, bool isOwn) => transformer = positionTransformer;

    public void Step(FXStepState state)
    {
        State = state;
        if (state.finished)
        {
            // Rays that have been drawn end by themselves.
            Destroy();
            return;
        }

        BattleManagerBase.Instance.PlaySound(audioStart);
        Parent!.Add(new FXLightning(PlaceOf(state.position, state.targetId), PlaceOf(state.originPosition, state.originId), timeToLive));
    }

    private Vector3 PlaceOf(Vector2i board, int unitId)
    {
        transformer.GetUnitHeightData(unitId, out var height, out var order);
        var aside = transformer.AsideOf(unitId);
        return transformer.BoardToWorldPos(transformer.RotatePosition(board), order) + new Vector3(aside.X, aside.Y + height, 0);
    }
}
