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

    /// <summary>Each folder of the client stands on those before it.</summary>
    [Fact]
    public void The_client_is_built_from_below()
    {
        string[] order = ["services", "presentation", "ui", "items", "battle", "screens", "app"];
        // The root that holds the managers, the menu that is open, and the ways back to it are there for everybody.
        string[] known = ["Singleton", "Menu", "LoaderMenu", "LoaderReplay"];
        var client = Path.Combine(House(), "client");
        var sources = order.Select(folder => Sources(Path.Combine(client, folder)).Where(static source => !source.File.Contains("gallery") && !source.File.Contains("Sample")).ToArray()).ToArray();
        var types = sources.Select(static folder => folder.SelectMany(static source => Declared().Matches(source.Code)).Select(static type => type.Groups[1].Value).ToHashSet()).ToArray();

        var faults =
            from floor in Enumerable.Range(0, order.Length)
            let above = types.Skip(floor + 1).SelectMany(static names => names).Except(types.Take(floor + 1).SelectMany(static names => names)).Except(known).ToHashSet()
            from source in sources[floor]
            from type in Used().Matches(source.Code).Select(static word => word.Value).Distinct()
            where above.Contains(type) && !Regex.IsMatch(source.Code, $@"\w {type} (\{{|=>)")
            select $"{Path.GetRelativePath(client, source.File)} uses {type}, which stands above it";

        Assert.Empty(faults);
    }

    private static IEnumerable<(string File, string Code)> Sources(string room) =>
        Directory.GetFiles(room, "*.cs", SearchOption.AllDirectories).Select(static file => (file, Silent().Replace(File.ReadAllText(file), "")));

    [GeneratedRegex(@"^(?:public|internal) (?:(?:static|sealed|abstract|partial|readonly) )*(?:class|record struct|record|struct|enum|interface) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declared();

    /// <summary>Names that stand alone: members of something and names of arguments may be called like a type.</summary>
    [GeneratedRegex(@"(?<![.\w])[A-Z]\w+(?=[\s.<>(){};,\[\]?])")]
    private static partial Regex Identifier();

    /// <summary>The same without what is called or set: that is a member.</summary>
    [GeneratedRegex(@"(?:(?<=new )|(?<=: ))[A-Z]\w+(?=\()|(?<![.\w])[A-Z]\w+(?=[.<>){};,\[\]?]| (?!=))")]
    private static partial Regex Used();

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
