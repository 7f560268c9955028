using Engine;
using Look;
using OrvClient.Utils;

namespace OrvClient.UI;

/// <summary>A time that runs down. It stops when its screen is hidden; whoever shows the screen starts it again.</summary>
public class Countdown(float fontSize = 30) : Label("", fontSize, Palette.TextOnPaper)
{
    private Routine? running;

    public void Start(int seconds, Action? onFinish = null, Action<int>? onUpdate = null)
    {
        Stop();
        running = Run(TimerUtils.StartTimerCoroutine(seconds, onFinish, (text, remaining) =>
        {
            Text = text;
            onUpdate?.Invoke(remaining);
        }));
    }

    public void Stop()
    {
        running?.Stop();
        running = null;
    }
}
