using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The player's last battles. Both decks are there to learn from.</summary>
public sealed class CanvasBattleLog : Window
{
    private readonly RowList<MatchEnded> list = Kit.List(1040, static () => new BattleResult { onClick = ShowResult }, spacing: 15);

    public CanvasBattleLog()
    {
        var frame = Kit.Frame(Words.Battles, list);
        frame.Width = 704;
        frame.Padding = new(24, 74, 24, 40);
        Add(frame);
    }

    protected override void Created() => this.Listen(MessageTypes.ShowCanvasBattleLog, OnShow);

    private static void ShowResult(MatchEnded match) => MessageManager.SendMessage(MessageTypes.ShowCanvasBattleResult, match);

    private void OnShow()
    {
        Show();
        list.Show(ServiceProvider.gameService.MatchResults.Results, from: 0);
    }
}
