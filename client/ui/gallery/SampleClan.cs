using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ClanPlayerState.Types;

namespace OrvClient.UI;

/// <summary>A clan with people in it.</summary>
internal static class SampleClan
{
    private static readonly string[] names = ["Old Moss", "Pip", "Juniper", "Tansy", "Fern", "Hazel", "Rook", "Clover", "Burdock", "Linnet", "Sorrel", "Wren"];

    public static ClanData Of(ProfileData player, int memberCount)
    {
        var clan = new ClanData
        {
            ClanId = player.ClanId,
            ShortId = "OWL42",
            Name = player.ClanName,
            Icon = player.ClanIcon,
            Description = "Friendly people who play at night. Everybody gives cards.",
            AccessType = ClanData.Types.AccessTypes.InviteOnly,
            CountryCode = "IE",
            WeekDonations = 640,
        };
        clan.Members.Add(new ClanProfileData { Profile = player, State = new() { State = PlayerStateTypes.Online } });
        for (var i = 1; i < memberCount; i++)
        {
            var member = SampleGame.Profile(
                names[i % names.Length], 2100 - i * 57, (TeamColorTypes)(i % 5 + 1), (AvatarTypes)player.Avatar, player.ClanName, player.ClanIcon);
            (member.ClanId, member.WeekDonations) = (player.ClanId, i * 7 % 60);
            member.LastLogin = Const.DateTimeToSeconds(SampleGame.Now.AddHours(-i * 1.7));
            member.ClanMemberType = i == 1 ? ClanMemberTypes.Owner : ClanMemberTypes.Normal;
            clan.Members.Add(new ClanProfileData { Profile = member, State = new() { State = i % 4 == 0 ? PlayerStateTypes.Online : PlayerStateTypes.Offline } });
        }

        clan.MemberCount = clan.Members.Count;
        clan.Rating = clan.Members.Sum(static member => member.Profile.Rating);
        return clan;
    }
}
