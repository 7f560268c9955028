using Simulation.Messages;

namespace OrvClient.Services.Battle;

/// <summary>A stored battle, seen from the side of one player. It needs no server and hears nothing new.</summary>
public sealed class ReplayBattleService : IBattleService
{
    private const int FirstStep = 10;
    private static readonly TimeSpan leadIn = TimeSpan.FromMilliseconds(700);

    public ReplayBattleService(BattleMessage message, Guid viewAsPlayer)
    {
        message.Step = FirstStep;
        BattleMessage = message;

        // A stranger's battle is seen from the first player's side.
        var players = message.BattleConfig.PlayerInfos;
        PlayerId = players.Any(player => player.PlayerId == viewAsPlayer) ? viewAsPlayer : players[0].PlayerId;
        BattleStart = ServiceProvider.gameService.Date + leadIn;
    }

    public event EventHandler<BattleMessage> OnReceivePlayerInputs
    {
        add { }
        remove { }
    }

    public Guid PlayerId { get; }

    public BattleMessage BattleMessage { get; }

    public DateTime BattleStart { get; }

    public bool HasConnection => true;

    public int Lag => 250;

    public void BattleFinished()
    {
    }

    public void Disconnect()
    {
    }

    /// <summary>There is no link that could be lost.</summary>
    public void Reconnect()
    {
    }

    public void SendInputs(IReadOnlyList<PlayerInput> playerInputs)
    {
    }

    public void SendCardsAnalytics(bool win, int team)
    {
    }

    public void SendSelectCard(int cardType)
    {
    }
}
