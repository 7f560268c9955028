using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>One battle alone, also one of others. Nobody here is "you", so nobody wins or loses.</summary>
public sealed class CanvasBattleResult : Window
{
    private readonly BattleResult battleResult = new();
    private readonly Frame frame;

    public CanvasBattleResult()
    {
        frame = Kit.Frame(Words.Battle, battleResult);
        frame.Width = 704;
        frame.Padding = new(34, 80, 34, 44);
        Add(frame);
    }

    protected override void Created()
    {
        this.Listen<MatchEnded>(MessageTypes.ShowCanvasBattleResult, OnShow);
        this.Listen(MessageTypes.LoadingBattle, OnLoadingBattle);
    }

    private void OnShow(MatchEnded match)
    {
        frame.Title.Word = match.MatchType == Const.FRIENDLYBATTLE_MATCH ? Words.FriendlyBattle : Words.Battle;
        battleResult.Init(match, setPlayerLeftSide: false);
        Show();
    }

    private void OnLoadingBattle()
    {
        if (IsOpen)
            Hide();
    }
}
