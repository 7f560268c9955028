using Engine;
using Language;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

internal static class WindowPages
{
    private static readonly Words openAnother = new("Open another", "Abrir otra");
    private static readonly Words openWhenAlone = new("Open when alone", "Abrir a solas");
    private static readonly Words windowNumber = new("Window #value0", "Ventana #value0");

    /// <summary>Windows over windows. Escape closes the one in front.</summary>
    public static Node Stack() => new StackedWindow(1);

    /// <summary>Texts that change with the language, and texts of players that don't.</summary>
    public static Node Languages()
    {
        var price = Kit.Title(Words.Price, 36);
        price.SetValue(0, "250");
        var name = new TextPlayerName(36) { Align = SKTextAlign.Center };
        name.SetName("<b>Pip</b> \u05D0\u05D1\u05D2 \u05D3\u05D4", hasPass: true);

        var buttons = LanguageConfig.Instance.availableLanguages.Select(static (language, i) =>
        {
            var button = new ButtonLanguage().High(100);
            button.Initialize(LanguageConfig.Instance.SetLanguage, i, $"{language}", Words.ThisLanguage.texts[i]);
            return button;
        }).ToArray();
        void Refresh()
        {
            for (var i = 0; i < buttons.Length; i++)
                buttons[i].Refresh(i != LanguageConfig.Instance.currentLanguage);
        }

        foreach (var button in buttons)
            button.onClick += _ => Refresh();
        Refresh();

        var column = Kit.Column(Kit.Row(buttons), price, Kit.Title(Words.Welcome, 50), name, Kit.Gold(Words.Battle, Stats.Battle), Kit.Field(Words.Country));
        column.Padding = new(16, 80, 16, 16);
        column.Spacing = 24;
        return column;
    }

    private sealed class StackedWindow : Window
    {
        private readonly int number;

        public StackedWindow(int number)
        {
            this.number = number;
            var (another, alone) = (Kit.Button(openAnother), Kit.Quiet(openWhenAlone));
            var frame = Kit.Frame(windowNumber, Kit.Icon(Portrait.Of(Troops.All[number % Troops.All.Count]), 180), another, alone);
            frame.Title.SetValue(0, $"{number}");
            frame.AnchoredPosition = new(number * 6, number * -24);
            Add(frame);
            another.onClick += () => Open(exclusive: false);
            alone.onClick += () => Open(exclusive: true);

            void Open(bool exclusive)
            {
                var next = new StackedWindow(number + 1);
                Parent!.Add(next);
                next.Show(exclusive: exclusive);
            }
        }

        protected override void Created()
        {
            // In the game, the menu does this.
            if (number == 1)
                Stage.Back += Back;
        }

        protected override void Destroyed() => StageOrNull?.Back -= Back;

        private static void Back() => CloseWindow();
    }
}
