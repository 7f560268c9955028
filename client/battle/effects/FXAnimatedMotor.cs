using System.Numerics;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.States;

namespace OrvClient.Battles;

/// <summary>A drawn effect that moves with its snapshot, and then shows how it ends.</summary>
public sealed class FXAnimatedMotor(Film? cycleAnim, Film? endAnim = null) : FXBase(cycleAnim), IFXMotor
{
    private readonly Film? cycle = cycleAnim;
    private PositionTransformer transformer = null!;
    private Glide glide;
    private float order;

    public FXStepState State { get; private set; } = null!;
    public IEnumerable<Film> Shown => new[] { cycle, endAnim }.OfType<Film>();

    public Sound? startClip { get; init; }
    public Sound? endClip { get; init; }
    public bool shakeCameraOnEnd { get; init; }

    /// <summary>What rolls up the screen for us rolls down it for the other side.</summary>
    public bool runReverseOnEnemyTeam { get; init; }

    /// <summary>The radius on the board for which its films were drawn: they grow and shrink with that of the effect.</summary>
    public int drawnRadius { get; init; }

    /// <summary>Is heard whenever the cycle begins anew.</summary>
    public Sound? cycleClip { get; init; }

    /// <summary>Lies on the ground, under everybody's feet.</summary>
    public bool isBelow { get; init; }

    /// <summary>Seconds in which it fades if it has no film for its end.</summary>
    public float endExtraDuration { get; init; } = 0.3f;

    public void Init(FXStepState state, PositionTransformer positionTransformer, bool isOwn)
    {
        transformer = positionTransformer;
        IsReversed = runReverseOnEnemyTeam && !isOwn;
        if (drawnRadius > 0 && state.radius > 0)
            Zoom = (float)state.radius / drawnRadius;

        var raised = GetHeightOrderVector(state, transformer);
        // The picture of an area rises by half its radius at most, so that it still covers those whom it hits.
        var highest = drawnRadius > 0 ? drawnRadius * Zoom / 2 / BattleManagerBase.boardDefinition.X : float.MaxValue;
        Lift += Math.Min(raised.Y, highest) * UnitMotorBase.Pixel;
        order = raised.Z + (isBelow ? 40 : -0.001f);
        glide = new(PlaceOf(state));
        Ground = glide.Place;
        BattleManagerBase.Instance.PlaySound(startClip ?? cycleClip);
    }

    public void Step(FXStepState state)
    {
        State = state;
        glide.To(PlaceOf(state));
        if (!state.finished)
            return;

        glide.Stop();
        BattleManagerBase.Instance.PlaySound(endClip);
        if (shakeCameraOnEnd)
            MessageManager.SendMessage(MessageTypes.ShakeCamera);
        if (endAnim != null)
            (Film, IsReversed, Shadow) = (endAnim, false, 0);
        else
            Destroy(endExtraDuration);
    }

    protected override void Update()
    {
        if (glide.Advance(Stage.Delta))
            Ground = glide.Place;
        var isFading = endAnim == null && State is { finished: true };
        if (isFading)
            Opacity = Math.Max(0, Opacity - Stage.Delta / endExtraDuration);
        var round = Round;
        base.Update();
        if (Round > round && !isFading)
            BattleManagerBase.Instance.PlaySound(cycleClip);
    }

    protected override void Ended()
    {
        // The cycle waits for the last step on its last picture.
        if (Film == endAnim)
            Destroy();
    }

    private Vector3 PlaceOf(FXStepState state) => transformer.BoardToWorldPos(transformer.RotatePosition(state.position), order);
}
