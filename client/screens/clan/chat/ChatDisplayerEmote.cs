using Engine;
using Simulation.Messages;
using SkiaSharp;
using static Simulation.Messages.Chat.Types;

namespace OrvClient.UI;

/// <summary>An emote. It plays as it arrives, and again when it is pressed.</summary>
internal sealed class ChatDisplayerEmote : ChatDisplayer
{
    private readonly Chat lastChat;
    private readonly AvatarDisplayer face = new();
    private readonly TextPlayerName userName;
    private readonly EmoteDisplayer emoteDisplayerInstance = new();

    public ChatDisplayerEmote(Chat chat)
    {
        lastChat = chat;
        var isOwn = IsOwn(chat.PlayerId);
        userName = new(24) { Align = isOwn ? SKTextAlign.Right : SKTextAlign.Left };
        emoteDisplayerInstance.Initialize(static emote => emote.PlayMain(), chat.Emote);
        this.High(166);
        Add(face.Place(isOwn ? RowWidth - FaceSize - 2 : 2, 0, FaceSize, FaceSize),
            userName.Place(isOwn ? RowWidth - 386 : 86, 0, 300, 30), emoteDisplayerInstance.Place(isOwn ? RowWidth - 232 : 86, 32, 146, 130));
        ShowMembers();
    }

    public override bool IsMessage => true;

    public void Play() => emoteDisplayerInstance.PlayMain();

    public override void ShowMembers() => ShowSpeaker(lastChat, face, userName);

    public override void OnPlayerLeft(ProfileData player)
    {
        if (IsForgotten(lastChat, player))
            Destroy();
    }

    protected override void OpenMenu(PointerEvent e) =>
        ShowMenu(emoteDisplayerInstance, lastChat.PlayerId, userName.Text, IsOwn(lastChat.PlayerId), ChatMessageTypes.Emote);
}
