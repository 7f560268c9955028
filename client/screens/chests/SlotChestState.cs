namespace OrvClient.UI;

/// <summary>How far a won chest is on its way to being opened.</summary>
public enum SlotChestState
{
    Empty = 0,
    Close = 1,
    Queued = 2,
    Opening = 3,
    Open = 4,
}
