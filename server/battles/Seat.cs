using Networking;
using Server.Accounts;
using Simulation.Messages;

namespace Server.Battles;

/// <summary>One side of a battle.</summary>
internal sealed class Seat(Account? account, PlayerInfo info, string sessionId)
{
    /// <summary>Tells a device that its player has moved to another one.</summary>
    public static BattleMessage PlaysElsewhere => new() { Type = BattleMessage.Types.BattleMessageTypes.BattleInvalid, PlaysElsewhere = true };

    /// <summary>Null when the computer plays.</summary>
    public Account? Account { get; } = account;

    public PlayerInfo Info { get; } = info;

    /// <summary>Known only to the device on which the player has last come in.</summary>
    public string SessionId { get; private set; } = sessionId;

    public ServerConnection<BattleMessage>? Link { get; set; }

    /// <summary>Has come back and is told everything at the next step.</summary>
    public bool IsReturning { get; set; }

    /// <summary>What the player did since the last step.</summary>
    public List<PlayerInput> Inputs { get; } = [];

    /// <summary>How many inputs have come since the last step, also refused ones.</summary>
    public int Received { get; set; }

    /// <summary>Everything the player did, each with its step.</summary>
    public PlayerInputList History { get; } = new() { PlayerId = info.PlayerId };

    /// <summary>The cards that came into play. The board refuses some of what the history holds.</summary>
    public HashSet<int> PlayedCards { get; } = [];

    public void Send(BattleMessage message) => Link?.Send(message);

    /// <summary>Frees the seat for another device of the player. Both would otherwise throw each other out without end.</summary>
    public void Vacate()
    {
        SessionId = Secrets.Create();
        Send(PlaysElsewhere);
        _ = Link?.CloseAsync();
        Link = null;
        IsReturning = false;
    }
}
