using System.Text.Json;

namespace Engine;

/// <summary>What the game remembers on this machine: numbers and texts by name, in one JSON file.</summary>
public sealed class Preferences
{
    private readonly string path;
    private readonly Lock valuesLock = new();
    private readonly Dictionary<string, object> values = [];
    private bool isChanged;

    /// <summary>The file may hold more than is known here, so it isn't written.</summary>
    private bool isUnread;

    public Preferences(string path)
    {
        this.path = path;
        if (!File.Exists(path))
            return;
        try
        {
            using var file = JsonDocument.Parse(File.ReadAllBytes(path));
            foreach (var value in file.RootElement.EnumerateObject())
                values[value.Name] = value.Value.ValueKind == JsonValueKind.Number ? value.Value.GetDouble() : value.Value.GetString() ?? "";
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            values.Clear();
            Log.Warning($"{path} is no list of preferences, so the game begins without: {error.Message}");
            SetAside();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            isUnread = true;
            Log.Warning($"The preferences can't be read, so the game begins without, and leaves them as they are: {error.Message}");
        }
    }

    public bool Has(string name)
    {
        lock (valuesLock)
            return values.ContainsKey(name);
    }

    public int GetInt(string name, int otherwise = 0) => Get(name) is double value ? (int)value : otherwise;
    public float GetFloat(string name, float otherwise = 0) => Get(name) is double value ? (float)value : otherwise;
    public string GetText(string name, string otherwise = "") => Get(name) as string ?? otherwise;

    public void Set(string name, int value) => Set(name, (object)(double)value);
    public void Set(string name, float value) => Set(name, (object)(double)value);
    public void Set(string name, string value) => Set(name, (object)value);

    public void Delete(string name)
    {
        lock (valuesLock)
            isChanged |= values.Remove(name);
    }

    /// <summary>Writes what has changed. The old file stays whole until the new one is. On a full disk, nothing is saved.</summary>
    public void Save()
    {
        lock (valuesLock)
        {
            if (!isChanged || isUnread)
                return;
            try
            {
                Write();
                isChanged = false;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"The preferences aren't kept: {error.Message}");
            }
        }
    }

    /// <summary>Keeps a damaged file beside the new one, for somebody who can repair it.</summary>
    private void SetAside()
    {
        try
        {
            File.Move(path, $"{path}.broken", overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            isUnread = true;
            Log.Warning($"They can't be set aside, and stay as they are: {error.Message}");
        }
    }

    private void Write()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var unfinished = $"{path}.new";
        using (var file = File.Create(unfinished))
        {
            JsonSerializer.Serialize(file, values);
            file.Flush(flushToDisk: true);
        }
        File.Move(unfinished, path, overwrite: true);
    }

    private object? Get(string name)
    {
        lock (valuesLock)
            return values.GetValueOrDefault(name);
    }

    private void Set(string name, object value)
    {
        lock (valuesLock)
        {
            if (values.TryGetValue(name, out var old) && old.Equals(value))
                return;
            values[name] = value;
            isChanged = true;
        }
    }
}
