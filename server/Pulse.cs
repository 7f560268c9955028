using Server.Battles;
using Server.Neighbourhood;
using Server.Progress;

namespace Server;

/// <summary>What happens by itself, second by second of the server's time, whether or not anybody asks for it.</summary>
internal sealed class Pulse : IDisposable
{
    private static readonly TimeSpan beat = TimeSpan.FromSeconds(1);

    // By then, a player on the way into a battle has got there.
    private static readonly TimeSpan wayToBattle = TimeSpan.FromSeconds(10);

    // Bytes by which the heap may grow before a full collection is forced. An ordinary busy hour stays below that.
    private const long Litter = 32 << 20;

    private readonly World world;
    private readonly Requests requests;
    private readonly SeasonKeeper seasons;
    private readonly BattleServer battles;
    private readonly Neighbours neighbours;
    private readonly ClanLife clanLife;
    private readonly ITimer timer;

    // The size of the heap after the last forced collection.
    private long cleared;

    public Pulse(World world, Requests requests, SeasonKeeper seasons, BattleServer battles, Neighbours neighbours, ClanLife clanLife)
    {
        this.world = world;
        this.requests = requests;
        this.seasons = seasons;
        this.battles = battles;
        this.neighbours = neighbours;
        this.clanLife = clanLife;

        // So that the first player who comes finds what has happened in the meantime.
        Do(clanLife.Begin);
        Beat();
        timer = world.Time.CreateTimer(_ => Beat(), null, beat, beat);
    }

    public void Dispose() => timer.Dispose();

    private void Beat()
    {
        Do(TurnSeason);
        Do(TellWhoStayedHome);
        Do(requests.EraseRest);
        Do(() => neighbours.PassTime(world.Accounts, world.Seconds));
        Do(clanLife.Beat);
        ClearUp();
    }

    /// <summary>Gives memory back after a rush: a server with little to do would keep it for hours.</summary>
    private void ClearUp()
    {
        if (GC.GetGCMemoryInfo().TotalCommittedBytes < cleared + Litter)
            return;

        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        cleared = GC.GetGCMemoryInfo().TotalCommittedBytes;
    }

    /// <summary>One thing that fails mustn't stop the clock for all others.</summary>
    private void Do(Action action)
    {
        try
        {
            world.Do(action);
        }
        catch (Exception exception)
        {
            Console.WriteLine($"The pulse misses a beat: {exception}");
        }
    }

    private void TurnSeason()
    {
        seasons.Turn();
        seasons.CatchUpPlayers();
    }

    /// <summary>Tells the news to players who didn't go back into their battle: at the login, they were still expected there.</summary>
    private void TellWhoStayedHome()
    {
        foreach (var session in world.Online.Values)
        {
            if (session.NewsWaitSince is { } since && world.Time.GetElapsedTime(since) >= wayToBattle && !battles.IsThere(session.Account!.Id))
                session.TellNews();
        }
    }
}
