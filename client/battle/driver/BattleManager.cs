using System.Numerics;
using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Battle;
using OrvClient.Services.Game;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.States;
using Simulation.Utils;
using static Simulation.Messages.BattleMessage.Types;
using static Simulation.Messages.PlayerInput.Types;

namespace OrvClient.Battles;

/// <summary>
/// The live battle. What the player does goes to the battle server, and counts when it comes back stamped with its step;
/// until then the card's ghost stays on the board and its elixir is held back.
/// </summary>
public sealed class BattleManager : BattleManagerBase
{
    public static readonly Vector2 Offset = new(-9, -13.75f);

    private readonly IBattleService service = ServiceProvider.battleService;
    private readonly PanelPlayerCards panelPlayerCards;
    private readonly AreaInputCards areaInputCards = new();
    private readonly Dictionary<int, (GhostContainer Ghost, int Card)> ghostsContainers = [];
    private readonly Queue<PlayerInput> inputsToSend = [];
    private readonly List<PlayerInput> inputsSent = [];
    private readonly List<PlayerInput> leaving = [];
    private readonly Listener bus = new();

    private ReconnectionMessage? latestHistory;
    private int myInputs;
    private bool isConnected = true;

    /// <summary>The link was lost, and the server hasn't told yet what has happened since.</summary>
    private bool isCutOff;

    public BattleManager() : base(Offset, new BattleHudController(isReplay: false))
    {
        panelPlayerCards = new(Simulator.playersDictionary[team0.PlayerId].deck, 0, positionTransformer, areaInputCards, teamColor0);
        // A card passes over the players' plates and the chat on its way to the board.
        Add(areaInputCards, hudController, new BattleSpeedController(isReplay: false), new ChatBattleManager(), panelPlayerCards,
            new CanvasBattleDynamicUI(hudController), new ConnectedController { StartsHidden = service.HasConnection }.Place(640, 180, 80, 80));
    }

    public override ButtonCardSlot GetButtonCardSlots(int index) => panelPlayerCards.buttonCardSlots[index];

    public override bool SendCardInput(int cardType, Vector2i position, GhostContainer ghostContainer)
    {
        if (!Worker.Running || !CardData.TryGet(cardType, out var card))
            return false;

        var input = new PlayerInput
        {
            Type = PlayerInputTypes.PlayCard,
            InputId = myInputs++,
            Value = cardType,
            PlayerId = service.PlayerId,
            Position = Simulation.Messages.Position.FromVector2i(position),
        };
        // The newest step may have paid already for cards that are still awaited here. The elixir shown counts each card once.
        if (Elixir < card.ElixirCost || !Simulator.ValidateInput(input, pendingElixir: 0))
            return false;

        inputsToSend.Enqueue(input);
        ghostsContainers[input.InputId] = (ghostContainer, cardType);
        pendingElixir += card.ElixirCost;
        AnnounceElixir();
        // When the battle was paused, it was for this card.
        ContinueSimulation();
        return true;
    }

    protected override void Created()
    {
        base.Created();
        // Two fingers play two cards.
        Stage.Pointers.MultiTouch = true;
        bus.Listen<IngameChatMessage>(MessageTypes.ChatIngameSend, SendChatInput);
        bus.Listen(MessageTypes.BattleConfig, ProcessReconnect);
        bus.Listen(MessageTypes.BattleInvalid, Menu);
        bus.Listen(MessageTypes.Reload, Menu);
        bus.Listen(MessageTypes.CannotConnectToServer, () => Add(new CanvasBattleLost(Words.NoConnectionText)));
        bus.Listen(MessageTypes.PlaysElsewhere, () => Add(CanvasBattleLost.ToAnotherDevice()));
        MessageManager.SendMessage(MessageTypes.BattleStart);
        MessageManager.SendMessage(MessageTypes.AnalyticsBattleStart, new ObjectsMessage
        {
            objectValue = new Dictionary<string, object>
            {
                ["player_name"] = team0.Name,
                ["player_rating"] = team0.Rating,
                ["player_country"] = team0.CountryCode,
                ["enemy_name"] = team1.Name,
                ["enemy_rating"] = team1.Rating,
                ["enemy_country"] = team1.CountryCode,
            },
        });

        var message = service.BattleMessage;
        if (message.Type == BattleMessageTypes.ReconnectionMessage)
        {
            // Begins a second before the present.
            currentStep = Math.Max(message.Step - 10, 0);
            ProcessReconnect();
        }

        service.OnReceivePlayerInputs += BattleService_OnReceivePlayerInputs;
        StartBattle();
        service.SendCardsAnalytics(false, myTeam);
    }

