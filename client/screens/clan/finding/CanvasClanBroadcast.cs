using Engine;
using Language;
using Look;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>A letter to everybody in the clan.</summary>
public sealed class CanvasClanBroadcast : Window
{
    private readonly ClanEmblemDisplayer clanEmblemDisplayer = new();
    private readonly RTLInput textTitleMessage = new RTLInput(Words.NewsFromTheClan).High(84);
    private readonly RTLInput textMessage = new RTLInput(Words.YourLetter) { Wraps = true }.High(230);
    private readonly BlockButton buttonSend = Kit.Gold(Words.SendToAll, Signs.Megaphone);
    private Action? callback;

    public CanvasClanBroadcast()
    {
        var head = new Node().High(120);
        head.Add(clanEmblemDisplayer.Place(232, 0, 120, 120));
        buttonSend.Label.FontSize = 36;
        Add(Kit.Frame(Words.ALetterToAll, head, textTitleMessage, textMessage, buttonSend));
        (textTitleMessage.Next, textMessage.Next) = (textMessage, textTitleMessage);
        textTitleMessage.onValueChange += _ => Validate();
        textMessage.onValueChange += _ => Validate();
        buttonSend.onClick += () =>
        {
            callback?.Invoke();
            ServiceProvider.gameService.SendClanBroadcastMessage(textTitleMessage.bufferInput.Trim(), textMessage.bufferInput.Trim());
            Hide();
        };
    }

    /// <param name="sending">Hears that the letter is about to go.</param>
    public void Show(ClanData clan, Action? sending = null)
    {
        callback = sending;
        clanEmblemDisplayer.Show(clan.EmblemIcon, clan.EmblemColor);
        textTitleMessage.InitValues(Words.NewsFromTheClan.GetText(), ConfigData.config.InboxMaxTitleCharacters);
        textMessage.InitValues("", ConfigData.config.InboxMaxTextCharacters);
        Validate();
        Show();
    }

    private void Validate() =>
        buttonSend.Interactable = !string.IsNullOrWhiteSpace(textTitleMessage.bufferInput) && !string.IsNullOrWhiteSpace(textMessage.bufferInput);
}
