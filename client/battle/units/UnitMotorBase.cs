using System.Numerics;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.States;
using Simulation.Units;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>
/// Shows one unit: glides from step to step, faces where it goes, plays what it does, and tells how it is. Shadows and
/// health bars of all units are drawn together by <see cref="UnitMarks"/>.
/// </summary>
public abstract class UnitMotorBase : WorldNode, IUnitMotor
{
    /// <summary>Units of the view in one of the world.</summary>
    public const float Pixel = 32;

    private const float FlyHeight = 1;
    private const float FlyOrder = -0.2f;
    private const float damageTimeTinted = 0.3f;
    private const float FadeSeconds = 0.15f;
    private const float TintPart = 0.7f;
    private const int TintSteps = 8;

    private static readonly float[] plain = [1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];
    private static readonly float[] ice = [0.45f, 0.2f, 0.1f, 0, 0.12f, 0.2f, 0.55f, 0.1f, 0, 0.26f, 0.15f, 0.3f, 0.5f, 0, 0.36f, 0, 0, 0, 1, 0];
    private static readonly Dictionary<(SKColor Color, int Step, bool IsIce), SKColorFilter> tints = [];

    private readonly SKPaint paint = new() { IsAntialias = true };
    private Glide glide;
    private float currentTimeTinted;
    private float dizzyTime;
    private float timeToFall;
    private bool finish;
    private bool freeze;
    private bool stun;
    private bool stood;

    protected UnitMotorBase() => Scale = new(1 / Pixel);

    public float ShotHeight { get; private set; }
    public float HitHeight { get; private set; }
    public float ZOrder { get; private set; }

    public TeamColorPrefabData TeamColor { get; private set; } = null!;
    public TeamColorPrefabData EnemyTeamColor { get; private set; } = null!;

    /// <summary>0 for units of the bottom player.</summary>
    public int TeamInScreen { get; private set; }

    public UnitPrefabData PrefabData { get; private set; } = null!;
    public Troop Figure => PrefabData.figure;
    public UnitStepState State { get; private set; } = null!;
    public int DisplayLevel { get; private set; }

    /// <summary>The part of the health that the last blows have taken and that still shows.</summary>
    public float HealthBefore { get; private set; } = 1;

    public float Health => State.hpMax == 0 ? 0 : Math.Clamp((float)State.hpCurrent / State.hpMax, 0, 1);

    public bool IsDead { get; private set; }

    /// <summary>Is still on its way under the ground.</summary>
    public bool IsHidden => PrefabData.comesFromBelow && State.state == UnitSubStates.Spawning;

    /// <summary>Above the ground, in units of the view; all that floats over the figure rises with it.</summary>
    public float Lift { get; protected set; }

    public Vector2 Aside { get; set; }

    /// <summary>Units of the world in a second.</summary>
    public Vector3 Movement => glide.Movement;

    public abstract bool ShowsHealth { get; }
    public abstract bool ShowsLevel { get; }

    protected AnimationMotor[] AnimationMotors { get; private set; } = [];
    protected UnitSkin Skin { get; private set; } = null!;
    protected Vector3 Place => glide.Place + new Vector3(Aside / Pixel, Aside.Y / Pixel * PositionTransformer.DepthOfHeight);
    protected bool IsHeld => freeze || stun || finish;

    /// <summary>As large as its wearer.</summary>
    private float ShieldSize => Math.Max(Figure.Height * 0.5f, Figure.Shadow) / 28;

    protected float Altitude => PrefabData.isFlyingUnit ? FlyHeight * Pixel : 0;

