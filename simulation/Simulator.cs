using System.Collections.Immutable;
using Google.Protobuf.Collections;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Effects;
using Simulation.Maps;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.Rules;
using Simulation.States;
using Simulation.Units;
using Simulation.Utils;

namespace Simulation;

/// <summary>
/// One battle, computed step by step (100 ms each) from its configuration and the players' inputs.
/// The same inputs give the same battle on every machine.
/// </summary>
/// <remarks>
/// One thread steps it. Any thread may read the snapshots and, meanwhile, ask
/// <see cref="ValidateInput"/>, <see cref="PositionInRestrictedZone"/>, <see cref="GetValidPosition"/>
/// and <see cref="RotatePosition"/>: they answer for the newest step, also while earlier ones are
/// being recomputed.
/// </remarks>
public sealed partial class Simulator
{
    private const int Undecided = -1;
    private const int CrownsForMainTower = 3;

    // A finite chain never gets this deep; an endless one would overflow the stack.
    private const int LongestDamageChain = 200;

    // A new download must not change a running battle, so it keeps the content it began with.
    private readonly MapField<int, CardData> cards = CardData.Data;
    private readonly MapField<int, UnitData> unitData = UnitData.Data;
    private readonly IReadOnlyList<ArenaData> arenas = ArenaData.arenasByLevel;
    private readonly RatingConfig? rating = ConfigData.config.RatingConfig;
    private readonly MatchData matchData;

    private readonly PlayerState[] playersArray;
    private readonly Unit[][] linkedUnit = new Unit[Const.TEAMS][];
    private readonly List<Unit> createdUnits = [];
    private readonly List<IStepable> stepables = [];
    private readonly List<IStepable> createdStepables = [];
    private readonly SnapshotBuilder snapshot = new();

    private int lastId;
    private bool finished;
    private int damageChain;
    private bool isDamageChainCut;

    public Simulator(BattleConfig config) : this(config, twin: null)
    {
    }

    private Simulator(BattleConfig config, Simulator? twin)
    {
        battleConfig = config;
        if (!MatchData.TryGet(config.MatchType, out var match))
            throw new InvalidOperationException($"MatchData hasn't data for matchType: {config.MatchType}");
        if (!MapData.TryGet(match.MapType, out var mapData))
            throw new InvalidOperationException($"MapData hasn't data for mapType: {match.MapType}");

        matchData = match;
        map = new Map(mapData);
        playersArray =
        [
            .. config.PlayerInfos.Select(info => new PlayerState(info, match.InitialElixir, match.InitialElixirInterval)),
        ];
        playersDictionary = playersArray.ToDictionary(player => player.playerId);
        foreach (var rule in match.StartRules)
            Rule.FromDefinition(rule).Apply(playersArray);

        Reset();
        present = twin?.present ?? new(new Outlook(finished, map.Copy(), GetPlayerStates()));
    }

    public BattleConfig battleConfig { get; }

    public IReadOnlyDictionary<Guid, PlayerState> playersDictionary { get; }

    /// <summary>The step last computed, -1 before the first.</summary>
    public int CurrentStep { get; private set; }

    /// <summary>-1 while undecided and after a draw.</summary>
    public int TeamWin { get; private set; }

    /// <summary>By player, once the battle has ended.</summary>
    public IReadOnlyDictionary<Guid, PlayerResult>? results { get; private set; }

    /// <summary>Of the board, in hundredths of a cell.</summary>
    public Vector2i Size => new(map.data.SizeX, map.data.SizeY);

    internal Map map { get; }

    /// <summary>The living units by team, the oldest first.</summary>
    internal List<Unit>[] units { get; } = [[], []];

    /// <summary>A stack on which areas put the units they hit while they apply their effects.</summary>
    internal List<Unit> selection { get; } = [];

    /// <summary>By team, where its units stand while all choose their targets.</summary>
    internal Crowd[] targets { get; } = [new(), new()];

    /// <summary>All that walks or stands, where it is going to be.</summary>
    internal Crowd ground { get; } = new();

    /// <summary>All that flies, where it is going to be.</summary>
    internal Crowd air { get; } = new();

