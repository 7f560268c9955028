using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;

namespace OrvClient;

/// <summary>What the menu itself shows around its rooms, with the sample player.</summary>
internal static class MenuPages
{
    public static IReadOnlyList<GalleryPage> All { get; } =
    [
        Page("Waiting", static () => new Shown<CanvasWaitingBattle>(new(), static window =>
        {
            MessageManager.SendMessage(MessageTypes.LoginSucceeded, now: true);
            window.Show();
        })),
        Page("Opponent found", static () => new Shown<CanvasWaitingBattle>(new(), static window =>
        {
            window.Show();
            MessageManager.SendMessage(MessageTypes.MatchFound, now: true);
        })),
        Page("Exit", static () => new CanvasExit()),
        Page("Consent", static () => new CanvasConsent()),
        Page("Tracking", static () => new Shown<CanvasAppTracking>(new(), static window => window.Show(static () => { }))),
        Page("Environment", static () => new Shown<CanvasEnvironment>(new(), static notice => notice.Show(["Production", "Staging", "Local"], static _ => { }))),
        Page("Local profiles", static () => new Shown<CanvasProfileSelector>(new(), static notice =>
            notice.Show(["Willow", "Pip", "Bramble", "Juniper", "Oak", "Clover"], static _ => { }, static () => { }))),
        Page("No connection", static () => new CanvasNotConnected()),
        Page("Playing elsewhere", static () => new CanvasNotConnected(playsElsewhere: true)),
        Page("No server", static () => new CanvasObstacle(Words.NoServerFolder, "No space left on device", Words.TryAgain, static () => { })),
        Page("Open already", static () => new CanvasOpenAlready(static () => { })),
        Page("Invited", static () => new CanvasInvited("192.168.1.5", static _ => { })),
        Page("Friend is away", static () => new CanvasFriendAway("192.168.1.5", static () => Task.CompletedTask)),
        Page("Maintenance", static () => new Shown<CanvasServerMaintenance>(new(), static notice => notice.Show(4800))),
        Page("Sign in", static () => new CanvasHouseSignIn("", static (_, _) => { })),
        Page("New version", static () => new PopUpIncorrectVersion()),
    ];

    private static GalleryPage Page(string name, Func<Node> build) => UIPages.Page("Menu", name, build);
}
