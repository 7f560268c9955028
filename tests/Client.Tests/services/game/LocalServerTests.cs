/*
 * Drives the client's game service against a server process started for the test and waits for the
 * messages that each request should bring. Most steps go through Ask, which forgets what was
 * heard, runs the request and waits for the listed answers, while the names of the called service
 * methods gather in a set that the long test compares with the interface at its end. Start puts a
 * new service in place and logs in, and SignUp builds on it. The steps share one server, its
 * stored accounts and the client's save, so they lean on the chests, gold and clan membership that
 * earlier steps left. PrepareAccounts rewrites those accounts while the server is stopped.
 */
using Desktop;
using Google.Protobuf;
using Networking;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using OrvClient.Services.News;
using Server.Accounts;
using Server.Storage;
using Simulation.Messages;
using static OrvClient.MessageSystem.Messages.MessageTypes;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.FriendlyMatchResponse.Types;
using static Simulation.Messages.Ranking.Types;

namespace Client.Tests.Services.Game;

/// <summary>The services as the game runs them: against the local server in its own process.</summary>
public sealed class LocalServerTests : IDisposable
{
    /// <summary>
    /// Prepare uses it twice: as 29 tiers' worth of crowns for both players, and plus one as
    /// Robin's 30 unlocked tiers.
    /// </summary>
    private const int LastTier = 29;

    /// <summary>What isn't sent, or has its answer in another way.</summary>
    private static readonly string[] unanswered =
    [
        nameof(IGameService.SaveLocal), nameof(IGameService.Disconnect), nameof(IGameService.ShowReferredReminder), nameof(IGameService.GetReplayService),
        // A letter that was deleted is gone, also when nobody says so.
        nameof(IGameService.DeleteInbox),
        // These follow from others: a sign-in, and a found opponent.
        nameof(IGameService.GoogleLogin), nameof(IGameService.SendReferral), nameof(IGameService.MatchRequest), nameof(IGameService.MatchRequestCancel),
        nameof(IGameService.GetBattleService),
    ];

    private readonly ServiceFixture services = new();
    /// <summary>
    /// Names of service methods called in an Ask that waited for at least one answer. Property
    /// getters land here too, which does no harm, as the final check only subtracts this set from
    /// the interface's methods.
    /// </summary>
    private readonly HashSet<string> answered = [];
    /// <summary>
    /// PrepareAccounts replaces it halfway through a test, so the port has to be read from here at
    /// each Start and not kept.
    /// </summary>
    private ServerProcess server;

    /// <summary>
    /// xUnit makes a new instance for each test, so each test gets a server process of its own. The
    /// fixture is a field initializer and so exists before ServerFolder is read here.
    /// </summary>
    public LocalServerTests() => server = StartServer();

    private static IGameService Game => Attentive.Game;

    private string ServerFolder => Path.Combine(services.Folder, "server");

    /// <summary>Robin uses the client. Kim, who was on this device before, is a friend on a connection of her own.</summary>
    [Fact]
    public void Everything_asked_is_answered_and_everything_heard_is_understood()
    {
        using var web = new WebPage("#IPCOUNTRY#FR");
        ServiceProvider.host.CountryLookup = web.Address;
        SignUp("Kim");
        // The country comes from a web request of its own after the sign-up. Without this wait
        // Robin's sign-up could replace the client before Kim's profile has it, and the check for
        // FR near the end would fail.
        services.Until(() => Game.ProfileData.CountryCode == "FR");
        // Kim's identity has to be read now, because Robin's sign-up overwrites the save in this
        // folder.
        var kim = GameService.LoadData(services.Folder)!.PlayerData;
        // Set while the profile is still Kim's, so that Robin counts as invited by her. That is
        // what the ReferralReward at his sign-in below rests on.
        services.Platform.Preferences.Set("referrer", Game.ProfileData.ShortId);
        SignUp("Robin");
        // Both accounts must exist by now, as it changes those it finds. It also cuts the client,
        // hence the Start after it.
        PrepareAccounts();
        Start();

        UseOwnThings();
        LookAround();
        SignIn("Robin", GoogleSignInResult, ReferralReward);
        // The block ends Kim's own connection before this client takes over her account.
        using (var friend = new Friend(server.Port, kim))
            LiveInAClan(friend, kim.PlayerId);

        // Kim has her device back, and hears what she missed.
        SignIn("Kim", GoogleLoginDifferentAccount);
        // Kim's account is known by the Google id that Prepare gave it. The message carries her
        // player and profile, and must be read before the next Ask forgets it.
        var other = services.Payload<DataMessage>(GoogleLoginDifferentAccount);
        Ask(() => Game.ChangeAccount(other.PlayerData, other.ProfileData), Reload);
        // Kim is owed all of this: the reward for inviting Robin, the card he donated in the clan,
        // and the tiers that her crowns reach but that Prepare left locked.
        Ask(Start, ReferralReward, DonationReceived, SeasonTierUnlocked, OfflineEventSent);
        Assert.Equal(("Kim", "FR"), (Game.ProfileData.Name, Game.ProfileData.CountryCode));
        Ask(() => server.Execute("season"), SeasonReset);

        // And then she is forgotten.
        Ask(() =>
        {
            // Revoking and starting again are one request, because the answer shows only at the
            // new start: no player is left to log in, so the client asks for a sign-up.
            Game.RevokeGDPR();
            Start();
        }, ShowSignUp);
        Assert.Empty(services.Errors);
        // A method added to the interface fails the test here until a step above asks for it and
        // gets an answer, or it is listed as unanswered. IsSpecialName leaves out property and
        // event accessors.
        Assert.Empty(typeof(IGameService).GetMethods().Where(static method => !method.IsSpecialName).Select(static method => method.Name).Except(answered).Except(unanswered));
    }

