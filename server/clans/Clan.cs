using Google.Protobuf.Collections;
using Simulation.Messages;
using Simulation.Utils;

namespace Server.Accounts;

public sealed partial class Clan
{
    /// <summary>As many signs, and as many colours, as clients can draw.</summary>
    internal const int Emblems = 8;

    public Guid Id => Data.ClanId;

    /// <summary>Adds a chat line and drops what has grown too old.</summary>
    public void Write(Chat line) => Keep(Events.Messages, line, ConfigData.config.ClanMaxChatMessages);

    public void Write(FriendlyMatch match) => Keep(Events.FriendlyMatches, match, ConfigData.config.ClanMaxChatMessages);

    /// <summary>Whether the clan has expelled the player not long ago.</summary>
    internal bool IsClosedTo(Guid player, World world) =>
        BlackList.TryGetValue(player.ToString(), out var expelled) && world.IsRecent(expelled, ConfigData.config.ClanMaxSecondsInBlackList);

    /// <summary>What a member has asked of the others, or has for them, ends with the membership; clients take it down too.</summary>
    public void ForgetMember(ProfileData gone, DateTime now)
    {
        var member = gone.PlayerId.Guid;
        Events.Messages.RemoveAll(line => ClanLogic.IsForgotten(line, gone, now));
        Events.CardRequests.RemoveAll(request => request.PlayerId == member);
        Events.FriendlyMatches.RemoveAll(match => match.FriendlyMatchRequest?.CreatorId == member);
        Events.SeasonPassRewards.RemoveAll(gift => gift.PlayerId == member);
    }

    private static void Keep<T>(RepeatedField<T> list, T item, int most)
    {
        list.Add(item);
        while (list.Count > most)
            list.RemoveAt(0);
    }
}
