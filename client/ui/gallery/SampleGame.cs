using System.Reflection;
using Engine;
using Google.Protobuf;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using OrvClient.Utils;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.Utils;
using StoreState = Simulation.Store.StoreState;

namespace OrvClient.UI;

/// <summary>
/// A game service without a server, whose player has been around for a while. Screens open with it in the gallery and in
/// tests, which change the player as they like, read what was asked for and say what is answered.
/// </summary>
public class SampleGame : DispatchProxy
{
    private static readonly Random random = new(7);

    // The service's properties are read here, by their names.
    private static readonly Dictionary<string, PropertyInfo> states =
        typeof(SampleGame).GetProperties().ToDictionary(static property => $"get_{property.Name}");

    private readonly Dictionary<string, Action<object?[]>> answers = [];
    private int transactionId;

    public PlayerData PlayerData { get; private set; } = null!;
    public ProfileData ProfileData { get; private set; } = null!;
    public Season Season { get; set; } = new();
    public StoreState StoreState { get; set; } = new();
    public Inbox Inbox { get; set; } = new();
    public MatchResults MatchResults { get; set; } = new();

    /// <summary>The player's clan with its members; null for one who is in none.</summary>
    public ClanData? ClanData { get; set; }

    /// <summary>A new one each time.</summary>
    public int GetTransactionId => ++transactionId;

    public bool IsLoggedIn { get; set; } = true;
    public DateTime? LeftBattleEnd { get; set; }
    public int Ping { get; set; } = 42;

    /// <summary>The server's clock.</summary>
    public DateTime Date => Now + Later;

    /// <summary>Moves the server's clock.</summary>
    public TimeSpan Later { get; set; }

    /// <summary>What screens have asked for, in order.</summary>
    public List<Request> Requests { get; } = [];

    /// <summary>The same without arguments.</summary>
    public IEnumerable<string> Asked => Requests.Select(static request => request.Name);

    public static DateTime Now => (ServiceProvider.host?.Time ?? TimeProvider.System).GetUtcNow().UtcDateTime;

    /// <summary>The one that all screens use now.</summary>
    public static SampleGame Current => (SampleGame)ServiceProvider.gameService;

    public IGameService Service => (IGameService)(object)this;

    /// <summary>Takes the place of the game service.</summary>
    public static SampleGame Start()
    {
        ServiceProvider.host ??= new(new Platform(Path.Combine(Path.GetTempPath(), "game-gallery")));
        var service = Create<IGameService, SampleGame>();
        var game = (SampleGame)(object)service;
        game.Fill();
        ServiceProvider.gameService = service;
        if (ServiceProvider.userHistory == null)
        {
            // A made-up player leaves nothing behind.
            var folder = Path.Combine(Path.GetTempPath(), "game-gallery") + Path.DirectorySeparatorChar;
            SaveFile.CloseFolder(folder);
            ServiceProvider.userHistory = new(folder);
        }

        return game;
    }

    /// <summary>
    /// Says what happens when a screen asks for something: change the state, then tell it on the bus, as the real service
    /// does. Whatever has no answer is only noted.
    /// </summary>
    public void Answer(string request, Action<object?[]> answer) => answers[request] = answer;

    /// <summary>Tells all screens that the state has changed.</summary>
    public static void Update(MessageTypes type = MessageTypes.UpdateData, IMessage? message = null) =>
        MessageManager.SendMessage(type, message, now: true);

    /// <summary>Another player, with cards and a deck.</summary>
    public static ProfileData Profile(string name, int rating, TeamColorTypes color, AvatarTypes avatar, string clan = "", int emblem = 0)
    {
        var profile = new ProfileData
        {
            PlayerId = Guid.NewGuid(),
            Name = name,
            ShortId = "8K2PQ",
            Level = 9,
            Experience = 50,
            Rating = rating,
            ArenaLevel = 3,
            TeamColor = (int)color,
            Avatar = (int)avatar,
            CountryCode = "IE",
            ClanName = clan,
            ClanIcon = emblem,
            Decks = { new Deck() },
        };
        if (clan != "")
            profile.ClanId = Guid.NewGuid();
        foreach (var card in CardData.ListWithoutCoomingSoon)
        {
            profile.Cards[card.Type] = new Card { Type = card.Type, Level = random.Next(1, 6), Amount = random.Next(0, 30) };
            if (profile.CurrentDeck.Cards.Count < 8)
                profile.CurrentDeck.Cards.Add(card.Type);
        }

        return profile;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        var name = targetMethod!.Name;
        if (states.TryGetValue(name, out var state))
            return state.GetValue(this);
        if (!targetMethod.IsSpecialName)
        {
            Requests.Add(new(name, args ?? []));
            if (answers.TryGetValue(name, out var answer))
                answer(args ?? []);
        }

        return targetMethod.ReturnType.IsValueType && targetMethod.ReturnType != typeof(void) ? Activator.CreateInstance(targetMethod.ReturnType) : null;
    }

