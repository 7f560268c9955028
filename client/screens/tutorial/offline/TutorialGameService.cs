using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Battle;
using OrvClient.Services.Game;
using Simulation.Cards;
using Simulation.Inventory;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.Tutorial;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;
using StoreState = Simulation.Store.StoreState;

namespace OrvClient.Tutorial;

/// <summary>
/// The game service of a player who has no account yet: it keeps the player on this device, and saves every change at once.
/// The server only tells the date and the content.
/// </summary>
public sealed partial class TutorialGameService : GameService, IGameService
{
    private const int Gems = 100;
    private const int Slots = 4;
    private const int Nothing = -1;

    /// <summary>The step in which the first chest is opened.</summary>
    private const int FirstChestStep = 1;

    private static readonly TimeSpan untilNextDay = TimeSpan.FromDays(2);

    private readonly Func<int, BattleTutorial> readScript;
    private BattleTutorial? script;

    /// <param name="path">The data folder, ending in a separator.</param>
    /// <param name="readScript">What the opponent does, by the tutorial step that holds the battle.</param>
    public TutorialGameService(string ip, int port, string path, PlayerData? playerData, ProfileData? profileData, Func<int, BattleTutorial> readScript)
        : base(path)
    {
        this.readScript = readScript;
        (PlayerData, ProfileData) = (playerData!, profileData!);
        _ = ConnectAsync(ip, port);
    }

    public int BattleCount => Nothing;

    /// <summary>What each chest holds is fixed: the next steps need it.</summary>
    internal static ChestContents GetChestContent(int step) => FirstDeck.Chests[step == FirstChestStep ? 0 : 1].Clone();

    public override void Disconnect()
    {
        LanguageConfig.Instance.OnChangeLanguage -= OnChangeLanguage;
        CloseConnection();
    }

    public void Login()
    {
        _ = ReceivedMessagesAsync();
        if (PlayerData == null || ProfileData is not { Cards.Count: > 0, Decks.Count: > 0 })
            BeginAnew();
        NamePlayer();
        LanguageConfig.Instance.OnChangeLanguage += OnChangeLanguage;
        // Whatever screens read is there, and empty.
        Season = new Season
        {
            SeasonNumber = SeasonData.Current.SeasonNumber,
            Free = new RewardState { LastReward = Nothing, LastElement = Nothing },
            Pass = new RewardState { LastReward = Nothing, LastElement = Nothing },
        };
        PlayerData!.DayCycleStats ??= new DayCycleStatsState();
        PlayerData.DonationState ??= new DonationState();
        PlayerData.DailyChallengesState ??= new DailyChallengesState();
        StoreState = new StoreState();
        PlayerData.NextDayCycleTime = Const.DateTimeToSeconds(Date + untilNextDay);
        Inbox = new Inbox();
        MatchResults = new MatchResults();
        foreach (var avatar in AvatarData.Data.Values)
        {
            if (!PlayerData.InventoryAvatars.Contains(avatar.Type) && ProfileData.Cards.GetValueOrDefault(avatar.GetFromCardType) is { Level: >= 1 })
                PlayerData.InventoryAvatars.Add(avatar.Type);
        }

        IsLoggedIn = true;
        CheckLevelUp();
        MessageManager.SendMessage(MessageTypes.LoginSucceeded);
        MessageManager.SendMessage(MessageTypes.PostLoginSucceded);
        if (ServiceProvider.googlePlayService.Connected)
            SendGoogleLogin();
    }

    /// <summary>The opponent is always there. Without a script there is none.</summary>
    public void MatchRequest(MatchRequest matchRequest)
    {
        try
        {
            script = readScript(PlayerData.TutorialStep);
            MessageManager.SendMessage(MessageTypes.MatchResponse, new MatchResponse());
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The battle of step {PlayerData.TutorialStep} can't begin.");
            Singleton.Instance.FloatingTextManager.Show(Language.Words.BattleBroken, Stage.View / 2);
            MessageManager.SendMessage(MessageTypes.MatchResponse);
        }
    }

    public IBattleService GetBattleService(MatchResponse matchResponse) => new TutorialBattleService(PlayerData, ProfileData, script!);

    public void OpenChestSlot(int slotNumber, bool payToOpen)
    {
        var slot = PlayerData.Slots[slotNumber];
        if (!slot.HasChest)
            return;
        MessageManager.SendMessage(MessageTypes.ShowOpenChest, new IntMessage { value = slot.Type }, now: true);
        var type = slot.Type;
        (slot.Type, slot.StartedOpening, slot.ArenaLevel) = (0, 0, 0);
        Give(type);
    }

    /// <summary>A chest from elsewhere: its new cards also fill what is empty in the decks.</summary>
    public void OpenChest(int type)
    {
        var known = ProfileData.Cards.Keys.ToHashSet();
        Give(type);
        foreach (var card in ProfileData.Cards.Keys.Where(card => !known.Contains(card)))
        {
            foreach (var deck in ProfileData.Decks)
            {
                if (deck.Cards.IndexOf(CardData.NONE) is >= 0 and var place)
                    deck.Cards[place] = card;
            }
        }

        SaveLocal();
    }

