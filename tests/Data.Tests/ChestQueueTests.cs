/*
 * Checks how long a chest takes to open, what opening it early costs, and when a queued chest
 * starts. The time is passed in, so the tests set the clock themselves. The constructor loads the
 * two known chest types before each test, because slots hold only a type and not its unlock time.
 */
using Google.Protobuf;
using Simulation.Chests;
using Simulation.Messages;
using Simulation.Utils;

namespace Data.Tests;

/// <summary>Chest type 1 opens in 1000 seconds, type 2 in 3000; type 9 is unknown.</summary>
public class ChestQueueTests
{
    private static readonly DateTime Start = Const.SecondsToDateTime(10_000);

    public ChestQueueTests()
    {
        var chests = new ChestCollection
        {
            Data = { [1] = new ChestData { SecondsToUnlock = 1000 }, [2] = new ChestData { SecondsToUnlock = 3000 } },
        };
        ChestData.Load(chests.ToByteArray());
    }

    /// <summary>
    /// Only whole seconds count, so after 0.9 all 1000 remain. The price is one gem more than the
    /// full 600 seconds left: 1000 gives 2, 599 gives 1, and a finished chest still 1. A clock 10
    /// seconds before the start gives 1010.
    /// </summary>
    [Theory]
    [InlineData(0.9, 1000, 2)]
    [InlineData(1, 999, 2)]
    [InlineData(401, 599, 1)]
    [InlineData(1000, 0, 1)]
    [InlineData(5000, 0, 1)]
    [InlineData(-10, 1010, 2)]
    public void A_chest_opens_with_time_or_gems(double seconds, int remaining, int gems)
    {
        var slot = new ChestSlot { Type = 1 };
        Assert.True(slot.TryStartOpening(Start));
        var now = Start.AddSeconds(seconds);

        Assert.Equal(remaining, slot.SecondsRemainingToOpen(now));
        Assert.Equal(remaining == 0, slot.CanOpen(now));
        Assert.Equal(remaining > 0, slot.IsOpening(now));
        Assert.True(slot.CanOpenWithGems(now, out var price));
        Assert.Equal(gems, price);
    }

    /// <summary>
    /// Type 0 cannot start. Type 9 starts, but is not ready even after a year and has no price.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(9, true)]
    public void An_empty_slot_or_unknown_chest_never_opens(int type, bool starts)
    {
        var slot = new ChestSlot { Type = type };

        Assert.Equal(starts, slot.TryStartOpening(Start));
        Assert.False(slot.CanOpen(Start.AddYears(1)));
        Assert.False(slot.CanOpenWithGems(Start, out var price));
        Assert.Equal(0, price);
    }

    // Slot 0 holds a chest that opens from second 10000 to 11000, slot 1 one from 9000 to 12000;
    // slot 2 is queued.
    [Theory]
    [InlineData(11_500, false, -1, false, 0)]
    [InlineData(20_000, false, -1, true, 12_000)]
    [InlineData(11_500, true, 1, true, 11_500)]
    [InlineData(10_500, true, 1, false, 0)]
    [InlineData(10_500, true, 2, true, 0)]
    public void The_queued_chest_starts_when_the_last_one_is_ready(
        int now, bool payToOpen, int slotToOpen, bool emptied, uint started)
    {
        var player = new PlayerData
        {
            ChestSlotInQueue = 2,
            Slots =
            {
                new ChestSlot { Type = 1, StartedOpening = 10_000 },
                new ChestSlot { Type = 2, StartedOpening = 9_000 },
                new ChestSlot { Type = 1 },
            },
        };

        // At 20000 the queued chest starts as of 12000, when slot 1 was ready, not as of the
        // check. Paying for slot 1 at 11500 starts it at once, as slot 0 is done; at 10500 slot 0
        // still holds it back. Paying for the queued chest itself only empties the queue.
        Assert.Equal(emptied, player.CheckEnqueuedChests(Const.SecondsToDateTime((uint)now), payToOpen, slotToOpen));
        Assert.Equal(emptied ? -1 : 2, player.ChestSlotInQueue);
        Assert.Equal(started, player.Slots[2].StartedOpening);
    }
}
