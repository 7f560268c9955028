using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>What is told in passing, over any section of the menu, one after the other.</summary>
public sealed class CanvasNotifications : UI
{
    private const float Shown = -154;
    private const float Hidden = 80;
    private const float Slide = 0.35f;

    private readonly Queue<NotificationMessageData> notifications = [];
    private readonly Node toast = new() { Name = "Toast" };
    private readonly ImageHSBA icon = Kit.Icon(Signs.Give);
    private readonly LanguageUpdater notificationText = new(null, 27) { Wraps = true, Align = SKTextAlign.Left, Outline = Palette.Ink };
    private readonly ClipPlayer player;

    public CanvasNotifications()
    {
        player = new(this);
        player.Completed += _ => CheckList();
        toast.Add(new ImageHSBA(Sprites.Toast), new ImageHSBA(Sprites.Round(Palette.Gold)).Place(14, 12, 82, 86), icon.Place(25, 22, 60, 60),
            notificationText.Place(114, 10, 560, 88));
        (toast.AnchorMin, toast.AnchorMax) = (new(0.5f, 1), new(0.5f, 1));
        toast.Size = new(704, 112);
        Order = Layers.Hints;
        Add(toast);
        toast.Active = false;
    }

    protected override void Created() => this.Listen<NotificationMessageData>(MessageTypes.AddInGameNotification, OnAddNotification);

    private void OnAddNotification(NotificationMessageData notification)
    {
        notifications.Enqueue(notification);
        if (!player.IsPlaying)
            CheckList();
    }

    private void CheckList()
    {
        toast.Active = notifications.TryDequeue(out var next);
        if (next == null)
            return;

        notificationText.SetValues([.. next.tagValues]);
        notificationText.Word = next.word;
        icon.Sprite = Sprite.Icon(next.word == Words.BroughtYouGems ? Treasure.Gems : Signs.Give);
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.Message);
        next.OnShown?.Invoke();
        var end = Slide + next.timeDuration;
        player.Play(new Clip(end + Slide).Move(
            (float y) => toast.AnchoredPosition = new(0, y),
            (0, Hidden), (Slide, Shown, Ease.Overshoot), (end, Shown), (end + Slide, Hidden, Ease.In)));
    }
}
