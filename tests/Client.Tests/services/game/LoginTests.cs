/*
 * Checks the client's login against a scripted server: what it sends, what it announces and what
 * it keeps on disk for returning, new, unknown and invited players. Player brings the client to a
 * chosen point of the start. From there each test reads requests with Server.Next or Request,
 * sends a reply and waits for the message that should follow. Requests are read in order, so one
 * that a test doesn't care about must still be taken before the next can be checked. Services.News
 * returns what was heard since its last call and forgets it, which is why it's also called just to
 * start afresh.
 */
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.Services.Game;
using Simulation.Messages;
using static OrvClient.MessageSystem.Messages.MessageTypes;
using static Simulation.Messages.DataMessage.Types;

namespace Client.Tests.Services.Game;

public sealed class LoginTests : IDisposable
{
    private readonly Player player = new();

    private ServiceFixture Services => player.Services;

    [Fact]
    public void A_returning_player_is_logged_in_with_all_state()
    {
        player.Connect();
        player.Answer(Player.Active);
        Services.Until(ServicesConnected);
        Assert.Equal($"{Player.Id}", Services.Analytics.User);

        Player.Game.Login();
        var login = player.Server.Next();
        // Only the length of the token is checked, since its bytes differ from one login to the
        // next.
        Assert.Equal((DataMessageTypes.Login, 8), (login.Type, login.ExtraData.Length));
        Assert.Equal(new PlayerData
        {
            PlayerId = Player.Id,
            DeviceId = Player.Device,
            TutorialStep = 99999,
            ClientVersion = 61,
            RemoteConfig = { ["rate_mode"] = 3 },
        }, login.PlayerData);

        Services.News();
        player.Server.Send(Player.LoginReply());
        Services.Until(AnalyticsLogin);
        Assert.Equal("FullChat LoginSucceeded PostLoginSucceded AnalyticsLogin", Services.News());
        Assert.True(Player.Game.IsLoggedIn);
        // The reply has no tutorial step, so 99999 shows that the client kept the one from its
        // save. The name, season and clan come from the reply.
        Assert.Equal((99999, "Robin", 2, "Otters"), (Player.Game.PlayerData.TutorialStep, Player.Game.ProfileData.Name, Player.Game.Season.SeasonNumber, Player.Game.ClanData!.Name));
    }

    [Fact]
    public void A_left_battle_is_passed_by_once_and_the_next_one_isn_t()
    {
        static void Fights(DataMessage reply) => reply.PlayerData.Match = new() { IpAdress = "127.0.0.1", Port = 1 };
        // Marks a battle as left. The first login uses the mark up: the match is dropped from the
        // player data and LeftBattleEnd is set. The second login gets the same match with no mark
        // remaining and leads into the battle.
        Services.Platform.Preferences.Set("leftBattle", 1_800_000_000);
        player.LogIn(Fights);
        Assert.Null(Player.Game.PlayerData.Match);
        Assert.NotNull(Player.Game.LeftBattleEnd);
        Player.Game.Disconnect();

        // Written out instead of calling LogIn, which waits for AnalyticsLogin, and a login that
        // leads into a battle doesn't come that far.
        player.Connect();
        player.Answer(Player.Active);
        Services.Until(ServicesConnected);
        Player.Game.Login();
        var reply = Player.LoginReply();
        Fights(reply);
        player.Server.Send(reply);
        Services.Until(LoginSucceededWithMatch);
    }

