using System.Globalization;
using Engine;
using Language;
using Look;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Chests;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient;

/// <summary>Reminds the player, while the game is out of sight, of what has become ready.</summary>
public sealed class NotificationManager
{
    private const int Switches = 5;
    private const int SoonestSeconds = 30;
    private const int PictureSize = 128;
    private const string StorePicture = "notification_store";
    private const string RequestPicture = "notification_clan_request_card";

    /// <summary>Followed by the chest's type.</summary>
    private const string ChestPicture = "notification_";

    private static readonly Dictionary<NotificationTypes, NotificationData> texts = new()
    {
        [NotificationTypes.FreeChest] = new(Words.FreeChestReady, Words.FreeChestReadyText, Words.Open),
        [NotificationTypes.SlotChest] = new(Words.ChestReady, Words.ChestReadyText, Words.Open),
        [NotificationTypes.Store] = new(Words.StoreReady, Words.StoreReadyText, Words.LetsGo),
        [NotificationTypes.ClanCardRequest] = new(Words.RequestReady, Words.RequestReadyText, Words.LetsGo),
    };

    /// <summary>The value is also the reminder's id and the index of the player's switch.</summary>
    public enum NotificationTypes
    {
        FreeChest = 0,
        SlotChest = 1,
        Store = 2,
        ClanCardRequest = 3,
    }

    private static IReminders Reminders => ServiceProvider.host.Platform.Reminders;
    private static Preferences Preferences => ServiceProvider.host.Platform.Preferences;

    /// <summary>The picture that a reminder names; none for a chest whose look isn't known.</summary>
    public static SKImage? FindPicture(string name)
    {
        var sprite = name switch
        {
            StorePicture => Sprite.Icon(Signs.Store),
            RequestPicture => Sprite.Icon(Signs.Cards),
            _ => ConfigExtraData.TryGetChest(int.Parse(name[ChestPicture.Length..], CultureInfo.InvariantCulture), out var chest) ? chest.closed : null,
        };
        return sprite?.Bake(new(PictureSize)).Image;
    }

    public bool IsNotificationActive(int index) => index is >= 0 and < Switches && Preferences.GetInt($"{PreferenceKeys.Reminder}{index}", 1) == 1;

    /// <summary>False for a switch that doesn't exist.</summary>
    public bool SetNotificationActive(int index, bool active)
    {
        if (index is < 0 or >= Switches)
            return false;
        Preferences.Set($"{PreferenceKeys.Reminder}{index}", active ? 1 : 0);
        Preferences.Save();
        return true;
    }

    public void CancelAllNotifications()
    {
        Reminders.ClearShown();
        foreach (var type in Enum.GetValues<NotificationTypes>())
            Reminders.Cancel((int)type);
    }

    public void SetNotifications()
    {
        if (ServiceProvider.gameService?.PlayerData is not { } player || Singleton.Instance.IsTutorialRunning)
            return;

        var now = ServiceProvider.gameService.Date;
        if (ChestData.TryGet((int)ChestTypes.Wood, out var freeChest))
            SendNotification(NotificationTypes.FreeChest, freeChest.SecondsToUnlock - Since(player.FreeChestNextTime), icon: (int)ChestTypes.Wood);
        if (player.Slots.FirstOrDefault(slot => slot.IsOpening(now)) is { } slot)
            SendNotification(NotificationTypes.SlotChest, slot.SecondsRemainingToOpen(now), slot.Type);
        SendNotification(NotificationTypes.Store, -Since(player.NextDayCycleTime));
        SendNotification(NotificationTypes.ClanCardRequest, ConfigData.config.RequestDonationPeriod - Since(player.LastDonationRequest));

        long Since(uint time) => (long)(now - Const.SecondsToDateTime(time)).TotalSeconds;
    }

    private void SendNotification(NotificationTypes type, long delaySeconds, int icon = 0)
    {
        // What is about to happen needs no reminder.
        if (delaySeconds < SoonestSeconds || !IsNotificationActive((int)type))
            return;

        var text = texts[type];
        Reminders.Schedule(new Reminder((int)type, TimeSpan.FromSeconds(delaySeconds), text.title.GetText(), text.message.GetText())
        {
            Action = text.action.GetText(),
            Picture = type switch
            {
                NotificationTypes.Store => StorePicture,
                NotificationTypes.ClanCardRequest => RequestPicture,
                _ => $"{ChestPicture}{icon}",
            },
            Color = new SKColor(0, 255, 0),
            HasOwnLayout = Singleton.Instance.RemoteConfig.GetValueLong("notification_layout") == 1,
        });
    }

    private sealed record NotificationData(Words title, Words message, Words action);
}
