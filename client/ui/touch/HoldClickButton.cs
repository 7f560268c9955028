using System.Collections;
using Engine;

namespace OrvClient.UI;

/// <summary>Does something again and again while it is held.</summary>
public class HoldClickButton : ReboundButton
{
    private const float Period = 0.1f;

    private Routine? repeating;

    public Action? onHold;

    // It is heard when it is pressed, not once more when it is let go.
    public HoldClickButton(params ReadOnlySpan<Node> parts) : base(parts) => HasSound = false;

    /// <summary>Seconds until the second time. A longer one keeps a slow click from doing it twice.</summary>
    public float FirstPause { get; init; } = Period;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        // A quick second press goes on with the beat of the first, unless that pauses for too long.
        if (!IsPressed || (repeating is { IsRunning: true } && FirstPause <= Period))
            return;
        repeating?.Stop();
        repeating = Run(Repeat());
    }

    private IEnumerator Repeat()
    {
        Singleton.Instance.SoundPlayer.PlayGenericButton();
        onHold?.Invoke();
        yield return Wait.Seconds(FirstPause);
        while (IsPressed)
        {
            onHold?.Invoke();
            yield return Wait.Seconds(Period);
        }
    }
}
