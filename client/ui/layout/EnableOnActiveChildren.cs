using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>After each refresh of the store, shows a node only if one of the watched ones is active.</summary>
public sealed class EnableOnActiveChildren
{
    /// <param name="toCheck">Is read anew each time, so it may change.</param>
    public EnableOnActiveChildren(Node node, IEnumerable<Node> toCheck) =>
        node.Listen(MessageTypes.RefreshStoreEnd, () => node.Active = toCheck.Any(static watched => watched.Active));
}