    public virtual void Init(
        UnitStepState unit, bool rotate, UnitPrefabData unitPrefabData, UnitSkin unitSkin, PositionTransformer positionTransformer,
        TeamColorPrefabData teamColor, TeamColorPrefabData enemyTeamColor)
    {
        PrefabData = unitPrefabData;
        Skin = unitSkin;
        State = unit;
        PositionTransformer = positionTransformer;
        TeamInScreen = unit.team ^ (rotate ? 1 : 0);
        (TeamColor, EnemyTeamColor) = TeamInScreen == 0 ? (teamColor, enemyTeamColor) : (enemyTeamColor, teamColor);
        if (UnitData.TryGet(unit.type, out var data))
            DisplayLevel = data.DisplayLevel(unit.level);

        ZOrder = unitPrefabData.isFlyingUnit ? FlyOrder : 0;
        ShotHeight = (unitPrefabData.shotHeight + Altitude) / Pixel;
        HitHeight = (unitPrefabData.hitHeight + Altitude) / Pixel;
        Lift = Altitude;
        HealthBefore = Health;

        glide = new(PlaceOf(unit));
        Stand();
        AnimationMotors = MakeLayers();
        foreach (var layer in AnimationMotors)
            layer.ChangeAnimation(unit.state);
        Face(rotate);
    }

    public virtual void Step(UnitStepState unit, bool rotate)
    {
        var last = State;
        State = unit;
        if (unit.receivedDamage)
            currentTimeTinted = Math.Min(currentTimeTinted + damageTimeTinted, 2 * damageTimeTinted);

        if (last.shieldCharges > 0 && unit.shieldCharges == 0)
            BreakShield();
        if (unit.teleported)
            glide.Jump(PlaceOf(unit));
        else
            glide.To(PlaceOf(unit));

        (freeze, stun) = (unit.freezeSteps > 0, unit.stunSteps > 0);
        foreach (var layer in AnimationMotors)
        {
            layer.Hold(freeze || stun);
            layer.Speed = unit.speedMultiplier / 100f;
        }

        Face(rotate);
        if (unit.state != last.state)
        {
            foreach (var layer in AnimationMotors)
                layer.ChangeAnimation(unit.state);
            OnChangeState(last.state, unit.state);
        }

        if (unit.state is not (UnitSubStates.Moving or UnitSubStates.Charging))
            stood = true;
        else if (!freeze && !stun)
            March();
        if (unit.state is not (UnitSubStates.Attacking or UnitSubStates.SpecialProc))
            return;

        foreach (var layer in AnimationMotors)
        {
            if (unit.state == UnitSubStates.Attacking)
                layer.ChangeInterval(unit.attackInterval * Glide.StepSeconds);
            if (unit.playSound)
                layer.Strike();
        }

        if (unit.playSound && !freeze && !stun)
            BattleManagerBase.Instance.PlaySound(PrefabData.unitSounds.GetValueOrDefault(unit.state)?.GetClip(), 0.7f);
    }

    public async Task DieAsync()
    {
        IsDead = true;
        glide.Stop();
        if (PrefabData.shakeOnDestroy)
            MessageManager.SendMessage(MessageTypes.ShakeCamera);
        Death();

        var seconds = 0f;
        foreach (var layer in AnimationMotors)
            seconds = Math.Max(seconds, layer.Die());
        timeToFall = seconds;
        await Stage.Delay(seconds);
        Destroy();
    }

    public void Finish(bool win)
    {
        finish = true;
        foreach (var layer in AnimationMotors)
            layer.Hold(true);
        OnFinish(win);
    }

    protected PositionTransformer PositionTransformer { get; private set; } = null!;

    protected override float Overhang => 150;

    /// <summary>How brightly it lights up when it is hit.</summary>
    protected virtual float Flash => 1;

    protected abstract AnimationMotor[] MakeLayers();

    /// <summary>What is left behind.</summary>
    protected abstract void Death();

    protected virtual void OnChangeState(UnitSubStates before, UnitSubStates now)
    {
    }

    protected virtual void OnFinish(bool win)
    {
    }

    protected TeamSheet Wear(SpriteSheet sheet) => BattleManagerBase.Instance.Wardrobe.Wear(sheet, TeamColor.customColor.rgbColor);

