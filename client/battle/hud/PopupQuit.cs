using Language;
using OrvClient.Services.Game;
using OrvClient.UI;

namespace OrvClient.Battles;

/// <summary>Asks before the player leaves a battle.</summary>
public sealed class PopupQuit : PopUp
{
    public PopupQuit(bool isReplay)
    {
        // Only a battle on a server goes on, so that the player can come back to it.
        var goesOn = !isReplay && !Singleton.Instance.IsTutorialRunning;
        Order = Layers.LeaveBattle;
        var buttonNo = Kit.Confirm(Words.No);
        var buttonYes = Kit.Cancel(Words.Yes);
        buttonNo.onClick += Hide;
        buttonYes.onClick += () =>
        {
            Active = false;
            if (goesOn)
                NetworkGameService.LeaveBattle(BattleManagerBase.Instance.TimeLeft);
            BattleManagerBase.Instance.Menu();
        };
        Add(isReplay
            ? Kit.Frame(Words.LeaveReplay, Kit.Row(buttonNo, buttonYes))
            : Kit.Frame(Words.LeaveBattle, Kit.Text(goesOn ? Words.LeaveBattleText : Words.LeaveFirstStepText), Kit.Row(buttonNo, buttonYes)));
    }

    public void Toggle()
    {
        if (Active)
            Hide();
        else
            ShowPopUp();
    }
}
