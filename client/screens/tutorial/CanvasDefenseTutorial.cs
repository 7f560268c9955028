using Engine;
using OrvClient.Battles;

namespace OrvClient.Tutorial;

/// <summary>Pauses the battle when the hint that carries it first appears. The player's next card lets it go on.</summary>
public sealed class CanvasDefenseTutorial : Node
{
    protected override void Created() => BattleManagerBase.Instance.PauseSimulation();
}
