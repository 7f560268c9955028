using Engine;
using OrvClient.UI.Chest;

namespace OrvClient.UI;

/// <summary>Chests that were won, and the moment in which they open.</summary>
internal static class ChestsRoom
{
    public static readonly Room Room = new("Chests")
    {
        Windows = [static () => new CanvasChest(), static () => new ChestAnimController(), static () => new CanvasCollectPrize()],
        OnHome =
        [
            static () => new ShelfOfChests().Place(0, ShelfOfChests.Top, 720, 360),
            static () => new FreeChestController().Place(604, 220, 108, 106),
        ],
        Pictures = [static () => MenuPictures.ReadySlot.Bake(new(166, 192))],
        Pages =
        [
            ("Chest on its way", static () => new SampleShelf(1)),
            ("Locked chest", static () => new SampleShelf(2)),
            ("Opening", static () => new SampleOpening()),
            ("Prize", static () => new SamplePrize(isChoice: false)),
            ("Choice of two prizes", static () => new SamplePrize(isChoice: true)),
        ],
    };
}
