using System.Numerics;
using Engine;
using Language;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.States;
using SkiaSharp;
using static Simulation.Messages.PlayerInput.Types;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.MessageSystem.Messages;

public sealed class IntMessage : MessageBase
{
    public int value;
}

public sealed class FloatMessage : MessageBase
{
    public float value;
}

public sealed class BoolMessage(bool value) : MessageBase
{
    // Connection reports and interface blocks are frequent: they share these two.
    public static readonly BoolMessage trueMessage = new(true);
    public static readonly BoolMessage falseMessage = new(false);

    public readonly bool value = value;
}

public sealed class ObjectsMessage : MessageBase
{
    public object? objectValue;
}

public sealed class ListMessage : MessageBase
{
    public List<int> list = [];
}

public sealed class ExceptionMessage(Exception exception) : MessageBase
{
    public readonly Exception exception = exception;
}

public sealed class IngameChatMessage(ChatTypes chatType, int chatValue, int teamOnScreen = 0) : MessageBase
{
    public ChatTypes chatType = chatType;
    public int chatValue = chatValue;
    public int teamOnScreen = teamOnScreen;
}

public sealed class CardSelectedMessage : MessageBase
{
    public int cardType;
    public int teamOnScreen;
}

public sealed class BattleResultMessage : MessageBase
{
    public int result = -1;
    public int team0Point;
    public int team1Point;
    public int chestType;
    public int ratingDelta;

    /// <summary>What the weakest tower of the other side had left; 0 when none was in danger.</summary>
    public int closestTower;
    public int gold;
    public int arenaLevel;
    public string player_name = "";
    public int player_rating;
    public string enemy_name = "";
    public int enemy_rating;
}

public sealed class MatchDataMessage(string matchID, int matchType) : MessageBase
{
    public string MatchID = matchID;
    public int MatchType = matchType;
}

public sealed class CardDataForInfoMessage(Card card, bool canUpgrade) : MessageBase
{
    public Card Card = card;
    public bool CanUpgrade = canUpgrade;
}

public sealed class RewardMessage : MessageBase
{
    public PotentialReward? rewardElement;
    public Action<int>? onClaimReward;
}

public sealed class GoldInsufficientMessage : MessageBase
{
    public int gold;
    public Action<bool>? resulAction;
}

public sealed class WordMessageData : MessageBase
{
    public WordTypes wordType;
}

/// <summary>Rewards that fly to their counter, from a place on the screen or from their usual one.</summary>
public sealed class TranslateEffectMessage : MessageBase
{
    public Node? transform;
    public ParticleTypes particleTypes;

    /// <summary>So many of them are in the player's state already: the counter goes back to what it was before.</summary>
    public int received;

    /// <summary>They fly when the transform is put away.</summary>
    public bool waits;
}

public enum ParticleTypes
{
    Gold = 0,
    Gems = 1,
    Exp = 2,
}

/// <summary>The colours are hue, saturation, brightness and opacity shifts of the two sides.</summary>
public sealed class TowerDestroyedMessage : MessageBase
{
    public Vector3 towerWorldPosition;
    public Vector4 originHSB;
    public Vector4 destinationHSB;
    public int teamOnScreen;
}

public sealed class PopupMessageMenuData : MessageBase
{
    public Node? rectTransform;
    public Chat? chat;
    public bool forceFlip;
}

public sealed class ChestInfoMessage : MessageBase
{
    public ChestTypes chestTypes;
    public int level;
    public int slot;
    public string textButton = "";
    public SKColor colorButton;
    public Action? onClick;
}

public sealed class StoreInfoMessage : MessageBase
{
    public StoreProductState? productState;
    public bool isOffer;
    public Action? onClick;
}

/// <summary>A player's elixir in the step that is drawn now.</summary>
public sealed class PlayerStepStateMessage : MessageBase
{
    public int teamOnScreen;
    public required PlayerStepState playerStepState;

    /// <summary>Paid for cards that were played but haven't been seen in a step yet.</summary>
    public int pendingElixir;
}

/// <summary>A notice over the running game. The most urgent ones come first.</summary>
public sealed class NotificationMessageData(Words word, string[] tagValues, float timeDuration, NotificationPriority notificationPriority)
    : MessageBase, IComparable<NotificationMessageData>
{
    public readonly Words word = word;
    public readonly string[] tagValues = tagValues;

    /// <summary>Seconds.</summary>
    public readonly float timeDuration = timeDuration;

    public readonly NotificationPriority notificationPriority = notificationPriority;

    /// <summary>Called once the player can read it.</summary>
    public Action? OnShown { get; init; }

    public int CompareTo(NotificationMessageData? other) =>
        (other?.notificationPriority ?? NotificationPriority.Low).CompareTo(notificationPriority);
}

public enum NotificationPriority
{
    Low = 0,
    Medium = 1,
    High = 2,
}
