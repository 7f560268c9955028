using System.Reflection;
using Engine;
using OrvClient.Services;
using OrvClient.Services.Game;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Store;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>
/// A game service without a server, whose player has been around for a while. Screens open with it in the gallery and in
/// tests; what they ask for is noted and never answered.
/// </summary>
public class SampleGame : DispatchProxy
{
    private static readonly Random random = new(7);

    private readonly Dictionary<string, object> state = [];

    public List<string> Requests { get; } = [];

    /// <summary>Moves the server's clock.</summary>
    public TimeSpan Later { get; set; }

    public static DateTime Now => (ServiceProvider.host?.Time ?? TimeProvider.System).GetUtcNow().UtcDateTime;

    /// <summary>The player's clan with its members; not loaded at first.</summary>
    public ClanData Clan { set => state["get_ClanData"] = value; }

    public IGameService Service => (IGameService)(object)this;

    /// <summary>Takes the place of the game service.</summary>
    public static SampleGame Start()
    {
        var service = Create<IGameService, SampleGame>();
        var game = (SampleGame)(object)service;
        var profile = Profile("Willow", 1240, TeamColorTypes.Blue, AvatarTypes.Archer, "Night Owls", emblem: 106);
        game.state["get_ProfileData"] = profile;
        game.state["get_PlayerData"] = new PlayerData
        {
            PlayerId = profile.PlayerId,
            Gold = 12450,
            Gems = 385,
            FreeChestAmount = 2,
            FreeChestNextTime = Const.DateTimeToSeconds(Now.AddHours(-1)),
            Slots =
            {
                new ChestSlot { Type = (int)ChestTypes.Gold, ArenaLevel = 3, StartedOpening = Const.DateTimeToSeconds(Now.AddDays(-2)) },
                new ChestSlot { Type = (int)ChestTypes.Magical, ArenaLevel = 3, StartedOpening = Const.DateTimeToSeconds(Now.AddMinutes(-2)) },
                new ChestSlot { Type = (int)ChestTypes.Silver, ArenaLevel = 4 },
                new ChestSlot(),
            },
            ChestSlotInQueue = -1,
            NextDayCycleTime = Const.DateTimeToSeconds(Now.AddHours(5)),
            InventoryAvatars = { (int)AvatarTypes.Soldier, (int)AvatarTypes.Archer, (int)AvatarTypes.Goblin, (int)AvatarTypes.Pikeman, (int)AvatarTypes.Bat },
            EmoteDeck = { (int)EmoteTypes.Mage_Happy, (int)EmoteTypes.Pikeman_taunt, (int)EmoteTypes.Bowman_sad, (int)EmoteTypes.Pyromancer_Angry_2 },
            InventoryEmotes =
            {
                (int)EmoteTypes.Mage_Happy, (int)EmoteTypes.Pikeman_taunt, (int)EmoteTypes.Bowman_sad, (int)EmoteTypes.Pyromancer_Angry_2,
                (int)EmoteTypes.Timber_Goblin, (int)EmoteTypes.StoneGolem_angry,
            },
            InventoryTeamColors = { (int)TeamColorTypes.Blue, (int)TeamColorTypes.Red, (int)TeamColorTypes.Orange, (int)TeamColorTypes.Green },
        };
        game.state["get_StoreState"] = new StoreState();
        game.state["get_IsLoggedIn"] = true;
        game.state["get_Ping"] = 42;
        ServiceProvider.gameService = service;
        ServiceProvider.host ??= new(new Platform(Path.Combine(Path.GetTempPath(), "game-gallery")));
        return game;
    }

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
        foreach (var card in CardData.List)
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
        if (name == "get_Date")
            return Now + Later;
        if (state.TryGetValue(name, out var value))
            return value;
        if (!name.StartsWith("get_", StringComparison.Ordinal))
            Requests.Add(name);
        return targetMethod.ReturnType.IsValueType && targetMethod.ReturnType != typeof(void) ? Activator.CreateInstance(targetMethod.ReturnType) : null;
    }
}
