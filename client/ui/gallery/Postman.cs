using Engine;
using OrvClient.MessageSystem;

namespace OrvClient.UI;

/// <summary>Delivers what screens send each other, as the whole game does before each frame.</summary>
internal sealed class Postman : Node
{
    protected override void Update() => MessageManager.DeliverQueued();
}