    [Fact]
    public void A_new_player_signs_up_and_keeps_a_secret_that_no_answer_changes()
    {
        // Replaces the known player that Player's constructor saved with one who has no ids.
        GameService.SaveDataMessage(Services.Folder, new PlayerData { TutorialStep = 99999 }, new ProfileData());
        player.Connect();
        player.Answer(Player.Active);
        Services.Until(ServicesConnected);
        Player.Game.Login();
        Services.Until(ShowSignUp);
        // The client sees by itself that it has no player id and sends no login.
        Assert.True(player.Server.IsSilent);

        Player.Game.SignUp("Robin", teamColorType: 2, avatarType: 3);
        var signUp = player.Server.Next();
        // The device id is made by the client, while the player id stays empty for the server to
        // give.
        var device = signUp.PlayerData.DeviceId.Guid;
        Assert.True(signUp.PlayerData.PlayerId.IsEmpty);
        Assert.NotEqual(Guid.Empty, device);
        Assert.Equal(new ProfileData { Name = "Robin", TeamColor = 2, Avatar = 3 }, signUp.ProfileData);

        player.Server.Send(Player.LoginReply());
        Services.Until(LoginSucceeded);
        var save = GameService.LoadData(Services.Folder)!;
        // The reply carries another device id, so finding the one from the sign-up in the save
        // shows that the answer didn't replace it. The player id and short id do come from the
        // reply.
        Assert.Equal((Player.Id, device, 99999, "RBN"), (save.PlayerData.PlayerId.Guid, save.PlayerData.DeviceId.Guid, save.PlayerData.TutorialStep, save.ProfileData.ShortId));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_player_whom_the_server_does_not_know_is_set_aside(bool signsUp)
    {
        player.AskToLogIn();
        // A login reply without player data means that the server doesn't know the player.
        player.Server.Send(new DataMessage { Type = DataMessageTypes.Login, ServerStatus = Player.Active });
        Services.Until(ShowSignUp);
        if (signsUp)
        {
            Player.Game.SignUp("Kim", teamColorType: 2, avatarType: 3);
            player.Server.Next();
            var reply = Player.LoginReply();
            // LoginReply would give the old player's id, and then the two saves couldn't be told
            // apart.
            reply.PlayerData.PlayerId = Player.Other;
            player.Server.Send(reply);
            Services.Until(LoginSucceeded);
        }

        // Ends in a separator because file names are appended to the folder as they are.
        var elsewhere = Path.Combine(Services.Folder, "elsewhere") + Path.DirectorySeparatorChar;
        // The old player is found elsewhere in both cases. The main save changes only with the
        // sign-up: it holds Other after one, and still the old Id without.
        GameService.MoveFormerPlayers(Services.Folder, () => elsewhere);
        var former = GameService.LoadData(elsewhere)?.PlayerData;
        Assert.Equal((Player.Id, Player.Device), (former?.PlayerId.Guid, former?.DeviceId.Guid));
        Assert.Equal(signsUp ? Player.Other : Player.Id, GameService.LoadData(Services.Folder)!.PlayerData.PlayerId.Guid);
    }

    [Fact]
    public void On_the_way_back_into_a_battle_the_servers_news_wait_for_the_next_login()
    {
        player.AskToLogIn();
        var reply = Player.LoginReply();
        reply.PlayerData.Match = new MatchResponse { Port = 1 };
        player.Server.Send(reply);
        Services.Until(LoginSucceededWithMatch);
        Services.News();

        player.Server.Send(new DataMessage
        {
            Type = DataMessageTypes.Clan,
            ClanMessage = new() { Type = ClanServiceMessage.Types.ClanMessageTypes.Join, ProfileData = new() { PlayerId = Player.Other } },
        });
        // Sent after the clan message, so once this one is heard the other has arrived too. That
        // only PlaysElsewhere is reported then shows that the clan news was held back.
        player.Server.Send(new DataMessage { PlaysElsewhere = true });
        Services.Until(PlaysElsewhere);

        Assert.Equal("PlaysElsewhere", Services.News());
        Assert.Empty(Services.Errors);
    }

    [Fact]
    public void A_new_player_whose_disk_is_full_is_told_instead_of_waiting()
    {
        GameService.SaveDataMessage(Services.Folder, new PlayerData { TutorialStep = 99999 }, new ProfileData());
        player.Connect();
        player.Answer(Player.Active);
        Services.Until(ServicesConnected);
        Player.Game.Login();
        Player.Game.SignUp("Robin", teamColorType: 2, avatarType: 3);
        player.Server.Next();

        // Nothing can be written where this is.
        Directory.CreateDirectory($"{Services.Folder}data.bin.tmp");
        var isCut = false;
        Player.Game.OnDisconnect += () => isCut = true;
        player.Server.Send(Player.LoginReply());
        Services.Until(() => isCut);
    }

    [Theory]
    [InlineData("unknown player", "ShowSignUp")]
    [InlineData("running battle", "LoginSucceededWithMatch")]
    [InlineData("new client version", "IncorrectVersion")]
    public void A_login_may_lead_elsewhere(string answer, string expected)
    {
        player.Connect();
        player.Answer(Player.Active);
        Services.Until(ServicesConnected);
        var isCut = false;
        Player.Game.OnDisconnect += () => isCut = true;
        Player.Game.Login();
        player.Server.Next();
        // Forgets the news of the connection, so that the wait below ends with the first message
        // after the reply.
        Services.News();

        var reply = Player.LoginReply();
        switch (answer)
        {
            case "unknown player": reply.PlayerData = null; break;
            case "running battle": reply.PlayerData.Match = new MatchResponse { Port = 1 }; break;
            // Changes this reply alone, as Active builds a new status at each call. One version
            // above the client's is enough for IncorrectVersion.
            default: reply.ServerStatus.ClientVersion++; break;
        }
        player.Server.Send(reply);

        Services.Until(() => Services.Heard.Count > 0);
        // Gives further messages time to show up, so that the comparison proves the expected one
        // came alone.
        Services.Settle();
        Assert.Equal(expected, Services.News());
        Assert.False(isCut);
        Assert.False(Player.Game.IsLoggedIn);
        Assert.Null(Player.Game.ProfileData);
    }

    [Fact]
    public void An_invited_player_is_reported_once_the_platform_account_is_linked()
    {
        Services.Platform.Preferences.Set("referrer", "KIM");
        player.LogIn();
        // The reminder is due once: the first call says yes and uses it up.
        Assert.True(Player.Game.ShowReferredReminder());
        Assert.False(Player.Game.ShowReferredReminder());

        Services.SignIn.Account = ("g-17", "Robin");
        MessageManager.SendMessage(GoogleSignInChange, now: true);
        var link = player.Request();
        Assert.Equal((DataMessageTypes.GoogleLogin, "g-17"), (link.Type, link.PlayerData.GoogleId));

        // The same player id as the client's means that the account is now linked, and only then
        // does the referral go out. Another id would mean a different account, as in the next
        // test.
        player.Server.Send(new DataMessage { Type = DataMessageTypes.GoogleLogin, PlayerData = new PlayerData { PlayerId = Player.Id } });
        var referral = player.Request().EventMessage.Referral;
        Assert.Equal(("KIM", "Robin"), (referral.ReferrerShortId, referral.ReferredName));
    }

    [Fact]
    public void An_account_of_another_device_can_be_taken_over()
    {
        player.LogIn();
        Assert.Equal("GoogleLoginDifferentAccount", player.News(new DataMessage
        {
            Type = DataMessageTypes.GoogleLogin,
            PlayerData = new PlayerData { PlayerId = Player.Other, DeviceId = Player.Device },
        }));

        var other = Services.Payload<DataMessage>(GoogleLoginDifferentAccount);
        // Writes the other player to the save. The client would log in as that player at its next
        // start.
        Player.Game.ChangeAccount(other.PlayerData, new ProfileData { Name = "Kim" });

        var save = GameService.LoadData(Services.Folder)!;
        Assert.Equal((Player.Other, Player.Device, "Kim"), (save.PlayerData.PlayerId.Guid, save.PlayerData.DeviceId.Guid, save.ProfileData.Name));
    }

    /// <summary>
    /// The country is the text after the first marker, up to the next #, so the first case gives ES
    /// and not FR. A marker with nothing after it, or no marker at all, gives null.
    /// </summary>
    [Theory]
    [InlineData("a#IPCOUNTRY#ES#IPCOUNTRY#FR", "ES")]
    [InlineData("a#b#IPCOUNTRY", null)]
    [InlineData("<html>", null)]
    public void The_country_follows_its_marker(string answer, string? expected) => Assert.Equal(expected, CountryLookup.Read(answer));

    [Fact]
    public void A_player_without_a_country_gets_the_one_of_the_device()
    {
        using var web = new WebPage("ok#IPCOUNTRY#FR#");
        // Set before the login, whose empty country code is what makes the client look the country
        // up.
        Singleton.Instance.Begin(new Settings { CountryLookup = web.Address });

        player.LogIn(reply => reply.ProfileData.CountryCode = "");

        // The country found is sent to the server as well as kept in the client's own profile.
        Assert.Equal("FR", player.Request().ProfileData.CountryCode);
        Assert.Equal("FR", Player.Game.ProfileData.CountryCode);
        Assert.StartsWith("GET /page?package=com.trelvan.morvessa&getcountry=Y ", web.Asked);
    }

    public void Dispose() => player.Dispose();
}
