using Google.Protobuf;
using Microsoft.Extensions.Time.Testing;
using Server.Accounts;
using Server.Storage;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Tests;

public sealed class VaultTests : IDisposable
{
    private const int Records = 40;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("vault-tests");

    public static TheoryData<string, Action<string>> Mornings => new()
    {
        { "deleted", File.Delete },
        { "emptied", file => File.WriteAllBytes(file, []) },
        { "cut", file => Change(file, bytes => bytes[..(bytes.Length / 2)]) },
        { "zeroed", file => Change(file, bytes => new byte[bytes.Length]) },
        { "zeroed inside", file => Change(file, bytes => [.. bytes[..9000], .. new byte[5000], .. bytes[14000..]]) },
        { "nonsense", file => Change(file, bytes => [.. bytes.Select((value, i) => (byte)(value * i))]) },
    };

    public void Dispose() => folder.Delete(recursive: true);

    [Theory]
    [MemberData(nameof(Mornings))]
    public void A_damaged_file_costs_nobody_the_account(string _, Action<string> damage)
    {
        Fill();
        foreach (var file in new[] { "players.db", "players.copy.db" })
        {
            damage(Path.Combine(folder.FullName, file));
            AssertWhole();
        }
    }

    [Fact]
    public void No_bit_that_turns_over_changes_an_account()
    {
        Fill();
        var file = Path.Combine(folder.FullName, "players.db");
        var whole = File.ReadAllBytes(file);
        for (var i = 0; i < whole.Length; i += 997)
        {
            File.WriteAllBytes(file, [.. whole[..i], (byte)(whole[i] ^ (1 << (i % 8))), .. whole[(i + 1)..]]);
            AssertWhole();
        }
    }

    [Fact]
    public void A_copy_that_is_out_of_reach_holds_nobody_up()
    {
        Fill();
        var clock = new FakeTimeProvider(DateTimeOffset.UtcNow);
        var vault = new Vault(folder.FullName, clock);
        using (var other = new Database(Path.Combine(folder.FullName, "players.copy.db")))
        {
            other.Execute("PRAGMA locking_mode = EXCLUSIVE; BEGIN EXCLUSIVE");
            clock.Advance(TimeSpan.FromMinutes(1));
            vault.Dispose();
        }

        AssertWhole();
    }

    [Fact]
    public void The_copy_is_renewed_every_day()
    {
        Fill();
        var clock = new FakeTimeProvider(DateTimeOffset.UtcNow.AddDays(2));
        using (var vault = new Vault(folder.FullName, clock))
        {
            vault.Database.Accounts.Write(IdOf(1), Make(2).ToByteArray());
            vault.Database.Commit();
            clock.Advance(TimeSpan.FromMinutes(1));
        }

        File.Delete(Path.Combine(folder.FullName, "players.db"));
        using var again = new Vault(folder.FullName, clock);
        Assert.Equal(Make(2).ToByteArray(), again.Database.Accounts.Find(IdOf(1)));
    }

    [Fact]
    public async Task A_turn_that_fails_has_changed_nothing()
    {
        using var vault = new Vault(folder.FullName, TimeProvider.System);
        var accounts = vault.Keep<Account>(vault.Database.Accounts, []);
        using var turns = new Turns(vault);
        var account = Make(1);
        await turns.DoAsync(() => accounts.Save(IdOf(1), account));

        await Assert.ThrowsAsync<InvalidOperationException>(() => turns.DoAsync(() =>
        {
            accounts.Save(IdOf(1), account);
            account.Player.Gold = 100;
            throw new InvalidOperationException("made up");
        }));

        Assert.Equal(Make(1), account);
    }

