using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services.News;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>What the news service tells players, the newest first. It is read anew each time, while the last page stays.</summary>
public sealed class CanvasNews : Window
{
    private const float SheetHeight = 990;

    private readonly Column stories = new() { Spacing = 30, Padding = new(20, 20, 20, 24) };
    private readonly LanguageUpdater waiting = Kit.QuietText(null, 40);
    private readonly AnimThreePoints dots;
    private NewsPage? shown;

    public CanvasNews()
    {
        closeOnClickOutside = false;
        dots = new(waiting);
        var view = new ScrollView(stories).High(SheetHeight);
        var sheet = new Node { Name = "Sheet" }.High(SheetHeight);
        sheet.Add(new ImageHSBA(Sprites.Field), view.Fill(6, 6, 6, 10), waiting.Fill(60, 0, 60, 0), dots);
        var frame = Kit.Frame(Words.News, sheet);
        frame.Width = 700;
        frame.Padding = new(26, 72, 26, 38);
        Add(frame);
    }

    /// <summary>Where the page comes from; the gallery has one of its own.</summary>
    internal Func<Task<NewsPage?>> Read { get; init; } = NewsReader.ReadAsync;

    protected override void Created() => this.Listen(MessageTypes.ShowCanvasNews, () =>
    {
        Show();
        _ = Refresh();
    });

    private async Task Refresh()
    {
        waiting.Word = null;
        waiting.Active = dots.Active = shown == null;
        var page = await Read();
        if (!IsAlive)
            return;

        dots.Active = false;
        waiting.PostText = "";
        if (page == null)
            waiting.Word = Words.NoNews;
        if (page == null || page.Equals(shown))
            return;

        shown = page;
        waiting.Active = false;
        stories.Clear();
        foreach (var article in page.Articles)
            stories.Add(new NewsStory(article));
        stories.AnchoredPosition = stories.AnchoredPosition with { Y = 0 };
        stories.PopEach();
    }
}
