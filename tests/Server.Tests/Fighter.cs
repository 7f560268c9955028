using Networking;
using Simulation;
using Simulation.Messages;
using Simulation.Opponent;
using Simulation.States;
using static Simulation.Messages.BattleMessage.Types;

namespace Server.Tests;

/// <summary>A client in a battle: computes the steps as they fall due and plays by itself.</summary>
internal sealed class Fighter(Place place, Player player, MatchResponse match) : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    private readonly List<PlayerInput> sent = [];
    private ClientConnection<BattleMessage>? link;
    private Dictionary<int, List<PlayerInput>> inputs = [];
    private Simulator? simulator;
    private ComputerPlayer? brain;

    public BattleMessage First { get; private set; } = new();

    /// <summary>Inputs that came too late: the client would have to compute their steps again.</summary>
    public int Rollbacks { get; private set; }

    public IReadOnlyList<PlayerInput> Played => sent;

    public SimulationStepState State { get; private set; } = new(-1);

    /// <param name="told">By a login meanwhile.</param>
    public async Task JoinAsync(MatchResponse? told = null)
    {
        match = told ?? match;
        link = new ClientConnection<BattleMessage>(1000, place.Time);
        Assert.True(await link.ConnectAsync(match.IpAdress, match.Port, 5000));
        link.Send(new BattleMessage
        {
            Type = BattleMessageTypes.PlayerInfo,
            PlayerInfo = new PlayerInfo { PlayerId = player.Data.PlayerId, GameSessionId = match.GameSessionId, PlayerSessionId = match.PlayerSessionId },
        });
    }

    public async Task BeginAsync()
    {
        First = await HearAsync();
        simulator = new Simulator(First.BattleConfig);
        brain = new ComputerPlayer(simulator, player.Id, Skill.Master, new BattleRandom(7));
        State = new SimulationStepState(-1);
        if (First.Type != BattleMessageTypes.ReconnectionMessage)
        {
            Compute();
            return;
        }

        // As the real client does it: what the server doesn't know is sent again.
        inputs = First.ReconnectionMessage.GetStepInputs();
        var known = inputs.Values.SelectMany(step => step).ToHashSet();
        Send([.. sent.Where(input => !known.Contains(input))]);
        while (simulator.CurrentStep < First.Step)
            Compute();
    }

    /// <summary>A tenth of a second later, on a clock that has been moved by so much.</summary>
    public void Step()
    {
        // The acknowledgement comes behind everything that the server has said before.
        Send([]);
        Assert.True(link!.WaitForAcknowledgements(patience));
        while (link.ReceivedMessages.TryRead(out var message))
        {
            Rollbacks += message.Step <= simulator!.CurrentStep ? 1 : 0;
            inputs.Add(message.Step, [.. message.PlayerInputs]);
        }

        Compute();
        if (brain!.Play(State) is not { } play)
            return;
        sent.Add(play);
        Send([play]);
    }

    public void Cut() => _ = link!.CloseAsync();

    public void Dispose() => Cut();

    public void Send(PlayerInput[] plays) => link!.Send(new BattleMessage { Type = BattleMessageTypes.PlayerInput, PlayerInputs = { plays } });

    public async Task<BattleMessage> HearAsync() => await link!.ReceivedMessages.ReadAsync().AsTask().WaitAsync(patience);

    private void Compute()
    {
        if (!State.finished)
            State = simulator!.Step(inputs.GetValueOrDefault(simulator.CurrentStep + 1), generateState: true)!;
    }
}
