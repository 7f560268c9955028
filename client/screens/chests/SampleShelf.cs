using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Ids;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The shelf as it stands on home, with one of its chests in the player's hand.</summary>
internal sealed class SampleShelf : Node
{
    private readonly int openedSlot;

    public SampleShelf(int openedSlot)
    {
        this.openedSlot = openedSlot;
        Add(new ShelfOfChests().Place(0, ShelfOfChests.Top, 720, 360), new CanvasChest());
    }

    protected override void Started()
    {
        MessageManager.SendMessage(MessageTypes.LoginSucceeded, now: true);
        var slot = ServiceProvider.gameService.PlayerData.Slots[openedSlot];
        MessageManager.SendMessage(MessageTypes.ShowChestInfo, new ChestInfoMessage
        {
            chestTypes = (ChestTypes)slot.Type,
            level = slot.ArenaLevel,
            slot = openedSlot,
            colorButton = SKColors.White,
        }, now: true);
    }
}
