using Client.Tests.UI;
using Engine;
using Microsoft.Extensions.Time.Testing;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;
using static Simulation.Store.StoreState.Types;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;

namespace Client.Tests.App;

/// <summary>What the root object's managers tell the platform.</summary>
public sealed class ManagerTests : IDisposable
{
    private readonly string folder = Path.Combine(Path.GetTempPath(), $"game-tests-{Guid.NewGuid():N}");
    private readonly LocalAds ads = new();
    private readonly LocalAnalytics analytics = new();
    private readonly LocalReminders reminders = new() { Pictures = NotificationManager.FindPicture };
    private readonly LocalConfiguration configuration = new();
    private readonly TestHost host;

    public ManagerTests()
    {
        Directory.CreateDirectory(folder);
        Given.Start();
        ServiceProvider.host = new(new Platform(folder) { Ads = ads, Analytics = analytics, Reminders = reminders, RemoteConfiguration = configuration });
        SampleGame.Start();
        host = Given.Stage();
        host.Stage.FrameBegins += MessageManager.DeliverQueued;
    }

    private static PlayerData Player => ServiceProvider.gameService.PlayerData;
    private List<(Reminder Reminder, SKImage? Picture)> Notifications => ((NoWindow)host.Stage.Window).Notifications;

    [Theory]
    [InlineData("2", "3", false, "2 5 8")]
    [InlineData("0", "0", false, "1")]
    [InlineData("0", "1", true, "")]
    public void Advertisements_come_every_few_battles(string start, string frequency, bool hasSpentMoney, string expected)
    {
        Begin(("interstitial_enabled", "1"), ("interstitial_start", start), ("interstitial_frecuency", frequency));
        Player.HasSpentMoney = hasSpentMoney;
        var battles = new List<int>();
        for (var battle = 1; battle < 10; battle++)
        {
            var before = ads.Interstitial.Requests.Count;
            MessageManager.SendMessage(MessageTypes.BattleStart, now: true);
            if (ads.Interstitial.Requests.Count > before)
                battles.Add(battle);
        }

        Assert.Equal(expected, string.Join(' ', battles));
    }

    [Theory]
    [InlineData(true, "paid")]
    [InlineData(false, "left")]
    public void A_film_pays_whoever_watches_it_to_the_end(bool isWatched, string expected)
    {
        Begin(("rewardvideo_enabled", "1"));
        (ads.RewardedVideo.IsAvailable, ads.RewardedVideo.IsWatched) = (true, isWatched);
        MessageManager.SendMessage(MessageTypes.LoginSucceeded, now: true);
        var outcome = "";

        Singleton.Instance.AdsManager.ShowVideoReward(() => outcome += "paid", () => outcome += "left");
        host.Frames(3);

        Assert.Equal((expected, true), (outcome, Singleton.Instance.AdsManager.IsVideoRewardAvailable()));
    }

    [Fact]
    public void Whoever_asks_for_a_film_is_told_when_there_is_none()
    {
        Begin();
        var outcome = "";

        Singleton.Instance.AdsManager.ShowVideoReward(() => outcome += "paid", () => outcome += "left");

        Assert.Equal("left", outcome);
        host.Find("There is no film now. Try again later.");
    }

    [Fact]
    public void The_values_are_ready_also_without_a_server_for_them()
    {
        Begin();

        var config = Singleton.Instance.RemoteConfig;
        Assert.Equal((true, 18, 9999), (config.Initiated, config.RemoteConfigData.Count, config.RemoteConfigData["rate_battle_amount"]));
    }

    [Theory]
    [InlineData("12", 12, true)]
    [InlineData("-0.25", -0.25, false)]
    [InlineData("soon", 0, false)]
    public void Every_value_can_be_read_and_only_whole_numbers_go_to_the_server(string text, double number, bool isSent)
    {
        Begin(("rate_mode", text));

        var config = Singleton.Instance.RemoteConfig;
        Assert.Equal((text, number, isSent), (config.GetValueString("rate_mode"), config.GetValueDouble("rate_mode"), config.RemoteConfigData.ContainsKey("rate_mode")));
    }

