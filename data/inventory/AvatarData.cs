using Simulation.Cards;
using Simulation.Messages;

namespace Simulation.Inventory;

public sealed partial class AvatarData : BaseDataLoader<AvatarData, AvatarCollection>
{
    public const int ID = 9;
    public const string FILE = "avatars.bin";

    private const int NoCard = 0;

    // Built when first read: the cards may be loaded after the avatars.
    private static Lazy<IReadOnlyList<int>> initialAvatars = new([]);

    /// <summary>What a new player receives: the avatars given to all, and those of the first cards.</summary>
    public static IReadOnlyList<int> Initial => initialAvatars.Value;

    /// <summary>What the store sells.</summary>
    public static IReadOnlyList<int> Store { get; private set; } = [];

    /// <summary>By card type, the avatars that come with the card.</summary>
    public static IReadOnlyDictionary<int, List<int>> CardUnlock { get; private set; } =
        new Dictionary<int, List<int>>();

    public static void Load(byte[] data)
    {
        if (LoadInternal(data, out _))
            AfterLoad();
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path)
    {
        if (LoadInternal(path + FILE, out _))
            AfterLoad();
    }

    private static void AfterLoad()
    {
        initialAvatars = new(() => [.. List.Where(IsInitial).Select(avatar => avatar.Type)]);
        Store = [.. List.Where(avatar => avatar.AvailableInStore).Select(avatar => avatar.Type)];
        CardUnlock = List
            .Where(avatar => avatar.GetFromCardType != NoCard)
            .GroupBy(avatar => avatar.GetFromCardType, avatar => avatar.Type)
            .ToDictionary(avatars => avatars.Key, avatars => avatars.ToList());
    }

    private static bool IsInitial(AvatarData avatar) =>
        avatar.GiveAtStart
        || (avatar.GetFromCardType != NoCard
            && CardData.TryGet(avatar.GetFromCardType, out var card)
            && card.IsOwnedFromStart);
}

public sealed partial class AvatarCollection : IDataCollection<AvatarData>;
