using Engine;
using Language;
using Look;
using Simulation.Display;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A line about what a card can do, with what its next level adds. The line of a unit opens everything about it.</summary>
internal sealed class DisplayInfoController : ReboundButton
{
    public const float LineHeight = 62;

    private const float CountSeconds = 0.3f;

    private static readonly Sprite ground = new(static (canvas, rect) =>
    {
        using var sheet = Brush.Box(rect, 14);
        new Brush(canvas).Fill(sheet, Palette.Paper.Light.WithAlpha(150));
    }, margin: 0);

    private readonly ClipPlayer player;
    private readonly ImageHSBA imageBackground = new(ground) { Name = "Ground" };
    private readonly ImageHSBA image = Kit.Icon((Sprite?)null, 44);
    private readonly ImageHSBA more = Kit.Icon(Signs.Info, 34);
    private readonly LanguageUpdater textName = Kit.QuietText(null, 21).On(SKTextAlign.Left);
    private readonly LanguageUpdater textValue = new(null, 29, Palette.TextOnPaper) { Align = SKTextAlign.Left, FitsBox = true };
    private DisplayInfo? shown;

    public DisplayInfoController(Action<List<DisplayInfo>>? showUnit)
    {
        player = new(this) { UsesRealTime = true };
        (textName.Wraps, textName.FitsBox) = (false, true);
        this.Sized(279, LineHeight);
        Body.Add(imageBackground, image.Place(8, 9, 44, 44), textName.Place(62, 4, 180, 26), textValue.Place(62, 27, 212, 34), more.Place(240, 4, 34, 34));
        onClick += () =>
        {
            if (Unit != null)
                showUnit?.Invoke(Unit);
        };
    }

    private List<DisplayInfo>? Unit { get; set; }

    /// <param name="row">What the line tells.</param>
    /// <param name="showUpgradeInfo">Tells what the next level adds.</param>
    /// <param name="showImageBackground">Every second pair of lines has one.</param>
    /// <param name="counts">Runs from the figure that stood here to the new one.</param>
    public void Init(StatRow row, bool showUpgradeInfo, bool showImageBackground, bool counts)
    {
        var before = shown;
        shown = row.Info;
        Unit = row.Unit;
        Touchable = more.Active = Unit != null;
        imageBackground.Active = showImageBackground;
        player.Stop();
        if (!ConfigExtraData.TryGetDisplayInfo((long)shown.type, out var record))
            return;

        image.Sprite = record.icon;
        ShowTitle(textName, shown, record);
        Show(shown.value);
        if (counts && before?.type == shown.type && before.value != shown.value && ActiveInTree)
            player.Play(new Clip(CountSeconds).Move((float value) => Show((int)MathF.Round(value)), (0, before.value), (CountSeconds, shown.value, Ease.Out)));

        void Show(int value)
        {
            var text = StatText.Of(row.Info, value);
            textValue.Word = text.Word >= 0 && text.Word < record.values.Length ? record.values[text.Word] : null;
            textValue.PreText = text.Value + (showUpgradeInfo && Grows(row.Info) ? $"   <color=#3C9A42FF>+{text.Increase}</color>" : "");
        }
    }

    /// <summary>Some titles name the unit that they are about.</summary>
    public static void ShowTitle(LanguageUpdater title, DisplayInfo info, DisplayInfoData record)
    {
        title.Word = record.title;
        if (info.unitType != 0 && ConfigExtraData.TryGetUnit(info.unitType, out var unit))
            title.SetWord(0, unit.unitName);
    }

    /// <summary>The next level adds something that can be told.</summary>
    public static bool Grows(DisplayInfo info) => info.valueNext != info.value && StatText.Of(info, info.value).Increase != "";
}
