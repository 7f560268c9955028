namespace Language;

/// <summary>Words that are shown by their number, as the player's text for a refused clan request.</summary>
public enum WordTypes
{
    ClanUpdateNotAllowed = 1,
    ClanRequestJoinBlacklisted = 2,
    ClanIsFull = 3,
    ClanRequestJoinReqsNotMet = 4,
    ClanRequestJoinNotAllowed = 5,
    ClanRequestInvalidOperation = 6,
    ClanAcceptInvalidOp = 7,
    ClanAcceptNotAllowed = 8,
    ClanAcceptFull = 9,
    ClanLeaveInvalid = 10,
    ClanPromoteInvalid = 11,
    ClanPromoteNotAllowed = 12,
    ClanChatInvalid = 13,
    ClanCardRequestInvalid = 14,
    ClanCardDonationInvalid = 15,
    ClanCardDonationFull = 16,
    ClanDoesNotExist = 18,
    ClanCardDonationLimitExceeded = 19,
    ClanAcceptPlayerHasClan = 20,
    ClanPlayerDoesNotExist = 21,
    ClanDonationCoolDown = 22,
    ClanChatMaxCharacters = 23,
    ClanRequestJoinIsFull = 32,
    InboxBroadcastErrorCooldown = 33,
    InboxBroadcastErrorOperationNotAllowed = 34,
    InboxBroadcastErrorMessageTitleExceeded = 35,
    InboxBroadcastErrorMessageTextExceeded = 36,
    InviteErrorOperationNotAllowed = 37,
    InviteErrorPlayerAlreadyInClan = 38,
    InviteErrorInvitesFull = 39,
    InviteErrorPlayerAlreadyInvited = 40,
    InviteErrorPlayerDoesNotExist = 41,
    InviteErrorPlayerHasClan = 42,
    MemberDemoteCoolDown = 48,
    MemberPromoteCoolDown = 49,

    // Never sent: this machine says it of itself.
    NotSaved = 1000,
}