    /// <summary>
    /// Another simulator of the same battle, before its step 0. Both answer questions for the newest step that
    /// either has computed with a snapshot. Ask for it at once: it takes the content that is loaded now.
    /// </summary>
    public Simulator Twin() => new(battleConfig, this);

    /// <summary>Back to the moment before step 0.</summary>
    public void Reset()
    {
        finished = false;
        CurrentStep = -1;
        TeamWin = Undecided;
        lastId = 0;
        damageChain = 0;
        isDamageChainCut = false;
        selection.Clear();
        stepables.Clear();
        createdStepables.Clear();
        createdUnits.Clear();
        map.Reset();

        var levels = new int[Const.TEAMS];
        foreach (var player in playersArray)
        {
            levels[player.team] = player.level;
            player.Reset();
        }

        for (var team = 0; team < Const.TEAMS; team++)
        {
            units[team].Clear();
            GenerateTowers(team, levels[team]);
        }

        for (var team = 0; team < Const.TEAMS; team++)
            LinkZones(team);
    }

    /// <summary>Computes the next step.</summary>
    /// <param name="generateState">
    /// False only for steps whose snapshot the caller already holds: they are computed faster, and the
    /// end of the battle goes unnoticed until the next step with a snapshot.
    /// </param>
    /// <param name="isPast">
    /// True while earlier steps are computed once more: what players may do still follows the newest one, unless the
    /// battle ends here.
    /// </param>
    public SimulationStepState? Step(IReadOnlyList<PlayerInput>? inputs, bool generateState, bool isPast = false)
    {
        AdmitCreated();
        CurrentStep++;
        snapshot.Clear();
        if (inputs != null)
            Input(inputs);

        // After the end, players can only talk.
        if (finished)
            return generateState ? snapshot.BuildAfterEnd(CurrentStep) : null;

        CheckBattleMode();
        PreStep();
        Step();
        PostStep();
        map.ResetChanges();
        CommitAndReset(generateState);
        if (!generateState)
            return null;

        var points = CheckFinish();
        var players = GetPlayerStates();
        if (!isPast || finished)
            present.Outlook = new Outlook(finished, map.Copy(), players);
        return snapshot.Build(CurrentStep, finished, points, players, map.restrictedZones);
    }

    internal Unit GenerateUnit(
        int type, int spawnTime, bool startInactive, int level, int team, int inputId, Vector2i position, bool isTower)
    {
        var unit = new Unit(GetNewId(), level, type, spawnTime, startInactive, team, position, this, isTower, inputId);
        createdUnits.Add(unit);
        return unit;
    }

    internal void AddStepable(IStepable stepable) => createdStepables.Add(stepable);

    internal int GetNewId() => lastId++;

    internal UnitData GetUnitData(int type) =>
        unitData.TryGetValue(type, out var data)
            ? data
            : throw new InvalidOperationException($"UnitData hasn't data for type: {type}");

    /// <summary>Applies what a unit does when it is hurt, which may hurt others, which may hurt it again.</summary>
    internal void ReactToDamage(Unit unit, IEffectModule onReceiveDamage)
    {
        // Once cut, the whole chain ends: trying its other branches would take forever.
        isDamageChainCut |= damageChain == LongestDamageChain;
        if (isDamageChainCut)
            return;

        damageChain++;
        onReceiveDamage.Apply(unit, unit);
        damageChain--;
        isDamageChainCut &= damageChain > 0;
    }

    /// <summary>Looks where everybody is going to be, before bodies push each other.</summary>
    internal void GatherBodies()
    {
        ground.Clear();
        air.Clear();
        foreach (var team in units)
        {
            foreach (var unit in team)
                ((unit.Categories & UnitCategories.Fly) == 0 ? ground : air).Add(unit, unit.NextPosition);
        }
    }

    private void GenerateTowers(int team, int level)
    {
        var towers = map.data.TeamData[team].TeamUnits;
        linkedUnit[team] = new Unit[towers.Count];
        for (var i = 0; i < towers.Count; i++)
        {
            var tower = towers[i];
            linkedUnit[team][i] = GenerateUnit(
                tower.Type,
                tower.SpawnTime,
                tower.StartInactive,
                level,
                team,
                inputId: -1,
                tower.Position.ToVector2i(),
                isTower: true);
        }

        for (var i = 0; i < towers.Count; i++)
        {
            if (!towers[i].StartInactive)
                continue;

            foreach (var other in towers[i].ActivatedBy)
                linkedUnit[team][other].onDeathEvent += linkedUnit[team][i].Activate;
        }
    }

