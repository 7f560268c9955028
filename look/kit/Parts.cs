using Engine;
using SkiaSharp;

namespace Look;

/// <summary>Grounds that are baked once and stretched to any size; their corners keep their shape.</summary>
public static class Parts
{
    private const int Size = 160;

    public static Texture Window(float scale) => Bake(Panels.Window, scale, corner: 44, margin: 24);

    public static Texture Paper(float scale) => Bake((canvas, rect) => Panels.Paper(canvas, rect), scale, corner: 30);

    /// <summary>A hollow in paper for lists and grids.</summary>
    public static Texture Tray(float scale) => Bake((canvas, rect) => Panels.Tray(canvas, rect), scale, corner: 24);

    public static Texture Row(float scale, Tone? tone = null) => Bake((canvas, rect) => Fields.Row(canvas, rect, tone), scale, corner: 22);

    /// <summary>A dark hollow for amounts, bars and sliders.</summary>
    public static Texture Trough(float scale) => Bake(Bars.Trough, scale, corner: 18);

    /// <summary>A white hollow to write in.</summary>
    public static Texture TextField(float scale, bool isActive = false) =>
        Bake((canvas, rect) => Fields.Text(canvas, rect, isActive), scale, corner: 24);

    public static Texture Bubble(float scale) => Bake((canvas, rect) => Bubbles.Ground(canvas, rect), scale, corner: 24);

    /// <summary>The dark ground of a short notice.</summary>
    public static Texture Toast(float scale) => Texture.Bake(100, 68, canvas => Bubbles.Toast(canvas, SKRect.Create(100, 68)), scale, 16, 33.5f);

    /// <summary>The red ground of a number that wants to be seen.</summary>
    public static Texture Badge(float scale) => Texture.Bake(44, 36, canvas => Fields.Badge(canvas, SKRect.Create(44, 36)), scale, 8, 17.5f);

    /// <summary>The trough in which tabs lie.</summary>
    public static Texture Tabs(float scale) => Bake(Menus.Tabs, scale, corner: 24);

    /// <summary>The open tab, a sheet of paper.</summary>
    public static Texture OpenTab(float scale) => Bake(Menus.OpenTab, scale, corner: 20);

    /// <summary>What a card leaves behind in the hand.</summary>
    public static Texture Hollow(float scale) => Bake(Menus.Hollow, scale, corner: 22);

    /// <summary>The cloth on which a player's name stands.</summary>
    public static Texture Plate(float scale, Tone team) => Bake((canvas, rect) => Players.Plate(canvas, rect, team), scale, corner: 28);

    private static Texture Bake(Action<SKCanvas, SKRect> draw, float scale, float corner, float margin = 16) =>
        Texture.Bake(Size, Size, canvas => draw(canvas, SKRect.Create(Size, Size)), scale, margin, corner);
}