    [Fact]
    public void A_battle_is_found_joined_and_found_again()
    {
        SignUp("Robin");

        // No answer is awaited here, since without an opponent the search just goes on. Cancelling
        // it brings a MatchResponse, and so does the second search, whose answer leads to the
        // battle.
        Ask(() => Game.MatchRequest(new MatchRequest()));
        Ask(() => Game.MatchRequestCancel(), MessageTypes.MatchResponse);
        Ask(() => Game.MatchRequest(new MatchRequest()), MessageTypes.MatchResponse);
        var battle = Game.GetBattleService(services.Payload<MatchResponse>(MessageTypes.MatchResponse));
        services.Until(MessageTypes.BattleConfig);

        Assert.Contains(battle.BattleMessage.BattleConfig.PlayerInfos, player => player.PlayerId == battle.PlayerId && player.Name == "Robin");

        // A lost link comes back with all that happened.
        services.Heard.Clear();
        server.Execute("cut");
        services.Until(MessageTypes.BattleConfig);
        Assert.Equal(BattleMessage.Types.BattleMessageTypes.ReconnectionMessage, battle.BattleMessage.Type);
        battle.Disconnect();

        // Leaving the battle on the client doesn't end it on the server, so the next login leads
        // back to it.
        Ask(Start, LoginSucceededWithMatch);
        Assert.Empty(services.Errors);
    }

    public void Dispose()
    {
        // The server goes first, because its folder lies inside the fixture's.
        server.Dispose();
        services.Dispose();
    }

    /// <summary>
    /// Lives on what Prepare gave: 10,000 gold and gems, chests in slots 0 and 1, a completed
    /// challenge and 100 of each card. The order counts: slot 0 is unlocked before it is discounted
    /// and opened, and the season pass is bought before a reward is claimed with it.
    /// </summary>
    private void UseOwnThings()
    {
        Ask(() => Game.OpenChest(1), OpenChestContent);
        Ask(() => Game.UnlockChest(0), UpdateData);
        Ask(() => Game.DiscountTimeChestSlot(0), UpdateData);
        Buy(ContentTypes.SeasonPass);
        Ask(() => Game.EnqueueChestSlot(1), UpdateData);
        Ask(() => Game.OpenChestSlot(0, payToOpen: true), OpenChestContent);
        Ask(() => Game.UpgradeCard(Game.ProfileData.Cards.Keys.First(), exchangeGemPerGold: false), CardUpgraded);

        Ask(() => Game.SaveDecks(0, Game.ProfileData.Decks), SaveDecks, UpdateData);
        Ask(() => Game.SaveEmoteDeck(Game.PlayerData.EmoteDeck), UpdateData);
        Ask(() => Game.ChangeProfile(Game.ProfileData.TeamColor, Game.PlayerData.InventoryAvatars[^1]), UpdateData);
        Ask(() => Game.ChangeTowerSkin(Game.PlayerData.TowerSkin), UpdateData);
        // The sign-in as Robin still works after this, because his Google id was taken from the
        // old name.
        Ask(() => Game.SendChangeName("Robyn"), UpdateData);
        Ask(() => Game.SendRateUsState(OrvClient.RateUsTypes.NoRate), UpdateData);

        Ask(() => Game.ClaimTrophyRoadReward(0, 0, -1), UpdateData);
        Ask(() => Game.ClaimSeasonReward(claimPass: false, 0, 0, -1), UpdateData);
        Ask(() => Game.ClaimSeasonReward(claimPass: true, 0, 0, -1), UpdateData, OpenChestContent);
        Ask(() => Game.RewardDeilyChallege(Game.PlayerData.DailyChallengesState.DailyChallenges[0]), DailyChallengesResponse);
        Ask(() => Game.ReclaimSeasonWinnerAward(Game.Season.SeasonNumber - 1), UpdateData);
        // Robin has all 30 tiers unlocked, so one more goes past the last and brings bank gold
        // besides.
        Ask(() => Game.BuyTier(), TierUnlocked, BankGoldAcquired);
        // Read outside the next Ask, which forgets all messages before it runs its request.
        var gold = services.Payload<EventMessage>(BankGoldAcquired);
        Ask(() => Game.SendAck(gold, gold.Date), UpdateData);
        Ask(() => Game.ClaimAvailableBankGold(), UpdateData);
    }

