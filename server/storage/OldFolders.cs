using Google.Protobuf;
using Server.Accounts;
using Simulation.Messages;

namespace Server.Storage;

/// <summary>Where the server kept a file for each record before it had a database.</summary>
internal sealed class OldFolders(string folder)
{
    private readonly (string Name, Func<byte[], IMessage> Parse)[] parts =
    [
        ("players", Account.Parser.ParseFrom),
        ("clans", Clan.Parser.ParseFrom),
        ("battles", Replay.Parser.ParseFrom),
        ("replays", BattleMessage.Parser.ParseFrom),
    ];

    public void TakeOver(Database database)
    {
        foreach (var ((name, parse), table) in parts.Zip(database.Tables))
        {
            foreach (var file in FilesOf(name))
            {
                var bytes = File.ReadAllBytes(file);
                if (bytes.Length > 0 && Guid.TryParse(Path.GetFileNameWithoutExtension(file), out var id) && CanParse(parse, bytes))
                {
                    table.Write(id, bytes);
                    continue;
                }

                // Not deleted: somebody may still save it.
                File.Move(file, $"{file}.damaged", overwrite: true);
                Console.WriteLine($"{file} is damaged and was set aside.");
            }
        }
    }

    /// <summary>Once the database has everything. What was damaged stays.</summary>
    public void Delete()
    {
        foreach (var (name, _) in parts)
        {
            foreach (var file in FilesOf(name))
                File.Delete(file);
            if (Directory.Exists(Path.Combine(folder, name)) && !Directory.EnumerateFileSystemEntries(Path.Combine(folder, name)).Any())
                Directory.Delete(Path.Combine(folder, name));
        }
    }

    private static bool CanParse(Func<byte[], IMessage> parse, byte[] bytes)
    {
        try
        {
            parse(bytes);
            return true;
        }
        catch (InvalidProtocolBufferException)
        {
            return false;
        }
    }

    private IEnumerable<string> FilesOf(string name)
    {
        var part = Path.Combine(folder, name);
        return !Directory.Exists(part) ? [] : Directory.GetFiles(part).Where(file => Path.GetExtension(file) is "" or ".bin");
    }
}
