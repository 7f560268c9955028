using Simulation.Messages;
using static Simulation.Messages.PlayerInput.Types;

namespace OrvClient.Services.Battle;

/// <summary>What a battle goes on with after its link was lost: inputs by the step in which they take effect.</summary>
public static class Reconnection
{
    /// <summary>The server's history, and what has arrived since it was written.</summary>
    public static Dictionary<int, List<PlayerInput>> Merge(ReconnectionMessage history, IReadOnlyDictionary<int, List<PlayerInput>> arrived)
    {
        var steps = history.GetStepInputs();
        foreach (var (step, inputs) in arrived)
            steps.TryAdd(step, inputs);
        return steps;
    }

    /// <summary>
    /// The player's cards that the server never heard of, to be sent again. Emotes aren't: their moment has
    /// passed.
    /// </summary>
    public static IEnumerable<PlayerInput> Unheard(
        IEnumerable<PlayerInput> sent, IReadOnlyDictionary<int, List<PlayerInput>> steps, Guid playerId)
    {
        var heard = OwnCards(steps, playerId).Select(input => input.InputId).ToHashSet();
        return sent.Where(input => input.Type == PlayerInputTypes.PlayCard && heard.Add(input.InputId));
    }

    /// <summary>Above all that the player has used, also before the program was started again.</summary>
    public static int NextInputId(IReadOnlyDictionary<int, List<PlayerInput>> steps, Guid playerId) =>
        OwnCards(steps, playerId).Select(input => input.InputId + 1).DefaultIfEmpty().Max();

    private static IEnumerable<PlayerInput> OwnCards(IReadOnlyDictionary<int, List<PlayerInput>> steps, Guid playerId) =>
        steps.Values.SelectMany(inputs => inputs).Where(input => input.Type == PlayerInputTypes.PlayCard && input.PlayerId == playerId);
}