    private void LookAround()
    {
        Ask(() => Game.GetDayCycle(), DayCycle);
        Ask(() => Game.GetRankings(RankingTypes.Players, RankingCategories.World, 0), MessageTypes.Ranking);
        Ask(() => Game.GetRankings(RankingTypes.Clans, RankingCategories.Local, 0), MessageTypes.Ranking);
        Ask(() => Game.GetSeasonWinners(), OnSeasonRanking);
        Ask(() => Game.GetReplay("none"), MessageTypes.Replay);
        var news = NewsReader.ReadAsync();
        services.Until(() => news.IsCompleted);
        Assert.Contains(news.Result!.Articles, article => article.Title == "Welcome to the arena!" && article.Link.Address.StartsWith("http:", StringComparison.Ordinal));

        Ask(() => Game.SearchClans(new ClanSearch()), MessageTypes.ClanSearch);
        // Only a public clan will do: the join below expects the full chat at once, with nobody to
        // accept the request.
        var clan = services.Payload<ClanSearch>(MessageTypes.ClanSearch).ResultClans.First(found => found.AccessType == ClanData.Types.AccessTypes.Public);
        Ask(() => Game.ShowClanProfile(clan.ClanId), ShowClanProfile);
        Ask(() => Game.RequestJoinClan(clan.ClanId, ""), FullChat);
        Ask(() => Game.ShowPlayerProfile(Game.ClanData!.Members[0].Profile.PlayerId), ShowPlayerProfile);
        Ask(() => server.Execute("clans"), MessageTypes.Chat);
        // Frees Robin to found a clan of his own in LiveInAClan.
        Ask(() => Game.LeaveClan(), RefreshSocial);
    }

