using Engine;
using Look;
using static Language.Words;

namespace OrvClient.UI;

/// <summary>The parts of all screens, alone and with made-up data.</summary>
public static class UIPages
{
    public static IReadOnlyList<GalleryPage> All { get; } =
    [
        Page("Kit", "Window", static () => new SampleWindow()),
        Page("Kit", "Controls", Controls),
        Page("Kit", "More controls", PartPages.Controls),
        Page("Kit", "Moving pictures", PartPages.Pictures),
        Page("Kit", "Window stack", WindowPages.Stack),
        Page("Kit", "Languages", WindowPages.Languages),
        Page("Kit", "Long list", ListPages.LongList),
        Page("Kit", "Other lists", ListPages.OtherLists),
    ];

    /// <summary>A page on the ground of the menus. A window opens at once.</summary>
    public static GalleryPage Page(string chapter, string name, Func<Node> build) => new(chapter, name, () =>
    {
        SampleGame.Start();
        Window.CleanHistory();
        var ground = new ImageHSBA(Sprites.Quilt) { Name = name };
        var screen = build();
        ground.Add(new Singleton(), new Postman(), screen);
        if (screen is Window window)
            window.Show();
        else if (screen is PopUp popUp)
            popUp.ShowPopUp();
        return ground;
    });

    private static Node Controls()
    {
        var disabled = Kit.Quiet(Close, Signs.Edit);
        disabled.Interactable = false;
        var why = Kit.Hint(ComingSoon);
        var mail = Kit.Round(Signs.Mail, Palette.Gold);
        Singleton.Instance.DrawNotification(mail, new(-6, -8)).TextNumeric = 120;
        disabled.onClickDisabled += () => why.Show(disabled);
        var column = Kit.Column(
            Kit.Row(Kit.Gold(Battle, Stats.Battle), Kit.Button(Next)),
            Kit.Row(Kit.Confirm(Yes), Kit.Cancel(No)),
            Kit.Row(Kit.Quiet(Save, Signs.Settings), disabled),
            Kit.Row(Kit.Round(Signs.Menu), mail, Kit.Round(Signs.Settings, Palette.Sky), Kit.Close()),
            Kit.Strip(Kit.Icon(Signs.Music), Kit.Text(Gold), Kit.Space(), Kit.Toggle(true)),
            Kit.Strip(Kit.Icon(Signs.Sound), Kit.Text(Gems), Kit.Space(), Kit.Toggle()),
            Kit.Field(New, 15),
            Bar(12, 20),
            Bar(24, 20),
            Kit.Title(Welcome, 60),
            why);
        column.Padding = new(16, 60, 16, 16);
        column.Spacing = 16;
        return column;

        static Node Bar(int value, int most)
        {
            var bar = Kit.Bar();
            bar.Show(value, most);
            return bar;
        }
    }

    private sealed class SampleWindow : Window
    {
        private readonly BlockButton buttonNo = Kit.Confirm(No);
        private readonly BlockButton buttonYes = Kit.Cancel(Yes);

        public SampleWindow()
        {
            Add(Kit.Frame(LeaveGame,
                Kit.Tray(Kit.Icon(Portrait.Of(Troops.Acornling), 200)),
                Kit.Row(buttonNo, buttonYes),
                new Version()));
            buttonNo.onClick += Hide;
        }
    }
}
