using Engine;

namespace OrvClient.UI;

/// <summary>The four chests that battles have brought.</summary>
public sealed class ShelfOfChests : UI
{
    /// <summary>Of the shelf, from the top of the screen.</summary>
    public const float Top = 922;

    private const int Slots = 4;
    private const float SlotWidth = 166;
    private const float Step = 174;

    public ShelfOfChests()
    {
        Add(new ImageHSBA(MenuPictures.Shelf) { Name = "Shelf" });
        for (var i = 0; i < Slots; i++)
            Add(new ButtonSlotChest(i).Landmark($"chest {i}").Place(MiddleOf(i) - SlotWidth / 2, 18, SlotWidth, 192));
    }

    public static float MiddleOf(int slot) => 16 + SlotWidth / 2 + slot * Step;
}
