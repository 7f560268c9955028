namespace Server.Web;

/// <summary>What all pages for browsers have in common.</summary>
internal static class Page
{
    public static string Write(string title, string body) =>
        $$"""
        <!doctype html>
        <html><head><meta charset="utf-8"><title>{{title}}</title>
        <style>body { font: 20px/1.5 sans-serif; max-width: 36em; margin: 2em auto; padding: 0 1em; } td, th { padding: 0 1em 0 0; text-align: left; } pre { white-space: pre-wrap; overflow-wrap: anywhere; }</style></head>
        <body>{{body}}</body></html>
        """;
}
