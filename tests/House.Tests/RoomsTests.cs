using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace House.Tests;

public partial class RoomsTests
{
    private static readonly Dictionary<string, string[]> MayUse = new()
    {
        ["schema/legacy"] = [],
        ["data"] = [],
        ["simulation"] = ["data"],
        ["content"] = ["data", "simulation"],
        ["net"] = [],
        ["server"] = ["data", "simulation", "net"],
        ["engine"] = [],
        ["look"] = ["engine"],
        ["client"] = ["data", "simulation", "net", "engine", "look", "schema/legacy"],
    };

    [Fact]
    public void A_room_uses_only_the_rooms_it_may()
    {
        var house = House();
        foreach (var (room, allowed) in MayUse)
        {
            var folder = Path.Combine(house, room);
            var project = Directory.GetFiles(folder, "*.csproj").Single();
            var used = XDocument.Load(project).Descendants("ProjectReference")
                .Select(reference => Path.GetDirectoryName(Path.GetFullPath(Path.Combine(folder, reference.Attribute("Include")!.Value)))!)
                .Select(path => Path.GetRelativePath(house, path).Replace('\\', '/'));

            Assert.Empty(used.Except(allowed).Select(other => $"{room} uses {other}"));
        }
    }

    /// <summary>Rooms of screens talk over the bus; what two of them show lives in items, and the toolkit knows no game.</summary>
    [Fact]
    public void A_room_of_screens_uses_no_type_of_another()
    {
        var client = Path.Combine(House(), "client");
        var rooms = Directory.GetDirectories(Path.Combine(client, "screens"));
        string[] all = [Path.Combine(client, "items"), .. rooms];
        var types = all.ToDictionary(static room => room, static room => Sources(room).SelectMany(static source => Declared().Matches(source.Code)).Select(static type => type.Groups[1].Value).ToHashSet());

        var faults =
            from room in (string[])[Path.Combine(client, "ui"), .. all]
            from source in Sources(room)
            where !source.File.Contains("gallery")
            from other in room.EndsWith("ui") ? all : rooms
            where other != room
            from type in Identifier().Matches(source.Code).Select(static word => word.Value).Distinct()
            where types[other].Contains(type)
            select $"{Path.GetRelativePath(client, source.File)} uses {type} of {Path.GetFileName(other)}";

        Assert.Empty(faults);
    }

    private static IEnumerable<(string File, string Code)> Sources(string room) =>
        Directory.GetFiles(room, "*.cs", SearchOption.AllDirectories).Select(static file => (file, Silent().Replace(File.ReadAllText(file), "")));

    [GeneratedRegex(@"^(?:public|internal) (?:(?:static|sealed|abstract|partial|readonly) )*(?:class|record struct|record|struct|enum|interface) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declared();

    /// <summary>Names that stand alone: members of something and names of arguments may be called like a type.</summary>
    [GeneratedRegex(@"(?<![.\w])[A-Z]\w+(?=[\s.<>(){};,\[\]?])")]
    private static partial Regex Identifier();

    /// <summary>Comments and texts.</summary>
    [GeneratedRegex(@"//.*|""(?:[^""\\\n]|\\.)*""")]
    private static partial Regex Silent();

    private static string House()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Game.slnx")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException($"No Game.slnx above {AppContext.BaseDirectory}.");
        return folder.FullName;
    }
}
