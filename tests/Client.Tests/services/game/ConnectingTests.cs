using Content;
using Google.Protobuf;
using OrvClient;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Tutorial;
using Simulation.Files;
using Simulation.Messages;
using Simulation.Utils;
using static OrvClient.MessageSystem.Messages.MessageTypes;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.ServerStatus.Types;

namespace Client.Tests.Services.Game;

public sealed class ConnectingTests : IDisposable
{
    private readonly Player player = new();

    private ServiceFixture Services => player.Services;

    [Fact]
    public void An_empty_data_folder_is_filled_before_the_login()
    {
        var content = Path.Combine(Services.Folder, "content");
        StarterContent.Write(content, Services.Time.GetUtcNow().UtcDateTime);
        byte[] File(int id) => System.IO.File.ReadAllBytes(Path.Combine(content, Definition(id).FileName));
        player.Connect();
        player.Answer(Player.Active);
        Services.Until(ServicesConnected);

        Player.Game.CheckDataFiles();
        Assert.Equal(DataMessageTypes.DataVersion, player.Server.Next().Type);
        player.Server.Send(new DataMessage { Type = DataMessageTypes.DataVersion, DataVersion = AllAt(1000) });

        var requested = Enumerable.Range(0, 15).Select(_ => player.Server.Next().DataFile.Id).ToList();
        Assert.Equal([1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12, 15, 14, 18, 20], requested);

        // They may come in any order, and a damaged one is asked for again.
        player.Server.Send(FileReply(1, [255]));
        Assert.Equal(1, player.Server.Next().DataFile.Id);
        foreach (var id in Enumerable.Reverse(requested))
            player.Server.Send(FileReply(id, File(id)));
        Services.Until(DataFilesLoaded);

        Assert.Equal(
            Enumerable.Range(1, 15).Select(count => count / 15f),
            Services.Heard.Where(heard => heard.Type == DataFileReceived).Select(heard => ((FloatMessage)heard.Payload!).value));
        Assert.All(requested, id => Assert.Equal(File(id), System.IO.File.ReadAllBytes(Services.Folder + Definition(id).FileName)));
    }

    [Theory]
    [InlineData("nobody listens")]
    [InlineData("silent at the date")]
    [InlineData("another answer")]
    [InlineData("gone at the date")]
    [InlineData("no status")]
    [InlineData("silent at the files")]
    [InlineData("gone at the files")]
    [InlineData("a file that is always damaged")]
    public void Whatever_goes_wrong_is_told_once(string fault)
    {
        if (fault == "nobody listens")
        {
            player.Port = 1;
            player.Start();
        }
        else
        {
            player.Connect();
            switch (fault)
            {
                case "silent at the date": Services.Time.Advance(TimeSpan.FromMilliseconds(5000)); break;
                case "another answer": player.Server.Send(new DataMessage()); break;
                case "gone at the date": player.Server.Close(); break;
                case "no status": player.Answer(null!); break;
                default: FailAtTheFiles(fault); break;
            }
        }

        Services.Until(CannotConnectToServer);
        Services.Time.Advance(TimeSpan.FromMinutes(1));
        Player.Game.Disconnect();
        Services.Settle();
        Assert.Single(Services.Heard, heard => heard.Type == CannotConnectToServer);
    }

    [Theory]
    [InlineData(StatusTypes.Maintenance, 61, ServerMaintenance)]
    [InlineData(StatusTypes.Active, 60, IncorrectVersion)]
    [InlineData(StatusTypes.Active, 62, IncorrectVersion)]
    public void A_server_may_refuse_this_client(StatusTypes status, int version, MessageTypes expected)
    {
        player.Connect();
        player.Answer(new ServerStatus { Status = status, ClientVersion = version });

        Services.Until(expected);
        if (expected == IncorrectVersion)
            Assert.Equal(version, Services.Payload<IntMessage>(IncorrectVersion).value);
        Assert.Equal($"{expected}", Services.News());
    }

    [Theory]
    [InlineData("127.0.0.1", "")]
    [InlineData("nowhere.invalid", "127.0.0.1")]
    public void First_steps_may_be_tried_on_a_server_of_their_own(string server, string testServer)
    {
        Singleton.Init();
        var singleton = new Singleton { IsTutorialRunning = true };
        singleton.Begin(new() { Server = server, TestServer = testServer, Port = player.Port });
        var environment = singleton.EnvironmentManager;
        environment.SelectEnvironment();

        ServiceProvider.Init(environment.DataPath, environment.IP, environment.Port, new FirstSteps(StarterContent.TutorialScript), environment.IsOffline);
        player.Server.Accept();
        player.Server.Next();
        player.Answer(Player.Active);

        Services.Until(ServicesConnected);
        Singleton.Init();
    }

