using Language;
using OrvClient.Tutorial;

namespace OrvClient.UI;

/// <summary>The first steps.</summary>
internal static class TutorialRoom
{
    public static readonly Room Room = new("Tutorial")
    {
        OnHome = [static () => new PanelHomeTutorial()],
        Pages =
        [
            ("Guide", static () => new CanvasDialogTutorial(CanvasDialogTutorial.AboveSections, new DialogBox(Words.GuideHello), new DialogBox(Words.GuideElixir, ZeroTutorialStep.ElixirPaysCards))),
            ("Skip", static () => new CanvasTutorialSkip { StartsHidden = false }),
        ],
    };
}
