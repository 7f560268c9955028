using Content.Board;
using Content.Cards;
using Content.Progress;
using Content.Store;
using Content.Tutorial;
using Google.Protobuf;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Chests;
using Simulation.Inventory;
using Simulation.Maps;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.Store;
using Simulation.TrophyRoad;
using Simulation.Tutorial;
using Simulation.Units;

namespace Content;

/// <summary>All the content of the game, before it is put into files.</summary>
internal sealed class ContentPack(DateTime now)
{
    public CardCollection Cards { get; } = AllCards.Build();

    public UnitCollection Units { get; } = AllCards.Units();

    public RarityCollection Rarities { get; } = Content.Cards.Rarities.Build();

    public MapCollection Maps { get; } = Boards.Build();

    public MatchCollection Matches { get; } = Content.Board.Matches.Build();

    public ArenaCollection Arenas { get; } = Ladder.Arenas();

    public LeagueCollection Leagues { get; } = Ladder.Leagues();

    public TrophyRoadData Road { get; } = Progress.Road.Build();

    public SeasonData Season { get; } = Seasons.Build(now);

    public SeasonEditorData SeasonEditor { get; } = Seasons.Editor();

    public ChestCollection Chests { get; } = Progress.Chests.Build();

    public ConfigData Config { get; } = Progress.Config.Build();

    public AvatarCollection Avatars { get; } = Wardrobe.Avatars();

    public EmoteCollection Emotes { get; } = Wardrobe.Emotes();

    public TeamColorCollection Colours { get; } = Wardrobe.Colours();

    public TowerSkinCollection Skins { get; } = Wardrobe.Skins();

    public StoreCollection Store { get; } = Catalogue.Build();

    /// <summary>The opponent's script by the tutorial step that holds the battle.</summary>
    public IReadOnlyDictionary<int, BattleTutorial> Tutorial { get; } = Scripts.ByStep;

    /// <summary>Every file, by its path within the data folder.</summary>
    public IEnumerable<(string Path, byte[] Bytes)> Files()
    {
        yield return (CardData.FILE, Versioned(Cards));
        yield return (UnitData.FILE, Versioned(Units));
        yield return (RarityData.FILE, Versioned(Rarities));
        yield return (MapData.FILE, Versioned(Maps));
        yield return (MatchData.FILE, Versioned(Matches));
        yield return (ArenaData.FILE, Versioned(Arenas));
        yield return (LeagueData.FILE, Versioned(Leagues));
        yield return (TrophyRoadData.FILE, Versioned(Road));
        yield return (SeasonData.FILE, Versioned(Season));
        yield return (ChestData.FILE, Versioned(Chests));
        yield return (ConfigData.FILE, Versioned(Config));
        yield return (AvatarData.FILE, Versioned(Avatars));
        yield return (EmoteData.FILE, Versioned(Emotes));
        yield return (TeamColorData.FILE, Versioned(Colours));
        yield return (TowerSkinData.FILE, Versioned(Skins));

        const string server = StarterContent.ServerFolder;
        yield return ($"{server}/{StoreData.FILE}", Versioned(Store));
        yield return ($"{server}/{SeasonEditorData.FILE}", Versioned(SeasonEditor));
        yield return ($"{server}/{CardNames.FILE}", AllCards.Names().ToByteArray());
        yield return ($"{server}/{ChestNames.FILE}", Progress.Chests.Names().ToByteArray());
        yield return ($"{server}/{AvatarNames.FILE}", Wardrobe.AvatarNames().ToByteArray());
        yield return ($"{server}/{EmoteNames.FILE}", Wardrobe.EmoteNames().ToByteArray());
        yield return ($"{server}/{TeamColorNames.FILE}", Wardrobe.ColourNames().ToByteArray());
        yield return ($"{server}/{TowerSkinNames.FILE}", Wardrobe.SkinNames().ToByteArray());

        foreach (var (step, script) in Tutorial)
            yield return ($"{StarterContent.TutorialFolder}/{step}", script.ToByteArray());
    }

    /// <summary>
    /// The version is a hash of the rest, so that clients fetch a file again exactly when it has changed. It is
    /// field 1 of every collection, which is why it can simply stand in front.
    /// </summary>
    private static byte[] Versioned(IMessage message)
    {
        var content = message.ToByteArray();
        var hash = 2166136261;
        foreach (var part in content)
            hash = (hash ^ part) * 16777619;

        // Positive, and never the 0 of a store that has loaded nothing.
        var version = (int)(hash >> 1) | 1;
        var file = new byte[1 + CodedOutputStream.ComputeInt32Size(version) + content.Length];
        var output = new CodedOutputStream(file);
        output.WriteTag(1, WireFormat.WireType.Varint);
        output.WriteInt32(version);
        output.Flush();
        content.CopyTo(file, (int)output.Position);
        return file;
    }
}
