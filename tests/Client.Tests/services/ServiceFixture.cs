using System.Runtime.CompilerServices;
using Engine;
using Google.Protobuf;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Notifications;
using OrvClient.Services;

namespace Client.Tests.Services;

/// <summary>
/// A main thread with its bus, clock, preferences and data folder, for the services under test. Tests
/// run on it and step it while they wait.
/// </summary>
internal sealed class ServiceFixture : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    private readonly Stage stage = new();

    public ServiceFixture()
    {
        MessageManager.Initialize();
        foreach (var type in Enum.GetValues<MessageTypes>())
            MessageManager.AttachListener(type, message => Heard.Add((type, message)));
        Log.Written += OnLog;

        Platform = new Platform(Folder + "platform") { SignIn = SignIn, Analytics = Analytics };
        ServiceProvider.host = new ServiceHost(Platform)
        {
            Time = Time,
            RemoteConfig = new Dictionary<string, int> { ["rate_mode"] = 3 },
        };
        ServiceProvider.gameService = null!;
        ServiceProvider.googlePlayService = null!;
        ServiceProvider.userHistory = null!;
        Language.LanguageConfig.Instance.SetLanguage(0);

        Directory.CreateDirectory(Folder);
        stage.FrameBegins += MessageManager.DeliverQueued;
        stage.Step(0);
    }

    public MachineTime Time { get; } = new(new DateTimeOffset(2026, 5, 1, 12, 0, 0, TimeSpan.Zero));

    public Platform Platform { get; }

    public LocalSignIn SignIn { get; } = new();

    public LocalAnalytics Analytics { get; } = new();

    /// <summary>Ends in a separator.</summary>
    public string Folder { get; } = $"{Path.GetTempPath()}client-tests-{Guid.NewGuid():N}{Path.DirectorySeparatorChar}";

    public List<(MessageTypes Type, IMessage? Payload)> Heard { get; } = [];

    public List<string> Errors { get; } = [];

    /// <summary>What was heard since the last call, in order; connection reports left out.</summary>
    public string News()
    {
        stage.Step(0);
        while (MessageManager.HasQueued)
            stage.Step(0);
        var news = string.Join(' ', Heard.Select(heard => heard.Type).Where(type => type != MessageTypes.ConnectionState));
        Heard.Clear();
        return news;
    }

    public T Payload<T>(MessageTypes type) where T : class, IMessage => Assert.IsType<T>(Heard.Last(heard => heard.Type == type).Payload);

    /// <param name="request">What it answers; told when it never comes.</param>
    public void Until(MessageTypes type, string request = "") =>
        Until(() => Heard.Exists(heard => heard.Type == type), request.Length > 0 ? $"{type}, the answer to {request}" : $"{type}");

    public void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string awaited = "")
    {
        var end = DateTime.UtcNow + patience;
        while (!condition())
        {
            Assert.True(DateTime.UtcNow < end, $"Waited in vain for {awaited}. Heard: {string.Join(' ', Heard.Select(heard => heard.Type))}. Errors: {string.Join(' ', Errors)}");
            Thread.Sleep(1);
            stage.Step(0);
        }
    }

    /// <summary>Lets other threads do what they are about to do, for tests that nothing happens.</summary>
    public void Settle()
    {
        for (var i = 0; i < 10; i++)
        {
            Thread.Sleep(2);
            stage.Step(0);
        }
    }

    public void Dispose()
    {
        ServiceProvider.gameService?.Disconnect();
        SynchronizationContext.SetSynchronizationContext(null);
        Log.Written -= OnLog;
        MessageManager.Initialize();
        // It may still be written.
        UserHistory.Delete(Folder);
        Directory.Delete(Folder, recursive: true);
    }

    private void OnLog(Log.Levels level, string text)
    {
        if (level == Log.Levels.Error)
            Errors.Add(text);
    }
}
