using Engine;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Messages;

namespace Play.Tests;

public sealed class GameTests : IDisposable
{
    private readonly GameFixture game = new();

    private TestHost Host => game.Host;

    [Fact]
    public void A_new_player_signs_up_and_comes_back()
    {
        game.UntilSeen<CanvasSignUp>();
        game.HearGuide();
        var button = (BlockButton)Host.Find("Let's go!").Parent!.Parent!.Parent!;
        Host.Tap(Host.Find<RTLInput>());
        Host.Type(" Wi ");
        Assert.False(button.Interactable);
        Host.Type("l");
        Assert.True(button.Interactable);
        Host.Type("low the 23rd of her name");
        Host.Key(Keys.Enter);
        Host.Until(() => game.IsHome);
        Host.Seconds(0.5f);
        Assert.Equal("Wi llow the 23", ServiceProvider.gameService.ProfileData.Name);
        Assert.Equal((0, 0), (game.Seen<LoaderSceneManager>(), game.Seen<CanvasSignUp>()));

        game.Reopen();
        Host.Until(() => game.IsHome);
        Assert.Equal("Wi llow the 23", Host.Find<TextPlayerName>().Text);
    }

    [Fact]
    public void Who_minimises_the_window_while_the_game_loads_is_reminded_too()
    {
        game.SignUp("Willow");
        game.Reopen();

        Host.Stage.Pause(true);
        Host.Until(() => game.IsHome);
        var reminders = (LocalReminders)game.Platform.Reminders;
        Host.Until(reminders.Scheduled.Any, seconds: 5);

        Host.Stage.Pause(false);
        Assert.Empty(reminders.Scheduled);
    }

    [Fact]
    public void An_invitation_and_an_account_need_no_other_machine()
    {
        game.SignUp("Willow");
        Ranking? ranking = null;
        ProfileData? friend = null;
        MessageManager.AttachListener(MessageTypes.Ranking, message => ranking = (Ranking)message!);
        MessageManager.AttachListener(MessageTypes.ShowPlayerProfile, message => friend = (ProfileData)message!);
        ServiceProvider.gameService.GetRankings(Ranking.Types.RankingTypes.Players, Ranking.Types.RankingCategories.World, 0);
        Host.Until(() => ranking != null);
        ServiceProvider.gameService.ShowPlayerProfile(ranking!.Results.Players[0].PlayerId);
        Host.Until(() => friend != null);
        Window.CloseAll();

        ((LocalLinks)game.Platform.Links).Open($"http://127.0.0.1/invitation?invitedBy={friend!.ShortId}");
        var gems = ServiceProvider.gameService.PlayerData.Gems;
        MessageManager.SendMessage(MessageTypes.GoogleSignInChange, now: true);
        Host.Seconds(1);
        Host.Tap(Host.Find<CanvasHouseSignIn>().Find<InputField>()!);
        Host.Type("Oak");
        Host.Key(Keys.Enter);
        Host.Type("acorn pudding");
        Host.Tap(Host.Find<CanvasHouseSignIn>().Find<BlockButton>()!);
        Host.Until(() => ServiceProvider.gameService.PlayerData.Gems == gems + ConfigData.config.ReferredReward);

        game.Platform.Preferences.Save();
        game.Reopen();
        Host.Until(() => game.IsHome);
        Assert.Equal((true, "Oak"), (ServiceProvider.googlePlayService.Connected, ServiceProvider.googlePlayService.UserName));
    }

    [Fact]
    public void Sections_follow_fingers_and_buttons()
    {
        game.SignUp("Willow");
        Host.Seconds(1);

        // A menu that is open goes with its section.
        var menu = Menu.Instance.Find<PanelExtraContent>()!;
        menu.ShowPopUp();
        Host.Drag(500, 640, 200, 640);
        Host.Seconds(1.5f);
        Assert.Equal((MenuStates.Social, false), (game.State, menu.Active));
        Host.Tap(Host.Find<ButtonSection>());
        Host.Seconds(1.5f);
        Assert.Equal(MenuStates.Store, game.State);
        Assert.Equal(0, Host.Find<CanvasStore>().Corners.LowerLeft.X, 1);

        // Only whoever is there already means more than the section.
        var home = Host.Find<CanvasBottomMenu>().Children.OfType<ButtonSection>().ElementAt(2);
        for (var i = 0; i < 3; i++)
            Host.Tap(home);
        Host.Seconds(1.5f);
        Assert.Equal((MenuStates.Battle, 0), (game.State, game.Seen<CanvasTrophyRoad>()));
        Host.Tap(home);
        Host.Seconds(1);
        Assert.Equal(1, game.Seen<CanvasTrophyRoad>());
        Host.Key(Keys.Escape);
        Host.Tap(Host.Find<ButtonSection>());
        Host.Seconds(1.5f);

        MessageManager.SendMessage(MessageTypes.OnMenuBlockStateChange, BoolMessage.trueMessage, now: true);
        Host.Drag(500, 640, 200, 640);
        Host.Seconds(1);
        Menu.Instance.ChangeState(MenuStates.Battle);
        Assert.Equal(MenuStates.Store, game.State);
    }