    [Fact]
    public void Reminders_tell_what_becomes_ready_in_half_a_minute_or_later()
    {
        Begin();
        var now = SampleGame.Now;
        Player.NextDayCycleTime = Const.DateTimeToSeconds(now.AddSeconds(20));
        Player.LastDonationRequest = Player.FreeChestNextTime = Const.DateTimeToSeconds(now);
        Singleton.Instance.NotificationManager.SetNotificationActive(0, false);

        Singleton.Instance.NotificationManager.SetNotifications();
        Assert.Equal([(1, $"notification_{(int)ChestTypes.Magical}"), (3, "notification_clan_request_card")], reminders.Scheduled.Select(static reminder => (reminder.Id, reminder.Picture)));

        Singleton.Instance.NotificationManager.CancelAllNotifications();
        Assert.Empty(reminders.Scheduled);
    }

    [Theory]
    [InlineData(true, 30, 0)]
    [InlineData(true, 40, 1)]
    [InlineData(false, 40, 0)]
    public void A_reminder_is_shown_once_when_it_falls_due_while_the_window_is_minimised(bool isMinimised, int seconds, int expected)
    {
        var time = BeginReminders();
        Player.NextDayCycleTime = Const.DateTimeToSeconds(SampleGame.Now.AddSeconds(40));
        // The second schedule takes the place of the first.
        Singleton.Instance.NotificationManager.SetNotifications();
        Singleton.Instance.NotificationManager.SetNotifications();

        host.Stage.Pause(isMinimised);
        time.Advance(TimeSpan.FromSeconds(seconds));
        host.Frames(2);
        // What fell due before the player's eyes doesn't come late.
        host.Stage.Pause(true);
        host.Frames(2);

        Assert.Equal(Enumerable.Repeat("New in the store", expected), Notifications.Select(static shown => shown.Reminder.Title));
    }

    [Fact]
    public void Each_reminder_has_its_own_picture_and_all_go_when_the_player_is_back()
    {
        var time = BeginReminders();
        Player.LastDonationRequest = Player.FreeChestNextTime = Player.NextDayCycleTime = Const.DateTimeToSeconds(SampleGame.Now.AddHours(1));
        Singleton.Instance.NotificationManager.SetNotifications();

        host.Stage.Pause(true);
        time.Advance(TimeSpan.FromDays(1));
        host.Frames();
        Assert.Equal(4, Notifications.Select(static shown => shown.Picture).OfType<SKImage>().Distinct().Count());

        Singleton.Instance.NotificationManager.CancelAllNotifications();
        Assert.Empty(Notifications);
    }

    [Fact]
    public void Reports_name_what_was_bought_and_how_a_battle_ended()
    {
        Begin();
        var product = new StoreProductState { Type = 8 };
        product.ItemStates.Add(new StoreItemState { ContentType = ContentTypes.Gold, Amount = 50 });
        product.ItemStates.Add(new StoreItemState { ContentType = ContentTypes.Cards, Item = (int)CardTypes.Bats, Amount = 3 });
        MessageManager.SendMessage(MessageTypes.AnalyticsBuyItem, new ObjectsMessage { objectValue = product }, now: true);
        MessageManager.SendMessage(MessageTypes.BattleResult, new BattleResultMessage { result = 1 }, now: true);

        var (bought, battle) = (analytics.Reports.First(), analytics.Reports.Last());
        Assert.Equal("try_buy_product_8: [0]gold_amount=50 [1]card_type=" + (int)CardTypes.Bats + " [1]card_name=Bats [1]card_amount=3",
            $"{bought.Name}: {string.Join(' ', bought.Values.Select(static value => $"{value.Key}={value.Value}"))}");
        Assert.Equal(("battle_result_draw", ""), (battle.Name, battle.Values.First(static value => value.Key == "chest_name").Value));
    }

