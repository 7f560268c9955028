using System.Collections;
using Client.Tests.UI;
using Engine;
using Google.Protobuf;
using OrvClient;
using OrvClient.Data;
using OrvClient.MessageSystem.Messages;
using OrvClient.Notifications;
using OrvClient.Services;
using OrvClient.Services.Battle;
using OrvClient.Services.Game;
using OrvClient.UI;
using OrvClient.UI.Chest;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Seasons;

namespace Client.Tests.App;

/// <summary>How the menu begins, and what becomes of news that come when the player has gone on.</summary>
public sealed class MenuTests : IDisposable
{
    private readonly Opened screen = Opened.With(static () => new Node());
    private readonly Menu menu = new();

    public MenuTests()
    {
        Singleton.Instance.EnvironmentManager.SetEnvironment("Production");
        screen.Host.Stage.Add(menu);
        screen.Host.Frames();
        // The menu has looked for a server of its own.
        ServiceProvider.gameService.Disconnect();
        ServiceProvider.gameService = screen.Game.Service;
    }

    [Theory]
    [InlineData("searching")]
    [InlineData("arranging one among friends")]
    [InlineData("called to one")]
    [InlineData("loading")]
    [InlineData("on the way back")]
    public void A_late_replay_takes_nobody_out_of_a_battle(string moment)
    {
        screen.Game.PlayerData.Match = moment == "on the way back" ? new() : null;
        screen.Send(MessageTypes.LoginSucceeded);
        switch (moment)
        {
            case "searching": menu.FindBattle(MatchTypes.Normal); break;
            case "arranging one among friends": screen.Send(MessageTypes.OnMenuBlockStateChange, BoolMessage.trueMessage); break;
            case "called to one": screen.Send(MessageTypes.MatchResponse, new MatchResponse()); break;
            case "loading": Singleton.Instance.LoaderSceneManager.LoadScene(new Endless()); break;
        }

        var battle = new BattleMessage { BattleConfig = new() { PlayerInfos = { new PlayerInfo(), new PlayerInfo() } } };
        screen.Send(MessageTypes.Replay, new DataMessage { Replay = new() { BattleMessage = battle.ToByteString() } });

        Assert.DoesNotContain("GetReplayService", screen.Asked);
        // There, "Watch" can still be pressed, and is answered.
        Assert.Equal(moment == "arranging one among friends", menu.Find<FloatingText>() != null);
    }

    [Fact]
    public void News_from_the_last_battle_dont_cover_the_way_into_the_next()
    {
        Singleton.Instance.Homecoming = new(Trophies: 0, Gold: 0, ChestSlot: -1);
        Singleton.Instance.LoaderSceneManager.LoadScene(new Endless());
        screen.Send(MessageTypes.LoginSucceeded);
        menu.ChangeState(MenuStates.Social);
        Singleton.Instance.LoaderSceneManager.LoadScene(new Endless());
        screen.Host.Seconds(2);

        Assert.False(new CanvasExit().Show(exclusive: true));
    }

    [Theory]
    [InlineData(typeof(ButtonTrophyRoad), typeof(CanvasTrophyRoad))]
    [InlineData(typeof(ButtonVelkinPass), typeof(CanvasVelkinPass))]
    [InlineData(typeof(FloatingIsland), typeof(CanvasTrophyRoad))]
    public void Who_presses_at_home_doesnt_wait_for_the_winnings_of_the_last_battle(Type button, Type window)
    {
        Singleton.Instance.Homecoming = new(Trophies: 28, Gold: 40, ChestSlot: -1);
        Window.HoldBack();
        screen.Send(MessageTypes.LoginSucceeded);

        screen.Host.Tap(screen.Host.Find<Node>(node => node.GetType() == button));

        Assert.IsType(window, Window.Current);
    }

    [Fact]
    public void What_the_last_battle_server_has_said_doesnt_disturb_the_next_battle()
    {
        screen.Send(MessageTypes.LoginSucceeded);
        menu.FindBattle(MatchTypes.Normal);
        screen.Send(MessageTypes.MatchResponse, new MatchResponse());
        ServiceProvider.battleService = new NetworkBattleService(new MatchResponse { IpAdress = "127.0.0.1", Port = 1 }, default);

        screen.Send(MessageTypes.BattleConfig);

        Assert.Equal(MenuStates.Waiting, menu.CurrentState);
        ServiceProvider.battleService.Disconnect();
    }

    [Theory]
    [InlineData(FriendlyMatchResult.Types.ResultTypes.Accepted, MenuStates.Social)]
    [InlineData(FriendlyMatchResult.Types.ResultTypes.Failed, MenuStates.Battle)]
    public void Only_a_battle_among_friends_leads_back_to_them(FriendlyMatchResult.Types.ResultTypes result, MenuStates expected)
    {
        screen.Send(MessageTypes.LoginSucceeded);
        menu.ChangeState(MenuStates.Social);
        screen.Send(MessageTypes.OnFriendlyMatchResult, new FriendlyMatchResult { ResultType = result });
        menu.ChangeState(MenuStates.Battle);

        screen.Send(MessageTypes.LoginSucceeded);

        Assert.Equal(expected, menu.CurrentState);
    }

    [Fact]
    public void A_search_can_still_be_given_up_when_the_season_pass_arrives()
    {
        screen.Send(MessageTypes.LoginSucceeded);
        menu.FindBattle(MatchTypes.Normal);
        screen.Game.ProfileData.PassSeasonNumber = SeasonData.Current.SeasonNumber;
        screen.Send(MessageTypes.UpdateData);

        screen.Host.Tap("Cancel");

        Assert.Contains("MatchRequestCancel", screen.Asked);
    }

    [Fact]
    public void A_chest_is_opened_to_its_end_when_the_season_pass_arrives()
    {
        screen.Send(MessageTypes.LoginSucceeded);
        screen.Send(MessageTypes.ShowOpenChest, new IntMessage { value = (int)ChestTypes.Silver });
        screen.Game.ProfileData.PassSeasonNumber = SeasonData.Current.SeasonNumber;
        screen.Send(MessageTypes.UpdateData);

        Assert.IsType<ChestAnimController>(Window.Current);
    }

    [Theory]
    [InlineData("data.bin")]
    [InlineData("cache.bin")]
    public void A_file_that_another_program_holds_is_waited_for(string name)
    {
        menu.Destroy();
        var folder = Singleton.Instance.EnvironmentManager.DataPath;
        var player = Guid.NewGuid();
        GameService.SaveDataMessage(folder, new PlayerData { PlayerId = player }, new ProfileData());
        UserHistory.Save(folder, new ClientData { LastClanMessageTime = 5 });
        (ServiceProvider.gameService, ServiceProvider.userHistory) = (null!, null!);
        using (File.Open(folder + name, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        using (File.Open($"{folder}{name}.bak", FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            screen.Host.Stage.Add(new Menu());
            screen.Host.Seconds(1);
            Assert.Null(ServiceProvider.gameService);
        }

        screen.Host.Tap("Try again");
        screen.Host.Until(static () => ServiceProvider.gameService != null);
        Assert.Equal($"{player}", ((LocalAnalytics)ServiceProvider.host.Platform.Analytics).User);
        Assert.Equal(5u, ServiceProvider.userHistory.lastClanMessageDateTime);
    }

    public void Dispose() => screen.Dispose();

    private sealed class Endless : ILoaderScene
    {
        public float Percent => 0;
        public bool Finished => false;

        public IEnumerator LoadSceneCoroutine()
        {
            yield return null;
        }
    }
}
