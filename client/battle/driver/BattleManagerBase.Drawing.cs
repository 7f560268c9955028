using System.Numerics;
using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.States;
using Simulation.Units;
using Simulation.Utils;

namespace OrvClient.Battles;

/// <summary>Draws the computed steps.</summary>
public abstract partial class BattleManagerBase
{
    /// <summary>A step may come a moment early, so that each takes the same number of frames.</summary>
    private const float Tolerance = 0.009f;

    private Course? drawn;
    private PlayerStepState? ownState;
    private bool finished;
    private float sinceStep = Glide.StepSeconds;

    /// <summary>Paid for cards that were played but haven't been seen in a step yet.</summary>
    protected int pendingElixir;

    /// <summary>What the local player sees and can spend.</summary>
    protected int Elixir => (ownState?.elixir ?? 0) - pendingElixir;

    /// <summary>A card or another input takes effect in the step that is drawn now.</summary>
    protected abstract void ProcessStepInput(PlayerInput input);

    /// <summary>A late input has changed what was drawn before the present step.</summary>
    protected virtual void RestartRepresentation(Course course)
    {
    }

    /// <summary>Whether nothing is missing that could let the battle end otherwise.</summary>
    protected virtual bool KnowsEnd(Course course) => true;

    /// <summary>All of a step has been shown.</summary>
    protected virtual void StepDrawn(Course course, SimulationStepState state)
    {
    }

    protected virtual void BattleFinished()
    {
    }

    /// <summary>Called when the battle can't be computed any further.</summary>
    protected virtual void BattleBroken()
    {
    }

    protected override void Update()
    {
        if (!finished)
            DrawNext();
        if (worker.Failure != null && !finished)
        {
            finished = true;
            BattleBroken();
            Add(new CanvasBattleLost(Words.BattleBroken));
        }
    }

    /// <summary>Where a card is going to appear.</summary>
    /// <param name="board">In the local view.</param>
    protected void ShowClock(Vector2i board, int cardType, TeamColorPrefabData team)
    {
        if (ClockMotor.SpawnSeconds(cardType) > 0)
            Board.Add(new ClockMotor(positionTransformer.BoardToWorldPos(board), cardType, team.customColor.rgbColor));
    }

    private void DrawNext()
    {
        sinceStep += Stage.Delta;
        if (worker.IsRecomputing)
            return;

        var course = worker.Course;
        // The battle turned out to have ended before.
        if (course.End is { } end && end.Step < currentStep)
            currentStep = end.Step;
        if (course[currentStep] is not { } state || state.finished && !KnowsEnd(course))
            return;

        // Each view moves for a whole step before the next one is drawn, unless the drawing has fallen behind.
        if (sinceStep < Glide.StepSeconds - Tolerance && course[currentStep + 2] == null)
            return;
        sinceStep = Math.Clamp(sinceStep - Glide.StepSeconds, -Tolerance, Tolerance);

        var isRebuilt = drawn != course;
        if (isRebuilt)
            Rebuild(course, state);
        UpdateState(state);
        if (isRebuilt || state.deadUnits.Length > 0)
            ruins.Show(state);
        var points = state.points!.Value;
        hudController.ShowPoints(points[myTeam], points[1 - myTeam], atOnce: isRebuilt);
        StepDrawn(course, state);
        if (state.finished)
            FinishBattle(state, course.End!);

        currentStep++;
        if (currentStep % 10 == 0 && !finished)
            hudController.SetCurrentTime(currentStep);
    }

    private void Rebuild(Course course, SimulationStepState state)
    {
        var isFirst = drawn == null;
        drawn = course;
        if (isFirst && Singleton.Instance.IsTutorialRunning)
            hudController.SetCurrentTime(currentStep);
        else if (isFirst)
            hudController.SetFirstStep(currentStep);

        RestartRepresentation(course);

        // Views of what a late input has changed go. All others fight on, without starting anew.
        foreach (var (id, view) in characters)
        {
            if (state.units.Any(unit => unit.id == id && (unit.type, unit.team) == (view.State.type, view.State.team)))
                continue;
            view.Destroy();
            characters.Remove(id);
        }

        foreach (var (id, view) in fxs)
        {
            if (state.fxs.Any(fx => fx.id == id && (fx.fxType, fx.team) == (view.State.fxType, view.State.team)))
                continue;
            view.Destroy();
            fxs.Remove(id);
        }
    }

    private void UpdateState(SimulationStepState state)
    {
        foreach (var input in state.validInputs)
            ProcessStepInput(input);
        foreach (var player in state.playerStepState!.Value)
            Announce(player);
        foreach (var unit in state.units)
            Show(unit);
        foreach (var fx in state.fxs)
            Show(fx);
        foreach (var id in state.deadUnits)
        {
            if (characters.Remove(id, out var view))
                _ = view.DieAsync();
        }

        foreach (var id in state.destroyedUnits)
        {
            if (characters.Remove(id, out var view))
                view.Destroy();
        }

        restrictedZoneController.ChangeRestricteZone(state.restrictedZone!.Value[myTeam]);
        foreach (var change in matchData.ModeChanges)
        {
            if (change.Step == state.step && change.ModeType == ModeTypes.DoubleElixir)
                Singleton.Instance.SoundPlayer.PlayBattleMusicIntense();
        }
    }

    /// <summary>Elixir counts as spent as soon as the card has left the hand.</summary>
    protected void AnnounceElixir()
    {
        if (ownState != null)
            Announce(ownState);
    }