    [Fact]
    public void A_section_shows_nothing_of_its_neighbours()
    {
        game.SignUp("Willow");
        // Pictures are baked when they are first seen.
        Host.Picture(0.5f).Dispose();
        Menu.Instance.ChangeState(MenuStates.Cards);
        Host.Seconds(1.5f);

        using var before = Host.Picture(0.5f);
        Host.Find<CanvasBattle>().Visible = false;
        using var after = Host.Picture(0.5f);

        Assert.Equal(before.PeekPixels().GetPixelSpan(), after.PeekPixels().GetPixelSpan());
    }

    [Fact]
    public void Nothing_black_shines_through_between_two_sections()
    {
        game.SignUp("Willow");
        Menu.Instance.ChangeState(MenuStates.Cards);
        Host.Seconds(1.5f);
        Host.Press(new(200, 640));
        Host.Move(new(220, 640));
        for (var x = 520; x < 524; x++)
        {
            Host.Move(new(x, 640));
            using var picture = Host.Picture(0.75f);
            using var pixels = picture.PeekPixels();
            var seam = (int)(Host.Find<CanvasDecks>().Corners.LowerLeft.X * 0.75f);
            Assert.All(Enumerable.Range(seam - 4, 9), x => Assert.InRange(pixels.GetPixelColor(x, 300).Green, 110, 255));
        }
    }

    [Fact]
    public void A_lost_server_is_told_once_and_found_again()
    {
        game.SignUp("Willow");
        var menu = Menu.Instance;

        game.StopServer();
        game.UntilSeen<CanvasNotConnected>();
        MessageManager.SendMessage(MessageTypes.CannotConnectToServer);
        Host.Seconds(0.5f);
        Assert.Equal(1, game.Seen<CanvasNotConnected>());

        Host.Tap("Try again");
        Host.Until(() => game.Seen<CanvasNotConnected>() == 1 && Menu.Instance != menu);

        game.RestartServer();
        Host.Seconds(0.5f);
        Host.Tap("Try again");
        Host.Until(() => game.IsHome);
        Host.Seconds(0.5f);
        Assert.Equal((0, 0), (game.Seen<CanvasNotConnected>(), game.Seen<LoaderSceneManager>()));
    }

    [Fact]
    public void Whoever_asks_twice_for_the_menu_gets_one()
    {
        game.SignUp("Willow");
        var old = Menu.Instance;

        MessageManager.SendMessage(MessageTypes.Reload);
        MessageManager.SendMessage(MessageTypes.Reload);
        Host.Frames();
        // The old scene is ready a little late.
        Singleton.Instance.LoaderSceneManager.LoadFinish();
        Host.Until(() => Menu.Instance != old);
        Assert.True(Singleton.Instance.LoaderSceneManager.Touchable);
        var menu = Menu.Instance;
        Host.Until(() => game.IsHome);
        Host.Seconds(1);

        Assert.Same(menu, Menu.Instance);
        Assert.Equal(1, game.Seen<Menu>());
    }

    [Fact]
    public void Maintenance_and_new_versions_are_told_over_the_loading_screen()
    {
        game.SignUp("Willow");

        game.Execute("maintenance 4800");
        game.Reopen();
        game.UntilSeen<CanvasServerMaintenance>();
        Host.Seconds(0.5f);
        Assert.StartsWith("1h", Host.Find<Label>(static label => label.Text.EndsWith('m')).Text, StringComparison.Ordinal);
        Assert.Equal(1, game.Seen<LoaderSceneManager>());

        game.Execute("maintenance 0");
        game.Execute("version 62");
        Host.Tap("Try again");
        game.UntilSeen<PopUpIncorrectVersion>();
        Assert.Equal(0, game.Seen<CanvasServerMaintenance>());
    }

    [Fact]
    public void Escape_asks_whether_the_player_wants_to_go()
    {
        game.SignUp("Willow");

        Host.Key(Keys.Escape);
        Host.Seconds(0.5f);
        Host.Tap("No");
        Assert.Equal((0, false), (game.Seen<CanvasExit>(), Host.Stage.HasQuit));

        Host.Key(Keys.Escape);
        Host.Seconds(0.5f);
        Host.Tap("Yes");
        Assert.True(Host.Stage.HasQuit);
    }

    [Fact]
    public void A_search_is_cancelled_once_and_leads_back_home()
    {
        game.SignUp("Willow");
        var cancels = 0;
        MessageManager.AttachListener(MessageTypes.MatchRequestCancel, _ => cancels++);

        Host.Tap("Battle");
        Assert.Equal(1, game.Seen<CanvasWaitingBattle>());
        Host.Key(Keys.Escape);
        Host.Key(Keys.Escape);
        Host.Until(() => game.IsHome);

        Assert.Equal((1, 0), (cancels, game.Seen<CanvasWaitingBattle>()));
    }

    public void Dispose() => game.Dispose();
}
