using Server.Accounts;
using Server.Progress;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.ErrorMessage.Types;

namespace Server.Clans;

/// <summary>What players ask of clans. Everything is checked first, so a refused request changes nothing.</summary>
internal sealed partial class ClanRequests(World world, ClanBook clans, ClanHall hall, Mailbox mailbox, Gifts gifts)
{
    // Nobody says more in so many seconds. A machine does, and would keep the other members' games busy with nothing but its lines.
    private const int MostLines = 20;
    private const int Breath = 10;

    private static ConfigData config => ConfigData.config;

    /// <summary>What the player is told: the refusal, or an answer that concerns nobody else.</summary>
    public DataMessage? Handle(Account account, ClanServiceMessage request)
    {
        var answer = new ClanServiceMessage { Type = request.Type, TargetMember = request.TargetMember };
        var error = Carry(account, request, answer, out var hasAnswer);
        if (error == ErrorTypes.Success && !hasAnswer)
            return null;

        answer.Error = new ErrorMessage { ErrorCode = error };
        var message = ClanHall.Wrap(answer);
        return request.Type == ClanMessageTypes.ClaimSeasonPassReward ? account.WriteState(message) : message;
    }

    public ErrorTypes Create(Account account, ClanData wish)
    {
        var name = wish.Name;
        if (clans.Of(account) != null || !Const.ValidateAndTrimName(ref name) || !IsValidProfile(wish))
            return ErrorTypes.InvalidOperation;
        if (account.Player.Gold < config.CreateClanCost)
            return ErrorTypes.ClanCreateNotEnoughResources;

        account.Player.Gold -= config.CreateClanCost;
        var id = World.NewId();
        var clan = new Clan
        {
            Data = new ClanData { ClanId = id, ShortId = ShortId.Of(id), Name = name },
            Events = new ClanEvents(),
        };
        clan.Data.EditProfile(wish);
        account.Profile.SetClan(clan.Data, world.Now);
        account.Profile.ClanMemberType = ClanMemberTypes.Owner;
        ForgetJoinRequests(account);
        clans.Save(clan);
        return ErrorTypes.Success;
    }

    /// <summary>The player erases the account.</summary>
    public void Forget(Account account)
    {
        Leave(account);
        ForgetJoinRequests(account);
    }

    private bool Leave(Account account)
    {
        if (clans.Of(account) is not { } clan)
            return false;

        var wasOwner = ClanLogic.MemberTypesIsUnique(account.Profile.ClanMemberType);
        var before = hall.Seen(account);
        clan.ForgetMember(before, world.Now);
        hall.Announce(clan, new ClanServiceMessage { Type = ClanMessageTypes.Leave }, before, before);
        account.Profile.LeaveClan();

        if (clans.Members(clan).FirstOrDefault() is not { } next)
            clans.Dissolve(clan);
        else if (wasOwner)
            HandOver(clan, next);
        return true;
    }

    private ErrorTypes Carry(Account account, ClanServiceMessage request, ClanServiceMessage answer, out bool hasAnswer)
    {
        hasAnswer = request.Type is ClanMessageTypes.ClanProfile or ClanMessageTypes.ClaimSeasonPassReward or ClanMessageTypes.Invite;
        switch (request.Type)
        {
            case ClanMessageTypes.ClanProfile:
                if (clans.Find(request.ClanId) is not { } shown)
                    return ErrorTypes.ClanDoesNotExist;
                answer.ClanData = hall.Describe(shown, withMembers: true);
                return ErrorTypes.Success;

            case ClanMessageTypes.RequestJoin:
                var refusal = RequestJoin(account, request);
                answer.ClanId = request.ClanId;
                // A player who is let in at once gets the clan's welcome, and no other answer.
                hasAnswer = clans.Of(account) == null;
                return refusal;
        }

        // Everything else is for members.
        if (clans.Of(account) is not { } clan)
            return ErrorTypes.InvalidOperation;

        return request.Type switch
        {
            ClanMessageTypes.ClanEdit => Edit(account, clan, request.ClanData),
            ClanMessageTypes.AcceptJoin or ClanMessageTypes.DenyJoin => AnswerJoin(account, clan, request),
            ClanMessageTypes.Leave => Leave(account) ? ErrorTypes.Success : ErrorTypes.InvalidOperation,
            ClanMessageTypes.Promote => Promote(account, clan, request.TargetMember),
            ClanMessageTypes.Demote => Demote(account, clan, request),
            ClanMessageTypes.Chat => Say(account, clan, request.Chat),
            ClanMessageTypes.CardRequest => RequestCard(account, clan, request.CardRequest.CardType),
            ClanMessageTypes.CardDonation => Donate(account, clan, request.TargetMember, request.CardDonation.CardType),
            ClanMessageTypes.BroadcastMessage => Broadcast(account, clan, request.InboxMessage.Clan),
            ClanMessageTypes.Invite => Invite(account, clan, request),
            ClanMessageTypes.ClaimSeasonPassReward => ClaimGift(account, clan, request.TargetMember),
            _ => ErrorTypes.InvalidOperation,
        };
    }

