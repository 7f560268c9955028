using Engine;
using Google.Protobuf;
using OrvClient.Data;

namespace OrvClient.Utils;

/// <summary>
/// One of the client's own files. A write that is cut short leaves the old content, and what can't be
/// read is set aside, never overwritten: it may be a player's only way back into the account.
/// </summary>
internal sealed class SaveFile(string path)
{
    private const string Backup = ".bak";
    private const string Unwritten = ".tmp";

    // Folders whose player took back the consent to store data.
    private static readonly HashSet<string> closedFolders = [];

    private string Folder => Path.GetDirectoryName(Path.GetFullPath(path))!;

    /// <summary>From now on nothing is written into this folder.</summary>
    public static void CloseFolder(string folder) => closedFolders.Add(Path.GetDirectoryName(Path.GetFullPath(folder))!);

    /// <summary>
    /// Decodes the file, or its backup when the file is missing or damaged. The decoder throws on damage
    /// and gives null for a version that it doesn't know.
    /// </summary>
    public T? Read<T>(Func<EncryptedData, T?> decode) where T : class
    {
        if (TryRead(path, decode) is { } content)
            return content;

        if (TryRead(path + Backup, decode) is not { } older)
            return null;

        File.Copy(path + Backup, path);
        return older;
    }

    public void Write(EncryptedData data)
    {
        if (closedFolders.Contains(Folder))
            return;

        using (var file = File.Create(path + Unwritten))
        {
            data.WriteTo(file);
            file.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
            File.Move(path, path + Backup, overwrite: true);
        File.Move(path + Unwritten, path);
    }

    /// <summary>With its backup and everything that was set aside.</summary>
    public void Delete()
    {
        if (!Directory.Exists(Folder))
            return;

        File.Delete(path);
        foreach (var relative in Directory.GetFiles(Folder, Path.GetFileName(path) + ".*"))
            File.Delete(relative);
    }

    private static T? TryRead<T>(string path, Func<EncryptedData, T?> decode) where T : class
    {
        if (!File.Exists(path))
            return null;

        try
        {
            if (decode(EncryptedData.Parser.ParseFrom(File.ReadAllBytes(path))) is { } content)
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

    private static void SetAside(string path, string reason)
    {
        var number = 1;
        while (File.Exists($"{path}.aside{number}"))
            number++;

        File.Move(path, $"{path}.aside{number}");
        Log.Error($"{Path.GetFileName(path)} {reason}. It was set aside.");
    }
}
