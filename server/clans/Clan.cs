using Google.Protobuf.Collections;
using Simulation.Messages;

namespace Server.Accounts;

public sealed partial class Clan
{
    /// <summary>As many signs, and as many colours, as clients can draw.</summary>
    internal const int Emblems = 8;

    public Guid Id => Data.ClanId;

    /// <summary>Adds a chat line and drops what has grown too old.</summary>
    public void Write(Chat line) => Keep(Events.Messages, line, ConfigData.config.ClanMaxChatMessages);

    public void Write(FriendlyMatch match) => Keep(Events.FriendlyMatches, match, ConfigData.config.ClanMaxChatMessages);

    /// <summary>What a member has asked the others for ends with the membership; clients take it down too.</summary>
    public void ForgetRequests(Guid member)
    {
        Remove(Events.CardRequests, request => request.PlayerId == member);
        Remove(Events.FriendlyMatches, match => match.FriendlyMatchRequest?.CreatorId == member);
    }

    internal static void Remove<T>(RepeatedField<T> list, Predicate<T> unwanted)
    {
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (unwanted(list[i]))
                list.RemoveAt(i);
        }
    }

    private static void Keep<T>(RepeatedField<T> list, T item, int most)
    {
        list.Add(item);
        while (list.Count > most)
            list.RemoveAt(0);
    }
}
