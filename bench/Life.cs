using Content;
using Server;
using Server.Tests;
using Simulation;
using Simulation.Cards;
using Simulation.Opponent;

namespace Bench;

/// <summary>A player's days, on a server of his own.</summary>
internal sealed class Life : IDisposable
{
    private const int FifthArena = 4;
    private const int SecondsPerHour = 3600;
    private const int SecondsPerDay = 24 * SecondsPerHour;

    // From the first sitting to the last. Nobody stays for longer than half an hour.
    private const int HoursAwake = 12;
    private const int LongestSitting = 30;

    // Between two battles: rewards, chests, cards, a look around.
    private const int SecondsInMenus = 30;

    private static readonly DateTimeOffset begin = new(2026, 12, 10, 8, 0, 0, TimeSpan.Zero);

    private readonly GameServer server;
    private readonly List<int> trophies = [];
    private int today;
    private int? fifthArena;
    private int? allCards;
    private int daysWithNews;

    public Life(string folder, int luck, bool isGood, bool wantsPass)
    {
        var clock = new HandClock(begin);
        StarterContent.Write(folder, begin.UtcDateTime);
        server = new GameServer(new ServerOptions { Folder = folder, Time = clock, Luck = luck });
        Hand = isGood ? "good" : "average";
        var skill = isGood ? Skill.Trained.Towards(Skill.Master, 0.5) : Skill.Trained;
        Player = new Regular(server, clock, wantsPass, (simulator, player) =>
            new ComputerPlayer(simulator, player, skill, new BattleRandom(simulator.battleConfig.PlayerInfos[0].DeckSeed)).Play);
    }

    public string Hand { get; }

    public Regular Player { get; }

    public async Task WakeAsync(int day)
    {
        today = day;
        SleepUntil(day * SecondsPerDay);
        await Player.LoginAsync();
    }

    public async Task SpendDayAsync(int minutes)
    {
        var before = Player.Discoveries;
        var sittings = (minutes + LongestSitting - 1) / LongestSitting;
        for (var sitting = 1; sitting <= sittings; sitting++)
        {
            SleepUntil((today * SecondsPerDay) + (HoursAwake * SecondsPerHour * sitting / sittings));
            await Player.LoginAsync();
            await Player.TidyUpAsync();
            for (var end = Player.Played + TimeSpan.FromMinutes((double)minutes / sittings); Player.Played < end;)
            {
                await Player.FightAsync();
                Player.Linger(SecondsInMenus);
                await Player.TidyUpAsync();
            }
        }

        daysWithNews += Player.Discoveries > before ? 1 : 0;
        trophies.Add(Player.Profile.Rating);
        if (Player.Profile.ArenaLevel >= FifthArena)
            fifthArena ??= today + 1;
        if (Player.Profile.Cards.Count >= CardData.ListWithoutCoomingSoon.Count)
            allCards ??= today + 1;
    }

    public override string ToString()
    {
        var deck = Player.Profile.CurrentDeck.Cards.Average(Player.ShownLevel);
        var (gold, gems, cards) = Player.Earned[Regular.Source.Pass];
        return $"{Hand,-9}{Day(fifthArena),7}{Day(allCards),11}{daysWithNews,16}{deck,6:0.0}{Player.PaidForPasses,15}  {$"{gold} gold, {gems} gems, {cards} cards",-34}"
            + string.Concat(trophies.Where((_, day) => day % 7 == 6).Select(count => $"{count,6}"));

        static string Day(int? day) => day is { } known ? $"day {known}" : "-";
    }

    public void Dispose() => server.Dispose();

    private void SleepUntil(int second) => Player.Linger(Math.Max(0, second - (int)Player.Played.TotalSeconds));
}
