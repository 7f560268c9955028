namespace Engine;

/// <summary>A page of the web over a rectangle of the game. It is drawn by the machine, and commanded by name.</summary>
public interface IWebView
{
    /// <summary>What the page does: the name of the event and its text, on the main thread.</summary>
    event Action<string, string>? Told;

    void Call(string command, params object[] arguments);
}

/// <summary>Records the commands, and answers every wish for a page that there is none.</summary>
public sealed class LocalWebView : IWebView
{
    public event Action<string, string>? Told;

    public List<(string Command, object[] Arguments)> Calls { get; } = [];

    public void Call(string command, params object[] arguments)
    {
        Calls.Add((command, arguments));
        if (command is "Initialize" or "loadURL")
            Tell("OnPageError", "This machine shows no web pages inside the game.");
    }

    public void Tell(string happened, string text) => Told?.Invoke(happened, text);
}
