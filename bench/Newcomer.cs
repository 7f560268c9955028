using Microsoft.Extensions.Time.Testing;
using Networking;
using Server;
using Simulation;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.States;
using Simulation.TrophyRoad;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace Bench;

/// <summary>A new player without a screen, who says everything that a client says between battles. Time passes only when he lets it.</summary>
/// <param name="server">Serves nobody else.</param>
/// <param name="clock">Of the server.</param>
/// <param name="sitDown">Returns, for each battle, what plays the cards.</param>
internal class Newcomer(GameServer server, FakeTimeProvider clock, Func<Simulator, Guid, Func<SimulationStepState, PlayerInput?>> sitDown)
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private readonly Guid device = Guid.NewGuid();
    private readonly DateTimeOffset begin = clock.GetUtcNow();
    private TimeSpan inMenus;
    private ClientConnection<DataMessage>? connection;

    public ProfileData Profile { get; private set; } = new();

    public List<(int Arena, PlayerResult Result)> Battles { get; } = [];

    public TimeSpan Played => clock.GetUtcNow() - begin + inMenus;

    public TimeSpan? FirstChest { get; private set; }

    public TimeSpan? FirstUpgrade { get; private set; }

    public TimeSpan? SecondArena { get; private set; }

    public int Chests { get; private set; }

    public int Upgrades { get; private set; }

    public int Gold => Data.Gold;

    protected PlayerData Data { get; private set; } = new();

    protected DateTime Now => (clock.GetUtcNow() + inMenus).UtcDateTime;

    public async Task LoginAsync()
    {
        if (connection != null)
            await connection.CloseAsync();
        connection = new ClientConnection<DataMessage>(3000, clock);
        if (!await connection.ConnectAsync("127.0.0.1", server.Port, 5000))
            throw new InvalidOperationException("The server doesn't answer.");
        await AskAsync(new DataMessage
        {
            Type = DataMessageTypes.Login,
            PlayerData = new PlayerData { PlayerId = Data.PlayerId ?? new GuidMessage(), DeviceId = device, ClientVersion = Const.CLIENT_VERSION },
            ProfileData = new ProfileData { Name = "Robin" },
        });
    }

    /// <summary>Opens, claims and upgrades whatever can be, as everybody does who sees a badge.</summary>
    public virtual async Task TidyUpAsync()
    {
        while (Data.FreeChestAmount > 0)
        {
            await AskAsync(new DataMessage { Type = DataMessageTypes.OpenChest, OpenChest = new OpenChest { Type = Simulation.Chests.ChestData.FreeChest } });
            NoteChest();
        }

        var road = TrophyRoadData.Current;
        while (road.IsValid(Data.TrophyRoadState.LastReward + 1) && road.Rewards[Data.TrophyRoadState.LastReward + 1].Trophies <= Profile.RatingMax)
        {
            var before = Data.TrophyRoadState.LastReward;
            await AskAsync(
                new DataMessage { Type = DataMessageTypes.TrophyRoadRequest, RewardRequest = new RewardRequest { Reward = before + 1 } }, DataMessageTypes.TrophyRoadResponse);
            if (Data.TrophyRoadState.LastReward == before)
                throw new InvalidOperationException($"The road refuses reward {before + 1}.");
        }

        for (var slot = 0; slot < Data.Slots.Count; slot++)
        {
            if (Data.Slots[slot].HasChest && Data.Slots[slot].CanOpen(Now))
            {
                await UseAsync(slot, ChestSlotMessage.Types.ChestSlotMessageTypes.Open, DataMessageTypes.OpenChest);
                NoteChest();
            }
        }

        if (!Data.IsAnyChestOpening(Now, out _) && Data.Slots.FirstOrDefault(slot => slot.HasChest) is { } next)
            await UseAsync(Data.Slots.IndexOf(next), ChestSlotMessage.Types.ChestSlotMessageTypes.StartUnlocking, DataMessageTypes.UpdateData);

        TakeBetterCards();
        while (Profile.CurrentDeck.Cards.FirstOrDefault(CanUpgrade) is var card and not CardData.NONE)
            await UpgradeAsync(card);
    }

    public async Task UpgradeAsync(int card)
    {
        await AskAsync(new DataMessage { Type = DataMessageTypes.UpgradeCard, UpgradeCard = new UpgradeCard { CardType = card } });
        Upgrades++;
        FirstUpgrade ??= Played;
    }

    /// <summary>On the scale that players see.</summary>
    public int ShownLevel(int card) => RarityData.Data[CardData.Data[card].RarityType].DisplayLevel(Profile.Cards[card].Level);

    /// <summary>Looks at things for a while.</summary>
    public void Linger(int seconds)
    {
        server.Execute($"clock {seconds}");
        inMenus += TimeSpan.FromSeconds(seconds);
    }

    public async Task FightAsync()
    {
        connection!.Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest { MatchType = Const.NORMALBATTLE_MATCH } });
        await AskAsync(new DataMessage { Type = DataMessageTypes.Date });
        clock.Advance(TimeSpan.FromSeconds(2));
        var match = (await HearAsync(DataMessageTypes.MatchResponse)).MatchResponse;
        await connection.CloseAsync();

        var battle = server.Battles.All.Single(battle => battle.Id.ToString() == match.GameSessionId);
        var length = battle.Hurry(battle.Seats.First(seat => seat.Account?.Id == Data.PlayerId), sitDown);
        Battles.Add((Profile.ArenaLevel, battle.Results![Data.PlayerId]));
        clock.Advance(length);
        await LoginAsync();
        if (Data.Match != null)
            throw new InvalidOperationException("The battle goes on without its player.");
        if (Profile.ArenaLevel > 0)
            SecondArena ??= Played;
    }

    /// <summary>Each takes the place of the lowest of its kind: a spell for a spell, a troop for a troop.</summary>
    private void TakeBetterCards()
    {
        var deck = Profile.CurrentDeck.Cards;
        foreach (var card in Profile.Cards.Keys.Except(deck).OrderByDescending(ShownLevel).ToArray())
        {
            var lowest = deck.Where(other => IsSpell(other) == IsSpell(card)).MinBy(ShownLevel);
            if (ShownLevel(card) > ShownLevel(lowest))
                deck[deck.IndexOf(lowest)] = card;
        }

        connection!.Send(new DataMessage { Type = DataMessageTypes.SaveDecks, ProfileData = new ProfileData { Decks = { Profile.Decks }, ActiveDeck = Profile.ActiveDeck } });

        static bool IsSpell(int card) => ((CardCategories)CardData.Data[card].Categories).HasFlag(CardCategories.Spell);
    }

    private bool CanUpgrade(int type) =>
        GameLogic.UpgradeCard(Data.Clone(), Profile.Clone(), type, exchangeGemPerGold: false);

    private void NoteChest()
    {
        Chests++;
        FirstChest ??= Played;
    }

    private Task UseAsync(int slot, ChestSlotMessage.Types.ChestSlotMessageTypes type, DataMessageTypes answer) =>
        AskAsync(new DataMessage { Type = DataMessageTypes.ChestSlot, ChestSlot = new ChestSlotMessage { Type = type, SlotNumber = slot } }, answer);

    protected void Send(DataMessage message) => connection!.Send(message);

    protected async Task<DataMessage> AskAsync(DataMessage request, DataMessageTypes? answer = null)
    {
        var (data, profile) = (Data, Profile);
        connection!.Send(request);
        var reply = await HearAsync(answer ?? request.Type);
        Note(request, data, profile);
        return reply;
    }

    /// <summary>What a request has brought is the difference to what was there before.</summary>
    protected virtual void Note(DataMessage request, PlayerData data, ProfileData profile)
    {
    }

    /// <summary>Everything that the server says, also unasked.</summary>
    protected virtual void Hear(DataMessage message)
    {
    }

    private async Task<DataMessage> HearAsync(DataMessageTypes type)
    {
        while (true)
        {
            var message = await connection!.ReceivedMessages.ReadAsync().AsTask().WaitAsync(patience);
            Data = message.PlayerData ?? Data;
            Profile = message.ProfileData ?? Profile;
            Hear(message);
            if (message.Type == type)
                return message;
        }
    }
}
