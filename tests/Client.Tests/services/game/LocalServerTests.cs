using Desktop;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using Simulation.Messages;
using static OrvClient.MessageSystem.Messages.MessageTypes;
using static Simulation.Messages.Ranking.Types;

namespace Client.Tests.Services.Game;

/// <summary>The services as the game runs them: against the local server in its own process.</summary>
public sealed class LocalServerTests : IDisposable
{
    private readonly ServiceFixture services = new();
    private readonly ServerProcess server;

    public LocalServerTests()
    {
        var starting = Task.Run(() => ServerProcess.StartAsync(Path.Combine(services.Folder, "server")));
        services.Until(() => starting.IsCompleted);
        server = starting.Result;
    }

    private static IGameService Game => ServiceProvider.gameService;

    [Fact]
    public void A_player_signs_up_asks_for_everything_and_comes_back()
    {
        GameService.SaveDataMessage(services.Folder, new PlayerData { TutorialStep = 99999 }, new ProfileData());
        Start();
        services.Until(ShowSignUp);
        Game.SignUp("Robin", teamColorType: 1, avatarType: 1);
        services.Until(PostLoginSucceded);
        services.Until(OfflineEventSent);

        Ask(() => Game.OpenChest(1), OpenChestContent);
        Ask(() => Game.GetDayCycle(), DayCycle);
        Ask(() => Game.GetRankings(RankingTypes.Players, RankingCategories.World, 0), MessageTypes.Ranking);
        Ask(() => Game.GetRankings(RankingTypes.Clans, RankingCategories.Local, 0), MessageTypes.Ranking);
        Ask(() => Game.GetSeasonWinners(), OnSeasonRanking);
        Ask(() => Game.SaveDecks(0, Game.ProfileData.Decks), SaveDecks);
        Ask(() => Game.SaveEmoteDeck([.. Game.PlayerData.EmoteDeck]));
        Ask(() => Game.ChangeProfile(Game.ProfileData.TeamColor, Game.PlayerData.InventoryAvatars[^1]), UpdateData);
        Ask(() => Game.SendChangeName("Robyn"), UpdateData);
        Ask(() => Game.SendRateUsState(OrvClient.RateUsTypes.NoRate), UpdateData);
        Ask(() => Game.ChangeTowerSkin(0), UpdateData);
        Ask(() => Game.ClaimAvailableBankGold(), UpdateData);
        Ask(() => Game.BuyItem(Game.StoreState.Products.Values.First(), Game.GetTransactionId, false), BuyItemResult);
        Ask(() => Game.GetReplay("none"), MessageTypes.Replay);
        Ask(() => Game.UnlockChest(0), UpdateData);
        Ask(() => Game.EnqueueChestSlot(0), UpdateData);
        Ask(() => Game.DiscountTimeChestSlot(0), UpdateData);
        Ask(() => Game.OpenChestSlot(0, payToOpen: true), OpenChestContent);
        Ask(() => Game.ClaimTrophyRoadReward(0, 0, -1), UpdateData);
        Ask(() => Game.ClaimSeasonReward(claimPass: false, 0, 0, -1), UpdateData);
        Ask(() => Game.ClaimSeasonReward(claimPass: true, 0, 0, -1), UpdateData);
        Ask(() => Game.RewardDeilyChallege(new DailyChallenge { Active = true, Completed = true }), DailyChallengesResponse);
        Ask(() => Game.ReclaimSeasonWinnerAward(Game.Season.SeasonNumber - 1), UpdateData);
        Ask(() => Game.DeleteInbox(new InboxMessage()));

        Ask(() => Game.SearchClans(new ClanSearch()), MessageTypes.ClanSearch);
        var clan = services.Payload<ClanSearch>(MessageTypes.ClanSearch).ResultClans.First(found => found.AccessType == ClanData.Types.AccessTypes.Public);
        Ask(() => Game.ShowClanProfile(clan.ClanId), ShowClanProfile);
        Ask(() => Game.RequestJoinClan(clan.ClanId, "hello"), FullChat);
        var member = Game.ClanData!.Members.First(member => !member.Profile.PlayerId.Equals(Game.PlayerData.PlayerId)).Profile;
        Ask(() => Game.SendChat(new Chat { Text = "hello" }), MessageTypes.Chat);
        Ask(() => Game.ShowPlayerProfile(member.PlayerId), ShowPlayerProfile);
        Ask(() => Game.ClanRequestCard(Game.ProfileData.Cards.Keys.First()));
        Ask(() => Game.ClanDonateCard(member.PlayerId, Game.ProfileData.Cards.Values.First(card => card.Amount > 0).Type), ShowError);
        Ask(() => Game.ClanPromoteMemeber(member.PlayerId), ShowError);
        Ask(() => Game.ClanDemoteMember(member.PlayerId), ShowError);
        Ask(() => Game.ClanExpellMember(member.PlayerId, "sorry"), ShowError);
        Ask(() => Game.ClanInviteMember(member.PlayerId, "come"), ShowError);
        Ask(() => Game.AcceptJoinClan(member.PlayerId), ShowError);
        Ask(() => Game.DenyJoinClan(member.PlayerId), ShowError);
        Ask(() => Game.EditClan(Game.ClanData!), ShowError);
        Ask(() => Game.SendClanBroadcastMessage("news", "none"), ShowError);
        Ask(() => Game.ClaimClanSeasonPassReward(member.PlayerId));
        Ask(() => Game.ResponseFriendlyMatch(member.PlayerId, FriendlyMatchResponse.Types.ResponseTypes.Accept));
        Ask(() => Game.RequestFriendlyMatch(), OnFriendlyMatchRequest);
        Ask(() => Game.CancelRequestFriendlyMatch(), OnFriendlyMatchRequest);
        Ask(() => server.Execute("clans"), MessageTypes.Chat);
        Ask(() => server.Execute("season"), SeasonReset);
        Ask(() => Game.LeaveClan(), RefreshSocial);
        Ask(() => Game.CreateClan(new ClanData { Name = "Otters" }));
        services.Time.Advance(TimeSpan.FromSeconds(10));
        Ask(() => Game.GetDayCycle(), DayCycle);

        // Refusals are logged; a message that nobody expects would be too.
        Assert.All(services.Errors, error => Assert.Matches(@"^\[ValidateClanMessage\]|^Error reclamando", error));
        services.Errors.Clear();
        var (name, gold) = (Game.ProfileData.Name, Game.PlayerData.Gold);
        Game.Disconnect();
        services.Heard.Clear();
        Start();
        services.Until(PostLoginSucceded);
        Assert.Equal((name, gold), (Game.ProfileData.Name, Game.PlayerData.Gold));
        Assert.Empty(services.Errors);
    }

    [Fact]
    public void A_battle_is_found_joined_and_found_again()
    {
        GameService.SaveDataMessage(services.Folder, new PlayerData { TutorialStep = 99999 }, new ProfileData());
        Start();
        services.Until(ShowSignUp);
        Game.SignUp("Robin", teamColorType: 1, avatarType: 1);
        services.Until(PostLoginSucceded);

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
    }

    public void Dispose()
    {
        server.Dispose();
        services.Dispose();
    }

    private void Start()
    {
        services.Platform.Preferences.Set("GooglePlaySignIn", 0);
        ServiceProvider.Init(services.Folder, "127.0.0.1", server.Port, tutorial: null, offline: false);
        services.Until(ServicesConnected);
        Game.CheckDataFiles();
        services.Until(DataFilesLoaded);
        Game.Login();
    }

    private void Ask(Action request, params MessageTypes[] answers)
    {
        services.News();
        request();
        foreach (var answer in answers)
            services.Until(answer);
    }
}
