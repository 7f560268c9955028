using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;

namespace OrvClient.Tutorial;

/// <summary>On home, how many of the three battles are won, and the way past them where there is one.</summary>
public sealed class PanelHomeTutorial : Node
{
    private const float Step = 134;

    /// <summary>A pip lights up once the step of its battle is done.</summary>
    private static readonly int[] battles = [0, 3, 6];

    private readonly BlockButton[] imagesStep = new BlockButton[battles.Length];
    private readonly ImageHSBA line = new(Sprites.Filling(Palette.Green)) { Name = "Won" };
    private readonly BlockButton buttonSkipTutorial = Kit.Button(Words.Skip, Signs.Faster);
    private readonly CanvasTutorialSkip popUpConfirmationSkipTutorial = new();
    private readonly Node steps = new() { Name = "Steps" };
    private int won = -1;

    public PanelHomeTutorial()
    {
        StartsHidden = true;
        this.Place(40, 648, 640, 104);
        steps.Add(new ImageHSBA(Sprites.Trough).Place(40, 38, 268, 24), line);
        for (var i = 0; i < imagesStep.Length; i++)
        {
            imagesStep[i] = new(Palette.Slate, null, Stats.Battle, isRound: true) { Touchable = false };
            steps.Add(imagesStep[i].Place(i * Step, 9, 80, 84));
        }

        buttonSkipTutorial.Label.FontSize = 28;
        buttonSkipTutorial.onClick += () => popUpConfirmationSkipTutorial.Show();
        Add(Kit.Planks(52), steps, buttonSkipTutorial.Place(446, 12, 180, 80));
    }

    public void Initialize()
    {
        Active = Singleton.Instance.IsTutorialRunning;
        if (!Active)
            return;
        buttonSkipTutorial.Active = Singleton.Instance.RemoteConfig.GetValueLong("skip_tutorial_enabled") == 1;
        steps.Place(buttonSkipTutorial.Active ? 30 : 146, 0, 348, 104);
        RefreshState();
        if (!popUpConfirmationSkipTutorial.IsAlive || popUpConfirmationSkipTutorial.Parent != null)
            return;
        popUpConfirmationSkipTutorial.AddOver(this);
    }

    protected override void Created()
    {
        // The tutorial knows its step by then.
        this.Listen(MessageTypes.LoginSucceeded, Initialize);
        this.Listen(MessageTypes.TutorialStep, RefreshState);
    }

    private void RefreshState()
    {
        var before = won;
        won = battles.Count(static battle => TutorialManager.Instance?.CurrentStep > battle);
        line.Place(42, 38, Math.Min(won, 2) * Step - (won == 0 ? 0 : 4), 24);
        line.Visible = won > 0;
        for (var i = 0; i < imagesStep.Length; i++)
        {
            imagesStep[i].Tone = i < won ? Palette.Green : i == won ? Palette.Gold : Palette.Slate;
            imagesStep[i].Icon!.Sprite = Sprite.Icon(i < won ? Signs.Check : Stats.Battle);
        }

        if (before >= 0 && won > before)
            imagesStep[won - 1].Pop();
    }
}
