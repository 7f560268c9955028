using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>A value between two arrows that can be held.</summary>
public sealed class Stepper : Node
{
    private readonly HoldClickButton less = Arrow("M48 18 L28 38 L48 58");
    private readonly HoldClickButton more = Arrow("M32 18 L52 38 L32 58");

    /// <param name="value">Shows the value; whoever listens to the arrows changes it.</param>
    /// <param name="step">Hears -1 or 1.</param>
    public Stepper(Node value, Action<int> step)
    {
        this.High(72);
        less.AnchorMin = less.AnchorMax = new(0, 0.5f);
        more.AnchorMin = more.AnchorMax = new(1, 0.5f);
        less.Size = more.Size = new(64, 70);
        (less.AnchoredPosition, more.AnchoredPosition) = (new(32, 0), new(-32, 0));
        less.onHold += () => step(-1);
        more.onHold += () => step(1);
        Add(new ImageHSBA(Sprites.Row()).Fill(left: 40, top: 4, right: 40, bottom: 4), value.Fill(left: 72, right: 72, bottom: 4), less, more);
    }

    /// <summary>At the ends of a range, the arrow that leads on is grey.</summary>
    public void Allow(bool canLess, bool canMore) => (less.Interactable, more.Interactable) = (canLess, canMore);

    private static HoldClickButton Arrow(string line)
    {
        var ground = new ImageHSBA(Sprites.Block(Palette.Sky));
        return new(ground, new ImageHSBA(brush => brush.Cord(line, Palette.Ivory, 13)).Fill(left: 4, right: 4, bottom: 10)) { TargetGraphic = ground };
    }
}
