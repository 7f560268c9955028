using System.Collections.Immutable;
using System.Runtime.ExceptionServices;
using Engine;
using Google.Protobuf;
using OrvClient.Data;
using Simulation.Files;

namespace OrvClient.Utils;

/// <summary>
/// One of the client's own files. A write that is cut short leaves the old content, and what can't be
/// read is set aside, never overwritten: it may be a player's only way back into the account.
/// </summary>
internal sealed class SaveFile(string path)
{
    private const string Backup = ".bak";
    private const string Former = ".former";
    private const string Unwritten = ".tmp";
    private const int Attempts = 5;

    private static readonly TimeSpan pause = TimeSpan.FromMilliseconds(20);

    // Folders whose player took back the consent to store data. Other threads may be about to write, so it is replaced whole.
    private static ImmutableHashSet<string> closedFolders = [];

    private string Folder => Path.GetDirectoryName(Path.GetFullPath(path))!;

    /// <summary>From now on nothing is written into this folder.</summary>
    public static void CloseFolder(string folder) => closedFolders = closedFolders.Add(Path.GetDirectoryName(Path.GetFullPath(folder))!);

    /// <summary>
    /// Decodes the file, or its backup when the file is missing or damaged. The decoder throws on damage
    /// and gives null for a version that it doesn't know. When the disk gives out neither, that is no damage, and is thrown.
    /// </summary>
    public T? Read<T>(Func<EncryptedData, T?> decode) where T : class
    {
        var content = TryRead(path, decode, out var obstacle);
        if (content != null)
        {
            Repeat(path, path + Backup);
        }
        else if ((content = TryRead(path + Backup, decode, out var second)) != null)
        {
            // A file that can't be read now may be whole, and newer than its backup.
            if (obstacle == null)
                Repeat(path + Backup, path);
        }
        else if ((obstacle ?? second) is { } error)
        {
            ExceptionDispatchInfo.Throw(error);
        }

        return content;
    }

    /// <summary>Twice, because what is damaged is seldom both.</summary>
    public void Write(EncryptedData data)
    {
        if (closedFolders.Contains(Folder))
            return;

        data.Checksum = ChecksumOf(data);
        var bytes = data.ToByteArray();
        Write(path, bytes);
        Write(path + Backup, bytes);
    }

    /// <summary>Keeps what the file holds now from the next write, under a name of its own. Once is enough.</summary>
    public void KeepAsFormer()
    {
        var content = File.ReadAllBytes(path);
        if (!FindFormer().Any(former => content.AsSpan().SequenceEqual(File.ReadAllBytes(former))))
            File.Copy(path, FreeName(path + Former));
    }

    /// <summary>The files that <see cref="KeepAsFormer"/> has made.</summary>
    public string[] FindFormer() => Directory.Exists(Folder) ? Directory.GetFiles(Folder, Path.GetFileName(path) + Former + "*") : [];

    /// <summary>With its backup and what was set aside as damaged. Former players stay: they are at home in other games.</summary>
    public void Delete()
    {
        if (!Directory.Exists(Folder))
            return;

        File.Delete(path);
        foreach (var relative in Directory.GetFiles(Folder, Path.GetFileName(path) + ".*").Except(FindFormer()))
            File.Delete(relative);
    }

    private static uint ChecksumOf(EncryptedData data) => Checksum.Of(data.DataByte.Span, (uint)data.Version);

    private static void Write(string path, byte[] bytes)
    {
        using (var file = File.Create(path + Unwritten))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }

        Patiently(path, () => File.Move(path + Unwritten, path, overwrite: true));
    }

    private static void Repeat(string good, string other)
    {
        try
        {
            var bytes = File.ReadAllBytes(good);
            if (!File.Exists(other) || !File.ReadAllBytes(other).AsSpan().SequenceEqual(bytes))
                Write(other, bytes);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{Path.GetFileName(other)} isn't renewed: {exception.Message}");
        }
    }

    private static T? TryRead<T>(string path, Func<EncryptedData, T?> decode, out Exception? obstacle) where T : class
    {
        obstacle = null;
        if (!File.Exists(path))
            return null;

        byte[] bytes;
        try
        {
            bytes = ReadPatiently(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            obstacle = exception;
            return null;
        }

        try
        {
            var data = EncryptedData.Parser.ParseFrom(bytes);
            if (data.HasChecksum && data.Checksum != ChecksumOf(data))
                throw new InvalidDataException("Its bytes have changed.");
            if (decode(data) is { } content)
                return content;
            SetAside(path, "is of an unknown version");
        }
        catch (Exception exception)
        {
            // Damaged bytes fail in many ways: parser, cipher, or a record that lacks its id.
            SetAside(path, $"can't be read: {exception.Message}");
        }
        return null;
    }

    private static byte[] ReadPatiently(string path)
    {
        var bytes = Array.Empty<byte>();
        Patiently(path, () => bytes = File.ReadAllBytes(path));
        return bytes;
    }

    /// <summary>
    /// Tries several times: another program may hold the file for a moment, and a disk may stumble. That doesn't make a save a
    /// damaged one. On Windows, a file that is held can't be replaced, either.
    /// </summary>
    private static void Patiently(string path, Action access)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                access();
                return;
            }
            catch (Exception exception) when (attempt < Attempts && exception is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"{Path.GetFileName(path)} can't be used yet: {exception.Message}");
                Thread.Sleep(attempt * pause);
            }
        }
    }

    private static void SetAside(string path, string reason)
    {
        File.Move(path, FreeName($"{path}.aside"));
        Log.Error($"{Path.GetFileName(path)} {reason}. It was set aside.");
    }

    private static string FreeName(string stem)
    {
        var number = 1;
        while (File.Exists($"{stem}{number}"))
            number++;
        return $"{stem}{number}";
    }
}
