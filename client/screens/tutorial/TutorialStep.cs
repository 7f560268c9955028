using System.Collections;
using Engine;

namespace OrvClient.Tutorial;

/// <summary>
/// One thing that a new player does for the first time. The way through it is a routine on an overlay of the scene: it goes
/// with the scene, with all that it waits for, and the next scene begins it again.
/// </summary>
public abstract class TutorialStep : Node
{
    protected CanvasTutorial Canvas { get; private set; } = null!;

    /// <summary>The menu is there.</summary>
    public void StartStep() => Lead(Menu.Instance, InMenu);

    /// <summary>A battle begins.</summary>
    public virtual void BeginBattle(Node battle)
    {
    }

    protected abstract IEnumerator InMenu();

    protected void Lead(Node scene, Func<IEnumerator> way)
    {
        Canvas?.Destroy();
        scene.Add(Canvas = new());
        Canvas.Run(way());
    }

    protected static void Complete()
    {
        TutorialManager.Instance!.MarkStepCompleted();
        TutorialManager.Instance.AdvanceStep();
    }

    protected override void Destroyed() => Canvas?.Destroy();
}
