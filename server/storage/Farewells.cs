namespace Server.Storage;

/// <summary>
/// Players who are to be erased, until nothing holds them any longer. Each is the name of an empty file: also a full disk has room
/// for that, and it outlives the server.
/// </summary>
internal sealed class Farewells
{
    private const string Prefix = "erase.";

    private readonly string folder;
    private readonly HashSet<Guid> waiting = [];

    public Farewells(string folder)
    {
        this.folder = folder;
        foreach (var file in Directory.GetFiles(folder, $"{Prefix}*"))
        {
            if (Guid.TryParse(Path.GetFileName(file)[Prefix.Length..], out var player))
                waiting.Add(player);
        }
    }

    /// <summary>Those whom the database may still hold.</summary>
    public IReadOnlyCollection<Guid> Waiting => waiting;

    public void Add(Guid player)
    {
        if (!waiting.Add(player))
            return;

        try
        {
            File.Create(FileOf(player)).Dispose();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // As long as this server runs, it knows all the same.
            Console.WriteLine($"An erasure isn't noted: {exception.Message}");
        }
    }

    /// <summary>The database has forgotten the player.</summary>
    public void Remove(Guid player) => waiting.Remove(player);

    /// <summary>Nothing else holds the player, either.</summary>
    public void Finish(Guid player) => File.Delete(FileOf(player));

    private string FileOf(Guid player) => Path.Combine(folder, $"{Prefix}{player}");
}
