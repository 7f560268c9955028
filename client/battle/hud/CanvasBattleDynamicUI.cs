using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.Battles;

/// <summary>Lets a crown fly from a fallen tower to the player who has won it.</summary>
public sealed class CanvasBattleDynamicUI(BattleHudController hud) : Node
{
    protected override void Created() => this.Listen<TowerDestroyedMessage>(MessageTypes.TowerDestroyed, OnTowerDestroyed);

    private void OnTowerDestroyed(TowerDestroyedMessage tower)
    {
        var place = BattleManagerBase.Instance.Board.ToView(new(tower.towerWorldPosition.X, tower.towerWorldPosition.Y));
        var winner = tower.teamOnScreen == 0 ? hud.panelTeam1 : hud.panelTeam0;
        var (before, after) = tower.teamOnScreen == 0 ? (hud.teamColor0, hud.teamColor1) : (hud.teamColor1, hud.teamColor0);
        Add(new ScoreAnimation(before, after, place, winner.NextCrown.Position));
    }
}
