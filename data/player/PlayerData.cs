using Google.Protobuf;
using Simulation.Chests;
using Simulation.Utils;

namespace Simulation.Messages;

public sealed partial class PlayerData
{
    private const int NoSlot = -1;

    /// <summary>Held in memory only: never sent, copied or compared.</summary>
    public ByteString FutureChests { get; set; } = ByteString.Empty;

    public bool IsAnyChestOpening(DateTime utcNow, out int slotOpening)
    {
        for (var i = 0; i < Slots.Count; i++)
        {
            if (Slots[i].IsOpening(utcNow))
            {
                slotOpening = i;
                return true;
            }
        }

        slotOpening = NoSlot;
        return false;
    }

    /// <summary>
    /// Starts the queued chest unless another one is still opening; true when the queue was emptied.
    /// </summary>
    /// <param name="utcNow">The current time.</param>
    /// <param name="payToOpen">Whether <paramref name="slotToOpen"/> is being opened for gems.</param>
    /// <param name="slotToOpen">The slot that no longer counts as opening.</param>
    public bool CheckEnqueuedChests(DateTime utcNow, bool payToOpen, int slotToOpen)
    {
        if (ChestSlotInQueue == NoSlot)
            return false;

        if (payToOpen && slotToOpen == ChestSlotInQueue)
        {
            ChestSlotInQueue = NoSlot;
            return true;
        }

        if (IsAnyChestOpening(utcNow, out var opening) && !(payToOpen && opening == slotToOpen))
            return false;

        var queued = Slots[ChestSlotInQueue];
        if (queued.HasChest)
        {
            var start = payToOpen ? Const.DateTimeToSeconds(utcNow) : LatestEnd();
            if (start != 0)
                queued.StartedOpening = start;
        }

        ChestSlotInQueue = NoSlot;
        return true;
    }

    /// <summary>When the last chest that was opening is done. The queued one starts then, however late the player comes back.</summary>
    private uint LatestEnd()
    {
        var latest = 0u;
        foreach (var slot in Slots)
        {
            if (slot.HasChest && slot.StartedOpening != 0 && ChestData.TryGet(slot.Type, out var chest))
                latest = Math.Max(latest, slot.StartedOpening + (uint)chest.SecondsToUnlock);
        }

        return latest;
    }

    partial void OnConstruction() => TrophyRoadState = new RewardState();
}
