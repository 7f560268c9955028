using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Utils;

namespace OrvClient.UI;

/// <summary>Asks for the new day when the old one is over. The countdowns only show how long that is.</summary>
public sealed class DayCycleWatch : Node
{
    private Routine? waiting;

    protected override void Created() => this.Listen(MessageTypes.UpdateData, OnUpdateData);

    private void OnUpdateData()
    {
        waiting?.Stop();
        var game = ServiceProvider.gameService;
        if (game.PlayerData.NextDayCycleTime is var end and > 0)
            waiting = Run(TimerUtils.StartTimerCoroutine((int)(end - (long)Const.DateTimeToSeconds(game.Date)), game.GetDayCycle, null));
    }
}
