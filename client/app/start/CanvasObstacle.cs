using Language;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The game can't begin. What is in its way, the player may be able to move.</summary>
public sealed class CanvasObstacle : Notice
{
    /// <param name="details">In the machine's own words.</param>
    /// <param name="goOn">Called once, when the player has read it.</param>
    public CanvasObstacle(Words text, string details, Words button, Action goOn) : base(Words.NoServer)
    {
        var buttonGoOn = Kit.Gold(button);
        var textDetails = Kit.Written(details, 24);
        textDetails.Align = SKTextAlign.Center;
        Frame.AddContent(Kit.Icon(Signs.Plug, 160), Kit.Text(text, 30), Kit.Tray(textDetails), buttonGoOn);
        buttonGoOn.onClick += () =>
        {
            Hide();
            goOn();
        };
    }
}
