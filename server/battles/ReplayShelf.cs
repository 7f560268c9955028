using Google.Protobuf;
using Server.Accounts;
using Server.Storage;
using Simulation.Messages;

namespace Server.Battles;

/// <summary>Keeps battles to be watched again, as long as a player's log shows them.</summary>
internal sealed class ReplayShelf(Table replays, AccountBook accounts)
{
    public void Store(Guid battle, BattleMessage replay)
    {
        replays.Write(battle, replay.ToByteArray());
        var shown = accounts.All.SelectMany(account => account.MatchResults.Results).Select(result => result.MatchId).ToHashSet();
        foreach (var old in replays.Ids().Where(id => !shown.Contains(id.ToString())).ToArray())
            replays.Delete(old);
    }

    /// <param name="id">As a client sends it.</param>
    public Replay? Find(string id) => Guid.TryParse(id, out var battle) && replays.Find(battle) is { } replay
        ? new Replay { Id = id, BattleMessage = UnsafeByteOperations.UnsafeWrap(replay) }
        : null;
}
