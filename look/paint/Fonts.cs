using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using SkiaSharp;

namespace Look;

/// <summary>Typefaces out of the font package that the engine embeds as "inter.pack".</summary>
internal static class Fonts
{
    /// <summary>Reads one file of the package's resources; nothing of it is loaded or run.</summary>
    public static SKTypeface Inter(string style)
    {
        using var package = new PEReader(Assembly.Load("Engine").GetManifestResourceStream("inter.pack")!);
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
