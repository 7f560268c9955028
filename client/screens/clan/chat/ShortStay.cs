using OrvClient.Utils;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>Whoever leaves soon after joining takes along what he has said meanwhile.</summary>
internal static class ShortStay
{
    public static bool WasShortStay(this Chat chat, ProfileData gone) =>
        gone.PlayerId.Equals(chat.PlayerId)
        && TimerUtils.SecondsSince(gone.ClanJoinDate) < ConfigData.config.MinimumClanMembershipSeconds
        && chat.DateTime >= gone.ClanJoinDate;
}
