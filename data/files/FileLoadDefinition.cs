using System.Diagnostics.CodeAnalysis;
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
using Simulation.Units;

namespace Simulation.Files;

/// <summary>One content file: how it is called, loaded and compared with the server's.</summary>
public sealed class FileLoadDefinition
{
    private const int NoVersion = -1;

    private static readonly Dictionary<int, FileLoadDefinition> byId = [];

    // Each content class loads in two ways: from the data folder and from bytes.

    public static readonly FileLoadDefinition cardData = new(
        CardData.ID, CardData.FILE, "Cards", new(static data => data.Cards, static (data, version) => data.Cards = version),
        () => CardData.Version, CardData.Load, CardData.Load, Parses<CardCollection>);

    public static readonly FileLoadDefinition cardNames = new(
        CardNames.ID, CardNames.FILE, "CardNames", null,
        () => NoVersion, CardNames.Load, CardNames.Load, Parses<CardNames>);

    public static readonly FileLoadDefinition unitData = new(
        UnitData.ID, UnitData.FILE, "Units", new(static data => data.Units, static (data, version) => data.Units = version),
        () => UnitData.Version, UnitData.Load, UnitData.Load, Parses<UnitCollection>);

    public static readonly FileLoadDefinition mapData = new(
        MapData.ID, MapData.FILE, "Maps", new(static data => data.Maps, static (data, version) => data.Maps = version),
        () => MapData.Version, MapData.Load, MapData.Load, Parses<MapCollection>);

    public static readonly FileLoadDefinition chestData = new(
        ChestData.ID, ChestData.FILE, "Chests", new(static data => data.Chests, static (data, version) => data.Chests = version),
        () => ChestData.Version, ChestData.Load, ChestData.Load, Parses<ChestCollection>);

    public static readonly FileLoadDefinition chestNames = new(
        ChestNames.ID, ChestNames.FILE, "ChestNames", null,
        () => NoVersion, ChestNames.Load, ChestNames.Load, Parses<ChestNames>);

    public static readonly FileLoadDefinition storeData = new(
        StoreData.ID, StoreData.FILE, "Store", null,
        () => StoreData.Version, StoreData.Load, StoreData.Load, Parses<StoreCollection>);

    public static readonly FileLoadDefinition rarityData = new(
        RarityData.ID, RarityData.FILE, "Rarities", new(static data => data.Rarities, static (data, version) => data.Rarities = version),
        () => RarityData.Version, RarityData.Load, RarityData.Load, Parses<RarityCollection>);

    public static readonly FileLoadDefinition arenaData = new(
        ArenaData.ID, ArenaData.FILE, "Arenas", new(static data => data.Arenas, static (data, version) => data.Arenas = version),
        () => ArenaData.Version, ArenaData.Load, ArenaData.Load, Parses<ArenaCollection>);

    public static readonly FileLoadDefinition configData = new(
        ConfigData.ID, ConfigData.FILE, "Config", new(static data => data.Config, static (data, version) => data.Config = version),
        () => ConfigData.config.Version, ConfigData.Load, ConfigData.Load, Parses<ConfigData>);

    public static readonly FileLoadDefinition avatarData = new(
        AvatarData.ID, AvatarData.FILE, "Avatar", new(static data => data.Avatars, static (data, version) => data.Avatars = version),
        () => AvatarData.Version, AvatarData.Load, AvatarData.Load, Parses<AvatarCollection>);

    public static readonly FileLoadDefinition avatarNames = new(
        AvatarNames.ID, AvatarNames.FILE, "AvatarNames", null,
        () => NoVersion, AvatarNames.Load, AvatarNames.Load, Parses<AvatarNames>);

    public static readonly FileLoadDefinition teamColorData = new(
        TeamColorData.ID, TeamColorData.FILE, "TeamColors", new(static data => data.Teamcolors, static (data, version) => data.Teamcolors = version),
        () => TeamColorData.Version, TeamColorData.Load, TeamColorData.Load, Parses<TeamColorCollection>);

    public static readonly FileLoadDefinition teamColorNames = new(
        TeamColorNames.ID, TeamColorNames.FILE, "TeamColorNames", null,
        () => NoVersion, TeamColorNames.Load, TeamColorNames.Load, Parses<TeamColorNames>);

    public static readonly FileLoadDefinition matchData = new(
        MatchData.ID, MatchData.FILE, "Match", new(static data => data.Matches, static (data, version) => data.Matches = version),
        () => MatchData.Version, MatchData.Load, MatchData.Load, Parses<MatchCollection>);

    public static readonly FileLoadDefinition emoteData = new(
        EmoteData.ID, EmoteData.FILE, "Emotes", new(static data => data.Emotes, static (data, version) => data.Emotes = version),
        () => EmoteData.Version, EmoteData.Load, EmoteData.Load, Parses<EmoteCollection>);

    public static readonly FileLoadDefinition emoteNames = new(
        EmoteNames.ID, EmoteNames.FILE, "EmoteNames", null,
        () => NoVersion, EmoteNames.Load, EmoteNames.Load, Parses<EmoteNames>);

