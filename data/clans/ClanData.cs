using System.Diagnostics.CodeAnalysis;
using Simulation.Cards;
using static Simulation.Messages.ClanPlayerState.Types;

namespace Simulation.Messages;

public sealed partial class ClanData
{
    /// <summary>As last counted by <see cref="UpdateOnlineMembers"/>; never sent.</summary>
    public int OnlineMembers { get; set; }

    public int EmblemIcon => Icon / 100;

    public int EmblemColor => Icon % 100;

    public void SetEmblem(int icon, int color) => Icon = (icon * 100) + color;

    public void UpdateOnlineMembers() => OnlineMembers = Members.Count(
        member => member.State?.State is PlayerStateTypes.Online or PlayerStateTypes.Battle);

    /// <summary>Takes over what members may edit.</summary>
    public void EditProfile(ClanData clanData)
    {
        Icon = clanData.Icon;
        AccessType = clanData.AccessType;
        Description = clanData.Description;
        CountryCode = clanData.CountryCode;
        RequiredArenaLevel = clanData.RequiredArenaLevel;
    }

    public bool TryGetMember(Guid playerId, [NotNullWhen(true)] out ClanProfileData? memberData)
    {
        memberData = Members.FirstOrDefault(member => member.Profile?.PlayerId == playerId);
        return memberData is not null;
    }

    public bool TryGetMemberProfile(Guid playerId, [NotNullWhen(true)] out ProfileData? profileData)
    {
        profileData = TryGetMember(playerId, out var member) ? member.Profile : null;
        return profileData is not null;
    }

    public bool TryGetMemberState(Guid playerId, [NotNullWhen(true)] out ClanPlayerState? memberResult)
    {
        memberResult = TryGetMember(playerId, out var member) ? member.State : null;
        return memberResult is not null;
    }

    public void AddMember(ProfileData profileData)
    {
        Members.Add(new ClanProfileData
        {
            Profile = profileData,
            State = new ClanPlayerState { State = PlayerStateTypes.Offline },
        });
        MemberCount = Members.Count;
        Rating += profileData.Rating;
    }

    public bool RemoveMember(Guid playerId)
    {
        if (!TryGetMember(playerId, out var member))
            return false;

        Members.Remove(member);
        MemberCount = Members.Count;
        Rating -= member.Profile.Rating;
        return true;
    }

    /// <summary>Keeps the given profile, without its cards.</summary>
    public bool UpdateMember(ProfileData profile, ClanPlayerState playerState)
    {
        if (!TryGetMember(profile.PlayerId, out var member))
            return false;

        Rating += profile.Rating - member.Profile.Rating;
        WeekDonations += profile.WeekDonations - member.Profile.WeekDonations;
        profile.Cards.Clear();
        member.Profile = profile;
        member.State.State = playerState.State;
        return true;
    }

    /// <summary>A member has given a card to another.</summary>
    public void CountDonation(Guid donor, int cardType)
    {
        if (!TryGetMemberProfile(donor, out var profile) || !CardData.TryGet(cardType, out var card) || !RarityData.TryGet(card.RarityType, out var rarity))
            return;

        profile.WeekDonations += rarity.DonationValue;
        WeekDonations += rarity.DonationValue;
    }
}
