using OrvClient.Services;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>Whoever leaves soon after joining takes along what he has said meanwhile.</summary>
internal static class ShortStay
{
    public static bool WasShortStay(this Chat chat, ProfileData gone) =>
        gone.PlayerId.Equals(chat.PlayerId)
        && (ServiceProvider.gameService.Date - Const.SecondsToDateTime(gone.ClanJoinDate)).TotalSeconds < ConfigData.config.MinimumClanMembershipSeconds
        && chat.DateTime >= gone.ClanJoinDate;
}
