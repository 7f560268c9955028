using System.Text.RegularExpressions;
using Engine;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Chests;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.Utils;

namespace Play.Tests;

/// <summary>
/// A restless player on a slow line. He plays around moments at which something ends: a day, a season, an offer, the wait for a
/// chest. After each, everything comes to rest, and every screen has to show what the server holds.
/// </summary>
internal sealed partial class PressRun : IDisposable
{
    /// <summary>Longer than anything in the game waits for an answer, or before it asks again.</summary>
    private const float Silence = 11;

    private readonly int seed;
    private readonly Random luck;
    private readonly GameFixture game;
    private readonly Books books;
    private readonly RestlessPlayer player;
    private int readErrors;
    private int played;

    /// <param name="seed">Decides what is pressed and when, what is in the chests, and how long each message takes.</param>
    public PressRun(int seed)
    {
        (this.seed, luck) = (seed, new(seed));
        game = new(luck: seed);
        books = new(() => Host.Stage.RealTime);
        player = new(game, books, luck);
        var link = game.Link!;
        link.Asked += books.NoteRequest;
        link.Answered += books.NoteAnswer;
        link.Pushed += books.NoteNews;
        link.Arrived += books.NoteArrival;
        link.Ended += request => books.Complain($"The server has ended the connection after {request.Type}.");
        game.SignUp("Willow");
        Host.AllowsErrors = true;
        Host.Stage.FrameBegins += ReadErrors;
    }

    private TestHost Host => game.Host;

    private static uint Now => Const.DateTimeToSeconds(ServiceProvider.gameService.Date);

