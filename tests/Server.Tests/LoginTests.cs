using Simulation.Files;
using Simulation.Inventory;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.ServerStatus.Types;

namespace Server.Tests;

public sealed class LoginTests : IDisposable
{
    private readonly Place place = new();

    public void Dispose() => place.Dispose();

    [Fact]
    public async Task A_client_learns_date_status_versions_and_files_before_the_login()
    {
        using var client = await Player.ConnectAsync(place);

        var date = await client.AskAsync(new DataMessage { Type = DataMessageTypes.Date, ClientVersion = Const.CLIENT_VERSION }, DataMessageTypes.Date);
        Assert.Equal(place.Clock.GetUtcNow().UtcDateTime, Const.MillisecondsToDateTime(date.Date));
        Assert.Equal(StatusTypes.Active, date.ServerStatus.Status);
        Assert.Equal(Const.CLIENT_VERSION, date.ServerStatus.ClientVersion);

        var versions = (await client.AskAsync(new DataMessage { Type = DataMessageTypes.DataVersion }, DataMessageTypes.DataVersion)).DataVersion;
        Assert.All(DataVersion.Descriptor.Fields.InDeclarationOrder(), field => Assert.InRange((int)field.Accessor.GetValue(versions), 1, int.MaxValue));

        var request = new DataMessage { Type = DataMessageTypes.DataFile, DataFile = new DataFile { Id = FileLoadDefinition.configData.Id } };
        var config = ConfigData.Parser.ParseFrom((await client.AskAsync(request, DataMessageTypes.DataFile)).DataFile.Content);
        Assert.Equal(versions.Config, config.Version);
        Assert.Equal($"http://127.0.0.1:{place.Server.WebPort}/", config.NewsUrlService);
    }

    [Fact]
    public async Task A_new_player_begins_with_everything_that_the_screens_need()
    {
        using var player = await Player.SignUpAsync(place, "  Robin ");

        var (data, profile) = (player.Data, player.Profile);
        Assert.Equal("Robin", profile.Name);
        Assert.Equal(Const.DECK_SIZE, profile.CurrentDeck.Cards.Count);
        Assert.Equal((-1, -1, -1, -1), (data.ChestSlotInQueue, data.TrophyRoadState.LastReward, player.Season.Free.LastReward, player.Season.Pass.LastReward));
        Assert.True(Const.SecondsToDateTime(data.NextDayCycleTime) > place.Clock.GetUtcNow().UtcDateTime);
        Assert.Equal(Const.MAX_DAILY_CHALLENGERS, data.DailyChallengesState.DailyChallenges.Count);
        Assert.Subset(data.InventoryAvatars.ToHashSet(), profile.Cards.Keys.SelectMany(card => AvatarData.CardUnlock[card]).ToHashSet());
        Assert.Null(data.Match);
        Assert.Null(player.Welcome.ClanMessage);
        Assert.NotEmpty(player.Store.Zones);
        Assert.NotNull(player.Welcome.Inbox);
        Assert.NotNull(player.Welcome.MatchResults);
        await player.HearAsync(DataMessageTypes.OfflineEventSent);
    }

    [Fact]
    public async Task Who_joins_after_a_restart_is_somebody_else()
    {
        using var one = await Player.SignUpAsync(place, "One");
        place.Restart();
        using var two = await Player.SignUpAsync(place, "Two");
        using var again = await one.ReturnAsync(place);

        Assert.NotEqual(one.Id, two.Id);
        Assert.Equal("One", again.Profile.Name);
    }

    [Fact]
    public async Task Nobody_gets_in_with_a_wrong_identity()
    {
        using var player = await Player.SignUpAsync(place);
        using var stranger = await Player.ConnectAsync(place);

        PlayerData[] identities =
        [
            new() { PlayerId = player.Data.PlayerId, DeviceId = Guid.NewGuid() },
            new() { PlayerId = player.Data.PlayerId },
            new() { PlayerId = Guid.NewGuid(), DeviceId = player.Device },
            new() { PlayerId = new GuidMessage(), DeviceId = Guid.NewGuid() },
        ];
        foreach (var identity in identities)
        {
            var answer = await stranger.LoginAsync(identity);
            Assert.NotNull(answer.ServerStatus);
            Assert.Null(answer.PlayerData);
        }
    }

    [Fact]
    public async Task Whoever_comes_in_on_another_device_is_told_on_the_first()
    {
        using var phone = await Player.SignUpAsync(place);
        using var tablet = await Player.ConnectAsync(place);
        await tablet.LoginAsync(new PlayerData { PlayerId = phone.Data.PlayerId, DeviceId = phone.Device });
        await phone.HearAsync(DataMessageTypes.OfflineEventSent);
        Assert.Equal(new DataMessage { PlaysElsewhere = true }, await phone.HearAnyAsync());
        await phone.HearTheEndAsync();
    }

    [Fact]
    public async Task Maintenance_and_versions_are_told_and_end()
    {
        place.Server.Execute("maintenance 600");
        using var client = await Player.ConnectAsync(place);
        var date = new DataMessage { Type = DataMessageTypes.Date };
        var status = (await client.AskAsync(date, DataMessageTypes.Date)).ServerStatus;
        Assert.Equal(StatusTypes.Maintenance, status.Status);
        Assert.Equal(place.Clock.GetUtcNow().UtcDateTime.AddMinutes(10), Const.SecondsToDateTime(status.MaintenanceEnd));

        place.Server.Execute("maintenance 0");
        place.Server.Execute("version 62");
        status = (await client.AskAsync(date, DataMessageTypes.Date)).ServerStatus;
        Assert.Equal((StatusTypes.Active, 62), (status.Status, status.ClientVersion));
    }

    [Theory]
    [InlineData("/getconfig/pubvendors?pubs=x&es=2&plat=android&v=1.0.6", "\"is_request_in_eea_or_unknown\":false")]
    [InlineData("/noticias/cant", "3")]
    [InlineData("/v?id=17", "3")]
    [InlineData("/news?userid=1&lang=English&nombre=Um9iaW4=", "Welcome to the arena!")]
    [InlineData("/news?userid=1&lang=Spanish&nombre=Um9iaW4=", "¡Te damos la bienvenida a la arena!")]
    [InlineData("/rules?lang=Spanish", "Cómo se gana una batalla")]
    [InlineData("/invitation?invitedBy=AB12&port=9000;$(x)", "invitation?invitedBy=AB12&amp;port=9000x\"</pre>")]
    [InlineData("/chances?lang=Spanish", "<td>180–270</td><td>30</td><td>6</td><td>90.9 %</td>")]
    [InlineData("/country?package=x&getcountry=Y", "IPCOUNTRY#ES")]
    public async Task The_web_routes_answer(string path, string expected)
    {
        using var web = new HttpClient();
        Assert.Contains(expected, await web.GetStringAsync($"http://127.0.0.1:{place.Server.WebPort}{path}"));
    }
}
