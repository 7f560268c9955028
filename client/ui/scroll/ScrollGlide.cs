using Engine;

namespace OrvClient.UI;

/// <summary>Glides a list until something in it can be seen, unless the player takes the list in hand. It lies in the view.</summary>
public sealed class ScrollGlide : Node
{
    /// <summary>The open tab of the menu reaches up into the view.</summary>
    private const float Margin = 30;

    private readonly ScrollView view;
    private float initialPosition;
    private float targetPosition;
    private float delta = 1;

    public ScrollGlide(ScrollView view)
    {
        this.view = view;
        view.DragBegan += Stop;
    }

    public bool IsScrolling => delta < 1;
    public float Seconds { get; init; } = 0.25f;

    private bool BeginsBelow => view.Content.Pivot.Y == 0;

    /// <summary>What is taller than the view shows its upper end.</summary>
    public void Reveal(Node target)
    {
        view.Content.Arrange();
        var (viewport, content) = (view.Viewport, view.Content);
        var above = viewport.FromView(target.Corners.UpperLeft).Y + Margin - viewport.Height;
        var below = viewport.FromView(target.Corners.LowerLeft).Y - Margin;
        if (above > 0)
            MoveTo(content.AnchoredPosition.Y - above);
        else if (below < 0)
            MoveTo(content.AnchoredPosition.Y + Math.Min(-below, -above));
    }

    /// <summary>So far from the beginning, if the list is long enough.</summary>
    public void Go(float position) => MoveTo(BeginsBelow ? -position : position);

    /// <summary>Goes back to the beginning.</summary>
    public void ToTop() => Go(0);

    /// <summary>Leaves the list where it is.</summary>
    public void Stop() => delta = 1;

    protected override void Update()
    {
        if (!IsScrolling)
            return;
        delta = Math.Min(1, delta + Stage.RealDelta / Seconds);
        view.Content.AnchoredPosition = new(0, initialPosition + (targetPosition - initialPosition) * Ease.InOut(delta));
    }

    protected override void Vanished() => Stop();

    private void MoveTo(float place)
    {
        var hidden = Math.Max(0, view.Content.Height - view.Viewport.Height);
        initialPosition = view.Content.AnchoredPosition.Y;
        targetPosition = BeginsBelow ? Math.Clamp(place, -hidden, 0) : Math.Clamp(place, 0, hidden);
        view.StopMovement();
        delta = initialPosition == targetPosition ? 1 : 0;
    }
}
