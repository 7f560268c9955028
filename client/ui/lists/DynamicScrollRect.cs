using Engine;

namespace OrvClient.UI;

/// <summary>The scroll view under a long list, see <see cref="DynamicScroll{T, TObject}"/>.</summary>
public class DynamicScrollRect() : ScrollView(new Node { Name = "Rows" })
{
    public event Action<PointerEvent>? onBeginDrag;
    public event Action<PointerEvent>? onEndDrag;

    public override void OnBeginDrag(PointerEvent e)
    {
        onBeginDrag?.Invoke(e);
        base.OnBeginDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        onEndDrag?.Invoke(e);
    }
}
