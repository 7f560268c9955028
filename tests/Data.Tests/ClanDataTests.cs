/*
 * Checks how a clan's member count and rating follow its members, how the online count is taken,
 * and which fields an edit or a clone carries over. Each test starts with a new clan of two
 * members whose ratings add up to 1500.
 */
using Simulation.Messages;
using static Simulation.Messages.ClanPlayerState.Types;

namespace Data.Tests;

public class ClanDataTests
{
    private readonly ProfileData ana = new() { PlayerId = Guid.NewGuid(), Rating = 1200 };
    private readonly ProfileData bo = new() { PlayerId = Guid.NewGuid(), Rating = 300 };
    private readonly ClanData clan = new();

    public ClanDataTests()
    {
        clan.AddMember(ana);
        clan.AddMember(bo);
    }

    [Fact]
    public void Members_come_and_go_with_their_rating()
    {
        Assert.Equal((2, 1500), (clan.MemberCount, clan.Rating));

        Assert.True(clan.RemoveMember(ana.PlayerId));
        // The second removal finds nobody and must not subtract the rating again.
        Assert.False(clan.RemoveMember(ana.PlayerId));

        Assert.Equal((1, 300), (clan.MemberCount, clan.Rating));
        Assert.False(clan.TryGetMemberProfile(ana.PlayerId, out _));
        Assert.True(clan.TryGetMemberState(bo.PlayerId, out var state));
        // A member added without a state counts as offline.
        Assert.Equal(PlayerStateTypes.Offline, state.State);
    }

    [Fact]
    public void A_member_s_new_profile_replaces_the_old_one_without_its_cards()
    {
        var profile = new ProfileData { PlayerId = ana.PlayerId, Rating = 1250, Cards = { [1] = new Card() } };
        var stranger = new ProfileData { PlayerId = Guid.NewGuid(), Cards = { [1] = new Card() } };

        // The rating moves by the difference: 1500 - 1200 + 1250 = 1550. The clan keeps the very
        // object passed in and clears its cards, so a caller that still needs them must copy them
        // first. A refused profile keeps its cards.
        Assert.True(clan.UpdateMember(profile, new ClanPlayerState { State = PlayerStateTypes.Battle }));
        Assert.False(clan.UpdateMember(stranger, new ClanPlayerState()));

        Assert.Equal((2, 1550), (clan.MemberCount, clan.Rating));
        Assert.True(clan.TryGetMember(ana.PlayerId, out var member));
        Assert.Same(profile, member.Profile);
        Assert.Equal(PlayerStateTypes.Battle, member.State.State);
        Assert.Empty(profile.Cards);
        Assert.Single(stranger.Cards);
    }

    [Fact]
    public void Who_plays_a_battle_is_online()
    {
        clan.Members.Clear();
        // One member for every state, of which two count as online.
        clan.Members.Add(Enum.GetValues<PlayerStateTypes>().Select(
            state => new ClanProfileData { State = new ClanPlayerState { State = state } }));

        clan.UpdateOnlineMembers();

        Assert.Equal(2, clan.OnlineMembers);
        // Clone does not copy the online count, and equality ignores it.
        Assert.Equal(0, clan.Clone().OnlineMembers);
        Assert.Equal(clan, clan.Clone());
    }

    [Fact]
    public void Takes_over_what_members_may_edit()
    {
        clan.Name = "Owls";
        var edited = new ClanData { Name = "Cats", Description = "At night", RequiredArenaLevel = 3 };
        edited.SetEmblem(icon: 3, color: 7);

        clan.EditProfile(edited);

        Assert.Equal(("Owls", "At night", 3), (clan.Name, clan.Description, clan.RequiredArenaLevel));
        // The emblem is stored as one number, icon * 100 + color, so 3 and 7 give 307.
        Assert.Equal((307, 3, 7), (clan.Icon, clan.EmblemIcon, clan.EmblemColor));
    }
}
