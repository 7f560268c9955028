using System.Net;
using Content;
using Google.Protobuf;
using Server.Accounts;
using Server.Storage;

namespace Server.Tests;

/// <summary>A folder with content, and the server that runs on it. It may be stopped and started again.</summary>
internal sealed class Place : IDisposable
{
    private static readonly DateTimeOffset begin = new(2026, 12, 10, 12, 0, 0, TimeSpan.Zero);

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("server-tests");
    private readonly TimeProvider? otherTime;
    private readonly IPAddress address;
    private readonly double speed;

    /// <param name="time">Instead of a clock that the test moves.</param>
    /// <param name="isOpen">Other machines may come.</param>
    /// <param name="speed">Of the players' days.</param>
    public Place(TimeProvider? time = null, bool isOpen = false, double speed = 1)
    {
        this.speed = speed;
        otherTime = time;
        address = isOpen ? IPAddress.Any : IPAddress.Loopback;
        StarterContent.Write(folder.FullName, begin.UtcDateTime);
        Server = Start();
    }

    public HandClock Clock { get; } = new(begin);

    public TimeProvider Time => otherTime ?? Clock;

    public GameServer Server { get; private set; }

    public string Folder => folder.FullName;

    /// <param name="meanwhile">What happens to the folder before the server starts again.</param>
    public void Restart(Action? meanwhile = null)
    {
        Server.Dispose();
        meanwhile?.Invoke();
        Server = Start();
    }

    /// <summary>Does what a test can't wait for, to an account that nobody uses just now.</summary>
    public void Edit(Guid player, Action<Account> change) => Restart(() =>
    {
        using var vault = new Vault(Folder, Time);
        var accounts = vault.Database.Accounts;
        var account = Account.Parser.ParseFrom(accounts.Find(player));
        change(account);
        accounts.Write(player, account.ToByteArray());
        vault.Database.Commit();
    });

    public void Dispose()
    {
        Server.Dispose();
        folder.Delete(recursive: true);
    }

    private GameServer Start() => new(new ServerOptions { Folder = folder.FullName, Address = address, Time = Time, Speed = speed, Country = "ES" });
}
