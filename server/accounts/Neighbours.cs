using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Utils;

namespace Server.Accounts;

/// <summary>The players and clans that are here before anybody signs up. The same seed makes the same ones.</summary>
internal sealed class Neighbours
{
    private const int PlayerCount = 120;
    private const int ClanCount = 60;
    private const int HighestRating = 4200;

    private static readonly DateTime founded = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private static readonly string[] beginnings = ["Ama", "Bri", "Cor", "Dali", "Eno", "Fari", "Gus", "Hele", "Ivo", "Jori", "Kimo", "Luce", "Mira", "Nilo", "Oska"];
    private static readonly string[] endings = ["na", "ck", "lin", "ro", "ssa", "bert", "mi", "vin"];
    private static readonly string[] kinds = ["Brave", "Quiet", "Merry", "Stormy", "Golden", "Sleepy", "Mossy", "Windy", "Little", "Grand"];
    private static readonly string[] crowds = ["Acorns", "Lanterns", "Geese", "Kettles", "Toads", "Moths"];
    private static readonly string[] countries = ["ES", "DE", "FR", "GB", "US", "BR", "JP", "IT", "MX", "PL"];

    private readonly Random random;

    public Neighbours(int seed)
    {
        random = new Random(seed);
        Clans = [.. Enumerable.Range(0, ClanCount).Select(CreateClan)];
        Players = [.. Enumerable.Range(0, PlayerCount).Select(CreatePlayer)];
    }

    public IReadOnlyList<Clan> Clans { get; }

    public IReadOnlyList<Account> Players { get; }

    private Clan CreateClan(int number)
    {
        var id = NewId();
        var data = new ClanData
        {
            ClanId = id,
            ShortId = ShortId.Of(id),
            Name = $"{kinds[number % kinds.Length]} {crowds[number / kinds.Length]}",
            Description = "Everybody plays, everybody shares.",
            // Most are open: a new player finds company at once.
            AccessType = number % 6 == 5 ? ClanData.Types.AccessTypes.InviteOnly : ClanData.Types.AccessTypes.Public,
            CountryCode = Pick(countries),
            RequiredArenaLevel = number % 4 == 3 ? random.Next(ArenaData.Count) : 0,
        };
        data.SetEmblem(random.Next(Clan.Emblems), random.Next(Clan.Emblems));
        return new Clan { Data = data, Events = new ClanEvents() };
    }

    private Account CreatePlayer(int number)
    {
        var account = Newcomer.Create(NewId(), beginnings[number % beginnings.Length] + endings[number / beginnings.Length], 0, 0, founded);
        var (player, profile) = (account.Player, account.Profile);

        // Few stand at the top and many at its foot.
        var strength = random.NextDouble();
        profile.Rating = (int)(HighestRating * strength * strength);
        profile.RatingPreviousSeason = Math.Max(1, profile.Rating + random.Next(-100, 100));
        profile.Level = 1 + (int)((Const.PLAYER_MAX_LEVEL - 1) * strength);
        profile.TeamColor = Pick(player.InventoryTeamColors);
        profile.Avatar = Pick(player.InventoryAvatars);
        profile.CountryCode = Pick(countries);
        profile.BattlePlayed = 10 + profile.Rating / 5;
        profile.BattleWin = profile.BattlePlayed * random.Next(45, 60) / 100;
        profile.BattleWinPerfect = profile.BattleWin / 3;
        account.Settle();

        foreach (var card in CardData.ListWithoutCoomingSoon)
        {
            if (ArenaData.TryGet(card.AvailableAtArena, out var arena) && arena.Level <= profile.ArenaLevel && RarityData.TryGet(card.RarityType, out var rarity))
                profile.Cards[card.Type] = new Card { Type = card.Type, Level = Math.Clamp(rarity.DatabaseLevel(profile.Level), 1, rarity.MaxLevel), Amount = random.Next(10, 60) };
        }

        JoinClan(profile, number);
        return account;
    }

    /// <summary>Every clan has an owner; the other half of the players gathers in the first clans.</summary>
    private void JoinClan(ProfileData profile, int number)
    {
        var clan = Clans[number < ClanCount ? number : random.Next(ClanCount / 4)];
        profile.SetClan(clan.Data, founded.AddDays(number));
        profile.ClanMemberType = number < ClanCount ? ClanMemberTypes.Owner : number % 5 == 0 ? ClanMemberTypes.Elder : ClanMemberTypes.Normal;
    }

    private T Pick<T>(IList<T> choice) => choice[random.Next(choice.Count)];

    private Guid NewId()
    {
        var bytes = new byte[16];
        random.NextBytes(bytes);
        return new Guid(bytes);
    }
}
