using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using static Simulation.Messages.PlayerInput.Types;

namespace OrvClient.Battles;

/// <summary>What one side says, over its player's plate: there, words hide nothing of the battle.</summary>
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
        // Pictures rise from the lower player and hang under the upper one.
        Add(emoteDisplayer.Place(0, teamOnScreen == 0 ? -122 : 114, 118, 112), textEmoteDisplayer);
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
                textEmoteDisplayer.Place(88, 20, textEmoteDisplayer.Width, textEmoteDisplayer.Height);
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
