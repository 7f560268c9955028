using Engine;
using Simulation.States;
using Simulation.Units;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>Draws the developers' lines over a battle: the walls of its map, and all that is measured of its troops.</summary>
public sealed class SampleLines(BattleManagerBase battle) : Node
{
    protected override void Created() => battle.Board.Add(new DebugLines());

    protected override void Update()
    {
        foreach (var wall in battle.Map.Walls)
            Battles.Draw.Rectangle(wall, battle.boardOffset, BattleManagerBase.boardDefinition, SKColors.Blue);
        foreach (var troop in battle.Board.Children.OfType<UnitMotor>())
        {
            if (troop.IsDead || !UnitData.TryGet(troop.State.type, out var unit))
                continue;
            Battles.Draw.Unit(unit, troop.State, battle.positionTransformer, new(troop.AnchoredPosition, 0), troop.Movement, battle.team0.Team);
            Battles.Draw.UnitPath(WithPath(troop.State), battle.positionTransformer);
        }
    }

    /// <summary>The simulation doesn't tell its paths: this one leads straight to the target.</summary>
    private static UnitStepState WithPath(UnitStepState state)
    {
        if (state.targetPosition is not { } target)
            return state;
        var next = state.position + (target - state.position).Normalized100;
        return state with { stepStateDebug = new(new(target / Const.CELL_SIZE, next / Const.CELL_SIZE, state.state == UnitSubStates.Moving)) };
    }
}
