namespace OrvClient.UI;

/// <summary>Something that the clan has to tell: when it happened, and the row that shows it.</summary>
internal interface IMessageWrapper
{
    /// <summary>In the clan's own seconds.</summary>
    uint DateTime { get; }

    /// <summary>Counts among the messages, of which only the last ones stay.</summary>
    bool IsMessage => false;

    /// <summary>None when there is nobody to show it for.</summary>
    ChatDisplayer? GetChatDisplayer();

    /// <summary>Takes what follows in as a further line.</summary>
    bool CanJoin(IMessageWrapper next) => false;
}
