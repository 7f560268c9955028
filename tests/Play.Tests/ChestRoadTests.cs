using Engine;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using OrvClient.UI.Chest;
using Simulation.Ids;

namespace Play.Tests;

/// <summary>Chests of a real server, from the shelf to the player's hand.</summary>
public sealed class ChestRoadTests : IDisposable
{
    private readonly GameFixture game = new();

    public ChestRoadTests()
    {
        game.SignUp("Willow");
        game.Execute($"give Willow chest {(int)ChestTypes.Magical}");
        Host.Until(() => Slot.CurrentState == SlotChestState.Close);
        Host.Tap(Slot);
        Host.Seconds(0.5f);
        Host.Tap("Start unlocking");
        game.Execute("give Willow gems 500");
        Host.Until(() => ServiceProvider.gameService.PlayerData.Gems > 500 && Slot.CurrentState == SlotChestState.Opening);
        // The countdown shows before the server has heard of it.
        game.UntilAnswered();
        Host.Tap(Slot);
        Host.Seconds(0.5f);
    }

    private TestHost Host => game.Host;

    private ButtonSlotChest Slot => Host.Find<ButtonSlotChest>();

    private SlotChestState[] States => [.. Slot.Parent!.Children.OfType<ButtonSlotChest>().Select(static slot => slot.CurrentState)];

    [Fact]
    public void A_chest_is_unlocked_opened_and_counted()
    {
        var before = ServiceProvider.gameService.PlayerData.Gold;
        game.UntilHeard(MessageTypes.OpenChestContent, () => Host.Tap("Open now"));
        game.UntilSeen<ChestAnimController>();
        for (var press = 0; press < 60 && game.Seen<ChestAnimController>() > 0; press++)
        {
            Host.Seconds(2.6f);
            Host.Tap(360, 640);
        }

        var after = ServiceProvider.gameService.PlayerData.Gold;
        Assert.True(after > before);
        Assert.Equal(SlotChestState.Empty, Slot.CurrentState);
        Host.Find($"{before}");
        Host.Seconds(3);
        Host.Find($"{after}");
    }

    [Fact]
    public void The_latest_chest_that_the_player_puts_in_line_is_the_next()
    {
        game.Execute("give Willow pass");
        game.UntilSeen<CanvasVelkinPass>();
        Host.Until(() =>
        {
            Host.Key(Keys.Escape);
            return Window.Current == null;
        });
        for (var i = 0; i < 2; i++)
            game.Execute($"give Willow chest {(int)ChestTypes.Magical}");
        Host.Until(() => States is [SlotChestState.Opening, SlotChestState.Close, SlotChestState.Close, SlotChestState.Close]);

        PutInLine(1);
        Host.Until(() => States is [_, SlotChestState.Queued, SlotChestState.Close, SlotChestState.Close]);

        PutInLine(2);
        PutInLine(3);
        Host.Until(() => States is [_, SlotChestState.Close, SlotChestState.Close, SlotChestState.Queued]);
    }

    [Theory]
    [InlineData("refuse ChestSlot")]
    [InlineData("drop OpenChest")]
    [InlineData("drop OpenChest", "cut")]
    public void Nobody_is_left_before_a_closed_chest(params string[] disturbances)
    {
        foreach (var disturbance in disturbances)
            game.Execute(disturbance);
        Host.Tap("Open now");
        Host.Seconds(10.2f);
        Assert.Equal(0, game.Seen<ChestAnimController>());
        Assert.True(Window.Enabled);
    }

    public void Dispose() => game.Dispose();

    private void PutInLine(int slot)
    {
        Host.Tap(Slot.Parent!.Children.OfType<ButtonSlotChest>().ElementAt(slot));
        Host.Seconds(0.5f);
        Host.Tap("Unlock this one next");
    }
}
