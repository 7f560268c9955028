using Language;
using Simulation.Ids;

namespace OrvClient;

/// <summary>Words that the server and the content name by number.</summary>
public static partial class ConfigExtraData
{
    private static readonly Dictionary<int, WordPrefabData> words = new()
    {
        [(int)WordTypes.ClanUpdateNotAllowed] = new(Words.ClanUpdateNotAllowed),
        [(int)WordTypes.ClanRequestJoinBlacklisted] = new(Words.ClanRequestJoinBlacklisted),
        [(int)WordTypes.ClanIsFull] = new(Words.ClanIsFull),
        [(int)WordTypes.ClanRequestJoinReqsNotMet] = new(Words.ClanRequestJoinReqsNotMet),
        [(int)WordTypes.ClanRequestJoinNotAllowed] = new(Words.ClanRequestJoinNotAllowed),
        [(int)WordTypes.ClanRequestInvalidOperation] = new(Words.ClanRequestInvalidOperation),
        [(int)WordTypes.ClanAcceptInvalidOp] = new(Words.ClanAcceptInvalidOp),
        [(int)WordTypes.ClanAcceptNotAllowed] = new(Words.ClanAcceptNotAllowed),
        [(int)WordTypes.ClanAcceptFull] = new(Words.ClanAcceptFull),
        [(int)WordTypes.ClanLeaveInvalid] = new(Words.ClanLeaveInvalid),
        [(int)WordTypes.ClanPromoteInvalid] = new(Words.ClanPromoteInvalid),
        [(int)WordTypes.ClanPromoteNotAllowed] = new(Words.ClanPromoteNotAllowed),
        [(int)WordTypes.ClanChatInvalid] = new(Words.ClanChatInvalid),
        [(int)WordTypes.ClanCardRequestInvalid] = new(Words.ClanCardRequestInvalid),
        [(int)WordTypes.ClanCardDonationInvalid] = new(Words.ClanCardDonationInvalid),
        [(int)WordTypes.ClanCardDonationFull] = new(Words.ClanCardDonationFull),
        [(int)WordTypes.ClanDoesNotExist] = new(Words.ClanDoesNotExist),
        [(int)WordTypes.ClanCardDonationLimitExceeded] = new(Words.ClanCardDonationLimitExceeded),
        [(int)WordTypes.ClanAcceptPlayerHasClan] = new(Words.ClanAcceptPlayerHasClan),
        [(int)WordTypes.ClanPlayerDoesNotExist] = new(Words.PlayerDoesNotExist),
        [(int)WordTypes.ClanDonationCoolDown] = new(Words.ClanDonationCoolDown),
        [(int)WordTypes.ClanChatMaxCharacters] = new(Words.ClanChatMaxCharacters),
        [(int)WordTypes.ClanRequestJoinIsFull] = new(Words.ClanRequestJoinIsFull),
        [(int)WordTypes.InboxBroadcastErrorCooldown] = new(Words.BroadcastCooldown),
        [(int)WordTypes.InboxBroadcastErrorOperationNotAllowed] = new(Words.ClanPromoteNotAllowed),
        [(int)WordTypes.InboxBroadcastErrorMessageTitleExceeded] = new(Words.TitleExceeded),
        [(int)WordTypes.InboxBroadcastErrorMessageTextExceeded] = new(Words.ClanChatMaxCharacters),
        [(int)WordTypes.InviteErrorOperationNotAllowed] = new(Words.ClanPromoteNotAllowed),
        [(int)WordTypes.InviteErrorPlayerAlreadyInClan] = new(Words.PlayerAlreadyInClan),
        [(int)WordTypes.InviteErrorInvitesFull] = new(Words.InvitesFull),
        [(int)WordTypes.InviteErrorPlayerAlreadyInvited] = new(Words.PlayerAlreadyInvited),
        [(int)WordTypes.InviteErrorPlayerDoesNotExist] = new(Words.PlayerDoesNotExist),
        [(int)WordTypes.InviteErrorPlayerHasClan] = new(Words.PlayerHasClan),
        [(int)WordTypes.MemberDemoteCoolDown] = new(Words.RankCoolDown),
        [(int)WordTypes.MemberPromoteCoolDown] = new(Words.RankCoolDown),
        [(int)WordTypes.ClanCreateInvalid] = new(Words.ClanCreateInvalid),
        [(int)WordTypes.ClanCreateNotEnoughGold] = new(Words.NotEnoughGold),
        [(int)WordTypes.ClanGiftInvalid] = new(Words.ClanGiftInvalid),
        [(int)WordTypes.NotSaved] = new(Words.NotSaved),

        // The titles of the store's zones.
        [(int)ZoneTitles.Gifts] = new(Words.Gifts),
        [(int)ZoneTitles.Gems] = new(Words.Gems),
        [(int)ZoneTitles.Gold] = new(Words.Gold),
        [(int)ZoneTitles.Chests] = new(Words.Chests),
        [(int)ZoneTitles.Cards] = new(Words.CardsOfTheDay),
        [(int)ZoneTitles.Colours] = new(Words.Colours),
        [(int)ZoneTitles.SeasonPass] = new(Words.SeasonPass),
        [(int)ZoneTitles.Welcome] = new(Words.Welcome),
        [(int)ZoneTitles.Emotes] = new(Words.EmotesAndFaces),
        [(int)ZoneTitles.Towers] = new(Words.Towers),
        [(int)ZoneTitles.Special] = new(Words.SpecialOffers),
        [(int)ZoneTitles.Limited] = new(Words.LimitedOffers),
        [(int)ZoneTitles.Weekend] = new(Words.WeekendMarket),
    };
}
