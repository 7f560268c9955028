/*
 * Checks the clan rules that rest on loaded definitions: who may promote, demote, invite or
 * broadcast, which operations become chat entries, and what may be donated. The constructor loads
 * the permissions before each test. Partner has no entry there and Elder an empty one, which gives
 * the cases of an unknown rank and of a rank without rights.
 */
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace Data.Tests;

public class ClanLogicTests
{
    public ClanLogicTests() => Given.Config(new ConfigData
    {
        MinimumClanMembershipSeconds = 60,
        ClanPermissionsByType =
        {
            [(int)ClanMemberTypes.Owner] = new ClanPermissions
            {
                CanPromote = { ClanMemberTypes.Partner, ClanMemberTypes.Elder, ClanMemberTypes.Normal },
                CanDemote = { ClanMemberTypes.Partner, ClanMemberTypes.Elder, ClanMemberTypes.Normal },
                CanInvite = true,
            },
            [(int)ClanMemberTypes.Elder] = new ClanPermissions(),
            [(int)ClanMemberTypes.Normal] = new ClanPermissions { CanBePromoted = true },
        },
    });

    /// <summary>
    /// An Elder cannot be promoted, as its entry lacks CanBePromoted, but it can be demoted, which
    /// does not ask for that. Partner is in the owner's lists, yet without an entry of its own it
    /// cannot be moved. In the last row the target has an entry but gets null, because the actor is
    /// refused first.
    /// </summary>
    [Theory]
    [InlineData(ClanMemberTypes.Owner, ClanMemberTypes.Normal, true, true, true)]
    [InlineData(ClanMemberTypes.Owner, ClanMemberTypes.Elder, false, true, true)]
    [InlineData(ClanMemberTypes.Owner, ClanMemberTypes.Partner, false, false, false)]
    [InlineData(ClanMemberTypes.Elder, ClanMemberTypes.Normal, false, false, false)]
    public void Ranks_decide_who_moves_whom(
        ClanMemberTypes actor, ClanMemberTypes target, bool canPromote, bool canDemote, bool targetFound)
    {
        Assert.Equal(canPromote, ClanLogic.CanPromote(actor, target, out var actorPermissions, out var targetPermissions));
        Assert.Equal(canDemote, ClanLogic.CanDemote(actor, target, out _, out _));

        Assert.NotNull(actorPermissions);
        Assert.Equal(targetFound, targetPermissions is not null);
    }

    [Fact]
    public void A_rank_without_permissions_may_nothing()
    {
        Assert.True(ClanLogic.CanInvite(ClanMemberTypes.Owner));
        Assert.False(ClanLogic.CanInvite(ClanMemberTypes.Partner));
        // The owner has an entry, but it leaves this right unset, which means no.
        Assert.False(ClanLogic.CanSendBroadcast(ClanMemberTypes.Owner));
    }

    /// <summary>
    /// Leaving and being expelled are reported only from the configured 60 seconds of membership
    /// on, 60 included. A promotion is reported after 10 seconds all the same, and a card request
    /// not even after 99.
    /// </summary>
    [Theory]
    [InlineData(ClanMessageTypes.Leave, 10, false)]
    [InlineData(ClanMessageTypes.Leave, 60, true)]
    [InlineData(ClanMessageTypes.Expelled, 59, false)]
    [InlineData(ClanMessageTypes.Promote, 10, true)]
    [InlineData(ClanMessageTypes.CardRequest, 99, false)]
    public void Reports_operations_in_the_chat(ClanMessageTypes type, int membershipSeconds, bool expected)
    {
        var joined = new DateTime(2024, 3, 1, 0, 0, 0, DateTimeKind.Utc);
        var target = new ProfileData
        {
            Name = "Ana",
            ClanJoinDate = Const.DateTimeToSeconds(joined),
            ClanMemberType = ClanMemberTypes.Elder,
        };
        var message = new ClanServiceMessage { Type = type, TargetMember = Guid.NewGuid(), PlayerId = Guid.NewGuid() };
        var now = joined.AddSeconds(membershipSeconds);

        Assert.Equal(expected, ClanLogic.GenerateChat(message, target, new ProfileData { Name = "Bo" }, now, out var chat));

        // Built in full because messages compare field by field, so one extra or missing value
        // fails the test. Ids come from the message, names and rank from the profiles.
        var entry = new Chat
        {
            DateTime = Const.DateTimeToSeconds(now),
            MessageType = Chat.Types.ChatMessageTypes.Event,
            EventType = type,
            PlayerId = message.PlayerId,
            PlayerName = "Bo",
            TargetId = message.TargetMember,
            TargetName = "Ana",
            MemberType = ClanMemberTypes.Elder,
        };
        Assert.Equal(expected ? entry : null, chat);
    }

    [Fact]
    public void Drops_every_request_of_a_player()
    {
        var (ana, bo) = (Guid.NewGuid(), Guid.NewGuid());
        // The player stands both first and last, so removing only the first match would fail.
        var events = new ClanEvents
        {
            JoinRequests = { new[] { ana, bo, ana }.Select(player => new ClanJoinRequest { PlayerId = player }) },
        };

        ClanLogic.RemoveJoinRequests(ana, events);

        Assert.Equal([bo], events.JoinRequests.Select(request => request.PlayerId.Guid));
    }

    [Theory]
    [InlineData(20, 0, true)]
    [InlineData(21, 0, false)]
    [InlineData(20, 1, false)]
    public void Finds_the_donation_rules_of_a_card(int cardType, int arenaLevel, bool expected)
    {
        Given.Cards(new CardData { Type = 20, RarityType = 1 }, new CardData { Type = 21, RarityType = 2 });
        // The donation is found by the card's rarity within the arena of the given level. Card 21
        // has rarity 2, which has no entry here, and level 1 has no arena.
        Given.Arenas(new ArenaData { DonationData = { [1] = new ArenaDonationData { DonateAmount = 4 } } });

        Assert.Equal(expected, ClanLogic.GetArenaDonationData(cardType, arenaLevel, out var donation));
        Assert.Equal(expected ? 4 : null, donation?.DonateAmount);
    }
}