    public static readonly FileLoadDefinition trophyRoad = new(
        TrophyRoadData.ID, TrophyRoadData.FILE, "TrophyRoad", new(static data => data.TrophyRoad, static (data, version) => data.TrophyRoad = version),
        () => TrophyRoadData.Current.Version, TrophyRoadData.Load, TrophyRoadData.Load, Parses<TrophyRoadData>);

    public static readonly FileLoadDefinition trophyRoadBase = new(
        TrophyRoadDataBase.ID, TrophyRoadDataBase.FILE, "TrophyRoadBase", null,
        () => TrophyRoadDataBase.Current.Version,
        TrophyRoadDataBase.Load, TrophyRoadDataBase.Load, Parses<TrophyRoadData>);

    public static readonly FileLoadDefinition trophyRoadLeague = new(
        TrophyRoadLeagueData.ID, TrophyRoadLeagueData.FILE, "TrophyRoadLeague", null,
        () => TrophyRoadLeagueData.Current.Version,
        TrophyRoadLeagueData.Load, TrophyRoadLeagueData.Load, Parses<TrophyRoadLeagueData>);

    public static readonly FileLoadDefinition leagueData = new(
        LeagueData.ID, LeagueData.FILE, "Leagues", new(static data => data.Leagues, static (data, version) => data.Leagues = version),
        () => LeagueData.version, LeagueData.Load, LeagueData.Load, Parses<LeagueCollection>);

    public static readonly FileLoadDefinition seasonData = new(
        SeasonData.ID, SeasonData.FILE, "Season", new(static data => data.Season, static (data, version) => data.Season = version),
        () => SeasonData.Current.Version, SeasonData.Load, SeasonData.Load, Parses<SeasonData>);

    public static readonly FileLoadDefinition seasonEditorData = new(
        SeasonEditorData.ID, SeasonEditorData.FILE, "SeasonEditor", null,
        () => SeasonEditorData.Current.Version, SeasonEditorData.Load, SeasonEditorData.Load, Parses<SeasonEditorData>);

    public static readonly FileLoadDefinition towerSkinData = new(
        TowerSkinData.ID, TowerSkinData.FILE, "TowerSkinData", new(static data => data.TowerSkins, static (data, version) => data.TowerSkins = version),
        () => TowerSkinData.Version, TowerSkinData.Load, TowerSkinData.Load, Parses<TowerSkinCollection>);

    public static readonly FileLoadDefinition towerSkinNames = new(
        TowerSkinNames.ID, TowerSkinNames.FILE, "TowerSkinNames", null,
        () => NoVersion, TowerSkinNames.Load, TowerSkinNames.Load, Parses<TowerSkinNames>);

    /// <summary>What clients load and the server announces, in the order in which they ask for it.</summary>
    public static readonly IReadOnlyList<FileLoadDefinition> clientFiles =
    [
        cardData, unitData, mapData, chestData, rarityData, arenaData, configData, avatarData, teamColorData,
        matchData, emoteData, trophyRoad, leagueData, seasonData, towerSkinData,
    ];

    private readonly string recordName;
    private readonly Announcement? announcement;
    private readonly Func<int> version;
    private readonly Action<string> loadFolder;
    private readonly Action<byte[]> loadBytes;
    private readonly Func<byte[], bool> parses;

    private FileLoadDefinition(
        int id,
        string fileName,
        string recordName,
        Announcement? announcement,
        Func<int> version,
        Action<string> loadFolder,
        Action<byte[]> loadBytes,
        Func<byte[], bool> parses)
    {
        Id = id;
        FileName = fileName;
        this.recordName = recordName;
        this.announcement = announcement;
        this.version = version;
        this.loadFolder = loadFolder;
        this.loadBytes = loadBytes;
        this.parses = parses;
        byId.Add(id, this);
    }

    public int Id { get; }

    public string FileName { get; }

    /// <summary>Of the content loaded now; -1 after a failed load, and always for names.</summary>
    public int Version => version();

    public static bool TryGetById(int id, [NotNullWhen(true)] out FileLoadDefinition? fileDefinition) =>
        byId.TryGetValue(id, out fileDefinition);

    /// <param name="path">The data folder, ending in a separator.</param>
    public void Load(string path) => loadFolder(path);

    public void Load(byte[] data) => loadBytes(data);

    /// <summary>Whether <see cref="Load(byte[])"/> would succeed. Changes nothing.</summary>
    public bool CanLoad(byte[] data) => parses(data);

    /// <summary>Files that the server doesn't announce are always current.</summary>
    public bool IsCurrentVersion(DataVersion dataVersion) =>
        announcement is null || announcement.Get(dataVersion) == Version;

    public void SetVersion(DataVersion dataVersion) => announcement?.Set(dataVersion, Version);

    public DataFileVersion GetDataFileVersion() => new() { Name = recordName, Version = Version };

    private static bool Parses<T>(byte[] data)
        where T : class, IMessage<T>, new() =>
        ContentFile.Parse<T>(data) is not null;

    /// <summary>Where the server tells the version. Looking it up by name takes longer than loading all files.</summary>
    private sealed record Announcement(Func<DataVersion, int> Get, Action<DataVersion, int> Set);
}
