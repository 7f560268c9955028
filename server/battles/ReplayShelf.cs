using Google.Protobuf;
using Server.Accounts;
using Server.Clans;
using Server.Storage;
using Simulation.Messages;

namespace Server.Battles;

/// <summary>Keeps battles to be watched again, as long as a player's log shows them.</summary>
internal sealed class ReplayShelf(Table replays, AccountBook accounts, ClanBook clans)
{
    public void Store(Guid battle, BattleMessage replay)
    {
        replays.Write(battle, replay.ToByteArray());
        var shown = accounts.All.SelectMany(account => account.MatchResults.Results).Select(result => result.MatchId).ToHashSet();
        foreach (var old in replays.Ids().Where(id => !shown.Contains(id.ToString())).ToArray())
            replays.Delete(old);
    }

    /// <summary>Hands a battle out, and lets all who have it in their log see that it was watched once more.</summary>
    /// <param name="id">As a client sends it.</param>
    public Replay? Show(string id)
    {
        if (!Guid.TryParse(id, out var battle) || replays.Find(battle) is not { } replay)
            return null;

        // Those who fought it may hold the same record.
        var records = new HashSet<MatchEnded>(ReferenceEqualityComparer.Instance);
        foreach (var account in accounts.All.Where(account => account.MatchResults.Results.Any(record => record.MatchId == id)))
        {
            accounts.Save(account);
            records.UnionWith(account.MatchResults.Results.Where(record => record.MatchId == id));
        }

        foreach (var clan in clans.All.Where(clan => clan.Events.Messages.Any(line => line.MatchEnded?.MatchId == id)))
        {
            clans.Save(clan);
            records.UnionWith(clan.Events.Messages.Select(line => line.MatchEnded).Where(record => record?.MatchId == id));
        }

        foreach (var record in records)
            record.ViewCount++;
        return new Replay { Id = id, BattleMessage = UnsafeByteOperations.UnsafeWrap(replay), ReplayVersion = records.FirstOrDefault()?.ReplayVersion ?? 0 };
    }
}
