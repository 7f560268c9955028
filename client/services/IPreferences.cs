namespace OrvClient.Services;

/// <summary>Small values that stay on this device, by key.</summary>
public interface IPreferences
{
    string? GetText(string key);
    int? GetNumber(string key);
    void Set(string key, string value);
    void Set(string key, int value);
    void Delete(string key);
}
