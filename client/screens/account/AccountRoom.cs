using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>Who the player is: name, face, settings, friends.</summary>
internal static class AccountRoom
{
    public static readonly Room Room = new("Account")
    {
        Windows =
        [
            static () => new Registration(), static () => new AccountSwitch(),
            static () => new CanvasSettings(), static () => new CanvasPlayerProfile(), static () => new CanvasChangeProfile(),
            static () => new CanvasBattleLog(), static () => new CanvasBattleResult(),
            static () => new RateUs(), static () => new CanvasReferralInfo(), static () => new CanvasReferral(), static () => new ReferredReminder(),
        ],
        Pages =
        [
            ("Sign-up", static () => new CanvasSignUp()),
            ("New name", static () => new PopUpChangeName()),
            ("Settings", static () => Told(new CanvasSettings(), MessageTypes.ShowCanvasSettings)),
            ("Language", static () => new PopUpLanguages()),
            ("Notices", static () => new PopUpNotifications()),
            ("Withdraw consent", static () => new PopUpRevokeConsent()),
            ("Own profile", static () => Profile(ServiceProvider.gameService.ProfileData)),
            ("Another player", static () => Profile(SampleGame.Profile("Bramble", 2610, TeamColorTypes.Red, AvatarTypes.Pikeman, "Hedgehogs", 203))),
            ("Faces", static () => Told(new CanvasChangeProfile(), MessageTypes.ChangeProfile, BoolMessage.trueMessage)),
            ("Team colours", static () => Told(new CanvasChangeProfile(), MessageTypes.ChangeProfile)),
            ("Another account", static () => new CanvasChangeAccount(new DataMessage
            {
                PlayerData = new(),
                ProfileData = SampleGame.Profile("Fern", 3400, TeamColorTypes.Violet, AvatarTypes.Pyromancer_Attacking),
            })),
            ("Rate the game", static () => new CanvasRate()),
            ("Thanks for the rating", static () => new PopUpThanksForRateUs()),
            ("Bring a friend", static () => Told(new CanvasReferralInfo(), MessageTypes.ReferralShare)),
            ("A friend has come", static () => Told(new CanvasReferral(), MessageTypes.ReferralReward, new EventMessage { Referral = new() { ReferredName = "Pip" } })),
            ("A friend has brought you", static () => Told(new CanvasReferral(), MessageTypes.ReferralReward, new EventMessage { Referral = new() { IsReferred = true } })),
            ("Forgotten gems", static () => new CanvasReferredReminder()),
            ("Battles", static () => Told(new CanvasBattleLog(), MessageTypes.ShowCanvasBattleLog)),
            ("One battle", static () => Told(new CanvasBattleResult(), MessageTypes.ShowCanvasBattleResult, ServiceProvider.gameService.MatchResults.Results[0])),
        ],
    };

    private static Shown<T> Told<T>(T window, MessageTypes type, Google.Protobuf.IMessage? message = null) where T : Window =>
        new(window, _ => MessageManager.SendMessage(type, message, now: true));

    private static Shown<CanvasPlayerProfile> Profile(ProfileData player)
    {
        (player.Rating, player.RatingMaxCurrentSeason, player.RatingPreviousSeason, player.RatingMax) = (3120, 3180, 2860, 3455);
        (player.BattlePlayed, player.BattleWin, player.BattleWinPerfect, player.TotalDonations) = (412, 236, 91, 840);
        return new(new CanvasPlayerProfile(), _ =>
        {
            MessageManager.SendMessage(MessageTypes.LoadingPlayerProfile, now: true);
            MessageManager.SendMessage(MessageTypes.ShowPlayerProfile, player, now: true);
        });
    }
}