    protected override void Disconnect()
    {
        if (!isConnected)
            return;
        isConnected = false;
        service.OnReceivePlayerInputs -= BattleService_OnReceivePlayerInputs;
        bus.Stop();
        base.Disconnect();
    }

    protected override void Update()
    {
        SendWaiting();
        base.Update();
    }

    protected override void ProcessStepInput(PlayerInput input)
    {
        if (input.Type != PlayerInputTypes.PlayCard)
            return;

        var position = input.Position.ToVector2i();
        if (input.PlayerId != service.PlayerId)
        {
            Simulator.RotatePosition(ref position);
            ShowClock(position, input.Value, teamColor1);
            return;
        }

        ShowClock(position, input.Value, teamColor0);
        if (Forget(input.InputId) is { } ghost)
            ghost.TakeOver();
    }

    protected override void RestartRepresentation(Course course)
    {
        // Cards that count in steps which won't be drawn any more.
        for (var step = 0; step < currentStep; step++)
            RemoveGhosts(course.InputsOf(step));
    }

    protected override bool KnowsEnd(Course course) => !isCutOff && course.History == latestHistory;

    protected override void StepDrawn(Course course, SimulationStepState state)
    {
        // The ghosts that are left were refused: their cards are in the hand again.
        RemoveGhosts(course.InputsOf(state.step));
        var waiting = ghostsContainers.Values.Select(static ghost => ghost.Card);
        panelPlayerCards.Show(state.playerStepState!.Value.First(player => player.playerId == team0.PlayerId).cards, [.. waiting]);
    }

    protected override void BattleFinished()
    {
        inputsToSend.Clear();
        Singleton.Instance.UnseenBattle = null;
    }

    /// <summary>Leaves the battle for good: it would break again if the player came back to it.</summary>
    protected override void BattleBroken() => NetworkGameService.LeaveBattle(TimeLeft);

    private void SendWaiting()
    {
        while (Worker.TryTakeUnheard(out var input))
            inputsToSend.Enqueue(input);
        isCutOff |= !service.HasConnection;
        if (inputsToSend.Count == 0 || !service.HasConnection)
            return;

        leaving.Clear();
        while (inputsToSend.TryDequeue(out var input))
        {
            leaving.Add(input);
            if (!inputsSent.Contains(input))
                inputsSent.Add(input);
        }

        service.SendInputs(leaving);
    }

    /// <summary>May be called by another thread.</summary>
    private void BattleService_OnReceivePlayerInputs(object? sender, BattleMessage message)
    {
        foreach (var input in message.PlayerInputs)
        {
            if (input.PlayerId != service.PlayerId && input.Type == PlayerInputTypes.Chat)
                MessageManager.SendMessage(MessageTypes.ChatIngameReceive, new IngameChatMessage(input.ChatType, input.Value, teamOnScreen: 1));
        }

        Worker.Receive(message);
    }

    private void SendChatInput(IngameChatMessage chat)
    {
        inputsToSend.Enqueue(new PlayerInput { Type = PlayerInputTypes.Chat, ChatType = chat.chatType, Value = chat.chatValue });
        MessageManager.SendMessage(MessageTypes.ChatIngameReceive, chat);
    }

    /// <summary>The server has told all that has happened so far.</summary>
    private void ProcessReconnect()
    {
        isCutOff = false;
        // Without a history, nothing has happened yet.
        if (service.BattleMessage.ReconnectionMessage is not { } history)
            return;

        latestHistory = history;
        myInputs = Math.Max(myInputs, Reconnection.NextInputId(history.GetStepInputs(), service.PlayerId));
        Worker.Receive(history, [.. inputsSent]);
    }

    private void RemoveGhosts(IReadOnlyList<PlayerInput> inputs)
    {
        foreach (var input in inputs)
        {
            if (input.Type == PlayerInputTypes.PlayCard && input.PlayerId == service.PlayerId)
                Forget(input.InputId)?.ShutDown();
        }
    }

    /// <summary>Ends the wait for a card.</summary>
    /// <returns>Its ghost, if it was still awaited.</returns>
    private GhostContainer? Forget(int inputId)
    {
        if (!ghostsContainers.Remove(inputId, out var waiting))
            return null;
        if (CardData.TryGet(waiting.Card, out var card))
            pendingElixir -= card.ElixirCost;
        return waiting.Ghost;
    }
}
