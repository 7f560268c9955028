using Server.Accounts;
using Simulation.Chests;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ChestSlotMessage.Types;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Progress;

/// <summary>Chests that wait for their time, and the free ones.</summary>
internal sealed class ChestSlots(World world, Gifts gifts)
{
    public const int Count = 4;

    /// <returns>False when no slot is free: then the chest is lost.</returns>
    public static bool Fill(Account account, int type, int arenaLevel)
    {
        if (account.Player.Slots.FirstOrDefault(slot => !slot.HasChest) is not { } free)
            return false;

        free.Type = type;
        free.ArenaLevel = arenaLevel;
        return true;
    }

    public bool Use(Account account, DataMessage request, DataMessage answer)
    {
        var (player, number) = (account.Player, request.ChestSlot.SlotNumber);
        if (request.ChestSlot.Type is ChestSlotMessageTypes.Open or ChestSlotMessageTypes.OpenWithGems)
            answer.Type = DataMessageTypes.OpenChest;
        if (number < 0 || number >= player.Slots.Count || !player.Slots[number].HasChest)
            return false;

        var slot = player.Slots[number];
        switch (request.ChestSlot.Type)
        {
            case ChestSlotMessageTypes.StartUnlocking:
                return slot.StartedOpening == 0 && !player.IsAnyChestOpening(world.Now, out _) && slot.TryStartOpening(world.Now);

            case ChestSlotMessageTypes.Enqueue:
                if (!account.Profile.HasPass || slot.StartedOpening != 0)
                    return false;
                // The chest that was opening may have got ready while the request was on its way.
                if (!player.IsAnyChestOpening(world.Now, out _))
                    return slot.TryStartOpening(world.Now);

                player.ChestSlotInQueue = number;
                return true;

            case ChestSlotMessageTypes.DiscountTime:
                return Discount(slot);

            case ChestSlotMessageTypes.Open when slot.CanOpen(world.Now):
                Open(account, number, answer);
                return true;

            // The second that has begun is the player's: on the screen, the countdown began when the chest was pressed.
            case ChestSlotMessageTypes.OpenWithGems when slot.CanOpenWithGems(world.Now.AddSeconds(1), out var gems) && player.Gems >= gems:
                player.Gems -= gems;
                player.CheckEnqueuedChests(world.Now, payToOpen: true, number);
                Open(account, number, answer);
                return true;

            default:
                return false;
        }
    }

    public bool OpenFree(Account account, DataMessage request, DataMessage answer)
    {
        var player = account.Player;
        if (request.OpenChest.Type != ChestData.FreeChest || player.FreeChestAmount < 1)
            return false;

        // Nothing is counted while all are there: the next one takes a whole period.
        if (player.FreeChestAmount == Const.MAX_FREE_CHESTS)
            player.FreeChestNextTime = world.Seconds;
        player.FreeChestAmount--;
        answer.ChestContents = gifts.Open(account, ChestData.FreeChest, account.Profile.ArenaLevel);
        return true;
    }

    private bool Discount(ChestSlot slot)
    {
        if (!slot.IsOpening(world.Now) || !ChestData.TryGet(slot.Type, out var chest) || slot.DiscountTimeCount >= chest.DiscountTimeMaxAmount)
            return false;

        slot.StartedOpening -= (uint)chest.DiscountTimeSeconds;
        slot.DiscountTimeCount++;
        return true;
    }

    private void Open(Account account, int number, DataMessage answer)
    {
        var slot = account.Player.Slots[number];
        answer.ChestContents = gifts.Open(account, slot.Type, slot.ArenaLevel);
        account.Player.Slots[number] = new ChestSlot();
    }
}
