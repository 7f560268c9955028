using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The small menu that drops from the home section's corner.</summary>
public sealed class PanelExtraContent : PopUp
{
    private readonly (BlockButton Button, MessageTypes Window)[] entries =
    [
        (Entry(Words.Inbox, Signs.Mail), MessageTypes.ShowInbox),
        (Entry(Words.Battles, Signs.Replay), MessageTypes.ShowCanvasBattleLog),
        (Entry(Words.Settings, Signs.Settings), MessageTypes.ShowCanvasSettings),
    ];

    private Notification? notificationInbox;

    public PanelExtraContent()
    {
        var panel = new Frame(null) { Width = 324, Padding = new(26, 26, 26, 30), Spacing = 8 };
        panel.ButtonClose.Active = false;
        foreach (var (button, window) in entries)
        {
            button.onClick += () =>
            {
                MessageManager.SendMessage(window, now: true);
                Hide();
            };
            button.onClickDisabled += () => Singleton.Instance.FloatingTextManager.Show(
                Singleton.Instance.IsTutorialRunning ? Words.AfterFirstSteps : Words.NoBattlesYet, button.Position, this);
            panel.AddContent(button);
        }

        (panel.AnchorMin, panel.AnchorMax, panel.Pivot) = (new(1, 1), new(1, 1), new(0.85f, 1));
        panel.AnchoredPosition = new(-16 - panel.Width * 0.15f, -210);
        Add(new ImageHSBA(MenuPictures.Peak) { Name = "Peak", FlipY = true }.Place(640, 192, 48, 36), panel);

        // It hangs from its button, which stays in sight, and lies above the bars.
        imageFogPopUp.Visible = false;
        Order = Layers.Panels;
    }

    /// <summary>Battles may have ended meanwhile.</summary>
    public override void ShowPopUp()
    {
        entries[0].Button.Interactable = !Singleton.Instance.IsTutorialRunning;
        entries[1].Button.Interactable = ServiceProvider.gameService.MatchResults?.Results.Count > 0;
        base.ShowPopUp();
    }

    public void SetInboxNotification(bool show) =>
        Singleton.Instance.ToggleNotification(show, ref notificationInbox, entries[0].Button, new(-10, -8));

    private static BlockButton Entry(Words name, Action<Brush> icon)
    {
        var button = Kit.Quiet(name, icon).High(90);
        button.Label.Align = SKTextAlign.Left;
        return button;
    }
}
