using Simulation.Files;

namespace Simulation.Seasons;

public sealed partial class SeasonEditorData : IVersioned
{
    public const int ID = 19;
    public const string FILE = "seasoneditor.bin";

    private static readonly ContentRecord<SeasonEditorData> record = new(nameof(SeasonEditorData));

    /// <summary>Empty, with version -1, before the first load and after a failed one.</summary>
    public static SeasonEditorData Current => record.Current;

    public static void Load(byte[] data) => record.Load(data);

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => record.Load(path + FILE);
}
