using Engine;
using OrvClient.Battles;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.Tutorial;

/// <summary>
/// Knows which step of the tutorial the player is at, through menus, battles and restarts. A step that was interrupted begins
/// again with the next menu or battle.
/// </summary>
public sealed class TutorialManager : Node
{
    /// <summary>The saved step of everybody who has left the tutorial behind.</summary>
    private const int Finished = 99_999;

    private static readonly Func<TutorialStep>[] m_tutorialSteps =
    [
        static () => new ZeroTutorialStep(), static () => new FirstTutorialStep(), static () => new SecondTutorialStep(),
        static () => new ThirdTutorialStep(), static () => new FourthTutorialStep(), static () => new FifthTutorialStep(),
        static () => new SixthTutorialStep(),
    ];

    private TutorialStep? m_currentStepInstance;
    private int instanceStep = -1;

    public TutorialManager() => Instance = this;

    /// <summary>The one that runs, or the last one.</summary>
    public static TutorialManager? Instance { get; private set; }

    public static int StepCount => m_tutorialSteps.Length;

    public int CurrentStep { get; private set; }

    private static PlayerData PlayerData => ServiceProvider.gameService.PlayerData;

    /// <summary>What the player has reached stays reached, whatever happens next.</summary>
    public void MarkStepCompleted()
    {
        PlayerData.TutorialStep = ++CurrentStep;
        ServiceProvider.gameService.SaveLocal();
    }

    public void AdvanceStep()
    {
        if (CurrentStep < StepCount)
        {
            InitializeStep();
            return;
        }

        MessageManager.SendMessage(MessageTypes.TutorialStep, new IntMessage { value = CurrentStep });
        FinishTutorial();
    }

    /// <summary>The next menu asks for a name and leads to the game server.</summary>
    public void FinishTutorial()
    {
        if (!IsAlive)
            return;
        Singleton.Instance.IsTutorialRunning = false;
        Destroy();
        PlayerData.TutorialStep = Finished;
        ServiceProvider.gameService.SaveLocal();
        ServiceProvider.gameService.Disconnect();
    }

    protected override void Created()
    {
        Singleton.Instance.IsTutorialRunning = true;
        this.Listen(MessageTypes.PostLoginSucceded, OnLogin);
        this.Listen(MessageTypes.BattleStart, () => m_currentStepInstance?.BeginBattle(BattleManagerBase.Instance));
    }

    private void OnLogin()
    {
        CurrentStep = PlayerData.TutorialStep;
        if (instanceStep == CurrentStep)
            m_currentStepInstance!.StartStep();
        else
            InitializeStep();
    }

    private void InitializeStep()
    {
        MessageManager.SendMessage(MessageTypes.TutorialStep, new IntMessage { value = CurrentStep });
        m_currentStepInstance?.Destroy();
        instanceStep = CurrentStep;
        m_currentStepInstance = m_tutorialSteps[CurrentStep]();
        Add(m_currentStepInstance);
        // After a battle, the step waits for the menu.
        if (ServiceProvider.gameService.IsLoggedIn && Menu.Instance.IsAlive)
            m_currentStepInstance.StartStep();
    }
}
