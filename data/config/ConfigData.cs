using Simulation.Files;

namespace Simulation.Messages;

public sealed partial class ConfigData : IVersioned
{
    public const int ID = 8;
    public const string FILE = "config.bin";

    private static readonly ContentRecord<ConfigData> record = new(nameof(ConfigData));

    /// <summary>Empty, with version -1, before the first load and after a failed one.</summary>
    public static ConfigData config => record.Current;

    public static int UnlockPatternTotal { get; set; }

    public static void Load(byte[] data)
    {
        if (record.Load(data))
            AfterLoad();
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path)
    {
        if (record.Load(path + FILE))
            AfterLoad();
    }

    private static void AfterLoad() => UnlockPatternTotal = config.TierUnlockPattern.Sum();
}