    private void LinkZones(int team)
    {
        var zones = map.data.TeamData[team].RestrictedZones;
        for (var i = 0; i < zones.Count; i++)
        {
            var (tower, side) = (zones[i].LinkedUnitIndex, zones[i].LinkedUnitTeam);
            if (tower >= 0 && side >= 0)
                linkedUnit[side][tower].onDeathEvent += map.restrictedZones[team][i].Deactivate;
        }
    }

    // What spawning units set off still acts in this step.
    private void AdmitCreated()
    {
        foreach (var unit in createdUnits)
        {
            units[unit.Team].Add(unit);
            unit.Spawn();
        }

        createdUnits.Clear();
        stepables.AddRange(createdStepables);
        createdStepables.Clear();
    }

    private void CheckBattleMode()
    {
        for (var i = 0; i < matchData.ModeChanges.Count; i++)
        {
            var change = matchData.ModeChanges[i];
            if (change.Step != CurrentStep)
                continue;

            if (change.ModeType != ModeTypes.DoubleElixir)
            {
                Console.WriteLine($"ModeTypes not implemented: {change.ModeType}");
                continue;
            }

            foreach (var player in playersArray)
                player.elixir.SetInterval(matchData.InitialElixirInterval / 2);
        }
    }

    // The order of every walk decides the battle. The newest units act first.
    private void PreStep()
    {
        foreach (var team in units)
        {
            for (var i = team.Count - 1; i >= 0; i--)
                team[i].StatusStep();
        }
    }

    private void Step()
    {
        foreach (var player in playersArray)
            player.elixir.Step();
        foreach (var stepable in stepables)
            stepable.Step();

        GatherTargets();
        foreach (var team in units)
        {
            for (var i = team.Count - 1; i >= 0; i--)
                team[i].Step(CurrentStep);
        }
    }

    private void GatherTargets()
    {
        for (var team = 0; team < Const.TEAMS; team++)
        {
            targets[team].Clear();
            foreach (var unit in units[team])
                targets[team].Add(unit, unit.Position);
        }
    }

    private void PostStep()
    {
        GatherBodies();
        foreach (var team in units)
        {
            foreach (var unit in team)
                unit.PostStep();
        }
    }

    // A dying unit leaves the list at once: what other deaths set off doesn't find it any more.
    private void CommitAndReset(bool generateState)
    {
        foreach (var team in units)
        {
            for (var i = 0; i < team.Count;)
            {
                var unit = team[i];
                unit.Commit();
                if (generateState)
                    snapshot.Add(unit);

                if (unit.State == UnitStates.Dead)
                {
                    team.RemoveAt(i);
                    continue;
                }

                unit.Reset();
                i++;
            }
        }

        if (generateState)
        {
            foreach (var stepable in stepables)
                snapshot.Add(stepable);
        }

        stepables.RemoveAll(stepable => stepable.Finished);
    }

    /// <returns>The crowns by team.</returns>
    private ImmutableArray<int> CheckFinish()
    {
        var points = new int[Const.TEAMS];
        for (var team = 0; team < Const.TEAMS; team++)
        {
            var towers = linkedUnit[team];
            var other = 1 - team;
            if (towers[1].State == UnitStates.Dead)
                points[other]++;
            if (towers[2].State == UnitStates.Dead)
                points[other]++;
            if (towers[0].State == UnitStates.Dead)
            {
                points[other] = CrownsForMainTower;
                finished = true;
            }
        }

        if (finished || CurrentStep >= matchData.TotalSteps - 1)
        {
            if (points[0] != points[1])
            {
                TeamWin = points[0] > points[1] ? 0 : 1;
                finished = true;
            }
            else if (CurrentStep >= matchData.TotalSteps + matchData.ExtraSteps - 1)
            {
                finished = true;
            }
        }

        if (finished)
            results = Rewards.GenerateResults(battleConfig, matchData, arenas, rating, TeamWin, points);
        return [.. points];
    }

    private ImmutableArray<PlayerStepState> GetPlayerStates() =>
        [.. playersArray.Select(player => player.GetStepState())];
}