    private void Fill()
    {
        ProfileData = Profile("Willow", 1240, TeamColorTypes.Blue, AvatarTypes.Archer, "Night Owls", emblem: 106);
        ProfileData.BattlePlayed = 214;
        for (var i = 1; i < 3; i++)
            ProfileData.Decks.Add(new Deck { Cards = { ProfileData.Cards.Keys.Skip(i * 4).Take(8) } });
        PlayerData = new PlayerData
        {
            PlayerId = ProfileData.PlayerId,
            Gold = 12450,
            Gems = 385,
            FreeChestAmount = 2,
            FreeChestNextTime = Seconds(-1),
            NextDayCycleTime = Seconds(7),
            TutorialStep = 99999,
            Slots =
            {
                new ChestSlot { Type = (int)ChestTypes.Gold, ArenaLevel = 3, StartedOpening = Seconds(-48) },
                new ChestSlot { Type = (int)ChestTypes.Magical, ArenaLevel = 3, StartedOpening = Seconds(-0.03) },
                new ChestSlot { Type = (int)ChestTypes.Silver, ArenaLevel = 4 },
                new ChestSlot(),
            },
            ChestSlotInQueue = -1,
            TrophyRoadState = new RewardState { LastReward = 9 },
            DonationState = new DonationState(),
            DailyChallengesState = new DailyChallengesState(),
            InventoryAvatars = { (int)AvatarTypes.Soldier, (int)AvatarTypes.Archer, (int)AvatarTypes.Goblin, (int)AvatarTypes.Pikeman, (int)AvatarTypes.Bat },
            EmoteDeck = { (int)EmoteTypes.Mage_Happy, (int)EmoteTypes.Pikeman_taunt, (int)EmoteTypes.Bowman_sad, (int)EmoteTypes.Pyromancer_Angry_2 },
            InventoryEmotes =
            {
                (int)EmoteTypes.Mage_Happy, (int)EmoteTypes.Pikeman_taunt, (int)EmoteTypes.Bowman_sad, (int)EmoteTypes.Pyromancer_Angry_2,
                (int)EmoteTypes.Timber_Goblin, (int)EmoteTypes.StoneGolem_angry,
            },
            InventoryTeamColors = { (int)TeamColorTypes.Blue, (int)TeamColorTypes.Red, (int)TeamColorTypes.Orange, (int)TeamColorTypes.Green },
        };
        foreach (var challenge in ConfigData.config.DailyChallenges?.PotentialChallenges.Values.Take(4) ?? [])
            PlayerData.DailyChallengesState.DailyChallenges.Add(new DailyChallenge { Id = challenge.Id, Type = (int)challenge.Type, Active = true });

        Season = new Season { SeasonNumber = SeasonData.Current.SeasonNumber, TotalCrowns = 9 * ConfigData.config.CrownsPerTier + 4, Free = new() { LastReward = 5, Unlocked = 14 }, Pass = new() { LastReward = -1 } };
        StoreState = SampleStore.Open();
        Inbox.Messages.Add(SampleMessages.All(Now));
        var rival = Profile("Bramble", 1198, TeamColorTypes.Red, AvatarTypes.Pikeman, "Hedgehogs", 203);
        for (var i = 0; i < 6; i++)
        {
            var (own, theirs) = (3 - i % 4, i % 3);
            MatchResults.Results.Add(SampleMessages.Match(ProfileData, rival, (own, theirs), rating: own > theirs ? 28 : own < theirs ? -22 : 0, Now.AddHours(-i).AddMinutes(-4)));
        }

        ClanData = SampleClan.Of(ProfileData, memberCount: 24);
    }

    private static uint Seconds(double hoursFromNow) => Const.DateTimeToSeconds(Now.AddHours(hoursFromNow));

    /// <summary>Reads like a call: "UpgradeCard(17, False)".</summary>
    public sealed record Request(string Name, object?[] Arguments)
    {
        public override string ToString() => $"{Name}({string.Join(", ", Arguments)})";
    }
}
