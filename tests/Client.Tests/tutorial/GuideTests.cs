using Client.Tests.UI;
using Engine;
using Language;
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

    private static DialogBox Box(string text) => new(new Words(text, text));
}
