using System.Net;
using Engine;
using Language;
using Networking;
using OrvClient;
using OrvClient.Battles;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;

namespace Play.Tests;

/// <summary>From the wish to fight to the battle's scene, and what waits after a login.</summary>
public sealed class BattleRoadTests : IDisposable
{
    private readonly GameFixture game = new();
    private readonly List<(MessageTypes Type, int Value)> heard = [];

    public BattleRoadTests()
    {
        game.SignUp("Willow");
        game.Execute("alone");
        game.Execute("idle");
    }

    private TestHost Host => game.Host;

    [Fact]
    public void A_found_match_opens_the_battle_with_all_its_pictures()
    {
        Host.Tap("Battle");
        Host.Until(() => game.State == MenuStates.None);

        var config = ServiceProvider.battleService.BattleMessage.BattleConfig;
        Assert.Equal(2, config.PlayerInfos.Count);
        ConfigExtraData.TryGetUnit((int)UnitTypes.Mage_Tower, out var tower);
        Assert.NotNull(tower!.unitSkins[0].ruin);
        foreach (var card in config.PlayerInfos.SelectMany(static player => player.Deck))
        {
            Assert.True(ConfigExtraData.TryGetCard(card.Type, out var record));
            foreach (var unit in record.unitsSpawned)
                Assert.True(ConfigExtraData.TryGetUnit(unit, out var found) && found.unitSkins.ContainsKey(0));
        }

        Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu());
        Host.Until(() => game.State != MenuStates.None);
        Host.Seconds(1);
        Assert.Empty(tower.unitSkins);
    }

    [Fact]
    public void A_second_finger_counts_in_a_battle_only()
    {
        Assert.Equal(1, Fingers());
        Host.Tap("Battle");
        Host.Until(() => game.State == MenuStates.None);
        Host.Until(() => Host.Stage.Roots.Any(static root => root is BattleManager));
        Assert.Equal(2, Fingers());

        Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu());
        Host.Until(() => game.State != MenuStates.None);
        Assert.Equal(1, Fingers());

        int Fingers()
        {
            Host.Press(new(4, 600), finger: 1);
            Host.Press(new(716, 600), finger: 2);
            var count = Host.Stage.Pointers.Touches.Count;
            Host.Release(new(4, 600), finger: 1);
            Host.Release(new(716, 600), finger: 2);
            return count;
        }
    }

    [Fact]
    public void A_running_battle_goes_on_after_a_restart()
    {
        Host.Tap("Battle");
        Host.Until(() => game.State == MenuStates.None);

        game.Reopen();
        Host.Until(() => game.State != MenuStates.None);
        Host.Until(() => game.State == MenuStates.None);

        Assert.Equal(2, ServiceProvider.battleService.BattleMessage.BattleConfig.PlayerInfos.Count);
    }

    [Fact]
    public void Who_leaves_a_battle_stands_at_home_and_comes_back_by_the_battle_button()
    {
        Host.Tap("Battle");
        Host.Until(() => game.Seen<BattleManager>() > 0);
        var seeds = ServiceProvider.battleService.BattleMessage.BattleConfig.PlayerInfos.Select(static info => info.DeckSeed).ToArray();

        game.LeaveBattle();
        Host.Seconds(1);
        Assert.Equal(MenuStates.Battle, game.State);

        // A battle that can't be reached keeps nobody from home either.
        Menu.Instance.StartBattle(new MatchResponse { IpAdress = "127.0.0.1", Port = 1 });
        MessageManager.SendMessage(MessageTypes.CannotConnectToServer);
        game.UntilSeen<CanvasNotConnected>();
        var menu = Menu.Instance;
        Host.Tap("Try again");
        Host.Until(() => menu != Menu.Instance && game.IsHome);

        // It says how long there is still something to come back to.
        Host.Tap(Host.Find<Label>(static label => label.Text.StartsWith("Back to battle<br>", StringComparison.Ordinal)));
        Host.Until(() => game.Seen<BattleManager>() > 0);
        Assert.Equal(seeds, ServiceProvider.battleService.BattleMessage.BattleConfig.PlayerInfos.Select(static info => info.DeckSeed));
    }

    [Fact]
    public void A_replay_that_the_server_no_longer_has_closes_no_window()
    {
        MessageManager.SendMessage(MessageTypes.ShowCanvasSettings, now: true);
        var window = Window.Current;
        ServiceProvider.gameService.GetReplay($"{Guid.NewGuid()}");

        Host.Until(() => Host.Stage.Roots.Any(static root => root.Find<LanguageUpdater>(static text => text.Word == Words.ReplayGone) != null));
        Assert.NotNull(window);
        Assert.Same(window, Window.Current);
    }

    [Fact]
    public void Who_comes_home_without_having_seen_the_end_finds_it_in_the_log()
    {
        Host.Tap("Battle");
        Host.Until(() => game.Seen<BattleManager>() > 0);

        game.Execute("draw");

        game.UntilSeen<CanvasBattleLog>();
        Assert.Single(ServiceProvider.gameService.MatchResults.Results);
    }

    [Fact]
    public void A_battle_that_is_still_awaited_is_left_with_its_menu()
    {
        using var listener = new ConnectionListener<BattleMessage>(IPAddress.Loopback, 0);
        var joining = Task.Run(async () =>
        {
            var player = await listener.AcceptAsync();
            Assert.True(await player.OpenAsync());
            return player;
        });
        Menu.Instance.StartBattle(new MatchResponse { IpAdress = "127.0.0.1", Port = listener.Port });
        Host.Until(() => joining.IsCompleted && joining.Result.ReceivedMessages.TryRead(out _));

        MessageManager.SendMessage(MessageTypes.Reload);

        Host.Until(() => joining.Result.ReceivedMessages.Completion.IsCompleted);
    }

    [Fact]
    public void A_battle_that_is_given_up_while_it_loads_leaves_its_seat_to_the_next()
    {
        var isLoading = false;
        MessageManager.AttachListener(MessageTypes.LoadingBattle, _ => isLoading = true);
        Host.Tap("Battle");
        Host.Until(() => isLoading);
        var first = ServiceProvider.battleService;

        MessageManager.SendMessage(MessageTypes.Reload);

        Host.Until(() => game.Seen<BattleManager>() > 0 && ServiceProvider.battleService != first);
        Assert.Equal((false, true), (first.HasConnection, ServiceProvider.battleService.HasConnection));
    }

    [Fact]
    public void The_gold_of_a_battle_flies_home_once()
    {
        game.Execute("give Willow gold 20");
        Host.Until(() => ServiceProvider.gameService.PlayerData.Gold > ServiceProvider.userHistory.GetAmountGold());
        var flights = new List<MenuStates>();
        MessageManager.AttachListener(MessageTypes.ShowTranslateEffect, _ => flights.Add(game.State));
        // The home before the battle knows nothing of it.
        Menu.Instance.WhenDestroyed(static () => Singleton.Instance.Homecoming = new(Trophies: 0, Gold: 20, ChestSlot: -1));

        MessageManager.SendMessage(MessageTypes.Reload);

        Host.Until(() => Singleton.Instance.Homecoming != null);
        Host.Until(() => Singleton.Instance.Homecoming == null);
        // Not behind the loading screen.
        Assert.Equal([MenuStates.Battle], flights);
    }

    [Fact]
    public void A_new_season_breaks_into_no_search_and_no_battle()
    {
        Listen(MessageTypes.Reload);
        EndSeason();

        Host.Tap("Battle");
        game.UntilBattle();

        Assert.Empty(heard);
    }

    [Fact]
    public void A_new_season_counts_no_gold_in_again()
    {
        var menu = Menu.Instance;
        GetGold();
        Listen(MessageTypes.ShowTranslateEffect);

        EndSeason();
        Host.Until(() => menu != Menu.Instance && game.IsHome);

        Assert.Empty(heard);
    }

    [Fact]
    public void A_new_season_leaves_the_player_in_his_section()
    {
        var menu = Menu.Instance;
        menu.ChangeState(MenuStates.Social);

        EndSeason();
        Host.Until(() => menu != Menu.Instance && game.State == MenuStates.Social);
    }

    [Fact]
    public void Whoever_changes_the_account_takes_no_history_along()
    {
        var menu = Menu.Instance;
        GetGold();

        ServiceProvider.gameService.ChangeAccount(new PlayerData { PlayerId = Guid.NewGuid() }, new ProfileData());
        Host.Until(() => menu != Menu.Instance);

        Assert.Equal(0, ServiceProvider.userHistory.GetAmountGold());
    }

    [Fact]
    public void Without_a_card_in_the_deck_the_player_is_led_to_the_cards()
    {
        // Through the service, so that a state which the server is just sending doesn't bring the cards back.
        ServiceProvider.gameService.SaveDecks(0, [new Deck { Cards = { new int[Const.DECK_SIZE] } }]);

        Host.Tap("Battle");

        Assert.Equal(MenuStates.Cards, game.State);
    }

    [Theory]
    [InlineData(9, MenuStates.Social)]
    [InlineData(11, MenuStates.Battle)]
    public void The_last_section_is_open_again_within_ten_minutes(int minutes, MenuStates expected)
    {
        game.Platform.Preferences.Set("lastMenuStates", (int)MenuStates.Social);
        game.Platform.Preferences.Set("lastDateMenuStateChange", (int)Const.DateTimeToSeconds(ServiceProvider.gameService.Date.AddMinutes(-minutes)));
        MessageManager.SendMessage(MessageTypes.Reload);
        var menu = Menu.Instance;
        Host.Until(() => menu != Menu.Instance && game.State is not (MenuStates.None or MenuStates.Loading));

        Assert.Equal((expected, false), (game.State, game.Platform.Preferences.Has("lastMenuStates")));
    }

    [Fact]
    public void New_goals_come_before_new_rewards()
    {
        Listen(MessageTypes.ArenaLevelUp, MessageTypes.ShowGoalLevelUp, MessageTypes.ShowTrophyRoad, MessageTypes.ShowCanvasVelkinPass);
        var profile = ServiceProvider.gameService.ProfileData;
        (profile.ArenaLevel, profile.Rating) = (4, 0);
        game.Platform.Preferences.Set("CurrentGoal", 3);
        ServiceProvider.gameService.PlayerData.AvailableBankGold = 5;
        Tell(MessageTypes.OfflineEventSent);
        Assert.Equal([(MessageTypes.ArenaLevelUp, 4), (MessageTypes.ShowGoalLevelUp, 4), (MessageTypes.ShowCanvasVelkinPass, 0)], heard);

        heard.Clear();
        game.Platform.Preferences.Set("CurrentGoal", 4);
        ServiceProvider.gameService.PlayerData.AvailableBankGold = 0;
        // A reward that waits opens the road, once; one that is still ahead doesn't.
        ServiceProvider.gameService.PlayerData.TrophyRoadState.LastReward = 2;
        Tell(MessageTypes.OfflineEventSent);
        profile.Rating = 200;
        // It counts once it is seen.
        Window.CloseAll();
        Window.CleanHistory();
        Tell(MessageTypes.OfflineEventSent);
        Tell(MessageTypes.OfflineEventSent);
        Assert.Equal([(MessageTypes.ShowTrophyRoad, 0)], heard);
    }

    [Fact]
    public void News_wait_until_the_winnings_have_landed_at_home()
    {
        game.Execute("give Willow trophies 40");
        Menu.Instance.WhenDestroyed(static () => Singleton.Instance.Homecoming = new(Trophies: 40, Gold: 0, ChestSlot: -1));

        MessageManager.SendMessage(MessageTypes.Reload);

        Host.Until(() => Singleton.Instance.Homecoming != null);
        Host.Until(() => Window.Current != null);
        Assert.Null(Singleton.Instance.Homecoming);
    }

    public void Dispose() => game.Dispose();

    private static void Tell(MessageTypes type) => MessageManager.SendMessage(type, now: true);

    private void GetGold()
    {
        var gold = ServiceProvider.gameService.PlayerData.Gold;
        game.Execute("give Willow gold 20");
        Host.Until(() => ServiceProvider.gameService.PlayerData.Gold > gold);
        Host.Seconds(0.5f);
        game.UntilAnswered();
    }

    /// <summary>Below the leagues, no window tells it.</summary>
    private void EndSeason()
    {
        game.Execute("season");
        Host.Until(static () => SeasonTurn.HasBegun);
    }

    private void Listen(params MessageTypes[] types)
    {
        foreach (var type in types)
            MessageManager.AttachListener(type, message => heard.Add((type, (message as IntMessage)?.value ?? 0)));
    }
}
