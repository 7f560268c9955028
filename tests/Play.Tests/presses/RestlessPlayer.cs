using System.Numerics;
using Engine;
using OrvClient.UI;
using OrvClient.UI.Chest;

namespace Play.Tests;

/// <summary>
/// Presses whatever can be pressed in store, cards, chests, pass and road, mostly what costs or brings something, and waits for
/// nothing.
/// </summary>
internal sealed class RestlessPlayer(GameFixture game, Books books, Random luck)
{
    /// <summary>Everywhere else he might get into a battle, or to other players.</summary>
    private static readonly Type[] playground =
    [
        typeof(CanvasStore), typeof(CanvasDecks), typeof(ShelfOfChests), typeof(FreeChestController), typeof(ButtonVelkinPass),
        typeof(ButtonTrophyRoad), typeof(FloatingIsland), typeof(CanvasTopMenu), typeof(Window),
    ];

    private static readonly string[] dear = ["<sprite=", "Free", "Collect", "Open", "Upgrade"];
    private static readonly Vector2 middle = Stage.View / 2;

    private TestHost Host => game.Host;

    /// <summary>He only watches.</summary>
    private bool SeesFilm => game.Seen<CanvasHouseFilm>() > 0;

    public void Act()
    {
        Pause();
        switch (luck.Next(20))
        {
            case 0:
                var way = luck.Next(100, 400) * (luck.Next(2) == 0 ? 1 : -1);
                Host.Drag(middle.X, middle.Y - way, middle.X, middle.Y + way, seconds: 0.1f);
                break;
            case < 4 when Window.Current != null:
                GoBack();
                break;
            case var dice:
                var buttons = Buttons(isDear: dice < 13);
                Touch(buttons.Count == 0 ? middle : Middle(buttons[luck.Next(buttons.Count)]), isRepeated: luck.Next(5) == 0);
                break;
        }
    }

    /// <summary>Goes somewhere, opens a window that sells or gives something, and presses its button at this very moment.</summary>
    /// <param name="door">A button on home, or below it.</param>
    public void ActAt(double moment, Func<Node> door)
    {
        for (var tries = 0; Window.Current != null && tries < 5; tries++)
            GoBack();
        if (!game.IsHome)
            Touch(Middle(Landmark.Find(Host.Stage, "section Battle")!.Target));
        Pause();
        Touch(Middle(door()));

        while (Host.Stage.RealTime < moment - 1 && (Window.Current == null || Buttons(isDear: true).Count == 0))
            Act();
        while (Host.Stage.RealTime < moment)
            Host.Frames();
        if (Buttons(isDear: true) is { Count: > 0 } buttons)
            Touch(Middle(buttons[luck.Next(buttons.Count)]), isRepeated: luck.Next(2) == 0);
    }

    /// <summary>Like the back key.</summary>
    public void GoBack()
    {
        if (Window.Current is { } window)
            books.Note($"goes back from {window.Name}");
        Window.CloseWindow();
        Host.Frames();
    }

    /// <summary>Lets everything come to its end, and closes all windows.</summary>
    /// <param name="seconds">For so long, nothing has happened then.</param>
    public void Rest(float seconds)
    {
        var (patience, begin) = (Host.Stage.RealTime + 120, Host.Stage.RealTime);
        while (Host.Stage.RealTime < begin + seconds)
        {
            if (Host.Stage.RealTime > patience)
                throw new TimeoutException($"There is no end to {Window.Current?.Name ?? "something"}.");
            Host.Seconds(0.25f);
            Look();
            if (!game.IsOpen)
                Thread.Sleep(1);
            else if (Window.Current == null && game.Link!.IsQuiet && !SeesFilm)
                continue;

            begin = Host.Stage.RealTime;
            var window = Window.Current;
            GoBack();
            // Some want to be played with first.
            if (window != null && window == Window.Current)
                Touch(new(middle.X, luck.Next(200, 1000)));
        }
    }

    private static Vector2 Middle(Node button) => button.ToView(button.Size / 2);

    private void Pause()
    {
        Host.Frames(luck.Next(2, 40));
        Look();
    }

    private void Look()
    {
        books.Check();
        if (game.Seen<ChestAnimController>() > 0)
            books.NoteChest();
    }

    private void Touch(Vector2 place, bool isRepeated = false)
    {
        Host.Press(place);
        var button = Host.Stage.Pointers.Touches.LastOrDefault()?.Pressed?.Above<ReboundButton>();
        if (button != null && !MayPress(button))
        {
            Host.Release(-middle);
            return;
        }

        if (button != null && !SeesFilm)
            books.NotePress(button);
        Host.Release(place);
        if (!isRepeated)
            return;
        Pause();
        Touch(place, isRepeated: luck.Next(2) == 0);
    }

    /// <summary>All that he sees, in the window in front if there is one.</summary>
    /// <param name="isDear">Only those that cost or bring something.</param>
    private List<ReboundButton> Buttons(bool isDear)
    {
        List<ReboundButton> found = [];
        foreach (var root in Host.Stage.Roots)
            Collect(root);
        return found;

        void Collect(Node node)
        {
            if (!node.ActiveInTree || !node.Visible)
                return;
            if (node is ReboundButton button && (Window.Current is not { } window || button.IsUnder(window)) && IsSeen(button) && MayPress(button)
                && (!isDear || button.Above<TierSeparator>() != null || Books.Read(button).Any(static text => Array.Exists(dear, text.Contains))))
            {
                found.Add(button);
            }

            foreach (var child in node.Children)
                Collect(child);
        }
    }

    private static bool MayPress(ReboundButton button) =>
        button is ButtonSection ? button.Find<Landmark>()?.Name != "section Social"
        : button.Above<CanvasExit>() == null && Above(button).Any(static node => Array.Exists(playground, part => part.IsInstanceOfType(node)));

    private static bool IsSeen(Node button)
    {
        var place = Middle(button);
        return Above(button).All(node => node.Contains(place) || !node.Clips && node.Parent != null);
    }

    private static IEnumerable<Node> Above(Node button)
    {
        for (var node = button.Parent; node != null; node = node.Parent)
            yield return node;
    }
}