    protected override void Update()
    {
        foreach (var layer in AnimationMotors)
            layer.Advance(Stage.Delta);
        if (IsDead)
        {
            // Who has fallen fades, instead of being gone from one picture to the next.
            timeToFall -= Stage.Delta;
            Opacity = Math.Clamp(timeToFall / FadeSeconds, 0, 1);
        }

        if (finish || IsDead)
            return;

        glide.Advance(Stage.Delta);
        Stand();
        currentTimeTinted = Math.Max(0, currentTimeTinted - Stage.Delta);
        dizzyTime += Stage.Delta;
        HealthBefore = Math.Max(Health, HealthBefore - Stage.Delta * (currentTimeTinted > 0 ? 0.15f : 0.8f));
    }

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        if (IsHidden)
            return;
        var tint = Math.Min(1, currentTimeTinted / damageTimeTinted);
        paint.Color = SKColors.White.WithAlpha((byte)(255 * opacity));
        paint.ColorFilter = Tint((int)MathF.Ceiling(tint * Flash * TintSteps), isIce: freeze && !IsDead);

        // A hit squashes the figure for a moment.
        var squash = IsDead ? 0 : 0.1f * tint * tint;
        if (squash > 0.005f)
            canvas.Scale(1 + squash, 1 - squash);
        foreach (var layer in AnimationMotors)
            layer.Draw(canvas, Lift, paint);
        if (squash > 0.005f)
            canvas.Scale(1 / (1 + squash), 1 / (1 - squash));

        if (IsDead)
            return;
        paint.ColorFilter = null;
        if (State.shieldCharges > 0)
            Draw(canvas, Reels.Shield, 0.5f, -Lift - Figure.Height * 0.45f, ShieldSize);
        if (stun && !freeze)
            Draw(canvas, Films.Dizzy, dizzyTime / Films.Dizzy.Seconds % 1, -Lift - Figure.Height);
    }

    protected override void Free() => paint.Dispose();

    private void BreakShield()
    {
        BattleManagerBase.Instance.PlaySound(Noises.BubbleBursts);
        BattleManagerBase.Instance.Board.Add(new FilmView(Films.ShieldBursts)
        {
            Ground = Place with { Z = Place.Z - 0.002f },
            Lift = Lift + Figure.Height * 0.45f,
            Zoom = ShieldSize,
        });
    }

    private void Draw(SKCanvas canvas, Film film, float time, float y, float size = 1)
    {
        var frames = Reels.Of(film);
        var frame = frames[(int)(time * frames.Count) % frames.Count];
        frame.Draw(canvas, SKRect.Create(-film.Size / 2 * size, y - film.Size / 2 * size, film.Size * size, film.Size * size), paint);
    }

    private SKColorFilter? Tint(int step, bool isIce)
    {
        if (step == 0 && !isIce)
            return null;
        var key = (TeamColor.customColor.rgbColor, step, isIce);
        if (!tints.TryGetValue(key, out var filter))
        {
            // A flash in the team's colour: light gains, outlines stay.
            var (part, light) = (0.9f * TintPart * step / TintSteps, Brush.Mix(key.rgbColor, SKColors.White, 0.5f));
            float[] gains = [1 + part * light.Red / 255f, 1 + part * light.Green / 255f, 1 + part * light.Blue / 255f, 1];
            tints[key] = filter = SKColorFilter.CreateColorMatrix([.. (isIce ? ice : plain).Select((share, i) => share * gains[i / 5])]);
        }

        return filter;
    }

    private Vector3 PlaceOf(UnitStepState unit) => PositionTransformer.BoardToWorldPos(PositionTransformer.RotatePosition(unit.position), ZOrder);

    private void Stand()
    {
        AnchoredPosition = new(Place.X, Place.Y);
        Depth = Place.Z;
    }

    private void Face(bool rotate)
    {
        var direction = rotate ? Vector2i.zero - State.Direction : State.Direction;
        foreach (var layer in AnimationMotors)
            layer.ChangeDirection(new(direction.y, direction.x));
    }

    /// <summary>Steps as long as the way, so that no foot slides; nobody marches on the spot.</summary>
    private void March()
    {
        const float stride = 1.05f;
        var speed = new Vector2(glide.Movement.X, glide.Movement.Y).Length();
        var stands = speed < 0.1f;
        foreach (var layer in AnimationMotors)
        {
            // Between two cells of its way a walker may halt for a step.
            layer.Rest(stands && stood);
            if (!stands)
                layer.ChangeInterval(Math.Clamp(stride / speed, 0.3f, 0.9f));
        }

        stood = stands;
    }
}