    /// <summary>
    /// Robin acts through the client and Kim through her own connection, whose effects are seen in
    /// what Robin's client hears. Each step sets up a later one: a card is requested before it is
    /// donated, and a pass is bought before its gift is claimed.
    /// </summary>
    private void LiveInAClan(Friend friend, GuidMessage kim)
    {
        Ask(() => Game.CreateClan(new ClanData { Name = "Otters" }), FullChat);
        // Makes Kim's join a request that shows up in the chat, for Robin to deny once and then
        // accept.
        Ask(() => Game.EditClan(new ClanData { AccessType = ClanData.Types.AccessTypes.InviteOnly }), RefreshClan);
        var join = new ClanServiceMessage { Type = ClanMessageTypes.RequestJoin, ClanId = Game.ClanData!.ClanId };
        Ask(() => friend.Say(join), MessageTypes.Chat);
        Ask(() => Game.DenyJoinClan(kim), ResponseJoinRequest);
        Ask(() => friend.Say(join), MessageTypes.Chat);
        Ask(() => Game.AcceptJoinClan(kim), ResponseJoinRequest, RefreshClan);

        var card = Game.ProfileData.Cards.Keys.First();
        Ask(() => Game.ClanRequestCard(card), MessageTypes.Chat);
        Ask(() => friend.Say(new() { Type = ClanMessageTypes.CardDonation, TargetMember = Game.PlayerData.PlayerId, CardDonation = new() { CardType = card } }), MessageTypes.ClanDonation, DonationReceived);
        var before = Game.ClanData;
        // Asking for the profile of one's own clan replaces ClanData. The tuple holds plain
        // numbers, so it still has the counts from before, and the check for more than zero keeps
        // the comparison from passing on two empty counts.
        var given = Given();
        Ask(() => Game.ShowClanProfile(before.ClanId), ShowClanProfile, RefreshClan);
        Assert.NotSame(before, Game.ClanData);
        Assert.True(given.Clan > 0);
        Assert.Equal(given, Given());
        Ask(() => friend.Say(new() { Type = ClanMessageTypes.CardRequest, CardRequest = new() { CardType = card } }), MessageTypes.Chat);
        Ask(() => Game.ClanDonateCard(kim, card), MessageTypes.ClanDonation, UpdateData);
        // A purchase is no clan message and so goes through Send. The clan hears of it in the
        // chat, and Robin can then take his gift.
        Ask(() => friend.Send(new() { Type = DataMessageTypes.BuyItem, BuyItem = new() { Id = Find(ContentTypes.SeasonPass).Type } }), MessageTypes.Chat);
        Ask(() => Game.ClaimClanSeasonPassReward(kim), ClanGiftTaken, UpdateData);

        Ask(() => Game.RequestFriendlyMatch(), OnFriendlyMatchRequest);
        Ask(() => Game.CancelRequestFriendlyMatch(), OnFriendlyMatchRequest);
        Ask(() => Game.ResponseFriendlyMatch(kim, ResponseTypes.Accept), OnFriendlyMatchResult);
        Ask(() => Game.SendClanBroadcastMessage("News", "There are none."), OnReciveClanBroadcastMessange, OnReceiveInboxMessange);
        var news = services.Payload<InboxMessage>(OnReceiveInboxMessange);
        // Waits for nothing, so the method doesn't count as answered and has to be on the
        // unanswered list.
        Ask(() => Game.DeleteInbox(news));

        Ask(() => Game.ClanPromoteMemeber(kim), RefreshClan);
        Ask(() => Game.ClanDemoteMember(kim), RefreshClan);
        Ask(() => Game.ClanExpellMember(kim, "sorry"), ClanPlayerLeft);
        Ask(() => Game.ClanInviteMember(kim, "come back"), ClanLetterSent);
        Ask(() => Game.SendChat(new Chat { Text = "Where is she?" }), MessageTypes.Chat);
        // The same message that only made a request before now lets Kim in at once, because she
        // holds an invitation.
        Ask(() => friend.Say(join), RefreshClan);
        Ask(() => Game.ClanPromoteMemeber(kim), RefreshClan);
        Ask(() => Game.ClanPromoteMemeber(kim), RefreshClan);
        Ask(() => Game.ClanPromoteMemeber(kim), PlayerUpdatedClanMemberType);
        Ask(() => Game.LeaveClan(), RefreshSocial);

        (int Clan, int Member) Given() => (Game.ClanData!.WeekDonations, Game.ClanData.TryGetMemberProfile(kim, out var donor) ? donor.WeekDonations : 0);
    }

    private void SignUp(string name)
    {
        // A save without a player id makes the client ask for a sign-up at login. It overwrites
        // the player who was here before.
        GameService.SaveDataMessage(services.Folder, new PlayerData { TutorialStep = 99999 }, new ProfileData());
        Start();
        services.Until(ShowSignUp);
        Ask(() => Game.SignUp(name, teamColorType: 1, avatarType: 1), PostLoginSucceded, OfflineEventSent);
    }

    /// <summary>
    /// Replaces the running service, if there is one, and takes the new one up to the login: the
    /// connection first, then the data files, and only then Login. It returns once the login is
    /// asked for and leaves the outcome to the caller, such as a sign-up, news or a running battle.
    /// </summary>
    private void Start()
    {
        services.Platform.Preferences.Set("GooglePlaySignIn", 0);
        ServiceProvider.gameService?.Disconnect();
        ServiceProvider.Init(services.Folder, "127.0.0.1", server.Port, tutorial: null, offline: false);
        services.Until(ServicesConnected);
        Game.CheckDataFiles();
        services.Until(DataFilesLoaded);
        Game.Login();
    }

    private void SignIn(string account, params MessageTypes[] answers)
    {
        // Signing out first makes the change below a new sign-in, also when another account was
        // connected.
        if (ServiceProvider.googlePlayService.Connected)
            ServiceProvider.googlePlayService.SignOut();
        // The first value is the Google id, which finds an account only because Prepare set each
        // player's id to the name.
        services.SignIn.Account = (account, account);
        Ask(() => MessageManager.SendMessage(GoogleSignInChange, now: true), answers);
    }

