using Client.Tests.UI;
using Engine;
using Language;
using OrvClient.Tutorial;
using OrvClient.UI;

namespace Client.Tests.Tutorial;

public class GuideTests
{
    [Theory]
    [InlineData(true, new[] { "Third" })]
    [InlineData(false, new[] { "Third", "Second", "Third" })]
    public void After_a_box_out_of_its_turn_the_guide_leaves_or_goes_on_where_he_was(bool closeOnClick, string[] expected)
    {
        var guide = new CanvasDialogTutorial(CanvasDialogTutorial.ScreenEnd, Box("First"), Box("Second"), Box("Third"));
        using var screen = Opened.With(() => guide);
        var (read, isClosed) = (new List<string>(), false);
        guide.Initialize(() => isClosed = true);

        guide.ShowDialog(2, closeOnClick);
        screen.Host.While(() => !isClosed, () =>
        {
            read.Add(guide.Find<Label>(static label => label.ActiveInTree && label.Text != "Merle")!.Text);
            screen.Host.Tap(360, 200);
            screen.Host.Seconds(0.5f);
        });

        Assert.Equal(expected, read);
    }

    [Fact]
    public void What_the_guide_points_at_comes_into_sight_once()
    {
        var list = new Column { FitsHeight = true };
        for (var i = 0; i < 30; i++)
            list.Add(new Node().High(100).Landmark($"row {i}"));
        var view = new ScrollView(list).Place(0, 0, 720, 600);
        var (section, guide) = (new Node(), new CanvasTutorial());
        section.Add(view, new ScrollGlide(view), guide);
        using var screen = Opened.With(() => section);

        guide.Point(() => guide.Find("row 20"));
        screen.Host.Seconds(0.5f);
        Assert.InRange(Height("row 20"), 0, 500);

        // After that, players may look around.
        view.NormalizedPosition = new(0, 1);
        screen.Host.Seconds(0.5f);
        Assert.InRange(Height("row 0"), 0, 500);

        float Height(string row) => view.FromView(guide.Find(row)!.Target.Corners.LowerLeft).Y;
    }

    private static DialogBox Box(string text) => new(new Words(text, text));
}
