using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Battle;
using Simulation.Messages;
using static OrvClient.MessageSystem.Messages.MessageTypes;
using static Simulation.Messages.BattleMessage.Types;

namespace Client.Tests.Services.Battle;

public sealed class BattleServiceTests : IDisposable
{
    private static readonly Guid me = Guid.Parse("11111111-2222-3333-4444-555555555555");
    private static readonly Guid opponent = Guid.Parse("66666666-7777-8888-9999-aaaaaaaaaaaa");

    private readonly ServiceFixture services = new();
    private readonly Server<BattleMessage> server;
    private readonly Relay relay;
    private readonly List<int> steps = [];
    private NetworkBattleService battle = null!;

    public BattleServiceTests()
    {
        server = new Server<BattleMessage>(services);
        relay = new Relay(server.Port);

        // Only its clock is asked for.
        services.Platform.Preferences.Set("GooglePlaySignIn", 0);
        ServiceProvider.Init(services.Folder, "127.0.0.1", 1, tutorial: null, offline: false);
        services.Until(CannotConnectToServer);
        services.News();
    }

    [Fact]
    public void A_battle_starts_and_hands_over_every_step()
    {
        Join();
        server.Send(Config());
        server.Send(Inputs(20));
        server.Send(Inputs(21));
        services.Until(MessageTypes.BattleConfig);
        services.Settle();
        Assert.Equal(Config(), battle.BattleMessage);

        // The screen takes its time to load.
        battle.OnReceivePlayerInputs += Receive;
        Assert.Equal([20, 21], steps);
        server.Send(Inputs(22));
        services.Until(() => steps.Count == 3);

        battle.SendInputs([new PlayerInput { Value = 7, InputId = 1 }]);
        battle.SendSelectCard(8);
        Assert.Equal(new PlayerInput { Value = 7, InputId = 1, PlayerId = me }, server.Next().PlayerInputs.Single());
        Assert.Equal(PlayerInput.Types.PlayerInputTypes.SelectCard, server.Next().PlayerInputs.Single().Type);

        battle.SendCardsAnalytics(win: true, team: 1);
        battle.BattleFinished();
        server.Send(new BattleMessage { Type = BattleMessageTypes.BattleInvalid });
        services.Settle();
        Assert.Equal("BattleConfig AnalyticsSendCards AnalyticsSendCards", services.News());
    }

    [Fact]
    public void A_battle_server_has_half_a_minute_to_appear()
    {
        battle = new NetworkBattleService(new MatchResponse { IpAdress = "127.0.0.1", Port = 1 }, me);
        for (var second = 1; second <= 29; second++)
        {
            services.Settle();
            services.Time.Advance(TimeSpan.FromSeconds(1));
        }
        services.Settle();
        Assert.Equal("", services.News());

        services.Time.Advance(TimeSpan.FromSeconds(1));
        services.Until(CannotConnectToServer);
        services.Time.Advance(TimeSpan.FromMinutes(1));
        services.Settle();
        Assert.Equal("CannotConnectToServer", services.News());
    }

    [Fact]
    public void A_silent_link_is_replaced_after_six_seconds()
    {
        Join();
        // Whoever has heard this has heard before that its greeting arrived.
        server.Deliver(Config());
        relay.Freeze();

        // Ticks come every 333 ms; the first ping, which stays unanswered, goes out at the third.
        for (var tick = 1; tick <= 3 + 18; tick++)
        {
            services.Time.Advance(TimeSpan.FromMilliseconds(333));
            services.Settle();
        }
        Assert.True(battle.HasConnection);
        Assert.Same(BoolMessage.falseMessage, services.Payload<BoolMessage>(ConnectionState));

        // On a busy machine, the ping may have left a tick later.
        services.Until(() =>
        {
            services.Time.Advance(TimeSpan.FromMilliseconds(333));
            services.Settle();
            return !battle.HasConnection;
        });
        Assert.Equal(250, battle.Lag);
        Greet();
        Assert.Same(BoolMessage.trueMessage, services.Payload<BoolMessage>(ConnectionState));
    }

