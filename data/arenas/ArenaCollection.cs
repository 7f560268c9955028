using Simulation.Files;
using Simulation.Messages;

namespace Simulation.Arenas;

public sealed partial class ArenaCollection : IDataCollection<ArenaData>, IChecked
{
    /// <summary>There is an arena, and the levels run from 0 without gaps or repeats.</summary>
    public bool IsValid =>
        Data.Count > 0
        && Data.Values.Select(arena => arena.Level).Order().SequenceEqual(Enumerable.Range(0, Data.Count));
}
