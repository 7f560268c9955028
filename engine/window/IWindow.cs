using System.Numerics;

namespace Engine;

/// <summary>What a text field needs of the window it is in.</summary>
public interface IWindow
{
    string Clipboard { get; set; }

    /// <summary>Lets typed characters arrive; lowerLeft and size are the field's place in the view, for the candidates of an input method.</summary>
    void StartText(Vector2 lowerLeft, Vector2 size);

    void StopText();
}

/// <summary>The window of a stage without a display.</summary>
public sealed class NoWindow : IWindow
{
    public string Clipboard { get; set; } = "";
    public bool TakesText { get; private set; }

    public void StartText(Vector2 lowerLeft, Vector2 size) => TakesText = true;
    public void StopText() => TakesText = false;
}
