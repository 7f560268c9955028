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
    private Action<string>? opened;
    private string? unread;

    /// <summary>A link that came before anybody listened, because it has started the game, is still told.</summary>
    public event Action<string>? Opened
    {
        add
        {
            opened += value;
            if (unread is { } address)
                value?.Invoke(address);
            unread = null;
        }
        remove => opened -= value;
    }

    public event Action<string>? Shared;

    public Task<string> Shorten(string address) => Task.FromResult(address);
    public void Share(string text) => Shared?.Invoke(text);

    public void Open(string address)
    {
        if (opened == null)
            unread = address;
        else
            opened(address);
    }
}
