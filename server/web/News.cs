using System.Globalization;

namespace Server.Web;

/// <summary>What players can read about the game, the newest first.</summary>
internal static class News
{
    private static readonly (string Title, string Text)[] articles =
    [
        ("The season pass is here", "Collect crowns in battles, open tier after tier, and share a gift with your clan."),
        ("Daily challenges", "Three small goals a day, each with a reward of its own."),
        ("Welcome to the arena!", "Eight cards, two bridges, one king tower. Have fun!"),
    ];

    public static string Count => articles.Length.ToString(CultureInfo.InvariantCulture);

    /// <summary>Clients keep the page until this changes.</summary>
    public static string Version => Count;

    public static string Page =>
        $$"""
        <!doctype html>
        <html><head><meta charset="utf-8"><title>News</title>
        <style>body { font: 18px sans-serif; margin: 24px; } h2 { margin-bottom: 4px; }</style></head>
        <body>{{string.Concat(articles.Select(article => $"<h2>{article.Title}</h2><p>{article.Text}</p>"))}}</body></html>
        """;
}
