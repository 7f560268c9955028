using Simulation.Messages;

namespace OrvClient.Services.Battle;

/// <summary>A battle as its screen sees it: live over the network, from a replay, or in the tutorial.</summary>
public interface IBattleService
{
    Guid PlayerId { get; }

    /// <summary>
    /// What the battle starts from: a configuration, or a reconnection with all inputs so far. Null until
    /// the battle server sent it; the battle's screen only opens afterwards.
    /// </summary>
    BattleMessage BattleMessage { get; }

    /// <summary>The battle is over for this client; a lost link no longer matters.</summary>
    void BattleFinished();

    /// <summary>Leaves the battle. The next menu does so again, to be sure.</summary>
    void Disconnect();

    /// <summary>Whether inputs can be sent now.</summary>
    bool HasConnection { get; }

    /// <summary>Latency in milliseconds.</summary>
    int Lag { get; }

    void SendInputs(IReadOnlyList<PlayerInput> playerInputs);

    void SendCardsAnalytics(bool win, int team);

    /// <summary>
    /// Inputs of both players, one message a step. The first listener first gets everything that came
    /// before it. May be raised away from the main thread.
    /// </summary>
    event EventHandler<BattleMessage> OnReceivePlayerInputs;

    /// <summary>The game server's time when the battle message arrived.</summary>
    DateTime BattleStart { get; }

    void SendSelectCard(int cardType);
}
