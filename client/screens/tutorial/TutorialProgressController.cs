using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;

namespace OrvClient.Tutorial;

/// <summary>A mark on the way through the tutorial.</summary>
/// <param name="indicator">What is seen of it.</param>
/// <param name="unlockStep">From this step on it is reached.</param>
internal sealed record TutorialPointer(BlockButton indicator, int unlockStep);

/// <summary>How far the player has come in the tutorial, and the way past it where there is one.</summary>
public sealed class TutorialProgressController : Node
{
    private const float Step = 134;

    /// <summary>One for each battle, reached when that is won.</summary>
    private readonly TutorialPointer[] m_pointers = [Pointer(1), Pointer(4), Pointer(7)];
    private readonly ImageHSBA line = new(Sprites.Filling(Palette.Green)) { Name = "Won" };
    private readonly BlockButton skipTutorialButton = Kit.Button(Words.Skip, Signs.Faster);
    private readonly Node steps = new() { Name = "Steps" };
    private CanvasTutorialSkip? m_skipTutorialPopupInstance;
    private int reached = -1;

    public TutorialProgressController()
    {
        steps.Add(new ImageHSBA(Sprites.Trough).Place(40, 38, 268, 24), line);
        for (var i = 0; i < m_pointers.Length; i++)
            steps.Add(m_pointers[i].indicator.Place(i * Step, 9, 80, 84));
        skipTutorialButton.Label.FontSize = 28;
        skipTutorialButton.onClick += SkipTutorialDialog;
        Add(steps, skipTutorialButton.Place(446, 12, 180, 80));
    }

    protected override void Created()
    {
        // The tutorial knows its step by then.
        this.Listen(MessageTypes.LoginSucceeded, OnLoginSucceeded);
        this.Listen(MessageTypes.TutorialStep, UpdateStepButtons);
    }

    private static TutorialPointer Pointer(int unlockStep) => new(new(Palette.Slate, null, Stats.Battle, isRound: true) { Touchable = false }, unlockStep);

    private void OnLoginSucceeded()
    {
        if (!Singleton.Instance.IsTutorialRunning)
        {
            Destroy();
            return;
        }

        skipTutorialButton.Active = Singleton.Instance.RemoteConfig.GetValueLong("skip_tutorial_enabled") == 1;
        steps.Place(skipTutorialButton.Active ? 30 : 146, 0, 348, 104);
        UpdateStepButtons();
    }

    private void UpdateStepButtons()
    {
        var before = reached;
        reached = m_pointers.Count(static pointer => TutorialManager.Instance?.CurrentStep >= pointer.unlockStep);
        line.Place(42, 38, Math.Min(reached, 2) * Step - (reached == 0 ? 0 : 4), 24);
        line.Visible = reached > 0;
        for (var i = 0; i < m_pointers.Length; i++)
        {
            var indicator = m_pointers[i].indicator;
            indicator.Tone = i < reached ? Palette.Green : i == reached ? Palette.Gold : Palette.Slate;
            indicator.Icon!.Sprite = Sprite.Icon(i < reached ? Signs.Check : Stats.Battle);
        }

        if (before >= 0 && reached > before)
            m_pointers[reached - 1].indicator.Pop();
    }

    private void SkipTutorialDialog()
    {
        if (m_skipTutorialPopupInstance == null)
        {
            m_skipTutorialPopupInstance = new();
            m_skipTutorialPopupInstance.AddOver(this);
        }

        m_skipTutorialPopupInstance.Show(exclusive: true);
    }
}
