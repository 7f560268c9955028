using Engine;
using Language;
using Look;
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
            ("Hand", Hands),
            ("Skip", static () => new CanvasTutorialSkip { StartsHidden = false }),
        ],
    };

    /// <summary>On buttons of every shape that it leads to.</summary>
    private static Node Hands()
    {
        var page = new Node().Fill();
        Node[] targets =
        [
            Kit.Gold(Words.Battle).Place(140, 120, 440, 130), Kit.Gold(Words.Use).Place(140, 330, 188, 76), Kit.Gold(Words.Open).Place(420, 330, 188, 76),
            Kit.Button(null, Signs.Cards).Place(140, 520, 120, 120), new ImageHSBA(Sprites.Tray).Place(420, 520, 140, 176),
        ];
        page.Add(targets);
        page.Add([.. targets.Select(static target => new PointingHand { Target = target })]);
        return page;
    }
}
