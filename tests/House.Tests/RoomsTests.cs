using System.Xml.Linq;

namespace House.Tests;

public class RoomsTests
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

    private static string House()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Game.slnx")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException($"No Game.slnx above {AppContext.BaseDirectory}.");
        return folder.FullName;
    }
}
