namespace Engine;

/// <summary>Links that open the game, and the sheet that hands a text to another program.</summary>
public interface ILinks
{
    /// <summary>The game was opened through this address. It comes from outside, from any thread.</summary>
    event Action<string>? Opened;

    Task<string> Shorten(string address);
    void Share(string text);
}

/// <summary>Leaves links long, and hands shared texts to whoever listens: the program puts them on the clipboard.</summary>
public sealed class LocalLinks : ILinks
{
    public event Action<string>? Opened;
    public event Action<string>? Shared;

    public Task<string> Shorten(string address) => Task.FromResult(address);
    public void Share(string text) => Shared?.Invoke(text);
    public void Open(string address) => Opened?.Invoke(address);
}