    /// <summary>Plays around one such moment.</summary>
    /// <exception cref="InvalidOperationException">Something went wrong. The message tells the seed and the last presses.</exception>
    public void Play()
    {
        try
        {
            GivePresents();
            var (end, door) = ChooseEnd();
            // He comes back shortly before.
            game.Execute($"clock {Math.Max(0, (int)(end - Now) - luck.Next(8, 20))}");
            Reload();

            game.IsHasty = true;
            // Always at the same moment of a second.
            Host.Until(static () => ServiceProvider.gameService.Date.Millisecond < TestHost.FrameSeconds * 1000);
            PlayAround(Host.Stage.RealTime + end - Now, door);
            player.Rest(Silence);
            game.IsHasty = false;
            if (books.AwaitsChest)
                books.Complain("A chest has never opened.");
            Compare();
            books.Check();
        }
        catch (Exception fault) when (fault is InvalidOperationException or TimeoutException)
        {
            throw new InvalidOperationException($"Seed {seed}: {fault.Message}{Environment.NewLine}{books.Story}", fault);
        }
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Two kinds are none: the server may refuse what an end has overtaken, and what it has said to the last menu may reach the next
    /// one, which doesn't know the player yet and hears it again at the login.
    /// </summary>
    private void ReadErrors()
    {
        for (; readErrors < Host.Errors.Count; readErrors++)
        {
            if (game.IsOpen && !Host.Errors[readErrors].EndsWith("error: InvalidOperation", StringComparison.Ordinal))
                books.Complain(Host.Errors[readErrors]);
        }
    }

    private void GivePresents()
    {
        string[] presents =
        [
            $"gold {luck.Next(2000)}", "gems 150", "chest 1", $"chest {luck.Next(1, 3)}", $"crowns {luck.Next(20)}", $"trophies {luck.Next(2000)}",
            .. books.Profile.Cards.Keys.Order().Take(4).Select(card => $"card {card} {luck.Next(1, 12)}"),
        ];
        foreach (var present in presents)
            game.Execute($"give Willow {present}");
        player.Rest(seconds: 1);
    }

    /// <summary>When something ends, each time something else, and the button that leads there.</summary>
    private (uint End, Func<Node> Door) ChooseEnd()
    {
        var offers = books.Store.Products.Values.Where(static offer => offer.Duration > 0).Select(static offer => offer.StartDisplay + (uint)offer.Duration);
        return (played++ % 4) switch
        {
            1 when UnlockChest() is { } slot => (ReadyTime(books.Player.Slots[slot]), () => Button($"chest {slot}")),
            2 => (SeasonData.Current.EndDate, () => Host.Find<ButtonVelkinPass>()),
            3 when offers.Where(static end => end > Now).Order().FirstOrDefault() is var end and > 0 => (end, () => Button("section Store")),
            _ => (books.Player.NextDayCycleTime, () => Button("section Store")),
        };
    }

    /// <returns>The slot of a chest that is being unlocked; none when all are ready.</returns>
    private int? UnlockChest()
    {
        var slots = books.Player.Slots.ToList();
        if (slots.FindIndex(static slot => ReadyTime(slot) > Now) is var unlocking and >= 0)
            return unlocking;
        if (slots.FindIndex(static slot => slot is { HasChest: true, StartedOpening: 0 }) is not (var closed and >= 0))
            return null;

        Host.Tap(Button($"chest {closed}"));
        Host.Seconds(0.5f);
        Host.Tap(Button("open chest"));
        player.Rest(seconds: 1);
        return closed;
    }

    private static uint ReadyTime(ChestSlot slot) =>
        slot.StartedOpening > 0 && ChestData.TryGet(slot.Type, out var chest) ? slot.StartedOpening + (uint)chest.SecondsToUnlock : 0;

    private Node Button(string landmark) => Landmark.Find(Host.Stage, landmark)!.Target;

    /// <summary>Builds everything anew, from what the server tells at the login.</summary>
    private void Reload()
    {
        var menu = Menu.Instance;
        MessageManager.SendMessage(MessageTypes.Reload);
        Host.Until(() => menu != Menu.Instance && game.IsHome);
    }

    private void PlayAround(double end, Func<Node> door)
    {
        while (Host.Stage.RealTime < end - 6)
            player.Act();
        player.ActAt(end - 0.5 + luck.NextDouble() * 3, door);
        while (Host.Stage.RealTime < end + 12)
            player.Act();
    }

    private void Compare()
    {
        var (shown, known) = (ReadScreens(), books.Store.Products.Keys.ToHashSet());
        Reload();
        player.Rest(seconds: 1);
        var held = ReadScreens();
        // The first card of a rarity that a chest brings makes room for a new product, from the next login on.
        foreach (var type in books.Store.Products.Keys.Where(type => !known.Contains(type)))
            held.RemoveAll(text => text.Contains($"/StoreProductDisplayer {type}/", StringComparison.Ordinal));
        if (shown.Except(held).FirstOrDefault() is { } wrong)
            books.Complain($"This was shown, but isn't so: {wrong}");
        if (held.Except(shown).FirstOrDefault() is { } missing)
            books.Complain($"This wasn't shown: {missing}");
    }

    /// <summary>All texts of store, cards, home, pass and road.</summary>
    private List<string> ReadScreens()
    {
        List<string> texts = [];
        Menu.Instance.Find<CanvasDecks>()!.Find<TabControllerPro>()!.ChangeTab(0);
        foreach (var section in (MenuStates[])[MenuStates.Store, MenuStates.Cards, MenuStates.Battle])
        {
            Menu.Instance.ChangeState(section);
            player.GoBack();
            Host.Seconds(0.5f);
            Read(Menu.Instance, texts);
        }

        foreach (var window in (MessageTypes[])[MessageTypes.ShowCanvasVelkinPass, MessageTypes.ShowTrophyRoad])
        {
            // First, it tells its news.
            Open(window);
            player.Rest(seconds: 0.25f);
            Open(window);
            // A new pass is shown only after the applause.
            if (Window.Current!.Find<PopUpAnimationsVP>() is { ActiveInTree: true, IsForPass: true })
                Host.Seconds(3);
            Read(Window.Current!, texts);
            player.Rest(seconds: 0.25f);
        }

        return texts;
    }

    private void Open(MessageTypes window)
    {
        MessageManager.SendMessage(window, new IntMessage(), now: true);
        Host.Seconds(0.5f);
    }

    private static void Read(Node node, List<string> texts)
    {
        // These depend on what the player has looked at and pressed and on where a list stands, or pass by themselves.
        if (!node.ActiveInTree || !node.Visible || node is Notification or ButtonShortcutVP or Hint or BonusBankDisplayer or PopUpAnimationsVP
            || node is Section && !node.IsVisibleFrom())
        {
            return;
        }

        // A node arranges what is in it when somebody asks for its size, as drawing does.
        _ = node.Size;
        if (node is Label { Text: not "" } label)
            texts.Add($"{label.Path} \"{Countdown().Replace(label.Text, "...")}\"");
        foreach (var child in node.Children)
            Read(child, texts);
    }

    /// <summary>It runs on meanwhile.</summary>
    [GeneratedRegex(@"\d+[dhms]( \d+[hms])?")]
    private static partial Regex Countdown();
}