    [Theory]
    [InlineData("?invitedBy=AB12&x=1", "AB12")]
    [InlineData("invitedby=AB12", "AB12")]
    [InlineData("invitedBy", "")]
    [InlineData("invitedBy=1=2", "")]
    [InlineData("x=1", null)]
    public void A_link_names_who_has_invited(string query, string? inviter) =>
        Assert.Equal(inviter, DynamicLinksManager.ParseQueryString(query)["invitedBy"]);

    [Theory]
    [InlineData("Pip", "acorn pudding", true)]
    [InlineData(" pIP ", "acorn pudding ", true)]
    [InlineData("Pip", "Acorn pudding", false)]
    [InlineData("Pipa", "acorn pudding", false)]
    public void The_same_name_and_word_make_the_same_account_everywhere(string name, string word, bool isSame) =>
        Assert.Equal(isSame, HouseSignIn.MakeId(name, word) == HouseSignIn.MakeId("Pip", "acorn pudding"));

    [Theory]
    [InlineData("http://127.0.0.1:9001/", "", "http://192.168.1.5:9001/chances", "http://192.168.1.5:9001/invitation?invitedBy=AB12&port=9100")]
    [InlineData("http://127.0.0.1:9001/", "https://example.org/come", "http://192.168.1.5:9001/chances", "https://example.org/come?invitedBy=AB12")]
    [InlineData("https://news.example.org/", "", "", "")]
    public void A_guest_finds_the_servers_pages_and_leads_others_there(string news, string invitationPage, string chances, string invitation)
    {
        (ConfigData.config.NewsUrlService, ConfigData.config.NewsUrl) = (news, $"{news}news");
        Singleton.Instance.Begin(new Settings { Server = "192.168.1.5", Port = 9100, InvitationPage = invitationPage });

        Assert.Equal((chances, invitation), (ServerPages.Find("", "chances"), Singleton.Instance.DynamicLinks.WriteLink("AB12")));
        Assert.Equal(news.Contains("127.0.0.1") ? "http://192.168.1.5:9001/news" : $"{news}news", ServerPages.News);
        Assert.Equal(invitationPage == "" && invitation != "" ? ("192.168.1.5", 9100) : null, DynamicLinksManager.FindServer(invitation));
    }

    [Theory]
    [InlineData("http://192.168.1.5:9001/invitation?invitedBy=AB12", 9000)]
    [InlineData("https://example.org/invitation?invitedBy=AB12", null)]
    public void A_link_that_a_console_has_cut_at_its_ampersand_still_leads_to_the_friend(string link, int? port) =>
        Assert.Equal(port, DynamicLinksManager.FindServer(link)?.Port);

    [Fact]
    public void An_invitation_names_the_address_that_the_host_has_now()
    {
        var address = "192.168.1.5";
        ConfigData.config.NewsUrlService = "http://127.0.0.1:9001/";
        Singleton.Instance.Begin(new Settings { Server = "127.0.0.1", FindOpenServer = () => address });
        host.Stage.Add(new CanvasReferralInfo());
        host.Seconds(0.1f);

        address = "192.168.1.9";
        MessageManager.SendMessage(MessageTypes.ReferralShare);
        host.Seconds(0.5f);

        host.Find("Or your friend starts the game with\n--connect 192.168.1.9");
        Assert.StartsWith("http://192.168.1.9:9001/", Singleton.Instance.DynamicLinks.WriteLink("AB12"));
    }

    public void Dispose()
    {
        (ConfigData.config.NewsUrlService, ConfigData.config.NewsUrl) = ("", "");
        host.Dispose();
        MessageManager.Initialize();
        Directory.Delete(folder, recursive: true);
    }

    private FakeTimeProvider BeginReminders()
    {
        var time = new FakeTimeProvider();
        Begin();
        reminders.Begin(host.Stage, time);
        return time;
    }

    private void Begin(params (string Name, string Value)[] values)
    {
        configuration.Remote = values.Length == 0 ? null : values.ToDictionary(static value => value.Name, static value => value.Value);
        Singleton.Instance.Begin(new Settings());
        host.Until(static () => Singleton.Instance.RemoteConfig.Initiated);
    }
}
