using Language;
using Look;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The player is no longer in a clan, and here is why.</summary>
public sealed class InboxDisplayerClanExpel : InboxDisplayerBase
{
    public InboxDisplayerClanExpel(InboxMessage message) : base(message, message.Expelled.Expeller, Words.SentYouAway, Talk.Bad)
    {
        Add(Kit.Written(message.Expelled.Text, 26));
        AddBin();
    }
}
