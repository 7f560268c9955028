using SkiaSharp;

namespace Engine;

/// <summary>The drawing walk: layer by layer, parents below their children.</summary>
public sealed partial class Stage
{
    private readonly List<Node> layers = [];

    /// <summary>
    /// Paints what goes on beside the view in a window of another shape: a rectangle around the view, in its units, y
    /// downward. Another thread calls it.
    /// </summary>
    public Action<SKCanvas, SKRect>? Scenery { get; set; }

    /// <summary>Lies over the scenery: all fogs of the view that was drawn last.</summary>
    internal SKColor Dimness { get; private set; }

    /// <summary>Draws the view; the canvas has its upper left corner at (0, 0), a unit being a unit.</summary>
    public void Draw(SKCanvas canvas)
    {
        Dimness = SKColors.Transparent;
        var toCanvas = canvas.TotalMatrix;
        var view = new SKRect(0, 0, ViewSize.X, ViewSize.Y);
        foreach (var layer in Layers())
            Draw(canvas, toCanvas, layer, OpacityAbove(layer), view);
        canvas.SetMatrix(toCanvas);
    }

    /// <summary>Each fog lets through a part of what the ones before it have left.</summary>
    internal void Dim(SKColor fog) => Dimness = fog.WithAlpha((byte)(255 - (255 - Dimness.Alpha) * (255 - fog.Alpha) / 255));

    /// <summary>
    /// All layers that can be seen, from back to front: the roots, and every node with an order. A walk down from one of them
    /// has to leave out the layers below it. The list is valid until the next call.
    /// </summary>
    internal List<Node> Layers()
    {
        layers.Clear();
        foreach (var root in roots)
            FindLayers(root);
        return layers;
    }

    private void FindLayers(Node node)
    {
        if (!node.ActiveInTree || !node.Visible)
            return;
        if (node.Order != null || node.Parent == null)
        {
            // Behind all that are higher, in front of its equals: sorted and stable.
            var place = layers.Count;
            while (place > 0 && (layers[place - 1].Order ?? 0) > (node.Order ?? 0))
                place--;
            layers.Insert(place, node);
        }
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            FindLayers(children[i]);
    }

    private static float OpacityAbove(Node layer)
    {
        var opacity = 1f;
        for (var node = layer.Parent; node != null; node = node.Parent)
            opacity *= node.Opacity;
        return opacity;
    }

    private static void Draw(SKCanvas canvas, in SKMatrix toCanvas, Node node, float opacity, SKRect viewport)
    {
        opacity *= node.Opacity;
        if (!node.ActiveInTree || !node.Visible || opacity <= 0)
            return;

        if (node.DrawReach.IntersectsWith(viewport))
        {
            canvas.SetMatrix(toCanvas.PreConcat(node.DrawMatrix));
            node.RunDraw(canvas, opacity);
        }

        var children = node.DrawnChildren;
        if (children.Count == 0)
            return;
        if (node.Clips)
        {
            viewport.Intersect(node.DrawBounds(0));
            if (viewport.IsEmpty)
                return;
            canvas.Save();
            canvas.SetMatrix(toCanvas.PreConcat(node.DrawMatrix));
            canvas.ClipRect(new(0, 0, node.Width, node.Height), antialias: node.Rotation != 0);
        }
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].Order == null)
                Draw(canvas, toCanvas, children[i], opacity, viewport);
        }

        if (node.Clips)
            canvas.Restore();
    }
}
