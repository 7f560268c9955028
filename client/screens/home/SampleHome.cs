using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>The section as it is after a login, with all windows of all rooms.</summary>
internal sealed class SampleHome : Node
{
    public SampleHome()
    {
        Add(new CanvasBattle(), new CanvasTopMenu());
        foreach (var window in Rooms.All.SelectMany(static room => room.Windows))
            Add(window());
    }

    public bool HasMenu { get; init; }

    /// <summary>The player comes from a battle.</summary>
    public Homecoming? Won { get; init; }

    protected override void Started()
    {
        Singleton.Instance.Homecoming = Won;
        MessageManager.SendMessage(MessageTypes.LoginSucceeded, now: true);
        MessageManager.SendMessage(MessageTypes.UpdateData, now: true);
        if (HasMenu)
            Find<PanelExtraContent>()!.ShowPopUp();
    }
}
