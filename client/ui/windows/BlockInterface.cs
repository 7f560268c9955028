using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Covers everything and stops the player while something else has the screen, as an advertisement.</summary>
public sealed class BlockInterface : UI
{
    private int blockAmount;

    public BlockInterface()
    {
        StartsHidden = true;
        Touchable = true;
        Order = Layers.Blocker;
        Add(new Fog(new SKColor(0, 0, 0, 120)));
    }

    protected override void Created() => this.Listen<BoolMessage>(MessageTypes.BlockInterface, OnBlock);

    private void OnBlock(BoolMessage message)
    {
        blockAmount += message.value ? 1 : -1;
        Active = blockAmount > 0;
        if (Active)
            Window.Block(this);
        else
            Window.Release(this);
    }
}
