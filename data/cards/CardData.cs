using Simulation.Messages;

namespace Simulation.Cards;

public sealed partial class CardData : BaseDataLoader<CardData, CardCollection>
{
    public const int ID = 1;
    public const string FILE = "cards.bin";
    public const int NONE = 0;

    /// <summary>The cards in play, in the order of <c>List</c>.</summary>
    public static IReadOnlyList<CardData> ListWithoutCoomingSoon { get; set; } = [];

    /// <summary>A new player has the card.</summary>
    public bool IsOwnedFromStart => StartAmount > 0 || StartLevel > 0;

    public static void Load(byte[] bytes)
    {
        LoadInternal(bytes, out _);
        AfterLoad();
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path)
    {
        LoadInternal(path + FILE, out _);
        AfterLoad();
    }

    private static void AfterLoad() => ListWithoutCoomingSoon = [.. List.Where(card => !card.ComingSoon)];
}

public sealed partial class CardCollection : IDataCollection<CardData>;