    public void UnlockChest(int slotNumber)
    {
        if (PlayerData.Slots[slotNumber].HasChest)
            PlayerData.Slots[slotNumber].StartedOpening = Const.DateTimeToSeconds(Date);
        SaveAndTell();
    }

    public void UpgradeCard(int type, bool exchangeGemPerGold)
    {
        if (!GameLogic.UpgradeCard(PlayerData, ProfileData, type, exchangeGemPerGold))
            return;
        GameLogic.CheckForPlayerLevelUp(ProfileData);
        CheckLevelUp();
        SaveLocal();
        MessageManager.SendMessage(MessageTypes.CardUpgraded);
    }

    public void SaveDecks(int activeDeck, IReadOnlyList<Deck> decks)
    {
        ProfileData.ActiveDeck = activeDeck;
        ProfileData.Decks.Clear();
        ProfileData.Decks.Add(decks);
        SaveLocal();
    }

    public void SaveEmoteDeck(IReadOnlyList<int> emoteDeck) => SaveLocal();

    /// <summary>Where nothing can be saved, the player has been told so, and plays on.</summary>
    public void SaveLocal()
    {
        try
        {
            SaveDataMessage(path, PlayerData, ProfileData);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
        }
    }

    public void ChangeProfile(int teamColor, int avatar)
    {
        (ProfileData.TeamColor, ProfileData.Avatar) = (teamColor, avatar);
        SaveAndTell();
    }

    public override void ChangeAccount(PlayerData newPlayerData, ProfileData newProfileData)
    {
        TutorialManager.Instance?.FinishTutorial();
        base.ChangeAccount(newPlayerData, newProfileData);
    }

    public override void SendRateUsState(RateUsTypes state)
    {
    }

    public void RevokeGDPR() => DeletePlayerData(path);

    private void BeginAnew()
    {
        var deck = new Deck();
        PlayerData = new PlayerData
        {
            PlayerId = new GuidMessage(),
            Gems = Gems,
            FreeChestNextTime = Const.DateTimeToSeconds(Date),
            TrophyRoadState = new RewardState { LastReward = Nothing, LastElement = Nothing, Unlocked = Nothing },
            Slots = { Enumerable.Range(0, Slots).Select(static _ => new ChestSlot()) },
            ChestSlotInQueue = Nothing,
            InventoryTeamColors = { TeamColorData.Initial },
        };
        ProfileData = new ProfileData { PlayerId = new GuidMessage(), Level = 1, Decks = { deck } };
        foreach (var card in CardData.List.Where(static card => card.TutorialStarter))
        {
            ProfileData.Cards.Add(card.Type, new Card { Type = card.Type, Level = 1, Amount = 1 });
            if (deck.Cards.Count < Const.DECK_SIZE)
                deck.Cards.Add(card.Type);
        }

        SaveLocal();
    }

    /// <summary>Until the player has a name, a word stands for it.</summary>
    private void NamePlayer() => ProfileData.Name = Words.You.GetText();

    private void OnChangeLanguage()
    {
        NamePlayer();
        MessageManager.SendMessage(MessageTypes.UpdateData);
    }

    private void Give(int chestType)
    {
        var contents = GetChestContent(PlayerData.TutorialStep);
        contents.Type = chestType;
        contents.Discover(ProfileData);
        PlayerData.Gold += contents.Gold;
        foreach (var card in contents.Cards)
        {
            if (ProfileData.Cards.TryGetValue(card.Type, out var owned))
                owned.Amount += card.Amount;
            else
                ProfileData.Cards.Add(card.Type, card.Clone());
        }

        // As with the server, the new state comes first: screens that show what was won look there.
        SaveAndTell();
        MessageManager.SendMessage(MessageTypes.OpenChestContent, contents);
    }

    private void SaveAndTell()
    {
        SaveLocal();
        MessageManager.SendMessage(MessageTypes.UpdateData);
    }

    /// <summary>The server only has something to say to those who sign in with their platform's account.</summary>
    private async Task ReceivedMessagesAsync()
    {
        var messages = clientConnection!.ReceivedMessages;
        while (await messages.WaitToReadAsync())
        {
            while (messages.TryRead(out var message))
            {
                if (hasEnded || message.Type != DataMessageTypes.GoogleLogin)
                    continue;
                if (message.PlayerData == null)
                {
                    ServiceProvider.googlePlayService.SignOut();
                    MessageManager.SendMessage(MessageTypes.GoogleSignInResult, BoolMessage.falseMessage);
                }
                else if (message.PlayerData.PlayerId is { IsEmpty: false })
                {
                    MessageManager.SendMessage(MessageTypes.GoogleLoginDifferentAccount, message);
                }
                else
                {
                    // No player has this sign-in yet: it waits for the sign-up, and may be taken back until then.
                    MessageManager.SendMessage(MessageTypes.GoogleSignInResult, BoolMessage.trueMessage);
                }
            }
        }
    }
}
