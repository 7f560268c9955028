using SkiaSharp;

namespace Look.Sheets;

/// <summary>Every part of the kit on one page.</summary>
public static class KitSheet
{
    public static void Draw(SKCanvas canvas)
    {
        Grounds.Quilt(canvas, SKRect.Create(720, 1280));

        Panels.Window(canvas, SKRect.Create(16, 52, 688, 520), "Window");
        Tabs.Draw(canvas, SKRect.Create(48, 112, 624, Tabs.Height), ["Sound", "Battle", "Account"], 0);
        Panels.Tray(canvas, SKRect.Create(48, 208, 624, 224));
        Fields.Row(canvas, SKRect.Create(60, 220, 600, 94));
        Icon.Draw(canvas, Signs.Music, 108, 266, 56);
        Lettering.Plain(canvas, "Music", 152, 267, 26);
        Bars.Slider(canvas, SKRect.Create(300, 236, 330, 60), 0.64f);
        Fields.Row(canvas, SKRect.Create(60, 326, 600, 94));
        Icon.Draw(canvas, Signs.Sound, 108, 372, 56);
        Lettering.Plain(canvas, "Battle sounds", 152, 373, 26);
        Bars.Toggle(canvas, SKRect.Create(540, 350, 92, 46), true);
        Buttons.WithText(canvas, SKRect.Create(48, 450, 300, 88), Buttons.Cancel, "Leave");
        Buttons.WithText(canvas, SKRect.Create(372, 450, 300, 88), Buttons.Confirm, "Save");

        Buttons.WithText(canvas, SKRect.Create(16, 604, 250, 104), Buttons.Main, "Battle", 48);
        Buttons.WithText(canvas, SKRect.Create(282, 616, 180, 88), Buttons.Plain, "Sort", 34);
        Buttons.WithText(canvas, SKRect.Create(478, 616, 226, 88), Buttons.Disabled, "Unlock", 34);
        Fields.Badge(canvas, 258, 610, "3");

        Buttons.WithText(canvas, SKRect.Create(16, 728, 180, 88), Buttons.Main, "Held", 34, isPressed: true);
        Buttons.Round(canvas, 250, 770, 80, Buttons.Plain);
        Icon.Draw(canvas, Signs.Settings, 250, 768, 50);
        Buttons.Round(canvas, 346, 770, 80, Buttons.Main);
        Icon.Draw(canvas, Signs.Mail, 346, 768, 50);
        Fields.Badge(canvas, 376, 738, "12");
        Panels.Close(canvas, 430, 770);
        Fields.Counter(canvas, SKRect.Create(496, 750, 200, 44), Treasure.Gold, "12450");

        Bars.Progress(canvas, SKRect.Create(20, 842, 330, 40), 0.6f, Palette.Sky, "12 / 20");
        Bars.Progress(canvas, SKRect.Create(20, 902, 330, 40), 1, Palette.Green, "20 / 20");
        Bars.Elixir(canvas, SKRect.Create(372, 842, 328, 40), 6.6f);
        Bars.Toggle(canvas, SKRect.Create(376, 902, 92, 44), false);
        Bars.Toggle(canvas, SKRect.Create(490, 902, 92, 44), true);

        Fields.TextField(canvas, SKRect.Create(20, 970, 330, 68), "Name of the clan", isPlaceholder: true);
        Fields.TextField(canvas, SKRect.Create(374, 970, 322, 68), "Willow", hasCursor: true);

        Menus.Slot(canvas, SKRect.Create(16, 1062, 152, 152), Palette.Wood);
        Icon.Draw(canvas, Chests.Wood.Closed, 92, 1134, 104);
        Menus.Slot(canvas, SKRect.Create(184, 1062, 152, 152), Palette.Gold, shines: true);
        Icon.Draw(canvas, Chests.Wood.Open, 260, 1132, 104);
        Bubbles.Toast(canvas, 530, 1108, Treasure.Gold, "Not enough gold");
        Panels.Ribbon(canvas, 530, 1192, 220, "New!", Palette.Violet);
    }
}
