using System.Numerics;
using Client.Tests.UI;
using Engine;
using Language;
using OrvClient.Tutorial;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Messages;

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

    [Fact]
    public void The_guide_keeps_the_players_cards_from_the_deck_and_lets_the_others_be_looked_at()
    {
        var guide = new CanvasTutorial();
        using var screen = Opened.With(() =>
        {
            var section = new SampleDecks();
            section.Add(guide);
            return section;
        });
        var cards = screen.Game.ProfileData.Cards;

        guide.LockOwnCards();
        var found = CardData.List.First(card => !cards.ContainsKey(card.Type)).Type;
        cards.Add(found, new Card { Type = found, Level = 1 });
        screen.Host.Seconds(0.2f);

        var locked = Landmark.All(screen.Host.Stage).Where(static landmark => landmark.Target is ReboundButton { IsLocked: true });
        Assert.Equal(cards.Keys.Select(static type => $"card {type}").Order(), locked.Select(static landmark => landmark.Name).Order());
    }

    [Theory]
    [InlineData(300, 600)]
    [InlineData(560, 200)]
    [InlineData(390, 1160)]
    [InlineData(576, 1160)]
    public void The_hand_can_be_seen_whole_wherever_it_points(float x, float y)
    {
        var (section, guide) = (new Node(), new CanvasTutorial());
        section.Add(new Node().Place(x, y, 144, 120).Landmark("goal"), guide);
        using var screen = Opened.With(() => section);

        guide.Point(() => guide.Find("goal"));
        screen.Host.Frames(2);

        // The rest of the picture is empty.
        var finger = guide.Find<PointingHand>()!.Find<ImageHSBA>(static part => part.Name != "Ring")!;
        var (tip, wrist) = (finger.ToView(finger.Size * new Vector2(0.28f, 0.94f)), finger.ToView(finger.Size * new Vector2(0.82f, 0.02f)));
        Assert.InRange(wrist.X, 0, 720);
        Assert.InRange(wrist.Y, 0, 1280);
        Assert.InRange(tip.X, x, x + 144);
        Assert.InRange(1280 - tip.Y, y, y + 120);
    }

    private static DialogBox Box(string text) => new(new Words(text, text));
}
