using Google.Protobuf;
using Server.Accounts;
using Server.Battles;
using Server.Progress;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.Utils;

namespace Server.Neighbourhood;

/// <summary>The players and clans that are here before anybody signs up. The same seed makes the same ones.</summary>
internal sealed class Neighbours
{
    private const int ClanCount = 60;
    private const int DecksInArena = 12;
    private const int SmallestClan = 10;
    private const int LargestClan = 45;
    private const int Loners = 50;
    private const int HighestRating = 5600;

    // Seconds that a neighbour stays who was called.
    private const uint Stay = 5 * 60;

    private static readonly DateTime founded = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private static readonly string[] beginnings =
    [
        "Ama", "Bri", "Cor", "Dali", "Eno", "Fari", "Gus", "Hele", "Ivo", "Jori", "Kimo", "Luce", "Mira", "Nilo", "Oska", "Pepa", "Qui", "Rosa", "Sile",
        "Tomi", "Ula", "Vero", "Wila", "Xavi", "Yara", "Zeno", "Abe", "Bela", "Caro", "Dori", "Eli", "Fio", "Gala", "Hugo", "Ine", "Jana", "Kali", "Lola",
        "Mani", "Nora", "Oli", "Piet", "Rafa", "Suna", "Tiba",
    ];

    private static readonly string[] endings =
    [
        "na", "ck", "lin", "ro", "ssa", "bert", "mi", "vin", "to", "ka", "dor", "sha", "nis", "las", "rin", "bo", "ley", "ta", "mar", "sy", "do", "ren",
        "pa", "lo", "x", "ndra",
    ];

    // How many cards there were up to each arena in the game's first version. Each took a number from the same source as all that
    // is drawn after it, so exactly as many are still taken: otherwise a new card would exchange everybody in the players' clans.
    private static readonly int[] cardsAtFirst = [10, 17, 23, 29, 35, 40];

    private static readonly string[] countries = ["ES", "DE", "FR", "GB", "US", "BR", "JP", "IT", "MX", "PL"];

    private readonly Random random;
    private readonly string home;
    private readonly List<Account> players = [];
    private readonly Dictionary<(int Arena, int Number), int[]> decks = [];
    private readonly Dictionary<Guid, int> usualTrophies;
    private readonly Dictionary<Guid, uint> guests = [];
    private uint today;
    private int season;
    private uint visit;

    /// <param name="seed">Decides who they are.</param>
    /// <param name="country">Of this machine: many live near it.</param>
    /// <param name="talk">Names and describes the clans.</param>
    public Neighbours(int seed, string country, Phrases talk)
    {
        random = new Random(seed);
        home = country.Length == 0 ? countries[0] : country;
        Clan[] clans = [.. Enumerable.Range(0, ClanCount).Select(number => CreateClan(number, talk))];
        foreach (var (number, clan) in clans.Index())
            Populate(clan, isChoosy: number % 4 == 3);
        for (var i = 0; i < Loners; i++)
            players.Add(CreatePlayer(random.NextDouble() / 2));
        usualTrophies = players.ToDictionary(player => player.Id, player => player.Profile.Rating);
        Clans = [.. clans.Select(clan => (clan.Id, clan, clan.ToByteArray()))];
        var written = new (Guid, Account, byte[])[players.Count];
        Parallel.For(0, written.Length, i => written[i] = (players[i].Id, players[i], players[i].ToByteArray()));
        Players = written;
    }

    /// <summary>Each with its serialised form.</summary>
    public IReadOnlyList<(Guid Id, Clan Clan, byte[] Bytes)> Clans { get; }

    /// <inheritdoc cref="Clans"/>
    public IReadOnlyList<(Guid Id, Account Player, byte[] Bytes)> Players { get; }

    /// <summary>Whether a neighbour is online; never true for players.</summary>
    public bool IsHere(Account account, uint time) =>
        account.IsNeighbour && (Habits.IsHere(account.Id, Habits.VisitOf(time)) || time - guests.GetValueOrDefault(account.Id) < Stay);

    /// <summary>Brings a neighbour online because there is something to do, whatever the habits say.</summary>
    public void Call(Account account, uint time) => guests[account.Id] = time;

    /// <summary>Brings the neighbours up to the present.</summary>
    public void PassTime(AccountBook accounts, uint time)
    {
        var length = (uint)ConfigData.config.DayCycleSeconds;
        if (today != time / length || season != SeasonData.Current.SeasonNumber)
        {
            (today, season) = (time / length, SeasonData.Current.SeasonNumber);
            foreach (var account in accounts.All.Where(account => account.IsNeighbour))
                PassDay(account, length);
        }

        if (visit == Habits.VisitOf(time))
            return;

        visit = Habits.VisitOf(time);
        foreach (var account in accounts.All.Where(account => account.IsNeighbour))
            account.Profile.LastLogin = Habits.IsHere(account.Id, visit) ? time : Math.Min(time, Habits.LastSeen(account.Id, visit));
    }

