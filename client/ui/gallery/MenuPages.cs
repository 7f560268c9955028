using Engine;
using Google.Protobuf;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>The menu's screens, with the sample player.</summary>
public static class MenuPages
{
    public static IReadOnlyList<GalleryPage> All { get; } =
    [
        Page("Home", static () => new Home()),
        Page("Home menu", static () => new Home { HasMenu = true }),
        Page("Chest on its way", static () => new Home { OpenedSlot = 1 }),
        Page("Locked chest", static () => new Home { OpenedSlot = 2 }),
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
        Page("Sign-up", static () => new Shown<CanvasSignUp>(new(), static notice => notice.Show())),
        Page("New name", static () => new PopUpChangeName()),
        Page("Consent", static () => new CanvasConsent()),
        Page("No connection", static () => new CanvasNotConnected()),
        Page("Maintenance", static () => new Shown<CanvasServerMaintenance>(new(), static notice => notice.Show(4800))),
        Page("New version", static () => new PopUpIncorrectVersion()),
    ];

    private static GalleryPage Page(string name, Func<Node> build) => UIPages.Page("Menu", name, build);

    /// <summary>A screen that has its own way to appear.</summary>
    private sealed class Shown<T>(T screen, Action<T> show) : Node where T : Node
    {
        protected override void Started()
        {
            Add(screen);
            show(screen);
        }
    }

    /// <summary>The section as it is after a login.</summary>
    private sealed class Home : Node
    {
        // Buttons are only there when somebody hears them.
        private static readonly MessageTypes[] windows =
        [
            MessageTypes.ShowCanvasNews, MessageTypes.ShowSeasonWinners, MessageTypes.ReferralShare, MessageTypes.GoToStore,
            MessageTypes.OpenChestContent, MessageTypes.ShowDailyChallenges, MessageTypes.ShowInbox, MessageTypes.ShowCanvasBattleLog,
            MessageTypes.ShowCanvasSettings, MessageTypes.ChangeProfile, MessageTypes.ShowPlayerProfile, MessageTypes.ShowPopUpVelkinPass,
        ];

        public Home() => Add(new CanvasBattle(), new CanvasTopMenu(), new CanvasChest());

        public bool HasMenu { get; init; }

        public int OpenedSlot { get; init; } = -1;

        protected override void Created()
        {
            foreach (var window in windows)
                MessageManager.AttachListener(window, Ignore);
        }

        protected override void Destroyed()
        {
            foreach (var window in windows)
                MessageManager.DetachListener(window, Ignore);
        }

        private void Ignore(IMessage? message)
        {
        }

        protected override void Started()
        {
            MessageManager.SendMessage(MessageTypes.LoginSucceeded, now: true);
            MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
            if (HasMenu)
                Find<PanelExtraContent>()!.ShowPopUp();
            if (OpenedSlot == -1)
                return;
            var slot = ServiceProvider.gameService.PlayerData.Slots[OpenedSlot];
            MessageManager.SendMessage(MessageTypes.ShowChestInfo, new ChestInfoMessage
            {
                chestTypes = (Simulation.Ids.ChestTypes)slot.Type,
                level = slot.ArenaLevel,
                slot = OpenedSlot,
                colorButton = SkiaSharp.SKColors.White,
            }, now: true);
        }
    }
}
