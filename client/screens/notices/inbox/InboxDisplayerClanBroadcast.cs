using Language;
using Look;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>A member of the clan writes to all others, or the game itself to one player.</summary>
public sealed class InboxDisplayerClanBroadcast : InboxDisplayerBase
{
    public InboxDisplayerClanBroadcast(InboxMessage message) : base(message, message.Clan.Sender, message.Clan.Sender.ClanName == "" ? Words.WritesToYou : Words.WritesToAll, Talk.Wish)
    {
        Add(Kit.Written(message.Clan.Title, 32), Kit.Written(message.Clan.Text, 26));
        AddBin();
    }
}
