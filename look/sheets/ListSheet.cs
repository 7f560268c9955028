using SkiaSharp;

namespace Look.Sheets;

/// <summary>A list that scrolls, and a talk in a clan.</summary>
public static class ListSheet
{
    public static void Draw(SKCanvas canvas)
    {
        Grounds.Quilt(canvas, SKRect.Create(720, 1280));
        Panels.Window(canvas, SKRect.Create(16, 52, 688, 640), "Best players");
        Tabs.Draw(canvas, SKRect.Create(48, 126, 624, Tabs.Height), ["World", "Country", "Friends"], 2);
        Ranking(canvas, SKRect.Create(48, 220, 624, 436));

        Said(canvas, SKRect.Create(112, 724, 420, 92), "Bramble", "Who has pikemen to spare?", Emblems.Of(3, 3));
        Bubbles.Chat(canvas, SKRect.Create(300, 836, 384, 72), isOwn: true);
        Lettering.Plain(canvas, "Five are on their way!", 322, 872, 26);
        Request(canvas, SKRect.Create(112, 932, 572, 150));

        Fields.TextField(canvas, SKRect.Create(20, 1184, 560, 76), "Say something", isPlaceholder: true);
        Bubbles.Hint(canvas, 530, 1178, "Be kind: all 50 can read it");
        Buttons.Block(canvas, SKRect.Create(596, 1182, 104, 84), Buttons.Confirm);
        Icon.Draw(canvas, Signs.Chat, 648, 1219, 56);
    }

    private static void Ranking(SKCanvas canvas, SKRect rect)
    {
        Panels.Tray(canvas, rect);
        using var tray = Brush.Box(rect, 18);
        canvas.Save();
        canvas.ClipPath(tray, antialias: true);
        var rows = new[] { ("Old Moss", "3120"), ("Hazel", "2988"), ("Pip", "2741"), ("Willow", "1240"), ("Bramble", "1198"), ("Fern", "1022") };
        for (var i = 0; i < rows.Length; i++)
        {
            var row = SKRect.Create(rect.Left + 10, rect.Top - 46 + i * 96, rect.Width - 20, 88);
            Fields.Row(canvas, row, i == 3 ? new Tone(0xFFFFFF, 0xCFE9FF, 0x9CC8EE, 0x5C8FC0) : null);
            Lettering.Plain(canvas, (i + 1).ToString(), row.Left + 36, row.MidY, 34, SKTextAlign.Center);
            Icon.Draw(canvas, Emblems.Of((i * 3) % 8, (i * 5 + 2) % 8), row.Left + 100, row.MidY - 2, 62);
            Lettering.Plain(canvas, rows[i].Item1, row.Left + 148, row.MidY, 26);
            Lettering.Plain(canvas, rows[i].Item2, row.Right - 74, row.MidY, 26, SKTextAlign.Right);
            Icon.Draw(canvas, Treasure.Trophy, row.Right - 40, row.MidY - 2, 48);
        }

        Bubbles.ScrollEdge(canvas, rect with { Bottom = rect.Top + 30 }, isTop: true);
        Bubbles.ScrollEdge(canvas, rect with { Top = rect.Bottom - 30 }, isTop: false);
        canvas.Restore();
    }

    private static void Said(SKCanvas canvas, SKRect rect, string name, string text, Action<Brush> emblem)
    {
        Icon.Draw(canvas, emblem, rect.Left - 56, rect.MidY, 72);
        Bubbles.Chat(canvas, rect, isOwn: false);
        Lettering.Plain(canvas, name, rect.Left + 20, rect.Top + 26, 20, color: Palette.Orange.Shade);
        Lettering.Plain(canvas, text, rect.Left + 20, rect.Top + 60, 26);
    }

    private static void Request(SKCanvas canvas, SKRect rect)
    {
        Icon.Draw(canvas, Emblems.Of(4, 0), rect.Left - 56, rect.MidY, 72);
        Bubbles.Chat(canvas, rect, isOwn: false);
        CardPicture.Draw(canvas, SKRect.Create(rect.Left + 18, rect.Top + 20, 84, 106), Sample.Pikeman with { Needed = 0 });
        Lettering.Plain(canvas, "Hazel asks for", rect.Left + 120, rect.Top + 34, 20, color: Palette.Orange.Shade);
        Lettering.Plain(canvas, "Pikeman", rect.Left + 120, rect.Top + 66, 26);
        Bars.Progress(canvas, SKRect.Create(rect.Left + 122, rect.Top + 94, 200, 32), 0.5f, Palette.Sky, "5 / 10");
        Buttons.WithText(canvas, SKRect.Create(rect.Right - 206, rect.Top + 34, 182, 84), Buttons.Confirm, "Give", 34);
    }
}
