using Microsoft.Data.Sqlite;

namespace Server.Storage;

/// <summary>One file with everything that the server keeps. What changes between two commits is kept as a whole or not at all.</summary>
internal sealed class Database : IDisposable
{
    private const int Version = 1;

    private static readonly string[] names = ["accounts", "clans", "battles", "replays"];

    private readonly SqliteConnection connection;
    private readonly SqliteCommand begin;
    private readonly SqliteCommand commit;
    private readonly SqliteCommand rollback;
    private readonly Lock access = new();
    private readonly List<Change> changes = [];

    /// <param name="create">Makes a new one. Otherwise the file must be there, and is taken as it is.</param>
    public Database(string file, bool create = false)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = file,
            Mode = create ? SqliteOpenMode.ReadWriteCreate : SqliteOpenMode.ReadWrite,
            Pooling = false,
            DefaultTimeout = 1,
        }.ToString());
        try
        {
            connection.Open();

            // A commit is on the disk when it returns, and what was erased is gone from the file.
            Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA secure_delete = ON;");
            if (create)
                Execute($"BEGIN; {string.Concat(names.Select(Table.Definition))} PRAGMA user_version = {Version}; COMMIT;");

            begin = Command("BEGIN IMMEDIATE");
            commit = Command("COMMIT");
            rollback = Command("ROLLBACK");
            Tables = [.. names.Select(name => new Table(this, name))];
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    public IReadOnlyList<Table> Tables { get; }

    public Table Accounts => Tables[0];

    public Table Clans => Tables[1];

    /// <summary>Running battles, which go on after the server's next start.</summary>
    public Table Battles => Tables[2];

    public Table Replays => Tables[3];

    /// <summary>Whether the file holds together. What is in it, the checksums tell.</summary>
    public bool IsWhole() => Ask("PRAGMA user_version") is (long)Version && Ask("PRAGMA integrity_check(1)") is "ok";

    public SqliteCommand Command(string text)
    {
        var command = connection.CreateCommand();
        command.CommandText = text;
        return command;
    }

    public void Execute(string text)
    {
        using var command = Command(text);
        command.ExecuteNonQuery();
    }

    /// <summary>Keeps a change until <see cref="Commit()"/> writes it or <see cref="TakeChanges"/> hands it on.</summary>
    public void Add(Change change) => changes.Add(change);

    public IReadOnlyList<Change> TakeChanges()
    {
        Change[] taken = [.. changes];
        changes.Clear();
        return taken;
    }

    public void Commit() => Commit(TakeChanges());

    /// <summary>Writes all changes or none.</summary>
    public void Commit(IEnumerable<Change> changes)
    {
        lock (access)
        {
            begin.ExecuteNonQuery();
            try
            {
                foreach (var change in changes)
                    change.Table.Carry(change);
                commit.ExecuteNonQuery();
            }
            catch (SqliteException)
            {
                Rollback();
                throw;
            }
        }
    }

    /// <summary>A connection serves one at a time.</summary>
    public T Read<T>(Func<T> read)
    {
        lock (access)
            return read();
    }

    public void Dispose() => connection.Dispose();

    private object? Ask(string text)
    {
        using var command = Command(text);
        return command.ExecuteScalar();
    }

    private void Rollback()
    {
        try
        {
            rollback.ExecuteNonQuery();
        }
        catch (SqliteException)
        {
            // A full disk has already ended the transaction.
        }
    }
}