    private void PassDay(Account account, uint length)
    {
        var (player, profile) = (account.Player, account.Profile);
        if (!usualTrophies.TryGetValue(account.Id, out var usual))
            return;

        var (begin, end) = (SeasonData.Current.StartDate / length, SeasonData.Current.EndDate / length);
        account.RatingAtDayStart = Climb(UsualOn(today - 1), today);
        profile.Rating = Climb(UsualOn(today), today);
        profile.RatingMaxCurrentSeason = 0;
        for (var day = begin; day <= today; day++)
            profile.RatingMaxCurrentSeason = Math.Max(profile.RatingMaxCurrentSeason, Climb(UsualOn(day), day));
        profile.RatingPreviousSeason = UsualOn(begin - 1);
        profile.RatingMax = Math.Max(profile.RatingMax, Math.Max(profile.RatingPreviousSeason, profile.RatingMaxCurrentSeason));
        profile.DayDonations = 0;
        profile.WeekDonations = Habits.Donations(account.Id, today);
        player.DonationState = new DonationState();
        // A clock that was ahead may have left it in the future.
        player.LastDonationRequest = 0;
        player.NextDayCycleTime = (today + 1) * length;
        account.Settle();

        int UsualOn(uint day) => Habits.Trophies(account.Id, profile.ClanId, usual, day);

        // A new season takes trophies from neighbours as it does from players. They win them back by its last day, so that nobody moves up once it is over.
        int Climb(int trophies, uint day)
        {
            var low = SeasonKeeper.RatingAfterReset(trophies);
            return low + (int)((trophies - low) * Math.Clamp(((double)day - begin) / Math.Max(1.0, (double)end - begin - 1), 0, 1));
        }
    }

    private Clan CreateClan(int number, Phrases talk)
    {
        var id = NewId();
        var data = new ClanData
        {
            ClanId = id,
            ShortId = ShortId.Of(id),
            Name = talk.ClanName(number),
            Description = talk.Description(number),
            // Most are open: a new player finds company at once.
            AccessType = number % 6 == 5 ? ClanData.Types.AccessTypes.InviteOnly : ClanData.Types.AccessTypes.Public,
            CountryCode = PickCountry(),
        };
        data.SetEmblem(random.Next(Clan.Emblems), random.Next(Clan.Emblems));
        return new Clan { Data = data, Events = new ClanEvents() };
    }

    /// <summary>Members are about equally strong. The first is the founder, and some others help to lead.</summary>
    private void Populate(Clan clan, bool isChoosy)
    {
        var strength = random.NextDouble();
        var spare = random.NextDouble();
        var size = SmallestClan + (int)((LargestClan - SmallestClan) * spare * spare * spare);
        var lowest = ArenaData.Count;
        for (var i = 0; i < size; i++)
        {
            var player = CreatePlayer((strength + random.NextDouble()) / 2);
            player.Profile.SetClan(clan.Data, founded.AddDays(i * 3));
            player.Profile.ClanMemberType = i switch
            {
                0 => ClanMemberTypes.Owner,
                <= 2 => ClanMemberTypes.Partner,
                _ when i % 5 == 0 => ClanMemberTypes.Elder,
                _ => ClanMemberTypes.Normal,
            };
            players.Add(player);
            lowest = Math.Min(lowest, player.Profile.ArenaLevel);
        }

        clan.Data.RequiredArenaLevel = isChoosy ? lowest : 0;
    }

    /// <param name="strength">From 0 to 1. Few stand at the top and many at its foot.</param>
    private Account CreatePlayer(double strength)
    {
        var number = players.Count;
        var name = beginnings[number % beginnings.Length] + endings[(number + (number / beginnings.Length)) % endings.Length];
        var account = Newcomer.Create(NewId(), name, 0, 0, founded);
        var (player, profile) = (account.Player, account.Profile);

        profile.Rating = 1 + (int)(HighestRating * strength * strength * Math.Sqrt(strength));
        profile.RatingPreviousSeason = Math.Max(1, profile.Rating + random.Next(-100, 100));
        profile.Level = 1 + (int)((Const.PLAYER_MAX_LEVEL - 1) * strength);
        profile.TeamColor = Pick(player.InventoryTeamColors);
        profile.Avatar = Pick(player.InventoryAvatars);
        profile.CountryCode = PickCountry();
        profile.BattlePlayed = 10 + profile.Rating / 5;
        profile.BattleWin = profile.BattlePlayed * random.Next(45, 60) / 100;
        profile.BattleWinPerfect = profile.BattleWin / 3;
        account.Settle();

        var amounts = new Random(number);
        foreach (var card in CardData.ListWithoutCoomingSoon)
        {
            if (ArenaData.TryGet(card.AvailableAtArena, out var arena) && arena.Level <= profile.ArenaLevel)
                profile.Cards[card.Type] = new Card { Type = card.Type, Level = DeckBuilder.LevelOf(card.Type, profile.Level), Amount = amounts.Next(10, 60) };
        }

        for (var i = 0; i < cardsAtFirst[Math.Min(profile.ArenaLevel, cardsAtFirst.Length - 1)]; i++)
            random.Next();
        ChooseDeck(profile, number % DecksInArena);
        return account;
    }

    /// <summary>Good decks get around, so that many in an arena play the same.</summary>
    private void ChooseDeck(ProfileData profile, int number)
    {
        if (!decks.TryGetValue((profile.ArenaLevel, number), out var cards))
            decks[(profile.ArenaLevel, number)] = cards = [.. DeckBuilder.Build(profile, new Random(number))];
        profile.CurrentDeck.Cards.Clear();
        profile.CurrentDeck.Cards.Add(cards);
    }

    private string PickCountry() => random.Next(4) == 0 ? home : Pick(countries);

    private T Pick<T>(IList<T> choice) => choice[random.Next(choice.Count)];

    private Guid NewId()
    {
        var bytes = new byte[16];
        random.NextBytes(bytes);
        return new Guid(bytes);
    }
}
