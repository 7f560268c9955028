using System.Globalization;
using System.Text;
using Microsoft.Data.Sqlite;
using Simulation.Files;

namespace Server.Storage;

/// <summary>Records of one kind in a database, by their id, each with a checksum: a disk may return other bytes than it was given.</summary>
internal sealed class Table
{
    private readonly Database database;
    private readonly SqliteCommand find;
    private readonly SqliteCommand write;
    private readonly SqliteCommand delete;
    private IReadOnlyList<(Guid Id, byte[]? Record)>? checkedRows;

    public Table(Database database, string name)
    {
        this.database = database;
        Name = name;
        find = Prepare($"SELECT record, checksum FROM {name} WHERE id = $id", "$id");
        write = Prepare($"INSERT OR REPLACE INTO {name} VALUES ($id, $record, $checksum)", "$id", "$record", "$checksum");
        delete = Prepare($"DELETE FROM {name} WHERE id = $id", "$id");
    }

    public string Name { get; }

    public static string Definition(string name) =>
        $"CREATE TABLE {name} (id TEXT PRIMARY KEY, record BLOB NOT NULL, checksum INTEGER NOT NULL) WITHOUT ROWID;";

    /// <summary>Every record, or null in place of one that isn't as it was written.</summary>
    public IEnumerable<(Guid Id, byte[]? Record)> ReadAll(bool backwards = false)
    {
        using var command = database.Command($"SELECT id, record, checksum FROM {Name} ORDER BY id {(backwards ? "DESC" : "ASC")}");
        using var rows = command.ExecuteReader();
        while (rows.Read())
        {
            var isId = Guid.TryParse(Convert.ToString(rows.GetValue(0), CultureInfo.InvariantCulture), out var id);
            yield return (id, isId ? Check(id, rows.GetValue(1), rows.GetValue(2)) : null);
        }
    }

    /// <summary>Whether every record is as it was written. What was read for that needn't be read again by <see cref="TakeAll"/>.</summary>
    public bool IsWhole()
    {
        checkedRows = [.. ReadAll()];
        return checkedRows.All(static row => row.Record != null);
    }

    /// <summary>Every record, once, before any of them changes.</summary>
    public IEnumerable<(Guid Id, byte[]? Record)> TakeAll()
    {
        var rows = checkedRows ?? ReadAll();
        checkedRows = null;
        return rows;
    }

    public IReadOnlyList<Guid> Ids() => database.Read(() =>
    {
        using var command = database.Command($"SELECT id FROM {Name}");
        using var rows = command.ExecuteReader();
        var ids = new List<Guid>();
        while (rows.Read())
            ids.Add(Guid.Parse(rows.GetString(0)));
        return ids;
    });

    /// <summary>As of the last commit.</summary>
    public byte[]? Find(Guid id) => database.Read(() =>
    {
        find.Parameters[0].Value = id.ToString();
        using var rows = find.ExecuteReader();
        return rows.Read() ? Check(id, rows.GetValue(0), rows.GetValue(1)) : null;
    });

    public void Write(Guid id, byte[] record) => database.Add(new(this, id, record));

    public void Delete(Guid id) => database.Add(new(this, id, Record: null));

    /// <summary>Writes a change. Only the database calls this, in a transaction.</summary>
    public void Carry(Change change)
    {
        var command = change.Record == null ? delete : write;
        command.Parameters[0].Value = change.Id.ToString();
        if (change.Record != null)
        {
            command.Parameters[1].Value = change.Record;
            command.Parameters[2].Value = ChecksumOf(change.Id, change.Record);
        }

        command.ExecuteNonQuery();
    }

    /// <summary>The record, or null when it isn't as it was written.</summary>
    private static byte[]? Check(Guid id, object record, object checksum) =>
        record is byte[] bytes && checksum is long sum && sum == ChecksumOf(id, bytes) ? bytes : null;

    /// <summary>Covers the id, too: a record that turns up under another id belongs to somebody else.</summary>
    private static long ChecksumOf(Guid id, byte[] record) => Checksum.Of(record, Checksum.Of(Encoding.ASCII.GetBytes(id.ToString())));

    private SqliteCommand Prepare(string text, params string[] parameters)
    {
        var command = database.Command(text);
        foreach (var parameter in parameters)
            command.Parameters.Add(new SqliteParameter { ParameterName = parameter });
        return command;
    }
}
