using System.Collections;
using Engine;
using Simulation.States;
using Simulation.Units;

namespace OrvClient.Battles;

/// <summary>Troops and buildings.</summary>
public class UnitMotor : UnitMotorBase
{
    /// <summary>From which a placed unit falls, in units of the view.</summary>
    public const float DropHeight = 1.3f * Pixel;

    private const float DropSpeed = 6.5f * Pixel;

    private bool wasHurt;

    public override bool ShowsHealth => wasHurt;
    public override bool ShowsLevel => wasHurt || TeamInScreen == 1;

    /// <summary>What is heard while it moves; flying units never rest.</summary>
    public Sound? Footsteps
    {
        get
        {
            var pace = PrefabData.isFlyingUnit && State.state > UnitSubStates.Spawning ? UnitSubStates.Moving : State.state;
            return pace is UnitSubStates.Moving or UnitSubStates.Charging && !IsDead && !IsHeld ? PrefabData.unitSounds.GetValueOrDefault(pace)?.GetClip() : null;
        }
    }

    public override void Init(
        UnitStepState unit, bool rotate, UnitPrefabData unitPrefabData, UnitSkin unitSkin, PositionTransformer positionTransformer,
        TeamColorPrefabData teamColor, TeamColorPrefabData enemyTeamColor)
    {
        base.Init(unit, rotate, unitPrefabData, unitSkin, positionTransformer, teamColor, enemyTeamColor);
        if (unit.state != UnitSubStates.Spawning)
            return;
        BattleManagerBase.Instance.PlaySound(PrefabData.unitSounds.GetValueOrDefault(UnitSubStates.Spawning)?.GetClip());

        // Only what a player has placed falls from the hand.
        if (unit.inputId >= 0)
            Run(DropIn());
    }

    public override void Step(UnitStepState unit, bool rotate)
    {
        base.Step(unit, rotate);
        wasHurt |= unit.hpCurrent < unit.hpMax;
    }

    protected override AnimationMotor[] MakeLayers() => [new(Wear(Skin.figure), Figure.Altitude)];

    protected override void Death() => BattleManagerBase.Instance.Board.Add(new UnitDeath(Place, HitHeight, Figure.Shadow));

    protected override void OnFinish(bool win)
    {
        if (win)
            Run(Rejoice());
        else
            _ = DieAsync();
    }

    /// <summary>Jumps as it stands, each in its own time.</summary>
    private IEnumerator Rejoice()
    {
        const float height = 15;
        const float jumps = 4;
        for (var turn = State.id * 0.37f % 1; turn < jumps; turn += Stage.Delta * 2.2f)
        {
            Lift = Altitude + height * MathF.Abs(MathF.Sin(turn * MathF.PI));
            yield return null;
        }

        Lift = Altitude;
    }

    private IEnumerator DropIn()
    {
        for (var height = DropHeight; height > 0; height -= DropSpeed * Stage.Delta)
        {
            Lift = Altitude + height;
            yield return null;
        }

        Lift = Altitude;
        if (PrefabData.hasSmokeSpawn)
            BattleManagerBase.Instance.ShowSmoke(Place, Figure.Shadow);
    }
}
