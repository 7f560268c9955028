using Engine;
using Language;
using Look;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>A few words for a clan that wants to be asked.</summary>
public sealed class CanvasRequestJoin : Window
{
    private readonly ClanEmblemDisplayer clanEmblemDisplayer = new();
    private readonly RTLInput textMessage = new RTLInput(Words.HelloClan) { Wraps = true }.High(150);
    private ClanData? clanData;
    private Action? callback;

    public CanvasRequestJoin()
    {
        var tray = new Node().High(180);
        tray.Add(new ImageHSBA(Sprites.Tray), clanEmblemDisplayer.Place(217, 15, 150, 150));
        var (buttonCancel, buttonSend) = (Kit.Cancel(Words.Cancel), Kit.Confirm(Words.Send, SocialSigns.Send));
        buttonCancel.Label.FontSize = buttonSend.Label.FontSize = 34;
        Add(Kit.Frame(Words.AskToJoin, tray, Kit.Text(Words.TheyWantToKnow), textMessage, Kit.Row(buttonCancel, buttonSend)));
        buttonCancel.onClick += Hide;
        buttonSend.onClick += () =>
        {
            callback?.Invoke();
            ServiceProvider.gameService.RequestJoinClan(clanData!.ClanId, textMessage.bufferInput.Trim());
            Hide();
        };
    }

    /// <param name="sending">Hears that the letter is about to go.</param>
    public void Show(ClanData clan, Action? sending = null)
    {
        (clanData, callback) = (clan, sending);
        clanEmblemDisplayer.Show(clan.EmblemIcon, clan.EmblemColor);
        textMessage.InitValues(Words.HelloClan.GetText(), ConfigData.config.ClanMaxChatMessageCharacters);
        Show();
    }
}
