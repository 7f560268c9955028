using Engine;
using Look;
using OrvClient.Services;
using OrvClient.Utils;

namespace OrvClient.UI;

/// <summary>
/// A time that runs down. Started before it is on the screen, it begins there. It stops when its screen is hidden; the code that
/// shows the screen starts it again.
/// </summary>
public class Countdown(float fontSize = 30) : Label("", fontSize, Palette.TextOnPaper)
{
    private Routine? running;
    private Action? begin;

    public void Start(int seconds, Action? onFinish = null, Action<int>? onUpdate = null)
    {
        Stop();
        var end = ServiceProvider.gameService.Date.AddSeconds(seconds);
        if (ActiveInTree)
            Begin();
        else
            begin = Begin;

        void Begin()
        {
            var left = (int)Math.Ceiling((end - ServiceProvider.gameService.Date).TotalSeconds);
            running = Run(TimerUtils.StartTimerCoroutine(Math.Max(left, 0), onFinish, (text, remaining) =>
            {
                Text = text;
                onUpdate?.Invoke(remaining);
            }));
        }
    }

    public void Stop()
    {
        running?.Stop();
        running = null;
        begin = null;
    }

    protected override void Appeared()
    {
        var late = begin;
        begin = null;
        late?.Invoke();
    }
}
