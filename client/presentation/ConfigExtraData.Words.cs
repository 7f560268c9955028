using Language;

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
        [(int)WordTypes.SignInRefused] = new(Words.SignInRefused),

        // The titles of the store's zones.
        [200] = new(Words.Gifts),
        [201] = new(Words.Gems),
        [202] = new(Words.Gold),
        [203] = new(Words.Chests),
        [204] = new(Words.CardsOfTheDay),
        [205] = new(Words.Colours),
        [206] = new(Words.SeasonPass),
        [207] = new(Words.Welcome),
        [208] = new(Words.EmotesAndFaces),
        [209] = new(Words.Towers),
        [210] = new(Words.SpecialOffers),
        [211] = new(Words.LimitedOffers),
        [212] = new(Words.WeekendMarket),
    };
}
