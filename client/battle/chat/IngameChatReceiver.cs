using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using static Simulation.Messages.PlayerInput.Types;

namespace OrvClient.Battles;

/// <summary>What one side says, beside its player.</summary>
public sealed class IngameChatReceiver : Node
{
    private readonly int teamOnScreen;
    private readonly EmoteDisplayer emoteDisplayer = new() { StartsHidden = true };
    private readonly TextEmoteDisplayer textEmoteDisplayer = new() { StartsHidden = true };
    private bool muted;

    public IngameChatReceiver(int teamOnScreen)
    {
        this.teamOnScreen = teamOnScreen;
        Name = $"Chat {teamOnScreen}";
        // Words rise from the lower player and hang under the upper one.
        Add(emoteDisplayer.Place(6, 10, 118, 112), textEmoteDisplayer.Place(16, teamOnScreen == 0 ? 62 : 10, 220, 62));
    }

    protected override void Created()
    {
        this.Listen<IngameChatMessage>(MessageTypes.ChatIngameReceive, OnChat);
        this.Listen<BoolMessage>(MessageTypes.ChatIngameStatusChange, OnStatus);
    }

    private void OnStatus(BoolMessage message) => muted = message.value;

    private void OnChat(IngameChatMessage chat)
    {
        if (muted || chat.teamOnScreen != teamOnScreen)
            return;

        switch (chat.chatType)
        {
            case ChatTypes.Text when ConfigExtraData.TryGetTextEmote(chat.chatValue, out var phrase):
                emoteDisplayer.Active = false;
                textEmoteDisplayer.Active = true;
                textEmoteDisplayer.Show(chat.chatValue, phrase, play: true);
                break;
            case ChatTypes.Emote when ConfigExtraData.TryGetEmote(chat.chatValue, out var emote):
                textEmoteDisplayer.Active = false;
                emoteDisplayer.Active = true;
                emoteDisplayer.Initialize(null, chat.chatValue, emote);
                emoteDisplayer.PlayMain(static displayer => displayer.Active = false, addAnimIdle: false);
                emoteDisplayer.Pop();
                break;
            case ChatTypes.Text or ChatTypes.Emote:
                break;
            default:
                Log.Error($"chatType Not Found. Type: {chat.chatType}");
                break;
        }
    }
}