    [Fact]
    public void A_lost_link_comes_back_until_the_battle_is_left()
    {
        Join();
        services.Settle();
        server.Close();
        Greet();
        services.Settle();
        // The player is told meanwhile.
        Assert.Equal([true, false, true], services.Heard.Where(static heard => heard.Type == ConnectionState).Select(static heard => ((BoolMessage)heard.Payload!).value));

        battle.Disconnect();
        services.Settle();
        Assert.False(battle.HasConnection);
        services.Time.Advance(TimeSpan.FromMinutes(1));
        services.Settle();
        Assert.Equal("", services.News());
    }

    [Fact]
    public void A_battle_that_goes_on_elsewhere_is_left_to_the_other_device()
    {
        Join();
        services.News();
        server.Deliver(new BattleMessage { Type = BattleMessageTypes.BattleInvalid, PlaysElsewhere = true });
        services.Until(PlaysElsewhere);
        services.Time.Advance(TimeSpan.FromMinutes(1));
        services.Settle();
        Assert.False(battle.HasConnection);
        Assert.Equal("PlaysElsewhere", services.News());
    }

    [Fact]
    public void A_battle_that_is_left_has_nothing_more_to_say()
    {
        Join();
        services.News();
        server.Deliver(new BattleMessage { Type = BattleMessageTypes.BattleInvalid });
        battle.Disconnect();
        services.Settle();
        Assert.Equal("", services.News());
    }

    [Fact]
    public void Steps_that_a_history_repeats_are_handed_over_once()
    {
        Join();
        server.Deliver(Config());
        server.Deliver(Inputs(20));
        services.Until(MessageTypes.BattleConfig);
        services.Settle();

        // The link is lost while the screen is still loading.
        server.Close();
        Greet();
        var history = Config();
        history.Type = BattleMessageTypes.ReconnectionMessage;
        server.Deliver(history);
        server.Deliver(Inputs(22));
        services.Settle();

        battle.OnReceivePlayerInputs += Receive;
        Assert.Equal([22], steps);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_replay_is_seen_from_the_viewers_side(bool hasPlayed)
    {
        var viewer = hasPlayed ? opponent : Guid.NewGuid();

        var replay = new ReplayBattleService(Config(), viewer);

        Assert.Equal(hasPlayed ? opponent : me, replay.PlayerId);
        Assert.Equal(10, replay.BattleMessage.Step);
    }

    public void Dispose()
    {
        battle?.Disconnect();
        services.Dispose();
        relay.Dispose();
        server.Dispose();
    }

    private static BattleMessage Config() => new()
    {
        Type = BattleMessageTypes.BattleConfig,
        BattleConfig = new BattleConfig
        {
            PlayerInfos =
            {
                new PlayerInfo { PlayerId = me },
                new PlayerInfo { PlayerId = opponent, Deck = { new Card { Type = 1 }, new Card { Type = 2 } } },
            },
        },
    };

    private static BattleMessage Inputs(int step) => new() { Type = BattleMessageTypes.PlayerInput, Step = step };

    private void Join()
    {
        battle = new NetworkBattleService(
            new MatchResponse { IpAdress = "127.0.0.1", Port = relay.Port, GameSessionId = "game", PlayerSessionId = "seat" }, me);
        Greet();
    }

    /// <summary>On every new link, the client says who it is before anything else.</summary>
    private void Greet()
    {
        server.Accept();
        Assert.Equal(new PlayerInfo { PlayerId = me, GameSessionId = "game", PlayerSessionId = "seat" }, server.Next().PlayerInfo);
        services.Until(() => battle.HasConnection);
    }

    private void Receive(object? sender, BattleMessage message) => steps.Add(message.Step);
}