    private static bool IsValidProfile(ClanData wish) =>
        Enum.IsDefined(wish.AccessType)
        && wish.EmblemIcon is >= 0 and < Clan.Emblems
        && wish.EmblemColor is >= 0 and < Clan.Emblems
        && (wish.CountryCode.Length == 0 || Belongings.IsCountry(wish.CountryCode))
        && wish.Description.Length <= config.ClanMaxChatMessageCharacters
        && wish.RequiredArenaLevel >= 0 && wish.RequiredArenaLevel < ArenaData.Count;

    private ErrorTypes Edit(Account account, Clan clan, ClanData wish)
    {
        if (!ClanLogic.CanEditClanProfile(account.Profile.ClanMemberType) || !IsValidProfile(wish))
            return ErrorTypes.OperationNotAllowed;

        clan.Data.EditProfile(wish);
        foreach (var member in clans.Members(clan))
        {
            member.Profile.ClanIcon = clan.Data.Icon;
            world.Accounts.Save(member);
        }

        clans.Save(clan);
        hall.Tell(clan, new ClanServiceMessage { Type = ClanMessageTypes.ClanEdit, ClanData = hall.Describe(clan, withMembers: false) });
        return ErrorTypes.Success;
    }

    private ErrorTypes Say(Account account, Clan clan, Chat wish)
    {
        if (clan.Events.Messages.Count(line => line.PlayerId == account.Id && world.IsRecent(line.DateTime, Breath)) >= MostLines)
            return ErrorTypes.InvalidOperation;

        var text = wish.Text.Trim();
        switch (wish.MessageType)
        {
            case Chat.Types.ChatMessageTypes.Text when text.Length > config.ClanMaxChatMessageCharacters:
                return ErrorTypes.OperationNotAllowed;
            case Chat.Types.ChatMessageTypes.Text when text.Length > 0:
                Say(account, clan, text, world.Seconds);
                return ErrorTypes.Success;
            case Chat.Types.ChatMessageTypes.Emote when account.Player.InventoryEmotes.Contains(wish.Emote):
                Write(account, clan, new Chat { Emote = wish.Emote, MessageType = wish.MessageType, DateTime = world.Seconds });
                return ErrorTypes.Success;
            default:
                return ErrorTypes.InvalidOperation;
        }
    }

    public void Say(Account account, Clan clan, string text, uint time) => Write(account, clan, new Chat { Text = text, DateTime = time });

    private void Write(Account account, Clan clan, Chat line)
    {
        clan.Write(Sign(line, account.Profile));
        clans.Save(clan);
        hall.Tell(clan, new ClanServiceMessage { Type = ClanMessageTypes.Chat, Chat = line });
    }

    public static Chat Sign(Chat line, ProfileData profile)
    {
        line.PlayerId = profile.PlayerId;
        line.PlayerName = profile.Name;
        line.PassSeasonNumber = profile.PassSeasonNumber;
        line.TeamColor = profile.TeamColor;
        line.Avatar = profile.Avatar;
        line.MemberType = profile.ClanMemberType;
        return line;
    }

    private ErrorTypes RequestCard(Account account, Clan clan, int cardType)
    {
        if (!CardData.TryGet(cardType, out var card)
            || !GameLogic.CanRequestCard(account.Player, account.Profile, cardType, card.RarityType, world.Now)
            || !ClanLogic.GetArenaDonationData(cardType, account.Profile.ArenaLevel, out var rules))
        {
            return ErrorTypes.InvalidOperation;
        }

        account.Player.LastDonationRequest = world.Seconds;
        var requests = account.Player.DonationState.RarityRequestAmount;
        requests[card.RarityType] = (requests.TryGetValue(card.RarityType, out var made) ? made : 0) + 1;

        // One open request a player.
        clan.Events.CardRequests.RemoveAll(old => old.PlayerId == account.Id);
        var request = new ClanCardRequest
        {
            PlayerId = account.Player.PlayerId,
            DateTime = world.Seconds,
            CardType = cardType,
            TotalAmount = rules.RequestAmount,
        };
        clan.Events.CardRequests.Add(request);
        clans.Save(clan);

        var news = new ClanServiceMessage { Type = ClanMessageTypes.CardRequest, CardRequest = request };
        hall.Tell(clan, news, except: account.Id);
        var own = ClanHall.Wrap(news);
        own.PlayerData = account.Player;
        mailbox.Push(account.Id, own);
        return ErrorTypes.Success;
    }

