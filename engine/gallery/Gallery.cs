using SkiaSharp;

namespace Engine;

/// <summary>
/// A list of pages, each opened by a tap. Escape and the small button in the corner lead back to it.
/// </summary>
public sealed class Gallery : Node
{
    /// <summary>Above every window.</summary>
    private const int InFront = 10_000;

    private readonly Node list;
    private readonly Node buttonBack;
    private Node? page;

    public Gallery(IReadOnlyList<GalleryPage> pages)
    {
        var column = new Column { Padding = new(32, 48, 32, 48), Spacing = 12 };
        foreach (var chapter in pages.GroupBy(page => page.Chapter))
        {
            column.Add(new Label(chapter.Key, 40) { Align = SKTextAlign.Left, Outline = Sheet.Ink });
            foreach (var found in chapter)
                column.Add(new SheetButton(found.Name, () => Open(found)).Place(0, 0, 656, 84));
        }
        list = new Picture(Sheet.Ground);
        list.Add(new ScrollView(column));
        buttonBack = new SheetButton("‹", Close) { Order = InFront, Opacity = 0.7f, Active = false }.Place(4, 4, 56, 56);
        Add(list, buttonBack);
        SurvivesScenes = true;
    }

    public void Open(GalleryPage opened)
    {
        Close();
        list.Active = false;
        buttonBack.Active = true;
        page = opened.Build();
        Add(page);
    }

    public void Close()
    {
        page?.Destroy();
        page = null;
        // What a page has put beside the gallery, such as the scene that one of its buttons leads to.
        foreach (var root in StageOrNull?.Roots.ToArray() ?? [])
        {
            if (root != this)
                root.Destroy();
        }

        buttonBack.Active = false;
        list.Active = true;
    }

    protected override void Created() => Stage.Back += Close;

    protected override void Destroyed() => Stage.Back -= Close;
}
