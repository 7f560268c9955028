using System.Collections;
using Engine;
using Look;
using Simulation.Ids;
using Simulation.States;
using Simulation.Utils;

namespace OrvClient.Battles;

/// <summary>Views that no card brings to a battle: the plain areas, and a shot whose picture tells how far it has come.</summary>
public sealed class SampleEffects(BattleManagerBase battle) : Node
{
    private const int ShotSteps = 25;

    protected override void Created()
    {
        foreach (var (i, type) in new[] { FXTypes.Freeze, FXTypes.Rage, FXTypes.Venom }.Index())
        {
            if (ConfigExtraData.TryGetFX((int)type, out var look))
                Show(look.prefab(), new() { radius = 250, position = new(1150, 350 + i * 550) });
        }

        Run(Shoot());
    }

    private IEnumerator Shoot()
    {
        var (from, to) = (new Vector2i(1900, 150), new Vector2i(1900, 1650));
        var state = new FXStepState { originId = -1, targetId = -1, originPosition = from, position = from, targetPosition = to };
        var ring = Films.DeployClock(battle.teamColor0.customColor.rgbColor);
        while (true)
        {
            var shot = Show(new ProjectileMotor(new ProjectileAnimator(ring, Films.StarBurst)), state);
            for (var step = 1; step <= ShotSteps; step++)
            {
                yield return Wait.Seconds(Glide.StepSeconds);
                shot.Step(state with { position = from + (to - from) * step / ShotSteps, finished = step == ShotSteps });
            }
        }
    }

    private IFXMotor Show(IFXMotor view, FXStepState state)
    {
        battle.Board.Add((Node)view);
        view.Init(state, battle.positionTransformer, isOwn: true);
        view.Step(state);
        return view;
    }
}