    private ErrorTypes Donate(Account donor, Clan clan, Guid receiverId, int cardType)
    {
        var request = clan.Events.CardRequests.FirstOrDefault(open => open.PlayerId == receiverId && open.CardType == cardType);
        if (request == null || receiverId == donor.Id || world.Accounts.Find(receiverId) is not { } receiver
            || !GameLogic.CanDonateCard(donor.Profile, cardType)
            || !CardData.TryGet(cardType, out var card) || !RarityData.TryGet(card.RarityType, out var rarity)
            || !ClanLogic.GetArenaDonationData(cardType, donor.Profile.ArenaLevel, out var rules))
        {
            return ErrorTypes.InvalidOperation;
        }

        if (request.CurrentAmount >= request.TotalAmount)
            return ErrorTypes.CardRequestIsFull;
        if (request.DateTime < donor.Profile.ClanJoinDate && world.IsRecent(donor.Profile.ClanJoinDate, config.ClanMinCoolDownDonationSeconds))
            return ErrorTypes.CardDonationCoolDown;

        var share = request.Donations.FirstOrDefault(donation => donation.PlayerId == donor.Id);
        if (share?.Amount >= rules.DonateAmount
            || donor.Profile.DayDonations + rarity.DonationValue > ArenaData.arenasByLevel[donor.Profile.ArenaLevel].DailyDonationLimit)
        {
            return ErrorTypes.DonationLimitExceeded;
        }

        if (share == null)
            request.Donations.Add(share = new ClanDonation { PlayerId = donor.Player.PlayerId });
        share.Amount++;
        request.CurrentAmount++;
        donor.Profile.Cards[cardType].Amount--;
        GameLogic.CardDonationUpdate(donor.Player, donor.Profile, cardType);
        donor.Settle();
        gifts.Give(receiver, ContentTypes.Cards, cardType, 1, receiver.Profile.ArenaLevel);
        clans.Save(clan);
        world.Accounts.Save(donor);

        hall.Tell(clan, new ClanServiceMessage
        {
            Type = ClanMessageTypes.CardDonation,
            PlayerId = donor.Player.PlayerId,
            TargetMember = receiver.Player.PlayerId,
            CardDonation = new ClanCardDonation { CardType = cardType },
        });
        mailbox.Push(donor.Id, donor.Update());
        mailbox.Post(receiver, new EventMessage
        {
            Type = EventMessage.Types.EventMessageTypes.Donation,
            Donation = new EventDonation
            {
                PlayerId = donor.Player.PlayerId,
                PlayerName = donor.Profile.Name,
                CardType = cardType,
                PassSeasonNumber = donor.Profile.PassSeasonNumber,
            },
        });
        return ErrorTypes.Success;
    }

    private ErrorTypes Broadcast(Account account, Clan clan, ClanMessage wish)
    {
        if (!ClanLogic.CanSendBroadcast(account.Profile.ClanMemberType) || wish.Title.Length == 0 || wish.Text.Length == 0)
            return ErrorTypes.OperationNotAllowed;
        if (world.IsRecent(clan.Data.LastBroadcastMessage, config.ClanMinBroadcastIntervalSeconds))
            return ErrorTypes.BroadcastMessageCooldown;
        if (wish.Text.Length > config.InboxMaxTextCharacters)
            return ErrorTypes.MessageTextExceeded;
        if (wish.Title.Length > config.InboxMaxTitleCharacters)
            return ErrorTypes.MessageTitleExceeded;

        clan.Data.LastBroadcastMessage = world.Seconds;
        clans.Save(clan);
        foreach (var member in clans.Members(clan))
        {
            mailbox.Deliver(member, new InboxMessage
            {
                Type = InboxMessage.Types.InboxMessageTypes.Clan,
                Clan = new ClanMessage { Sender = Introduce(account), Title = wish.Title, Text = wish.Text },
            });
        }

        hall.Tell(clan, new ClanServiceMessage
        {
            Type = ClanMessageTypes.BroadcastMessage,
            ClanData = new ClanData { ClanId = clan.Data.ClanId, LastBroadcastMessage = clan.Data.LastBroadcastMessage },
        });
        return ErrorTypes.Success;
    }

    private ErrorTypes ClaimGift(Account account, Clan clan, Guid giver)
    {
        var gift = clan.Events.SeasonPassRewards.LastOrDefault(gift => gift.PlayerId == giver);
        if (gift == null || !hall.GiftFor(account, clan, gift).CanClaim)
            return ErrorTypes.InvalidOperation;

        clan.Claims.Add(new GiftClaim { Giver = gift.PlayerId, Taker = account.Player.PlayerId });
        account.Player.Gold += config.SeasonPassRewardGold;
        clans.Save(clan);
        return ErrorTypes.Success;
    }

    private static PlayerDisplayInfo Introduce(Account account) => new()
    {
        PlayerId = account.Player.PlayerId,
        Name = account.Profile.Name,
        TeamColor = account.Profile.TeamColor,
        Avatar = account.Profile.Avatar,
        ClanName = account.Profile.ClanName,
        ClanIcon = account.Profile.ClanIcon,
        PassSeasonNumber = account.Profile.PassSeasonNumber,
    };
}