    [Fact]
    public void Leaving_while_connecting_is_no_failure()
    {
        player.Start();
        Player.Game.Disconnect();
        Services.Time.Advance(TimeSpan.FromMinutes(1));
        Services.Settle();

        Assert.Equal("", Services.News());
    }

    [Theory]
    [InlineData(DataMessageTypes.Date)]
    [InlineData(DataMessageTypes.OfflineEventSent)]
    public void A_service_that_was_left_says_nothing_more(DataMessageTypes last)
    {
        // The next menu would take its words for those of the new service.
        if (last == DataMessageTypes.Date)
            player.Connect();
        else
            player.LogIn();

        player.Server.Deliver(new DataMessage { Type = last, ServerStatus = Player.Active });
        Player.Game.Disconnect();
        Services.Settle();

        Assert.Equal("", Services.News());
    }

    [Fact]
    public void The_date_runs_on_from_the_servers()
    {
        player.Connect();
        Assert.Equal(DateTime.MinValue, Player.Game.Date);
        player.Server.Send(new DataMessage { Type = DataMessageTypes.Date, ServerStatus = Player.Active });
        Services.Until(ServicesConnected);

        Services.Time.Advance(TimeSpan.FromMilliseconds(1500.7));

        Assert.Equal(new DateTime(2017, 1, 1, 0, 0, 1, 500, DateTimeKind.Utc), Player.Game.Date);
    }

    [Fact]
    public void A_night_that_the_machine_has_slept_through_counts()
    {
        player.LogIn();
        var evening = Player.Game.Date;
        Services.Time.Sleep(TimeSpan.FromHours(8));
        Services.Time.Advance(TimeSpan.FromSeconds(3));
        Assert.Equal(DataMessageTypes.Date, player.Server.Next().Type);
        // An answer that was on its way all night may come first.
        foreach (var date in new[] { evening, Services.Time.GetUtcNow().UtcDateTime })
            player.News(new DataMessage { Type = DataMessageTypes.Date, Date = Const.DateTimeToMilliseconds(date) });
        Assert.Equal(Services.Time.GetUtcNow().UtcDateTime, Player.Game.Date);

        // One that was awake needs no other date.
        Services.Time.Advance(TimeSpan.FromSeconds(3));
        Services.Settle();
        Assert.True(player.Server.IsSilent);
    }

    [Fact]
    public void A_bad_link_is_given_up_after_fifteen_seconds()
    {
        using var relay = new Relay(player.Server.Port);
        player.Port = relay.Port;
        player.LogIn();
        var hasEnded = false;
        Player.Game.OnDisconnect += () => hasEnded = true;

        // The client pings after three seconds, and then waits.
        Services.Settle();
        relay.Freeze();
        for (var second = 1; second <= 3 + 15; second++)
        {
            Services.Time.Advance(TimeSpan.FromSeconds(1));
            Services.Settle();
        }
        Assert.False(hasEnded);

        Services.Time.Advance(TimeSpan.FromSeconds(1));
        Services.Until(() => hasEnded);
    }

    public void Dispose() => player.Dispose();

    private static FileLoadDefinition Definition(int id) =>
        FileLoadDefinition.TryGetById(id, out var definition) ? definition : throw new ArgumentOutOfRangeException(nameof(id), id, null);

    private static DataMessage FileReply(int id, byte[] content) => new()
    {
        Type = DataMessageTypes.DataFile,
        DataFile = new DataFile { Id = id, Content = ByteString.CopyFrom(content) },
    };

    private static DataVersion AllAt(int version)
    {
        var versions = new DataVersion();
        foreach (var field in DataVersion.Descriptor.Fields.InDeclarationOrder())
            field.Accessor.SetValue(versions, version);
        return versions;
    }

    private void FailAtTheFiles(string fault)
    {
        player.Answer(Player.Active);
        Services.Until(ServicesConnected);
        Player.Game.CheckDataFiles();
        player.Server.Next();
        switch (fault)
        {
            case "silent at the files":
                Services.Time.Advance(TimeSpan.FromSeconds(30));
                break;

            case "gone at the files":
                player.Server.Close();
                break;

            default:
                player.Server.Send(new DataMessage { Type = DataMessageTypes.DataVersion, DataVersion = AllAt(1000) });
                for (var i = 0; i < 3; i++)
                    player.Server.Send(FileReply(1, [255]));
                break;
        }
    }
}
