using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Engine;
using Language;
using OrvClient.UI;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient;

/// <summary>
/// How everything that the content knows by number looks, sounds and is called. A missing record is logged, and the screen
/// leaves that part as it is.
/// </summary>
public static partial class ConfigExtraData
{
    public static ReboundButtonSettings ReboundButtonSettings { get; set; } = new();
    public static PopUpSettings PopUpSettings { get; set; } = new();

    /// <summary>By <see cref="ClanMemberTypes"/>.</summary>
    public static readonly Words[] memberTypesWords = [Words.Owner, Words.Partner, Words.Elder, Words.Member];

    /// <summary>Of clan emblems: cloth by colour, signs by icon.</summary>
    public static readonly SKColor[] clansColors = [.. Look.Emblems.Cloths.Select(static cloth => cloth.Face)];
    public static readonly int clansIcons = Look.Emblems.Marks.Length;

    /// <summary>The store's screens add their own templates, by the formats of the content.</summary>
    public static readonly Dictionary<int, StoreZoneFormatPrefabData> storeZoneFormats = [];
    public static readonly Dictionary<int, StoreProductFormatPrefabData> storeProductFormats = [];

    public static IReadOnlyList<CountryData> CountryList => countries.Values;

    public static bool TryGetCard(int type, [NotNullWhen(true)] out CardPrefabData? record) => TryGet(cards, type, out record);
    public static bool TryGetRarity(int type, [NotNullWhen(true)] out RarityPrefabData? record) => TryGet(rarities, type, out record);
    public static bool TryGetChest(int type, [NotNullWhen(true)] out ChestPrefabData? record) => TryGet(chests, type, out record);
    public static bool TryGetArena(int type, [NotNullWhen(true)] out ArenaPrefabData? record) => TryGet(arenas, type, out record);
    public static bool TryGetStoreZoneFormat(int type, [NotNullWhen(true)] out StoreZoneFormatPrefabData? record) => TryGet(storeZoneFormats, type, out record);
    public static bool TryGetStoreProductFormat(int type, [NotNullWhen(true)] out StoreProductFormatPrefabData? record) => TryGet(storeProductFormats, type, out record);
    public static bool TryGetAvatar(int type, [NotNullWhen(true)] out AvatarPrefabData? record) => TryGet(avatars, type, out record);
    public static bool TryGetTeamColor(int type, [NotNullWhen(true)] out TeamColorPrefabData? record) => TryGet(teamColors, type, out record);
    public static bool TryGetEmote(int type, [NotNullWhen(true)] out EmotePrefabData? record) => TryGet(emotes, type, out record);
    public static bool TryGetTextEmote(int type, [NotNullWhen(true)] out TextEmotePrefabData? record) => TryGet(textEmotes, type, out record);
    public static bool TryGetTowerSkin(int type, [NotNullWhen(true)] out TowerSkinPrefabData? record) => TryGet(towerSkins, type, out record);
    public static bool TryGetResource(int type, [NotNullWhen(true)] out ResourcePrefabData? record) => TryGet(resources, type, out record);
    public static bool TryGetWord(int type, [NotNullWhen(true)] out WordPrefabData? record) => TryGet(words, type, out record);
    public static bool TryGetDisplayInfo(long type, [NotNullWhen(true)] out DisplayInfoData? record) => TryGet(displayInfos, type, out record);
    public static bool TryGetTrophyRoad(int type, [NotNullWhen(true)] out TrophyRoadPrefabData? record) => TryGet(trophyRoad, type, out record);
    public static bool TryGetLeague(int type, [NotNullWhen(true)] out LeaguePrefabData? record) => TryGet(leagues, type, out record);
    public static bool TryGetDailyChallenger(int type, [NotNullWhen(true)] out DailyChallengerData? record) => TryGet(dailyChallenges, type, out record);
    public static bool TryGetCountry(string code, [NotNullWhen(true)] out CountryData? record) => TryGet(countries, code, out record);

    /// <summary>Asks without a word in the log.</summary>
    public static bool ContainsCountry(string countryCode) => countries.ContainsKey(countryCode);

    /// <summary>Many players and clans have none, which isn't worth a word in the log.</summary>
    public static CountryData? CountryOf(string countryCode) => ContainsCountry(countryCode) && TryGetCountry(countryCode, out var country) ? country : null;

    /// <summary>What one thing is called that is bought or won; none for a choice.</summary>
    public static Words? NameOf(ContentTypes content, int type) => content switch
    {
        ContentTypes.Cards when TryGetCard(type, out var card) => card.cardName,
        ContentTypes.Chests when TryGetChest(type, out var chest) => chest.chestName,
        ContentTypes.Gold => Words.Gold,
        ContentTypes.Gems => Words.Gems,
        ContentTypes.Emote when TryGetEmote(type, out var emote) => emote.emoteName,
        ContentTypes.TowerSkin when TryGetTowerSkin(type, out var towers) => towers.skinName,
        ContentTypes.Avatar => Words.Face,
        ContentTypes.TeamColor => Words.TeamColour,
        _ => null,
    };

    private static bool TryGet<TKey, T>(IReadOnlyDictionary<TKey, T> records, TKey type, [NotNullWhen(true)] out T? record)
        where TKey : notnull
        where T : class
    {
        if (records.TryGetValue(type, out record))
            return true;
        Log.Error(string.Create(CultureInfo.InvariantCulture, $"{typeof(T).Name} Not Found in dicitionary. Type: {type}"));
        return false;
    }
}
