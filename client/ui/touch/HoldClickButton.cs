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