    private void Announce(PlayerStepState player)
    {
        var isOwn = player.playerId == team0.PlayerId;
        if (isOwn)
            ownState = player;
        int told;
        do
        {
            told = pendingElixir;
            MessageManager.SendMessage(MessageTypes.PlayerStepState, new PlayerStepStateMessage
            {
                playerStepState = player,
                pendingElixir = isOwn ? told : 0,
                teamOnScreen = isOwn ? 0 : 1,
            }, now: true);
        }
        // A card that has waited for this point may be played by a listener, which changes the elixir once more.
        while (isOwn && told != pendingElixir);
    }

    private void Show(UnitStepState unit)
    {
        if (!characters.TryGetValue(unit.id, out var view))
        {
            var player = unit.team == myTeam ? team0 : team1;
            if (!ConfigExtraData.TryGetUnit(unit.type, out var data) || SkinOf(data, unit.type, player) is not { } skin)
                return;
            view = data.unitPrefab();
            characters.Add(unit.id, view);
            Board.Add((Node)view);
            view.Init(unit, rotateRepresentation, data, skin, positionTransformer, teamColor0, teamColor1);
        }

        view.Step(unit, rotateRepresentation);
    }

    private void Show(FXStepState fx)
    {
        if (!fxs.TryGetValue(fx.id, out var view))
        {
            if (!ConfigExtraData.TryGetFX(fx.fxType, out var data))
                return;
            view = data.prefab();
            fxs.Add(fx.id, view);
            Board.Add((Node)view);
            view.Init(fx, positionTransformer, isOwn: fx.team == myTeam);
        }

        view.Step(fx);
        if (fx.finished)
            fxs.Remove(fx.id);
    }

    /// <summary>Whether a tower hides a foe on the ground. The tower fades only for foes, not for its own troops.</summary>
    internal bool HasTroopsBehind(TowerMotor tower)
    {
        var height = tower.Figure.Height / UnitMotorBase.Pixel;
        foreach (var (_, view) in characters)
        {
            if (view is not UnitMotor { PrefabData.isFlyingUnit: false } unit || unit.TeamInScreen == tower.TeamInScreen)
                continue;
            var distance = unit.AnchoredPosition - tower.AnchoredPosition;
            if (distance.Y > 0.5f && distance.Y < height - 0.3f && Math.Abs(distance.X) < 1.3f)
                return true;
        }

        return false;
    }

    /// <summary>Whether a sign hides somebody who fights, or whom a finger is about to place.</summary>
    internal bool HasTroopsUnder(Node sign)
    {
        const float body = 1;
        var (low, high) = (Board.FromView(sign.ToView(Vector2.Zero)), Board.FromView(sign.ToView(sign.Size)));
        for (var i = 0; i < Board.Children.Count; i++)
        {
            var child = Board.Children[i];
            if (child is not (UnitMotor { IsDead: false, IsHidden: false } or GhostContainer { IsShown: true }))
                continue;
            var place = child.AnchoredPosition;
            if (place.X > low.X && place.X < high.X && place.Y > low.Y - body && place.Y < high.Y)
                return true;
        }

        return false;
    }

    internal TowerRuin? MakeRuin(int team, int type, Vector2i place)
    {
        var (player, color) = team == myTeam ? (team0, teamColor0) : (team1, teamColor1);
        if (!ConfigExtraData.TryGetUnit(type, out var data) || SkinOf(data, type, player)?.ruin is not { } sheet)
            return null;
        var ruin = new TowerRuin(
            positionTransformer.BoardToWorldPos(positionTransformer.RotatePosition(place)), Wardrobe.Wear(sheet, color.customColor.rgbColor));
        Board.Add(ruin);
        return ruin;
    }

    private int ClosestTower(SimulationStepState state) => state.units
        .Where(unit => unit.team != myTeam && (unit.type == UnitData.MainTowerId || unit.type == UnitData.SecondaryTowerId))
        .Where(static tower => tower.hpCurrent > 0 && tower.hpCurrent < tower.hpMax / 2)
        .Select(static tower => tower.hpCurrent).DefaultIfEmpty().Min();

    private void FinishBattle(SimulationStepState state, BattleEnd end)
    {
        finished = true;
        ChangeSpeed(1);
        worker.Stop();
        cameraZoom.PlayZoomOut();
        restrictedZoneController.Visible = false;
        foreach (var fx in state.fxs)
        {
            if (fxs.Remove(fx.id, out var view))
                view.Step(fx with { finished = true });
        }

        foreach (var unit in state.units)
        {
            if (characters.TryGetValue(unit.id, out var view))
                view.Finish(unit.team == end.TeamWin);
        }

        BattleFinished();

        if (end.TeamWin == myTeam)
            service.SendCardsAnalytics(true, end.TeamWin);
        var result = end.Results[service.PlayerId];
        var points = state.points!.Value;
        MessageManager.SendMessage(MessageTypes.BattleResult, new BattleResultMessage
        {
            result = (int)result.result,
            team0Point = points[myTeam],
            team1Point = points[1 - myTeam],
            // Trophies never fall below zero.
            ratingDelta = Math.Max(result.ratingDelta, -team0.Rating),
            chestType = result.chestType,
            closestTower = ClosestTower(state),
            gold = result.gold,
            arenaLevel = simulator.battleConfig.ArenaLevel,
            player_name = team0.Name,
            player_rating = team0.Rating,
            enemy_name = team1.Name,
            enemy_rating = team1.Rating,
        }, now: true);
    }
}
