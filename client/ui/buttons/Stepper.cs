using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>A value between two arrows.</summary>
public sealed class Stepper : Node
{
    private const float SlowClick = 0.4f;

    private readonly ReboundButton less;
    private readonly ReboundButton more;

    /// <param name="value">Shows the value, which the listener of the arrows changes.</param>
    /// <param name="step">Hears -1 or 1.</param>
    /// <param name="repeats">An arrow that is held steps on, once it is sure that this is no slow click.</param>
    public Stepper(Node value, Action<int> step, bool repeats = true)
    {
        this.High(72);
        less = Arrow("M48 18 L28 38 L48 58", () => step(-1), repeats);
        more = Arrow("M32 18 L52 38 L32 58", () => step(1), repeats);
        less.AnchorMin = less.AnchorMax = new(0, 0.5f);
        more.AnchorMin = more.AnchorMax = new(1, 0.5f);
        less.Size = more.Size = new(64, 70);
        (less.AnchoredPosition, more.AnchoredPosition) = (new(32, 0), new(-32, 0));
        Add(new ImageHSBA(Sprites.Row()).Fill(left: 40, top: 4, right: 40, bottom: 4), value.Fill(left: 72, right: 72, bottom: 4), less, more);
    }

    /// <summary>At the ends of a range, the arrow that leads on is grey.</summary>
    public void Allow(bool canLess, bool canMore) => (less.Interactable, more.Interactable) = (canLess, canMore);

    private static ReboundButton Arrow(string line, Action step, bool repeats)
    {
        var ground = new ImageHSBA(Sprites.Block(Palette.Sky));
        var arrow = repeats ? new HoldClickButton { onHold = step, FirstPause = SlowClick } : new ReboundButton { onClick = step };
        arrow.Body.Add(ground, new ImageHSBA(brush => brush.Cord(line, Palette.Ivory, 13)).Fill(left: 4, right: 4, bottom: 10));
        arrow.TargetGraphic = ground;
        return arrow;
    }
}
