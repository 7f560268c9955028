using System.Reflection;

namespace OrvClient.Utils;

/// <summary>The pass phrases of the local files: settings of the build, in SavePhrases.props.</summary>
internal static class SavePhrases
{
    private static readonly Dictionary<string, string?> settings = typeof(SavePhrases).Assembly
        .GetCustomAttributes<AssemblyMetadataAttribute>()
        .ToDictionary(setting => setting.Key, setting => setting.Value);

    public static string Prefix { get; } = Get("SavePhrasePrefix");
    public static string V0 { get; } = Get("PassPhraseV0");
    public static string V1 { get; } = Get("PassPhraseV1");
    public static string VLast { get; } = Get("PassPhraseVLast");
    public static string Cache { get; } = Get("PassPhraseCache");

    private static string Get(string name) =>
        settings.GetValueOrDefault(name) ?? throw new InvalidOperationException($"The build lacks the setting {name}.");
}
