using System.Collections;
using Engine;

namespace OrvClient.UI;

/// <summary>Does something again and again while it is held.</summary>
public class HoldClickButton(params Node[] parts) : ReboundButton(parts)
{
    private const float Period = 0.1f;

    private Routine? repeating;

    public Action? onHold;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (IsPressed && repeating is not { IsRunning: true })
            repeating = Run(Repeat());
    }

    private IEnumerator Repeat()
    {
        Singleton.Instance.SoundPlayer.PlayGenericButton();
        do
        {
            onHold?.Invoke();
            yield return Wait.Seconds(Period);
        }
        while (IsPressed);
    }
}
