using Simulation.Effects;
using Simulation.Maps;
using Simulation.States;
using Simulation.Stepables;
using Simulation.Units.Modules;
using Simulation.Units.Modules.Attack;
using Simulation.Units.Modules.Movement;
using Simulation.Units.Modules.Targeting;
using Simulation.Utils;

namespace Simulation.Units;

/// <summary>Every body on the board: troops, buildings and towers.</summary>
internal sealed partial class Unit : ITargetable
{
    private readonly Simulator simulator;
    private readonly UnitData data;
    private readonly int inputId;
    private readonly int spawnTime;
    private readonly int hpMax;
    private readonly int selfDamagePerStep100;
    private readonly IEffectModule? onDeath;
    private readonly IEffectModule? onReceiveDamage;
    private readonly Repeater? whileAlive;

    private int spawnCount;
    private int stepsToLive;
    private int currentHP100;
    private bool receivedDamage;

    public Unit(
        int id,
        int level,
        int type,
        int spawnTime,
        bool startInactive,
        int team,
        Vector2i position,
        Simulator simulator,
        bool isTower,
        int inputId)
    {
        Id = id;
        Level = level;
        Type = type;
        Team = team;
        Position = position;
        NextPosition = position;
        IsTower = isTower;
        State = startInactive ? UnitStates.Inactive : UnitStates.Spawning;
        this.simulator = simulator;
        this.spawnTime = spawnTime;
        this.inputId = inputId;

        data = simulator.GetUnitData(type);
        Categories = (UnitCategories)data.Categories;
        hpMax = data.HpMax[level - 1];
        currentHP100 = hpMax * 100;
        stepsToLive = data.StepsToLive[level - 1];
        if (stepsToLive > 0)
            selfDamagePerStep100 = hpMax * 100 / stepsToLive;

        // The movement first: a charge attack looks for it.
        Movement = ModuleFactory.CreateMovement(data.MovementDefinition, this, simulator);
        CollisionShape = Movement.CollisionShape;
        SizeRadius = Movement.Radius;
        Weight = Movement.Weight;
        Targeting = ModuleFactory.CreateTargeting(data.TargetingDefinition, this, simulator);
        Attack = ModuleFactory.CreateAttack(data.AttackDefinition, this, simulator);

        onDeath = CreateEffect(data.OnDeath);
        onReceiveDamage = CreateEffect(data.OnReceiveDamage);
        if (data.WhileAlive?.RepeaterParameters is { } parameters)
        {
            var effects = EffectFactory.CreateEffects(parameters.EffectDefinitions, level, team, simulator);
            whileAlive = new Repeater(id, parameters, team, level, this, this, effects);
        }
    }

    /// <summary>What else happens when the unit dies: sleeping towers wake up, zones open.</summary>
    public event Action? onDeathEvent;

    public int Id { get; }

    public int Type { get; }

    public int Level { get; }

    public int Team { get; }

    public bool IsTower { get; }

    public UnitCategories Categories { get; }

    public UnitStates State { get; private set; }

    public Vector2i Position { get; private set; }

    /// <summary>Where the unit will be after this step, before any push.</summary>
    public Vector2i NextPosition { get; set; }

    /// <summary>Where it faces, in any length.</summary>
    public Vector2i Direction { get; private set; }

    public ITargetable? Target { get; private set; }

    public IMovementModule Movement { get; }

    public ITargetingModule Targeting { get; }

    public IAttackModule Attack { get; }

    // The body as the movement module has it, here because every pair of units asks for it.
    public CollisionShape CollisionShape { get; }

    public int SizeRadius { get; }

    public int Weight { get; }

    public int CurrentHP => currentHP100 / 100;

    /// <summary>Removed outright, not killed by damage.</summary>
    public bool Destroyed { get; private set; }

    public bool Teleported { get; set; }

    Unit IPosition.Unit => this;

    /// <summary>Joins the board.</summary>
    public void Spawn()
    {
        if (Categories.HasFlag(UnitCategories.Building))
        {
            if (!IsTower)
                MoveToFreeCell();
            simulator.map.SetBuildingFlag(Position, SizeRadius);
            simulator.map.hasChanged[Team] = true;
        }

        CreateEffect(data.OnSpawn)?.Apply(this, this);
        simulator.GatherBodies();
        Movement.ResolveCollision();
        Position = Movement.Commit();
    }

