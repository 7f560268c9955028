using System.Numerics;
using Engine;

namespace OrvClient.UI;

/// <summary>The scroll view under a long list, see <see cref="DynamicScroll{T, TObject}"/>.</summary>
/// <param name="isSideways">Its rows stand side by side, from the left.</param>
public class DynamicScrollRect(bool isSideways = false) : ScrollView(new Node { Name = "Rows" }, isSideways ? Side.Left : Side.Top)
{
    public event Action<PointerEvent>? onBeginDrag;
    public event Action<PointerEvent>? onEndDrag;

    /// <summary>Neither a drag nor the wheel moves it.</summary>
    public bool IsHeld { get; set; }

    public override bool TakesDrag(Vector2 way) => !IsHeld && base.TakesDrag(way);

    public override void OnBeginDrag(PointerEvent e)
    {
        onBeginDrag?.Invoke(e);
        base.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        // A drag that nobody takes comes here all the same.
        if (!IsHeld)
            base.OnDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        onEndDrag?.Invoke(e);
    }

    public override void OnWheel(PointerEvent e)
    {
        if (!IsHeld)
            base.OnWheel(e);
    }
}
