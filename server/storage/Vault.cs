using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Server.Storage;

/// <summary>
/// Everything that must survive a bad morning: the server's database, and a copy of it that is at most a day old.
/// A damaged database is set aside; what can still be read in it goes on, and the copy fills the gaps.
/// </summary>
internal sealed class Vault : IDisposable
{
    private const string Name = "players.db";
    private const string CopyName = "players.copy.db";
    private const string Unfinished = ".new";
    private const string Damaged = ".damaged";

    // Files beside a database, with changes on their way into it.
    private static readonly string[] companions = ["-wal", "-shm"];

    // Long enough not to slow down the start of the game.
    private static readonly TimeSpan firstLook = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan pause = TimeSpan.FromHours(1);

    // Between two warnings: battles try to save at every step.
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    private readonly string folder;
    private readonly TimeProvider time;
    private readonly FileStream folderLock;
    private readonly List<IChanges> books = [];
    private readonly List<Action> waiting = [];
    private readonly List<Action> ifNotSaved = [];
    private readonly Lock queue = new();
    private readonly ITimer watch;
    private Task background = Task.CompletedTask;
    private bool isCopyDue;
    private DateTime copied;
    private DateTime lastFailure;
    private bool isOver;

    /// <param name="folder">Where a server of an earlier version may have left a file for each player.</param>
    /// <param name="time">Tells how old the copy is.</param>
    public Vault(string folder, TimeProvider time)
    {
        this.folder = folder;
        this.time = time;
        Farewells = new Farewells(folder);
        copied = File.Exists(Copy) ? File.GetLastWriteTimeUtc(Copy) : default;
        folderLock = new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        try
        {
            Database = Open();
        }
        catch (Exception exception)
        {
            folderLock.Dispose();
            if (exception is SqliteException)
                throw new IOException($"{Name}: {exception.Message}", exception);
            throw;
        }

        watch = time.CreateTimer(_ => LookAfterCopy(), null, firstLook, pause);
    }

    public Database Database { get; }

    public Farewells Farewells { get; }

    /// <summary>Told, now and then, while the disk doesn't take the changes.</summary>
    public Action NotSaved { get; init; } = static () => { };

    private string Original => Path.Combine(folder, Name);

    private string Copy => Path.Combine(folder, CopyName);

    private DateTime Now => time.GetUtcNow().UtcDateTime;

    /// <summary>Records that are saved, or taken back, with every turn.</summary>
    public Records<T> Keep<T>(Table table, IEnumerable<(Guid Id, T Record, byte[] Bytes)> seeded)
        where T : class, Google.Protobuf.IMessage<T>, new()
    {
        var records = new Records<T>(table, seeded);
        books.Add(records);
        return records;
    }

    /// <summary>For what can't be taken back, such as a message. Dropped with the changes when they can't be saved.</summary>
    public void AfterSaving(Action action) => waiting.Add(action);

    /// <summary>Takes back what the turn has changed beside the records, when they can't be saved.</summary>
    public void IfNotSaved(Action action) => ifNotSaved.Add(action);

    /// <summary>Everything since the last turn, ready to be saved.</summary>
    public Turn EndTurn()
    {
        var undo = new List<Action>();
        foreach (var book in books)
            book.Write(undo);
        var changes = Database.TakeChanges();
        // Without any, there is nothing to save, and everybody is told.
        if (changes.Count > 0)
            undo.AddRange(ifNotSaved);
        var turn = new Turn(changes, [.. undo], [.. waiting]);
        waiting.Clear();
        ifNotSaved.Clear();
        return turn;
    }

    public void Undo()
    {
        waiting.Clear();
        Database.TakeChanges();
        foreach (var book in books)
            book.Undo();
        ifNotSaved.ForEach(static action => action());
        ifNotSaved.Clear();
    }

    /// <summary>Saves all changes or none, while the next turns go on. False when the disk doesn't take them.</summary>
    public bool Save(IEnumerable<Change> changes)
    {
        try
        {
            Database.Commit(changes);
            return true;
        }
        catch (SqliteException exception)
        {
            if ((Now - lastFailure).Duration() > patience)
            {
                lastFailure = Now;
                Console.WriteLine($"Changes can't be saved: {exception.Message}");
                NotSaved();
            }

            return false;
        }
    }

    /// <summary>Renews the copy while the game goes on.</summary>
    public void CopySoon()
    {
        if (!Interlocked.Exchange(ref isCopyDue, true))
            InBackground(CopyNow);
    }

    /// <summary>A player was erased: the copy and damaged files that were set aside mustn't hold him any longer.</summary>
    public void Forget(Guid player)
    {
        Farewells.Remove(player);
        InBackground(() =>
        {
            foreach (var old in Directory.GetFiles(folder, $"{Name}{Damaged}*"))
                File.Delete(old);
            CopyNow();
            Farewells.Finish(player);
        });
    }

    public void Dispose()
    {
        watch.Dispose();
        lock (queue)
            isOver = true;
        background.Wait();
        Database.Dispose();
        folderLock.Dispose();
    }

    private Database Open()
    {
        var old = new OldFolders(folder);
        if (File.Exists(Original))
        {
            old.Delete();
            // Twice: a disk may stumble over a healthy file.
            if ((TryOpen(Original) ?? TryOpen(Original)) is { } database)
                return database;
            Recover();
        }
        else if (File.Exists(Copy))
        {
            Recover();
        }
        else
        {
            Build(old.TakeOver);
            Try(CopyNow);
            old.Delete();
        }

        return new Database(Original);
    }

