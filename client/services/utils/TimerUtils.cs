using System.Collections;
using System.Text;
using Engine;
using OrvClient.Services;
using Simulation.Utils;

namespace OrvClient.Utils;

/// <summary>Times that run down by the server's clock.</summary>
public static class TimerUtils
{
    private const int Minute = 60;
    private const int Hour = 3600;
    private const int Day = 86400;

    /// <param name="time">In the server's own seconds.</param>
    public static int SecondsSince(uint time) => (int)(ServiceProvider.gameService.Date - Const.SecondsToDateTime(time)).TotalSeconds;

    /// <summary>Seconds until something may be done again. A date in the future is from a clock that was ahead, and counts as none.</summary>
    public static int PauseLeft(uint begun, int pause)
    {
        var since = SecondsSince(begun);
        // The clock here may lag a little behind the server's.
        return since < -Minute ? 0 : pause - Math.Max(0, since);
    }

    /// <summary>How long ago it was. What another clock puts a little ahead is now.</summary>
    public static string Age(uint time) => ConvertSecondsToText(Math.Max(0, SecondsSince(time))).Trim();

    /// <summary>In two units at most, like "2h 5m ". Every unit ends with a space.</summary>
    public static string ConvertSecondsToText(int totalSeconds)
    {
        var text = new StringBuilder();
        Write(text, totalSeconds);
        return text.ToString();
    }

    /// <summary>A routine to run on a node. It tells each change of the whole seconds, and the end a second after 0.</summary>
    public static IEnumerator StartTimerCoroutine(int totalSeconds, Action? onFinish, Action<string, int>? onUpdate)
    {
        var timeText = new StringBuilder();
        // In the server's own seconds, so that whatever counts down to the same moment shows the same.
        var start = Const.DateTimeToSeconds(ServiceProvider.gameService.Date);
        var lastSeconds = 0;
        while (true)
        {
            var remaining = totalSeconds - (int)(Const.DateTimeToSeconds(ServiceProvider.gameService.Date) - start);
            if (remaining < 0)
            {
                onFinish?.Invoke();
                yield break;
            }

            if (remaining != lastSeconds)
            {
                lastSeconds = remaining;
                Write(timeText.Clear(), remaining);
                onUpdate?.Invoke(timeText.ToString().Trim(), remaining);
            }

            yield return Wait.RealSeconds(0.1f);
        }
    }

    private static void Write(StringBuilder text, int seconds)
    {
        if (seconds < 0)
            return;

        var units = 0;
        if (seconds >= Day)
        {
            text.Append(seconds / Day).Append("d ");
            units++;
        }

        var rest = seconds % Day;
        if (rest >= Hour)
        {
            text.Append(rest / Hour).Append("h ");
            units++;
        }

        rest %= Hour;
        if (rest >= Minute && units <= 1)
        {
            text.Append(rest / Minute).Append("m ");
            units++;
        }

        if (seconds == 0 || rest % Minute > 0 && units <= 1)
            text.Append(rest % Minute).Append("s ");
    }
}
