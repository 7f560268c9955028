using Client.Tests.UI;
using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Messages;

namespace Client.Tests.Menus;

public sealed class ChestSlotTests : IDisposable
{
    private readonly SampleGame game;
    private readonly ShelfOfChests shelf = new ShelfOfChests().Place(0, ShelfOfChests.Top, 720, 360);
    private readonly TestHost host;

    public ChestSlotTests()
    {
        Given.Start();
        game = SampleGame.Start();
        host = Given.Stage(shelf, new CanvasChest());
        MessageManager.SendMessage(MessageTypes.LoginSucceeded, now: true);
        // Others ask for something after a login, too.
        game.Requests.Clear();
    }

    private static PlayerData Player => ServiceProvider.gameService.PlayerData;

    private IEnumerable<SlotChestState> States => shelf.Children.OfType<ButtonSlotChest>().Select(static slot => slot.CurrentState);

    [Fact]
    public void A_ready_chest_opens_at_once_and_only_once()
    {
        Assert.Equal([SlotChestState.Open, SlotChestState.Opening, SlotChestState.Close, SlotChestState.Empty], States);

        host.Tap(shelf.Children[1]);
        host.Tap(shelf.Children[1]);

        Assert.Single(game.Asked, "OpenChestSlot");
    }

    [Fact]
    public void Another_chest_is_opened_for_gems_while_one_is_on_its_way()
    {
        Assert.True(Player.Slots[2].CanOpenWithGems(game.Date, out var price));
        Player.Gems = price;
        host.Tap(shelf.Children[3]);
        host.Seconds(0.5f);
        host.Tap("Open now");
        // It stays on the shelf until the server has opened it.
        Assert.Equal(SlotChestState.Close, States.ElementAt(2));

        Player.Gems = 1;
        var missing = 0;
        MessageManager.AttachListener(MessageTypes.NotEnoughGems, message => missing = ((IntMessage)message!).value);
        host.Tap(shelf.Children[2]);
        host.Seconds(0.5f);
        host.Tap("Open now");
        while (MessageManager.HasQueued)
            MessageManager.DeliverQueued();
        Assert.Equal(4, missing);
        Assert.Single(game.Asked, "OpenChestSlot");
    }

    [Fact]
    public void The_fog_stays_while_the_player_looks_from_one_chest_to_the_next()
    {
        host.Tap(shelf.Children[2]);
        host.Seconds(0.5f);

        host.Tap(shelf.Children[3]);

        Assert.Equal(PopUpState.Opening, host.Find<CanvasChest>().PopUpState);
        Assert.Equal(1, host.Find<CanvasChest>().Find<Fog>()!.Opacity);
    }

    [Fact]
    public void Whoever_asks_for_a_film_hears_that_there_is_none()
    {
        host.Tap(shelf.Children[2]);
        host.Seconds(0.5f);
        host.Tap("Watch a film");
        host.Find("There is no film now. Try again later.");
    }

    [Fact]
    public void The_queued_chest_starts_when_the_one_before_is_ready()
    {
        Player.ChestSlotInQueue = 2;
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
        Assert.Equal(SlotChestState.Queued, States.ElementAt(2));

        game.Later = TimeSpan.FromMinutes(40);
        host.Seconds(0.3f);

        Assert.Equal([SlotChestState.Open, SlotChestState.Open, SlotChestState.Opening, SlotChestState.Empty], States);
    }

    [Fact]
    public void A_chest_put_in_line_at_the_last_moment_starts_even_if_the_answer_is_late()
    {
        host.Tap(shelf.Children[3]);
        game.Later = TimeSpan.FromMinutes(40);
        host.Seconds(0.3f);

        // The server wrote it when the one before was still on its way.
        Player.ChestSlotInQueue = 2;
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);

        Assert.Equal([SlotChestState.Open, SlotChestState.Open, SlotChestState.Opening, SlotChestState.Empty], States);
        Assert.Equal("Open now", host.Find<CanvasChest>().Find<TwoLineButton>(static button => button.ActiveInTree)!.Title.Text);
    }

    [Fact]
    public void A_chest_that_gets_ready_under_the_players_eyes_costs_nothing()
    {
        Player.ChestSlotInQueue = 2;
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
        host.Tap(shelf.Children[2]);
        host.Seconds(0.5f);

        game.Later = TimeSpan.FromMinutes(40);
        host.Seconds(0.3f);

        // The next one is on its way already.
        Assert.Equal(SlotChestState.Opening, States.ElementAt(2));
        Assert.Equal("Open!", host.Find<CanvasChest>().Find<TwoLineButton>(static button => button.ActiveInTree)!.Value.Text);
    }

    [Fact]
    public void Nobody_pays_for_a_chest_whose_countdown_has_reached_zero()
    {
        host.Tap(shelf.Children[2]);
        host.Seconds(0.5f);
        var button = host.Find<CanvasChest>().Find<TwoLineButton>(static button => button.ActiveInTree)!;

        game.Later = TimeSpan.FromSeconds(Player.Slots[1].SecondsRemainingToOpen(game.Date));
        host.Tap(button);
        Assert.Equal("OpenChestSlot(1, False)", $"{game.Requests[^1]}");

        host.Seconds(0.2f);
        Assert.Equal(SlotChestState.Open, States.ElementAt(1));
    }

    [Fact]
    public void A_chest_that_is_taken_from_under_its_window_closes_it()
    {
        host.Tap(shelf.Children[2]);
        host.Seconds(0.5f);
        game.Later = TimeSpan.FromMinutes(40);
        host.Seconds(0.3f);

        host.Tap(shelf.Children[2]);
        Assert.Single(game.Asked, "OpenChestSlot");
        Player.Slots[1] = new();
        SampleGame.Update();

        Assert.Null(Window.Current);
        Assert.Empty(host.Errors);
    }

    public void Dispose()
    {
        host.Dispose();
        MessageManager.Initialize();
    }
}
