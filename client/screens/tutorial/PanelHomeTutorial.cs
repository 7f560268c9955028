using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;

namespace OrvClient.Tutorial;

/// <summary>The board on home that shows the tutorial's progress while it runs.</summary>
public sealed class PanelHomeTutorial : Node
{
    public PanelHomeTutorial()
    {
        StartsHidden = true;
        this.Place(40, 648, 640, 104);
        Add(Kit.Planks(52), new TutorialProgressController());
    }

    public void Initialize() => Active = Singleton.Instance.IsTutorialRunning;

    protected override void Created() => this.Listen(MessageTypes.LoginSucceeded, Initialize);
}
