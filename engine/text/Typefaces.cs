using System.Collections.Concurrent;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Inter, the game's typeface, which is embedded, and the system's fonts for the letters it lacks. Inter's
/// makers allow its use under the SIL Open Font License 1.1; the embedded file carries their notice.
/// </summary>
public static class Typefaces
{
    private static readonly ConcurrentDictionary<int, SKTypeface?> fallbacks = new();

    public static readonly SKTypeface Main = Inter("Bold");
    private static readonly SKFont main = new(Main);

    /// <summary>The typeface that can draw a character; the main one draws a box when none can.</summary>
    public static SKTypeface For(int character)
    {
        if (main.ContainsGlyph(character))
            return Main;

        // Asking the system takes up to 3 ms. Without the language it may choose a black and white font for emoji.
        return fallbacks.GetOrAdd(character, static character => SKFontManager.Default.MatchCharacter(
            null, Main.FontStyle, character >= 0x1F000 ? ["und-Zsye"] : null, character)) ?? Main;
    }

    /// <summary>Reads one file out of the font package's resources; nothing of the package is loaded or run.</summary>
    private static SKTypeface Inter(string style)
    {
        using var package = new PEReader(typeof(Typefaces).Assembly.GetManifestResourceStream("inter.pack")!);
        var metadata = package.GetMetadataReader();
        var resource = metadata.ManifestResources.Select(metadata.GetManifestResource)
            .First(resource => metadata.GetString(resource.Name) == "!AvaloniaResources");
        var reader = package.GetSectionData(package.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress).GetReader();

        // The resource is its length, the length of an index, the index and the files.
        reader.Offset = (int)resource.Offset + 4;
        var files = reader.ReadInt32() + reader.Offset;
        reader.ReadInt32(); // version
        for (var count = reader.ReadInt32(); count > 0; count--)
        {
            var path = reader.ReadUTF8(reader.ReadCompressedInteger());
            var (offset, size) = (reader.ReadInt32(), reader.ReadInt32());
            if (path != $"/Assets/Inter-{style}.ttf")
                continue;

            reader.Offset = files + offset;
            using var data = SKData.CreateCopy(reader.ReadBytes(size));
            return SKTypeface.FromData(data);
        }

        throw new FileNotFoundException($"The font package has no Inter {style}.");
    }
}
