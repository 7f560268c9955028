using Content;
using Server.Accounts;
using Microsoft.Extensions.Time.Testing;

namespace Server.Tests;

/// <summary>A folder with content, and the server that runs on it. It may be stopped and started again.</summary>
internal sealed class Place : IDisposable
{
    private static readonly DateTimeOffset begin = new(2026, 12, 10, 12, 0, 0, TimeSpan.Zero);

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("server-tests");
    private readonly TimeProvider? otherTime;

    /// <param name="time">Instead of a clock that the test moves.</param>
    public Place(TimeProvider? time = null)
    {
        otherTime = time;
        StarterContent.Write(folder.FullName, begin.UtcDateTime);
        Server = Start();
    }

    public FakeTimeProvider Clock { get; } = new(begin);

    public TimeProvider Time => otherTime ?? Clock;

    public GameServer Server { get; private set; }

    /// <summary>Where the accounts are, a file each.</summary>
    public string Players => Path.Combine(folder.FullName, "players");

    public void Restart()
    {
        Server.Dispose();
        Server = Start();
    }

    /// <summary>Does what a test can't wait for, to an account that nobody uses just now.</summary>
    public void Edit(Guid player, Action<Account> change)
    {
        Server.Dispose();
        var files = new FileStore<Account>(Players);
        var account = files.ReadAll().Single(account => account.Id == player);
        change(account);
        files.Save(player, account);
        Server = Start();
    }

    public void Dispose()
    {
        Server.Dispose();
        folder.Delete(recursive: true);
    }

    private GameServer Start() => new(new ServerOptions { Folder = folder.FullName, Time = Time, Country = "ES" });
}
