/*
 * Starts a point at the origin's position and fixes its movement in the constructor, so a target
 * that moves later does not bend the path. Each Step applies the effects at the point first and
 * then moves it, so the starting place is hit too.
 */
using Simulation.Effects;
using Simulation.Maps;
using Simulation.States;
using Simulation.Utils;

namespace Simulation.Stepables;

/// <summary>A point that runs straight over the board and applies its effects wherever it passes.</summary>
internal sealed class Translate : TimedEffect
{
    private readonly IPosition target;
    private readonly IPosition origin;
    private readonly MapPosition point;
    private readonly Vector2i movement;
    private int movesLeft;

    public Translate(
        int id, TranslateParameters parameters, int team, IPosition target, IPosition origin, IEffectModule[] effects)
        : base(id, parameters.FxType, team, effects)
    {
        this.target = target;
        this.origin = origin;
        point = new MapPosition(origin.Position);
        movesLeft = parameters.Steps;

        // Way (300, 400) becomes (60, 80), and speed 50 makes it (30, 40). A given direction is
        // mirrored for the other team instead.
        if (parameters.UseTargetDiction)
            movement = (target.Position - origin.Position).Normalized100 * parameters.Speed / 100;
        else
            movement = parameters.Direction.ToVector2i() * (team == 0 ? parameters.Speed : -parameters.Speed);
    }

    public override void Step()
    {
        effects.Apply(point, origin);
        point.Position += movement;
        // Tested before it is lowered: 3 moves give four applications, the first at the start.
        if (movesLeft-- <= 0)
            Finished = true;
    }

    public override FXStepState? GetFXStepState() => Describe(point.Position, origin, target, origin.Position);
}
