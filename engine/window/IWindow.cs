using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>What the game asks of the window that it is shown in.</summary>
public interface IWindow
{
    const int UsualFrameRate = 60;

    /// <summary>Pixels a unit of the view. Pictures that are baked for it are sharp.</summary>
    float Scale { get; }

    string Clipboard { get; set; }

    /// <summary>Frames a second, at most.</summary>
    int FrameRate { get; set; }

    /// <summary>Nothing quick is on the screen: as long as nobody touches it, half the frames will do where they are costly.</summary>
    bool MayRest { get; set; }

    /// <summary>Keeps the screen from switching itself off.</summary>
    bool KeepsAwake { get; set; }

    /// <summary>Lets typed characters arrive; lowerLeft and size are the field's place in the view, for the candidates of an input method.</summary>
    void StartText(Vector2 lowerLeft, Vector2 size);

    void StopText();

    /// <summary>Shows a notification of the desktop, where that has them. A press on it brings the window back.</summary>
    void Notify(Reminder reminder, SKImage? picture);

    /// <summary>Takes away all that it has shown.</summary>
    void ClearNotifications();
}

/// <summary>The window of a stage without a display.</summary>
public sealed class NoWindow : IWindow
{
    public float Scale => 1;
    public string Clipboard { get; set; } = "";
    public int FrameRate { get; set; } = IWindow.UsualFrameRate;
    public bool MayRest { get; set; }
    public bool KeepsAwake { get; set; }
    public bool TakesText { get; private set; }
    public List<(Reminder Reminder, SKImage? Picture)> Notifications { get; } = [];

    public void StartText(Vector2 lowerLeft, Vector2 size) => TakesText = true;
    public void StopText() => TakesText = false;
    public void Notify(Reminder reminder, SKImage? picture) => Notifications.Add((reminder, picture));
    public void ClearNotifications() => Notifications.Clear();
}
