using Simulation.Cards;
using Simulation.Effects;
using Simulation.Maps;
using Simulation.Messages;
using Simulation.Utils;

namespace Simulation;

/// <summary>What players do, and what they may do.</summary>
public sealed partial class Simulator
{
    private readonly Present present;

    /// <param name="pendingElixir">What the player has spent on inputs that are still under way.</param>
    public bool ValidateInput(PlayerInput input, int pendingElixir) => IsValid(input, pendingElixir, present.Outlook);

    /// <summary>Turns the board by half a turn: what one team sees at a place, the other sees here.</summary>
    public void RotatePosition(ref Vector2i position) =>
        position = new Vector2i(map.data.SizeX - 1 - position.x, map.data.SizeY - 1 - position.y);

    /// <param name="restricted">Whether the card obeys restricted zones at all.</param>
    /// <param name="position">In the player's own view.</param>
    public bool PositionInRestrictedZone(bool restricted, Position position, int team) =>
        restricted && IsRestricted(position, team, present.Outlook.board);

    /// <summary>Moves a placement to the centre of the nearest cell that allows it, in the player's own view.</summary>
    /// <param name="extraSize">Cells needed free on every side.</param>
    public void GetValidPosition(Position position, int extraSize, int team, bool restricted, bool spell)
    {
        var place = new Vector2i(ClampToBoard(position.X, map.data.SizeX), ClampToBoard(position.Y, map.data.SizeY));
        if (team == 1)
            RotatePosition(ref place);

        var cell = place / Const.CELL_SIZE;
        present.Outlook.board.GetValidPosition(ref cell, extraSize, team, restricted, spell);
        place = cell * Const.CELL_SIZE + Vector2i.one * Const.CELL_HALFSIZE;
        if (team == 1)
        {
            // A mirrored centre lies one unit below the mirrored cell's own.
            RotatePosition(ref place);
            place += Vector2i.one;
        }

        position.X = place.x;
        position.Y = place.y;
    }

    private static int ClampToBoard(int coordinate, int size)
    {
        if (coordinate < 0)
            return Const.CELL_HALFSIZE;
        return coordinate < size ? coordinate : size - Const.CELL_HALFSIZE;
    }

    private void Input(IReadOnlyList<PlayerInput> inputs)
    {
        for (var i = 0; i < inputs.Count; i++)
        {
            // Each input finds what the ones before it have left.
            var input = inputs[i];
            if (!IsValid(input, 0, new Outlook(finished, map, GetPlayerStates())))
                continue;

            if (input.Type == PlayerInput.Types.PlayerInputTypes.PlayCard)
                PlayCard(input);
            snapshot.Add(input);
        }
    }

    private bool IsValid(PlayerInput input, int pendingElixir, Outlook outlook)
    {
        if (input.Type == PlayerInput.Types.PlayerInputTypes.Chat)
            return true;
        if (outlook.finished || input.Value == CardData.NONE || FindPlayer(input) is not { } player)
            return false;

        var state = outlook.players[Array.IndexOf(playersArray, player)];
        if (!state.cards.HasCardAvailable(input.Value))
            return false;
        if (input.Type == PlayerInput.Types.PlayerInputTypes.SelectCard)
            return true;

        return input.Type == PlayerInput.Types.PlayerInputTypes.PlayCard
            && input.Position != null
            && map.InputInBoard(input.Position)
            && cards.TryGetValue(input.Value, out var card)
            && !(card.Restricted && IsRestricted(input.Position, player.team, outlook.board))
            && state.elixir >= pendingElixir + card.ElixirCost;
    }

    // Ids come from outside: a malformed one belongs to nobody.
    private PlayerState? FindPlayer(PlayerInput input) =>
        input.PlayerId == null || input.PlayerId.GuidBytes.Length is 0 or 16
            ? playersDictionary.GetValueOrDefault(input.PlayerId)
            : null;

    private bool IsRestricted(Position position, int team, Board board)
    {
        var place = position.ToVector2i();
        if (team == 1)
            RotatePosition(ref place);
        var cell = place / Const.CELL_SIZE;
        return board.IsRestricted(cell.x, cell.y, team);
    }

    private void PlayCard(PlayerInput input)
    {
        var player = playersDictionary[input.PlayerId];
        var card = cards[input.Value];
        var position = input.Position.ToVector2i();
        if (player.team == 1)
            RotatePosition(ref position);

        player.elixir.Expend(card.ElixirCost);
        player.ConsumeCard(card.Type);

        var target = new MapPosition(position);
        var definition = card.EffectDefinition;
        var effect = EffectFactory.CreateEffect(
            definition, player.deck[card.Type], player.team, input.InputId, this);
        effect.Apply(target, OriginOf(definition.Type, player.team, target));
    }

    private IPosition OriginOf(EffectDefinition.Types.EffectModules type, int team, IPosition target)
    {
        switch (type)
        {
            case EffectDefinition.Types.EffectModules.Projectile:
                return linkedUnit[team][0];
            case EffectDefinition.Types.EffectModules.Repeater:
            case EffectDefinition.Types.EffectModules.Spawner:
            case EffectDefinition.Types.EffectModules.Delayer:
            case EffectDefinition.Types.EffectModules.Translate:
                return target;
            default:
                Console.WriteLine($"PlayCard Effect not implemented: {type}");
                return target;
        }
    }
}