    [Fact]
    public async Task The_files_of_an_earlier_version_are_taken_over()
    {
        using var place = new Place();
        using var robin = await Player.SignUpAsync(place);
        robin.Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = new MatchRequest { MatchType = Const.NORMALBATTLE_MATCH } });
        await robin.AskAsync(new DataMessage { Type = DataMessageTypes.Date }, DataMessageTypes.Date);
        place.Clock.Advance(TimeSpan.FromSeconds(2));
        await robin.HearAsync(DataMessageTypes.MatchResponse);
        place.Restart(() =>
        {
            // As they were: a file for each record, in a folder for each kind.
            using (var vault = new Vault(place.Folder, place.Time))
            {
                foreach (var (name, table) in new[] { ("players", vault.Database.Accounts), ("battles", vault.Database.Battles) })
                {
                    Directory.CreateDirectory(Path.Combine(place.Folder, name));
                    foreach (var (id, record) in table.ReadAll())
                        File.WriteAllBytes(Path.Combine(place.Folder, name, $"{id}.bin"), record!);
                }

                File.WriteAllBytes(Path.Combine(place.Folder, "players", $"{Guid.NewGuid()}.bin"), [0x0A, 0xFF]);
            }

            foreach (var file in Directory.GetFiles(place.Folder, "players.*"))
                File.Delete(file);
        });

        using var again = await robin.ReturnAsync(place);
        Assert.Equal("Robin", again.Profile.Name);
        Assert.NotNull(again.Data.Match);
        Assert.EndsWith(".damaged", Assert.Single(Directory.GetFiles(Path.Combine(place.Folder, "players"))));
    }

    [Fact]
    public async Task A_damaged_battle_keeps_nobody_out()
    {
        using var place = new Place();
        using var robin = await Player.SignUpAsync(place);
        place.Restart(() =>
        {
            using var vault = new Vault(place.Folder, place.Time);
            byte[][] battles = [[9, 9, 9], new Replay { ReplayVersion = Const.CurrentReplayVersion }.ToByteArray(), new Replay { BattleMessage = ByteString.CopyFrom(1, 2), ReplayVersion = Const.CurrentReplayVersion }.ToByteArray()];
            foreach (var battle in battles)
                vault.Database.Battles.Write(Guid.NewGuid(), battle);
            vault.Database.Commit();
        });

        using var again = await robin.ReturnAsync(place);
        Assert.Equal("Robin", again.Profile.Name);
        Assert.Null(again.Data.Match);
    }

    [Fact]
    public async Task What_the_disk_does_not_take_has_not_happened()
    {
        using var place = new Place();
        using var player = await Player.SignUpAsync(place);
        var change = new DataMessage { Type = DataMessageTypes.ChangeCountry, ProfileData = new ProfileData { CountryCode = "IE" } };
        using (var other = new Database(Path.Combine(place.Folder, "players.db")))
        {
            // Nobody else can write now.
            other.Execute("BEGIN IMMEDIATE");
            Assert.Equal("", (await player.AskAsync(change, DataMessageTypes.UpdateData)).ProfileData.CountryCode);

            // The client has several purchases to tell apart.
            var purchase = await player.AskAsync(new DataMessage { Type = DataMessageTypes.BuyItem, BuyItem = new BuyItem { Id = 401, TransactionId = 3 } }, DataMessageTypes.BuyItem);
            Assert.Equal((BuyItem.Types.ResponseTypes.Failed, 3), (purchase.BuyItem.Response, purchase.BuyItem.TransactionId));

            // Questions need no disk.
            await player.AskAsync(new DataMessage { Type = DataMessageTypes.DayCycle }, DataMessageTypes.DayCycle);
            place.Clock.Advance(TimeSpan.FromSeconds(1));
            using var again = await player.ReturnAsync(place);
            Assert.Equal("Robin", again.Profile.Name);
            Assert.Equal("", (await again.AskAsync(change, DataMessageTypes.UpdateData)).ProfileData.CountryCode);
            using var stranger = await Player.SignUpAsync(place, "Willow");
            Assert.Null(stranger.Welcome.PlayerData);
            other.Execute("ROLLBACK");
        }

        using var back = await player.ReturnAsync(place);
        back.Send(change);
        await back.AskAsync(new DataMessage { Type = DataMessageTypes.DayCycle }, DataMessageTypes.DayCycle);
        Assert.Equal("IE", back.Profile.CountryCode);
    }

    private static void Change(string file, Func<byte[], byte[]> change) => File.WriteAllBytes(file, change(File.ReadAllBytes(file)));

    private static Account Make(int number) => new()
    {
        Player = new PlayerData { PlayerId = IdOf(number), Gold = number },
        Profile = new ProfileData { Name = new string((char)('A' + (number % 26)), 30 * number) },
    };

    private static Guid IdOf(int number) => new(number, 0, 0, new byte[8]);

    private void Fill()
    {
        using var vault = new Vault(folder.FullName, TimeProvider.System);
        for (var i = 1; i <= Records; i++)
            vault.Database.Accounts.Write(IdOf(i), Make(i).ToByteArray());
        vault.Database.Commit();
        vault.CopySoon();
    }

    private void AssertWhole()
    {
        using var vault = new Vault(folder.FullName, TimeProvider.System);
        var accounts = vault.Database.Accounts.ReadAll().ToDictionary(row => row.Id, row => Account.Parser.ParseFrom(row.Record));
        Assert.Equal(Records, accounts.Count);
        for (var i = 1; i <= Records; i++)
            Assert.Equal(Make(i), accounts[IdOf(i)]);
    }
}