    public void Step(int currentStep)
    {
        if (State == UnitStates.Inactive)
            return;

        if (State == UnitStates.Spawning)
        {
            if (spawnCount >= spawnTime)
                State = UnitStates.Moving;
            spawnCount++;
            return;
        }

        if (freezeStepsRemaining != 0 || stunStepsRemaining != 0)
            return;

        whileAlive?.Step();
        if (HasDiedOfAge())
            return;

        if (State == UnitStates.Attacking)
        {
            if (Target?.Unit is not { } enemy || enemy.State == UnitStates.Dead)
                Target = Targeting.GetTarget();
            State = Attack.Step(currentStep);
        }
        else if (State == UnitStates.Moving)
        {
            Target = Targeting.GetTarget();
            if (Attack.IsInRange(Target))
                State = UnitStates.Attacking;
            else if (Target != null)
                Movement.Move();
        }
    }

    public void PostStep()
    {
        Movement.ResolveCollision();
        Direction = State == UnitStates.Attacking && Target?.Unit is { } enemy
            ? enemy.Position - Position
            : Movement.MovingDirection;
    }

    /// <summary>Settles what the step has done to the unit.</summary>
    public void Commit()
    {
        if (State == UnitStates.Inactive && CurrentHP < hpMax)
            State = UnitStates.Spawning;
        if (currentHP100 < 100)
            Die();
        Position = Movement.Commit();
    }

    /// <summary>Forgets what is told of one step only.</summary>
    public void Reset()
    {
        receivedDamage = false;
        Teleported = false;
    }

    /// <summary>Wakes a sleeping tower.</summary>
    public void Activate()
    {
        if (State == UnitStates.Inactive)
            State = UnitStates.Spawning;
    }

    /// <summary>Damages or heals by whole hit points; what was left of a started point is lost.</summary>
    public void ModifyHP(int delta)
    {
        var hp = CurrentHP + delta;
        currentHP100 = hp * 100;
        if (delta < 0)
        {
            if (shieldCharges > 0)
            {
                shieldCharges--;
                currentHP100 = (hp - delta) * 100;
            }
            else
            {
                receivedDamage = true;
                if (onReceiveDamage != null)
                    simulator.ReactToDamage(this, onReceiveDamage);
            }
        }

        currentHP100 = Math.Min(currentHP100, hpMax * 100);
    }

    public void Destroy()
    {
        State = UnitStates.Dead;
        currentHP100 = 0;
        Destroyed = true;
    }

    public UnitStepState GetStepState()
    {
        var isAttacking = State == UnitStates.Attacking;
        return new UnitStepState
        {
            id = Id,
            team = Team,
            type = Type,
            level = Level,
            inputId = inputId,
            position = Position,
            targetPosition = Target?.Position,
            Direction = Direction,
            state = GetSubState(),
            hpCurrent = CurrentHP,
            hpMax = hpMax,
            speedMultiplier = speedMultiplier,
            attackInterval = Attack.Interval,
            freezeSteps = freezeStepsRemaining,
            stunSteps = stunStepsRemaining,
            shieldCharges = shieldCharges,
            playSound = isAttacking && Attack.IsSoundStep,
            preAttack = isAttacking ? Attack.PreAttackPercent : -1,
            receivedDamage = receivedDamage,
            teleported = Teleported,
        };
    }

    private IEffectModule? CreateEffect(EffectDefinition? definition) =>
        definition == null ? null : EffectFactory.CreateEffect(definition, Level, Team, -1, simulator);

    private void MoveToFreeCell()
    {
        var cell = Position / Const.CELL_SIZE;
        var offset = Position % Const.CELL_SIZE;
        var extraSize = (SizeRadius + Const.CELL_HALFSIZE) / Const.CELL_SIZE;
        simulator.map.GetValidPosition(ref cell, extraSize, Team, restricted: false, spell: false);
        Position = cell * Const.CELL_SIZE + offset;
    }

    private bool HasDiedOfAge()
    {
        if (stepsToLive <= 0)
            return false;

        stepsToLive--;
        if (stepsToLive > 0)
        {
            currentHP100 -= selfDamagePerStep100;
            return false;
        }

        State = UnitStates.Dead;
        currentHP100 = 0;
        return true;
    }

    private void Die()
    {
        State = UnitStates.Dead;
        onDeath?.Apply(this, this);
        onDeathEvent?.Invoke();
        whileAlive?.Stop();
        if (Categories.HasFlag(UnitCategories.Building))
        {
            simulator.map.RemoveBuildingFlag(Position, SizeRadius);
            simulator.map.hasChanged[Team] = true;
        }
    }

    private UnitSubStates GetSubState() => State switch
    {
        UnitStates.Inactive => UnitSubStates.Inactive,
        UnitStates.Spawning => UnitSubStates.Spawning,
        UnitStates.Moving => Movement.GetSubState(),
        UnitStates.Attacking => Attack.GetSubState(),
        _ => UnitSubStates.Dead,
    };
}
