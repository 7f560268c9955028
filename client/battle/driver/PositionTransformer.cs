using System.Numerics;
using Engine;
using Simulation;
using Simulation.Cards;
using Simulation.Maps;
using Simulation.Messages;
using Simulation.Units;
using Simulation.Utils;
using static Simulation.Effects.EffectDefinition.Types;

namespace OrvClient.Battles;

/// <summary>
/// Between the board, which the simulation measures in hundredths of a cell from team 0's end, and the world that the
/// player sees from the own end: board x goes up the screen, board y to the right.
/// </summary>
public sealed class PositionTransformer(
    bool rotateRepresentation, Simulator simulator, Vector2 boardDefinition, Vector3 boardOffset, World mainCamera, MapData mapData,
    IReadOnlyDictionary<int, IUnitMotor> characters)
{
    /// <summary>How much deeper lies what stands one unit of the world higher.</summary>
    public const float DepthOfHeight = 0.1f;

    /// <summary>What a snapshot tells, in the local view.</summary>
    public Vector2i RotatePosition(Vector2i board)
    {
        if (rotateRepresentation)
            simulator.RotatePosition(ref board);
        return board;
    }

    /// <summary>What stands higher on the screen is deeper, and drawn earlier.</summary>
    public Vector3 BoardToWorldPos(Vector2i board, float z = 0) =>
        new Vector3(board.y / boardDefinition.X, board.x / boardDefinition.Y, (board.x - mapData.SizeX) / boardDefinition.Y * DepthOfHeight - 1 + z) + boardOffset;

    /// <summary>A distance on the board.</summary>
    public Vector2 BoardToWorldPosWithoutOffset(Vector2i board) => new(board.y / boardDefinition.X, board.x / boardDefinition.Y);

    public Vector2i WorldPosToBoard(Vector2 world) =>
        new((int)((world.Y - boardOffset.Y) * boardDefinition.Y), (int)((world.X - boardOffset.X) * boardDefinition.X));

    /// <param name="screen">In the view, as pointers tell it.</param>
    public Vector2i ScreenToBoard(Vector2 screen) => WorldPosToBoard(mainCamera.FromView(screen));

    /// <summary>The middle of the cell where a card would land.</summary>
    public Vector2i ScreenToBoardSnap(Vector2 screen, int inputCard)
    {
        var place = ScreenToBoard(screen);
        SnapToBoard(ref place);
        if (!CardData.TryGet(inputCard, out var card))
            return place;

        var nearest = ValidPlace(card, place);
        if (card.EffectDefinition.Type != EffectModules.Translate)
            return nearest;

        // What rolls forward still reaches its aim from further back, but not from beside it.
        var lane = Math.Clamp(place.y, Const.CELL_HALFSIZE, mapData.SizeY - Const.CELL_HALFSIZE);
        for (var below = new Vector2i(place.x, lane); below.x > 0; below -= new Vector2i(Const.CELL_SIZE, 0))
        {
            if (ValidPlace(card, below) == below)
                return below;
        }

        return nearest;
    }

    public static void SnapToBoard(ref Vector2i board) => board = board / Const.CELL_SIZE * Const.CELL_SIZE + Vector2i.one * Const.CELL_HALFSIZE;

    /// <summary>Where effects meet a unit; on the ground without one.</summary>
    /// <param name="shoots">Asks where its shots leave, not where it is hit.</param>
    public void GetUnitHeightData(int unitId, out float unitHeight, out float unitZOrder, bool shoots = false)
    {
        (unitHeight, unitZOrder) = unitId >= 0 && characters.TryGetValue(unitId, out var unit)
            ? (shoots ? unit.ShotHeight : unit.HitHeight, unit.ZOrder)
            : (0, 0);
    }

    /// <summary>How far from its place a unit is drawn, in the world.</summary>
    public Vector2 AsideOf(int unitId) => characters.TryGetValue(unitId, out var unit) ? unit.Aside / UnitMotorBase.Pixel : default;

    private Vector2i ValidPlace(CardData card, Vector2i place)
    {
        var position = Position.FromVector2i(place);
        var isSpell = card.EffectDefinition.Type != EffectModules.Spawner;
        simulator.GetValidPosition(position, ExtraSize(card), rotateRepresentation ? 1 : 0, card.Restricted, isSpell);
        return position.ToVector2i();
    }

    /// <summary>Cells that a building needs on each side.</summary>
    private static int ExtraSize(CardData card)
    {
        var spawner = card.EffectDefinition.SpawnerParameters;
        return card.EffectDefinition.Type == EffectModules.Spawner && spawner is { Count: 1, Units.Count: > 0 }
            && UnitData.TryGet(spawner.Units[0].Type, out var unit) && (unit.Categories & (int)UnitCategories.Building) != 0
            ? (unit.MovementDefinition.MovementParameters.Radius + Const.CELL_HALFSIZE) / Const.CELL_SIZE
            : 0;
    }
}