    /// <summary>Null when anything in it is damaged.</summary>
    private static Database? TryOpen(string file)
    {
        Database? database = null;
        try
        {
            database = new Database(file);
            if (database.IsWhole() && new[] { database.Accounts, database.Clans, database.Battles }.All(static table => table.IsWhole()))
                return database;
        }
        catch (SqliteException exception) when (IsDamage(exception))
        {
        }
        catch
        {
            database?.Dispose();
            throw;
        }

        database?.Dispose();
        return null;
    }

    /// <summary>False when the disk is full or another program is in the way: then nothing is wrong with the file.</summary>
    private static bool IsDamage(SqliteException exception) =>
        exception.SqliteErrorCode is raw.SQLITE_ERROR or raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB
        || exception.SqliteExtendedErrorCode is raw.SQLITE_IOERR_READ or raw.SQLITE_IOERR_SHORT_READ;

    /// <summary>Fills a new database under another name first: a start that is cut off leaves nothing half-built.</summary>
    private void Build(Action<Database> fill)
    {
        Remove(Original + Unfinished);
        using (var database = new Database(Original + Unfinished, create: true))
        {
            fill(database);
            database.Commit();
        }

        SetAside();
        File.Move(Original + Unfinished, Original);
    }

    private void Recover()
    {
        var isThere = File.Exists(Original);
        var until = isThere ? File.GetLastWriteTimeUtc(Original) : Now;
        Console.WriteLine($"{Name} is {(isThere ? "damaged" : "missing")}.");
        Build(database =>
        {
            foreach (var table in database.Tables)
            {
                var saved = new HashSet<Guid>();
                // Battles don't come from the copy: those of yesterday were decided long ago.
                if (Salvage(Original, table, saved) || table == database.Battles)
                    continue;

                var found = saved.Count;
                Salvage(Copy, table, saved);
                Console.WriteLine(
                    $"Of the {table.Name}, {found} were saved and {saved.Count - found} come from the copy: " +
                    $"what happened to those between {copied:u} and {until:u} is gone.");
            }
        });
    }

    /// <summary>Adds what is readable and not there yet.</summary>
    /// <returns>Whether that was everything.</returns>
    private static bool Salvage(string file, Table into, HashSet<Guid> saved)
    {
        if (!File.Exists(file))
            return false;

        // What is behind a damaged place may be reached from the other end.
        return Salvage(file, into, saved, backwards: false) || Salvage(file, into, saved, backwards: true);
    }

    private static bool Salvage(string file, Table into, HashSet<Guid> saved, bool backwards)
    {
        var isComplete = true;
        try
        {
            using var database = new Database(file);
            foreach (var (id, record) in database.Tables.Single(table => table.Name == into.Name).ReadAll(backwards))
            {
                if (record == null)
                    isComplete = false;
                else if (saved.Add(id))
                    into.Write(id, record);
            }
        }
        catch (SqliteException exception) when (IsDamage(exception))
        {
            return false;
        }

        return isComplete;
    }

    /// <summary>A damaged file isn't deleted: somebody may still save more from it.</summary>
    private void SetAside()
    {
        if (!File.Exists(Original))
        {
            Remove(Original);
            return;
        }

        var number = 1;
        while (File.Exists($"{Original}{Damaged}{number}"))
            number++;

        var aside = $"{Original}{Damaged}{number}";
        foreach (var companion in companions.Where(companion => File.Exists(Original + companion)))
            File.Move(Original + companion, aside + companion);
        File.Move(Original, aside);
        Console.WriteLine($"{Name} was set aside as {Path.GetFileName(aside)}.");
    }

    private static void Remove(string file)
    {
        foreach (var part in companions.Prepend(""))
            File.Delete(file + part);
    }

    private void LookAfterCopy() => InBackground(() =>
    {
        // The copy may be dated in the future, when it was made while the clock was ahead.
        if ((Now - copied).Duration() > TimeSpan.FromDays(1) || !File.Exists(Copy) || !IsWhole(Copy))
            CopyNow();
    });

    private static bool IsWhole(string file)
    {
        using var database = TryOpen(file);
        return database != null;
    }

    /// <summary>Runs the work on another thread, one after the other.</summary>
    private void InBackground(Action work)
    {
        lock (queue)
        {
            if (!isOver)
                background = background.ContinueWith(_ => Try(work), TaskScheduler.Default);
        }
    }

    /// <summary>Makes the copy, if it can: without one, the game goes on.</summary>
    private static void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception) when (exception is SqliteException or IOException or UnauthorizedAccessException)
        {
            Console.WriteLine($"The players' copy isn't looked after: {exception.Message}");
        }
    }

    /// <summary>The old copy goes only when the new one is whole.</summary>
    private void CopyNow()
    {
        isCopyDue = false;
        var fresh = Copy + Unfinished;
        Remove(fresh);
        using (var source = new Database(Original))
            source.Execute($"VACUUM INTO '{fresh.Replace("'", "''", StringComparison.Ordinal)}'");
        if (!IsWhole(fresh))
            throw new IOException("It isn't whole.");

        using (var stream = File.OpenWrite(fresh))
            stream.Flush(flushToDisk: true);
        copied = Now;
        File.SetLastWriteTimeUtc(fresh, copied);
        File.Move(fresh, Copy, overwrite: true);
    }
}
