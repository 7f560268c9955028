namespace Simulation.Messages;

public sealed partial class ChestContents
{
    /// <summary>Cards that the player didn't have before. Never sent: the client compares them with its old state.</summary>
    public HashSet<int> Discovered { get; } = [];

    public void Discover(ProfileData before) =>
        Discovered.UnionWith(Cards.Select(static card => card.Type).Where(type => !before.Cards.ContainsKey(type)));
}
