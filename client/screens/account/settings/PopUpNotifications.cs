using Language;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>What the game may remind of while it is out of sight.</summary>
public sealed class PopUpNotifications : Window
{
    /// <summary>In the order of their kinds.</summary>
    private static readonly (Action<Brush> Icon, Words Name)[] kinds =
    [
        (Chests.Wood.Closed, Words.NoticeFreeChest),
        (Chests.Gold.Open, Words.NoticeSlotChest),
        (Signs.Store, Words.StoreReady),
        (Signs.Cards, Words.NoticeClanCards),
    ];

    public PopUpNotifications()
    {
        var lines = Kit.Tray();
        foreach (var (i, (icon, name)) in kinds.Index())
        {
            var manager = Singleton.Instance.NotificationManager;
            var toggle = Kit.Toggle(manager.IsNotificationActive(i));
            toggle.onValueChange += () => manager.SetNotificationActive(i, toggle.IsOn);
            lines.Add(Kit.Strip(Kit.Icon(icon, 56), Kit.Text(name, 29).On(SKTextAlign.Left), Kit.Space(), toggle));
        }

        Add(Kit.Frame(Words.Notices, lines));
    }
}
