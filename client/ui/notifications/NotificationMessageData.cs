using Language;

namespace OrvClient.MessageSystem.Messages;

public enum NotificationPriority
{
    Low = 0,
    Medium = 1,
    High = 2,
}

/// <summary>A short notice over the menu. The values fill the places in the word.</summary>
public sealed class NotificationMessageData(Words word, string[] tagValues, float timeDuration, NotificationPriority notificationPriority)
    : MessageBase, IComparable<NotificationMessageData>
{
    public readonly Words word = word;
    public readonly string[] tagValues = tagValues;
    public readonly float timeDuration = timeDuration;
    public readonly NotificationPriority notificationPriority = notificationPriority;

    /// <summary>The most urgent first.</summary>
    public int CompareTo(NotificationMessageData? other) => other == null ? -1 : other.notificationPriority.CompareTo(notificationPriority);
}
