using Engine;

namespace OrvClient.UI;

/// <summary>
/// A row of pages, each as wide as the view. A swipe turns one page at most; when nobody holds them, they come to rest on
/// one.
/// </summary>
/// <param name="isTall">The pages keep their own height and scroll up and down freely, all together.</param>
public class ScrollRectFixed(Node content, bool isTall = false) : ScrollView(content, isTall ? Side.TopLeft : Side.Left)
{
    private const int None = -1;

    private int goToDestination = None;
    private int currentFixedPosition = None;
    private float totalDeltaTime;
    private bool lerp = true;

    /// <summary>The player has turned the page.</summary>
    public Action<int>? onChangeFixedPosition;

    /// <summary>The game asked for a page.</summary>
    public Action<int>? onMoveToPosition;

    /// <summary>A page has come to rest.</summary>
    public Action<int>? onCompleteTransition;

    /// <summary>The page that is shown; -1 before the first.</summary>
    public int CurrentFixedPosition => currentFixedPosition;

    public void MoveToPosition(int index, bool useLerp = true)
    {
        totalDeltaTime = 0;
        goToDestination = index;
        lerp = useLerp;
        onMoveToPosition?.Invoke(index);
    }

    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        if (IsDragging)
            totalDeltaTime = 0;
    }

    /// <summary>A notch is too little to turn a page, and too much to shake it: the wheel only moves up and down.</summary>
    public override void OnWheel(PointerEvent e)
    {
        if (Vertical && e.Wheel.X == 0)
            base.OnWheel(e);
    }

    protected override void Glide(float seconds)
    {
        if (Vertical)
        {
            var speed = Velocity.Y;
            var y = Glide(Content.AnchoredPosition.Y, CalculateOffset(default).Y, ref speed, seconds);
            Velocity = Velocity with { Y = speed };
            SetContentPosition(Content.AnchoredPosition with { Y = y });
        }

        GlideToPage(seconds);
    }

    private void GlideToPage(float seconds)
    {
        var (x, y) = (Content.AnchoredPosition.X, Content.AnchoredPosition.Y);
        var page = Viewport.Width;
        var offset = CalculateOffset(default).X;
        if (goToDestination == None)
        {
            var resting = currentFixedPosition == None ? x : -currentFixedPosition * page;
            if (offset == 0 && Velocity.X == 0 && x == resting)
                return;
            if (offset != 0)
            {
                var speed = Velocity.X;
                x = Smooth.Damp(x, x + offset, ref speed, Elasticity, seconds);
                // Close to the end it is there.
                if (Math.Abs(speed) < 1)
                    (speed, x) = (0, x + CalculateOffset(new(x - Content.AnchoredPosition.X, 0)).X);
                Velocity = Velocity with { X = speed };
                SetContentPosition(new(x, y));
                return;
            }

            ChoosePage(x, page);
        }

        Velocity = Velocity with { X = 0 };
        var target = -goToDestination * page;
        if (currentFixedPosition == None)
        {
            // The first page is simply there.
            SetContentPosition(new(target, y));
            currentFixedPosition = goToDestination;
            goToDestination = None;
            return;
        }

        totalDeltaTime += seconds;
        x += (target - x) * Math.Min(1, totalDeltaTime);
        var isDone = totalDeltaTime >= 1 || Math.Abs(x - target) < 1 || !lerp;
        // Also while the player may not turn pages: nothing stays between two.
        Content.AnchoredPosition = new(isDone ? target : x, y);
        if (!isDone)
            return;
        lerp = true;
        currentFixedPosition = goToDestination;
        goToDestination = None;
        onCompleteTransition?.Invoke(currentFixedPosition);
    }

    /// <summary>The next one, if the swipe would carry more than half of the way there; otherwise back.</summary>
    private void ChoosePage(float x, float page)
    {
        if (currentFixedPosition == None)
            currentFixedPosition = 0;
        var reached = Horizontal ? (int)MathF.Round((x + Math.Clamp(Velocity.X, -page / 2, page / 2)) / page) : -currentFixedPosition;
        totalDeltaTime = 0;
        var last = (int)MathF.Round(Content.Width / page) - 1;
        goToDestination = Math.Clamp(currentFixedPosition - Math.Sign(reached + currentFixedPosition), 0, last);
        if (goToDestination != currentFixedPosition)
            onChangeFixedPosition?.Invoke(goToDestination);
    }
}
