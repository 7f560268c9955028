using Simulation.States;
using Simulation.Units;

namespace OrvClient.Battles;

/// <summary>The towers. They never move; a keeper fights on the smaller ones.</summary>
public sealed class TowerMotor : UnitMotorBase
{
    private const float SeeThrough = 0.42f;
    private const float FadeSeconds = 0.2f;
    private const float DustOfCracks = 30;

    /// <summary>Below this part of its health, everybody sees that attacking helps.</summary>
    private const float Cracked = 0.5f;

    /// <summary>And below this one, that it is about to fall.</summary>
    private const float Tottering = 0.25f;
    private const float AlarmSeconds = 0.5f;

    private bool wasHurt;
    private bool looksHurt;
    private bool hidesSomebody;

    /// <summary>The one that decides the battle.</summary>
    public bool IsCentral => Skin.keeper == null;

    /// <summary>Fades from 1 to 0 when it begins to totter.</summary>
    public float Alarm { get; private set; }

    public override bool ShowsHealth => wasHurt || TeamInScreen == 1 && State.state != UnitSubStates.Inactive;
    public override bool ShowsLevel => ShowsHealth;

    public override void Step(UnitStepState unit, bool rotate)
    {
        var before = Health;
        base.Step(unit, rotate);
        if (before >= Tottering && Health < Tottering)
            Alarm = 1;
        wasHurt |= unit.hpCurrent < unit.hpMax;
        hidesSomebody = BattleManagerBase.Instance.HasTroopsBehind(this);

        // A late input may also have mended it.
        if (Skin.hurt == null || looksHurt == Health < Cracked)
            return;
        looksHurt = !looksHurt;
        AnimationMotors[0] = new(Wear(looksHurt ? Skin.hurt : Skin.figure), 0);
        if (looksHurt)
            BattleManagerBase.Instance.ShowSmoke(Place, DustOfCracks);
    }

    protected override void Update()
    {
        base.Update();
        Alarm = Math.Max(0, Alarm - Stage.Delta / AlarmSeconds);
        // Attackers behind the tower can be seen through its walls.
        var way = Stage.Delta / FadeSeconds * (1 - SeeThrough);
        Opacity = IsDead ? 1 : Math.Clamp(Opacity + (hidesSomebody ? -way : way), SeeThrough, 1);
    }

    // So large a wall would dazzle, and it is hit for many seconds.
    protected override float Flash => 0.4f;

    protected override AnimationMotor[] MakeLayers()
    {
        var building = new AnimationMotor(Wear(Skin.figure), 0);
        return Skin.keeper == null ? [building] : [building, new(Wear(Skin.keeper), Look.Towers.Keeper.Altitude)];
    }

    protected override void OnChangeState(UnitSubStates before, UnitSubStates now)
    {
        // The middle tower wakes up, often ready to fight within the same step.
        if (before == UnitSubStates.Inactive && now != UnitSubStates.Dead)
            BattleManagerBase.Instance.PlaySound(PrefabData.unitSounds.GetValueOrDefault(UnitSubStates.Spawning)?.GetClip());
    }

    protected override void Death() => BattleManagerBase.Instance.Board.Add(
        new TowerDeath(Place, TeamColor, EnemyTeamColor, TeamInScreen));
}
