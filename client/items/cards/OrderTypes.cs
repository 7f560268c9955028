using Language;

namespace OrvClient.UI;

/// <summary>How a collection of cards is sorted. The number is kept on the player's machine.</summary>
public enum OrderTypes
{
    ByLevel = 0,
    ByArena = 1,
    ByMana = 2,
    ByRarity = 3,
    ByRarityDescending = 4,
    Count = 5,
}

public static class Orders
{
    public static OrderTypes Next(this OrderTypes order) => (OrderTypes)(((int)order + 1) % (int)OrderTypes.Count);

    public static Words Name(this OrderTypes order) => order switch
    {
        OrderTypes.ByArena => Words.Arena,
        OrderTypes.ByMana => Words.ByElixir,
        OrderTypes.ByRarity => Words.ByRarity,
        OrderTypes.ByRarityDescending => Words.ByRarityDescending,
        _ => Words.Level,
    };

    /// <summary>The comparers put first what is shown last.</summary>
    public static Comparison<CardDisplayer> Comparer(this OrderTypes order)
    {
        Comparison<CardDisplayer> reversed = order switch
        {
            OrderTypes.ByArena => CardDisplayer.CompareByArena,
            OrderTypes.ByMana => CardDisplayer.CompareByMana,
            OrderTypes.ByRarity => CardDisplayer.CompareByRarity,
            OrderTypes.ByRarityDescending => CardDisplayer.CompareByRarityDescending,
            _ => CardDisplayer.CompareByLevel,
        };
        return (x, y) => reversed(y, x);
    }
}
