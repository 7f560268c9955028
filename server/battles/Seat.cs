using Networking;
using Server.Accounts;
using Simulation.Messages;

namespace Server.Battles;

/// <summary>One side of a battle.</summary>
internal sealed class Seat(Account? account, PlayerInfo info, string sessionId)
{
    /// <summary>Null when the computer plays.</summary>
    public Account? Account { get; } = account;

    public PlayerInfo Info { get; } = info;

    /// <summary>Only this player's client knows it.</summary>
    public string SessionId { get; } = sessionId;

    public ServerConnection<BattleMessage>? Link { get; set; }

    /// <summary>Has come back and is told everything at the next step.</summary>
    public bool IsReturning { get; set; }

    /// <summary>What the player did since the last step.</summary>
    public List<PlayerInput> Inputs { get; } = [];

    /// <summary>Everything the player did, each with its step.</summary>
    public PlayerInputList History { get; } = new() { PlayerId = info.PlayerId };

    /// <summary>The cards that came into play. The board refuses some of what the history holds.</summary>
    public HashSet<int> PlayedCards { get; } = [];

    public void Send(BattleMessage message) => Link?.Send(message);
}
