using Simulation.Chests;
using Simulation.Utils;

namespace Simulation.Messages;

public sealed partial class ChestSlot
{
    public bool HasChest => Type != ChestData.NONE;

    public bool TryStartOpening(DateTime utcCurrentTime)
    {
        if (!HasChest)
            return false;

        StartedOpening = Const.DateTimeToSeconds(utcCurrentTime);
        return true;
    }

    /// <summary>The highest number for a chest that the content does not know: it never opens.</summary>
    public int SecondsRemainingToOpen(DateTime utcCurrentTime)
    {
        if (!ChestData.TryGet(Type, out var chest))
            return int.MaxValue;
        if (StartedOpening == 0)
            return chest.SecondsToUnlock;

        var elapsed = (utcCurrentTime - Const.SecondsToDateTime(StartedOpening)).Ticks / TimeSpan.TicksPerSecond;
        return (int)Math.Clamp(chest.SecondsToUnlock - elapsed, 0, int.MaxValue);
    }

    public bool IsOpening(DateTime utcCurrentTime) =>
        HasChest && StartedOpening != 0 && SecondsRemainingToOpen(utcCurrentTime) != 0;

    public bool CanOpen(DateTime utcCurrentTime) =>
        HasChest && StartedOpening != 0 && SecondsRemainingToOpen(utcCurrentTime) < 1;

    public bool CanOpenWithGems(DateTime utcCurrentTime, out int gemsToOpen)
    {
        gemsToOpen = 0;
        if (!HasChest || !ChestData.TryGet(Type, out _))
            return false;

        gemsToOpen = ChestData.GemsToOpen(SecondsRemainingToOpen(utcCurrentTime));
        return true;
    }
}
