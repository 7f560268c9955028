namespace Simulation.Display;

/// <summary>One row of a card's stat listing: a value at this level and the next, or a group of rows.</summary>
public sealed class DisplayInfo
{
    public DisplayInfoTypes type;
    public int value;
    public int valueNext;
    public int unitType;
    public List<DisplayInfo>? infos;

    public DisplayInfo(DisplayInfoTypes type, int value)
        : this(type, value, value)
    {
    }

    public DisplayInfo(DisplayInfoTypes type, int value, int valueNext)
    {
        this.type = type;
        this.value = value;
        this.valueNext = valueNext;
    }

    public DisplayInfo(DisplayInfoTypes type, List<DisplayInfo> infos)
    {
        this.type = type;
        this.infos = infos;
    }

    // Each of these adds its row only when the mask shows rows of its kind.

    public static void Add(List<DisplayInfo> infos, DisplayInfoTypes showInfo, DisplayInfoTypes type, int value) =>
        Add(infos, showInfo, 0, type, value, value);

    public static void Add(
        List<DisplayInfo> infos, DisplayInfoTypes showInfo, int unitType, DisplayInfoTypes type, int value) =>
        Add(infos, showInfo, unitType, type, value, value);

    public static void Add(
        List<DisplayInfo> infos, DisplayInfoTypes showInfo, DisplayInfoTypes type, int value, int valueNext) =>
        Add(infos, showInfo, 0, type, value, valueNext);

    public static void Add(
        List<DisplayInfo> infos,
        DisplayInfoTypes showInfo,
        int unitType,
        DisplayInfoTypes type,
        int value,
        int valueNext)
    {
        if (showInfo.HasFlag(type))
            infos.Add(new DisplayInfo(type, value, valueNext) { unitType = unitType });
    }

    public static void Add(
        List<DisplayInfo> infos, DisplayInfoTypes showInfo, DisplayInfoTypes type, List<DisplayInfo> list)
    {
        if (showInfo.HasFlag(type))
            infos.Add(new DisplayInfo(type, list));
    }
}