    private void Buy(ContentTypes content) =>
        Ask(() => Game.BuyItem(Find(content), Game.GetTransactionId, exchangeGemPerGold: false), BuyItemResult);

    /// <summary>
    /// Looks only at the first item of each product, and throws if none has this content.
    /// </summary>
    private static Simulation.Store.StoreState.Types.StoreProductState Find(ContentTypes content) =>
        Game.StoreState.Products.Values.First(product => product.ItemStates[0].ContentType == content);

    /// <summary>
    /// Runs a request and waits for each listed answer. The request is a lambda, so the service
    /// calls in it are recorded only while it runs. With no answers listed it doesn't wait, and its
    /// methods don't count as answered.
    /// </summary>
    private void Ask(Action request, params MessageTypes[] answers)
    {
        // An older message of the same type would otherwise pass for the answer.
        services.News();
        Attentive.Asked.Clear();
        request();
        // Copied before the wait, so that calls made while messages are handled aren't taken for
        // part of the request.
        var asked = Attentive.Asked.ToArray();
        foreach (var answer in answers)
            services.Until(answer, string.Join(' ', asked.Where(static name => !name.StartsWith("get_", StringComparison.Ordinal))));
        if (answers.Length > 0)
            answered.UnionWith(asked);
    }

    private ServerProcess StartServer()
    {
        // IsCompleted is also true for a failed start, and Result then throws its exception.
        var starting = Task.Run(() => ServerProcess.StartAsync(ServerFolder));
        services.Until(() => starting.IsCompleted);
        return starting.Result;
    }

    /// <summary>Gives both players whatever takes weeks to earn.</summary>
    private void PrepareAccounts()
    {
        // Client and server let go before the vault opens the server's folder, and the vault is
        // closed again before the new server starts on it. The caller has to call Start
        // afterwards.
        Game.Disconnect();
        server.Dispose();
        using (var vault = new Vault(ServerFolder, TimeProvider.System))
        {
            // ToArray finishes the reading before the first account is written back.
            foreach (var (id, record) in vault.Database.Accounts.ReadAll().ToArray())
                vault.Database.Accounts.Write(id, Prepare(Account.Parser.ParseFrom(record)).ToByteArray());
            vault.Database.Commit();
        }

        server = StartServer();
    }

    /// <summary>
    /// Changes the account in place and returns it. It tells the two players apart by name, so it
    /// has to run before Robin is renamed.
    /// </summary>
    private static Account Prepare(Account account)
    {
        var (player, profile, season) = (account.Player, account.Profile, account.Season);
        (player.Gems, player.Gold, player.GoogleId) = (10_000, 10_000, profile.Name);
        player.Slots[0].Type = player.Slots[1].Type = 2;
        player.DailyChallengesState.DailyChallenges[0].Completed = true;
        foreach (var card in profile.Cards.Values)
            card.Amount = 100;
        profile.RatingMax = 100;

        // Robin is about to pass the last tier, Kim has new ones before her.
        season.TotalCrowns = LastTier * ConfigData.config.CrownsPerTier;
        // Both have crowns for 29 tiers. Kim's 0 unlocked ones lag behind, which is why
        // SeasonTierUnlocked is expected once the client takes over her account.
        season.Free.Unlocked = profile.Name == "Robin" ? LastTier + 1 : 0;
        return account;
    }

    /// <summary>A player who says what the test says: one process has only one client.</summary>
    private sealed class Friend : IDisposable
    {
        private readonly ClientConnection<DataMessage> connection = new(3000);

        /// <summary>
        /// Waits for the connection but not for the answer to the login. Nothing here reads what
        /// the server says to her. The identity has to come from a save made after her sign-up, as
        /// that holds her player and device ids.
        /// </summary>
        public Friend(int port, PlayerData identity)
        {
            Assert.True(Task.Run(() => connection.ConnectAsync("127.0.0.1", port, 5000)).Result);
            Send(new DataMessage { Type = DataMessageTypes.Login, PlayerData = identity });
        }

        public void Send(DataMessage message) => connection.Send(message);

        public void Say(ClanServiceMessage message) => Send(new DataMessage { Type = DataMessageTypes.Clan, ClanMessage = message });

        /// <summary>
        /// Starts closing and doesn't wait for the end of it.
        /// </summary>
        public void Dispose() => _ = connection.CloseAsync();
    }
}
