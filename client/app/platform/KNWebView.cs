using Engine;
using OrvClient.Services;

namespace OrvClient;

/// <summary>A web page over a part of the screen, which the machine itself draws.</summary>
public sealed class KNWebView
{
    private readonly IWebView webView = ServiceProvider.host.Platform.NewWebView();

    /// <summary>What the page does: the name of the event and its text.</summary>
    public event Action<string, string>? Told
    {
        add => webView.Told += value;
        remove => webView.Told -= value;
    }

    public bool Initialized { get; private set; }
    public bool IsShowing { get; private set; }

    /// <summary>Opens a page over a node, whose place is told in pixels from the upper left.</summary>
    public void Init(string url, Node place)
    {
        var (scale, height) = (place.Stage.Window.Scale, place.Stage.ViewSize.Y);
        var (lowerLeft, upperLeft, upperRight, _) = place.Corners;
        place.Name = $"UUID {Guid.NewGuid()}";
        webView.Call("Initialize", place.Name, url,
            (int)(upperLeft.X * scale), (int)((height - upperLeft.Y) * scale),
            (int)((upperRight.X - upperLeft.X) * scale), (int)((upperLeft.Y - lowerLeft.Y) * scale));
        Initialized = true;
    }

    public void Show()
    {
        webView.Call("show");
        IsShowing = true;
    }

    public void Hide()
    {
        webView.Call("hide");
        IsShowing = false;
    }

    public void Destroy()
    {
        webView.Call("destroy");
        Initialized = false;
    }

    public void SetBackground(int r, int g, int b) => webView.Call("setBackground", r, g, b);
    public void LoadURL(string url) => webView.Call("loadURL", url);
    public void ClearCache() => webView.Call("clearCache");
    public void ClearHistory() => webView.Call("clearHistory");
    public void ClearFormdata() => webView.Call("clearFormdata");
    public void Home() => webView.Call("home");
    public void Reload() => webView.Call("reload");
    public void Back() => webView.Call("doback");
    public void ChangeSize(int x, int y, int w, int h) => webView.Call("changeSize", x, y, w, h);
}
