namespace OrvClient.UI;

/// <summary>The four chests that battles have brought.</summary>
public sealed class ShelfOfChests : UI
{
    /// <summary>Of the shelf, from the top of the screen.</summary>
    public const float Top = 922;

    public ShelfOfChests()
    {
        Add(new ImageHSBA(MenuPictures.Shelf) { Name = "Shelf" });
    }
}
