using Simulation.Messages;
using static Simulation.Messages.Chat.Types;

namespace OrvClient.UI;

/// <summary>Texts of one player that follow each other quickly, or one emote, event or result.</summary>
internal sealed class ChatWrapper(Chat chat) : IMessageWrapper
{
    private readonly List<Chat> chats = [chat];

    public uint DateTime => chats[^1].DateTime;

    public bool IsMessage => true;

    public ChatDisplayer? GetChatDisplayer() => chats[0].MessageType switch
    {
        ChatMessageTypes.Text => new ChatDisplayerText(chats),
        ChatMessageTypes.Emote => new ChatDisplayerEmote(chats[0]),
        ChatMessageTypes.Event => new ChatDisplayerEvent(chats[0]),
        ChatMessageTypes.Battle => new ChatDisplayerBattleResult(chats[0]),
        _ => null,
    };

    public bool CanJoin(IMessageWrapper next)
    {
        if (next is not ChatWrapper { chats: [var text] } || !ChatDisplayerText.Continues(chats[^1], text))
            return false;
        chats.Add(text);
        return true;
    }

    /// <summary>The same for a row that stands there already.</summary>
    public bool CanJoin(ChatDisplayer? last) => last is ChatDisplayerText text && text.AddMessage(chats[0]);
}
