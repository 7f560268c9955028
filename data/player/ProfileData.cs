using Simulation.Seasons;
using Simulation.Utils;

namespace Simulation.Messages;

public sealed partial class ProfileData
{
    public bool HasPass => SeasonData.HasPass(PassSeasonNumber);

    public Deck CurrentDeck => Decks[ActiveDeck];

    public int EmblemIcon => ClanIcon / 100;

    public int EmblemColor => ClanIcon % 100;

    public void SetClan(ClanData clanData, DateTime joinDate)
    {
        ClanId = clanData.ClanId;
        ClanName = clanData.Name;
        ClanIcon = clanData.Icon;
        ClanMemberType = ClanMemberTypes.Normal;
        WeekDonations = 0;

        var joined = Const.DateTimeToSeconds(joinDate);
        ClanJoinDate = joined;
        ClanLastDemote = joined;
        ClanLastPromote = joined;
    }

    public void LeaveClan()
    {
        ClanId = Guid.Empty;
        ClanName = "";
        ClanIcon = 0;
        ClanMemberType = ClanMemberTypes.Owner;
        WeekDonations = 0;
    }

    /// <summary>Only what a battle's record shows of a player.</summary>
    public ProfileData ForMatchResult() => new()
    {
        PlayerId = PlayerId,
        Name = Name,
        Avatar = Avatar,
        TeamColor = TeamColor,
        ClanId = ClanId,
        ClanName = ClanName,
        ClanIcon = ClanIcon,
        Rating = Rating,
        PassSeasonNumber = PassSeasonNumber,
    };
}
