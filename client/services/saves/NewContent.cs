using Google.Protobuf.Collections;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;

namespace OrvClient.Notifications;

/// <summary>The ids of one kind of content that the player owns but hasn't looked at.</summary>
public abstract class NewContent
{
    protected readonly HashSet<int> notifications = [];

    /// <summary>The set differs from what is stored.</summary>
    protected bool hasChanges;

    public bool AnyNew => notifications.Count > 0;

    public void Init(IEnumerable<int> stored)
    {
        hasChanges = false;
        notifications.UnionWith(stored);
    }

    public void SaveChanges(RepeatedField<int> stored)
    {
        if (!hasChanges)
            return;

        hasChanges = false;
        stored.Clear();
        stored.AddRange(notifications);
    }
}

/// <summary>New avatars or team colours: for a player unknown so far, all that is owned.</summary>
public abstract class NewInventory : NewContent
{
    public bool IsNew(int id) => notifications.Contains(id);

    public void SetViewed()
    {
        notifications.Clear();
        Changed();
    }

    public bool CheckNew(PlayerData? cachedPlayerData, PlayerData playerData)
    {
        var owned = Inventory(playerData);
        if (cachedPlayerData == null)
        {
            notifications.Clear();
            notifications.UnionWith(owned);
            Changed();
            return true;
        }

        var known = Inventory(cachedPlayerData);
        if (owned.Count == known.Count)
            return false;

        var before = notifications.Count;
        notifications.UnionWith(owned.Except(known));
        if (notifications.Count == before)
            return false;

        Changed();
        return true;
    }

    protected abstract RepeatedField<int> Inventory(PlayerData playerData);

    private void Changed()
    {
        hasChanges = true;
        MessageManager.SendMessage(MessageTypes.NotificationProfile);
    }
}

public sealed class Avatars : NewInventory
{
    protected override RepeatedField<int> Inventory(PlayerData playerData) => playerData.InventoryAvatars;
}

public sealed class TeamColors : NewInventory
{
    protected override RepeatedField<int> Inventory(PlayerData playerData) => playerData.InventoryTeamColors;
}

/// <summary>New cards: none counts as new for a player unknown so far.</summary>
public sealed class Cards : NewContent
{
    public int[] GetNew() => [.. notifications];

    public void SetAllViewed()
    {
        hasChanges = true;
        notifications.Clear();
    }

    public void SetViewed(int type) => hasChanges |= notifications.Remove(type);

    public bool CheckNew(ProfileData? cachedProfileData, ProfileData profileData)
    {
        if (cachedProfileData == null || !Equals(cachedProfileData.PlayerId, profileData.PlayerId))
        {
            SetAllViewed();
            return false;
        }

        if (cachedProfileData.Cards.Count == profileData.Cards.Count)
            return false;

        foreach (var type in profileData.Cards.Keys)
            hasChanges |= !cachedProfileData.Cards.ContainsKey(type) && notifications.Add(type);
        return hasChanges;
    }
}
