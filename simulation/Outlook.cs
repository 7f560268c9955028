using System.Collections.Immutable;
using Simulation.Maps;
using Simulation.States;

namespace Simulation;

/// <summary>All that decides whether a card may be played, and where, at one moment.</summary>
internal sealed record Outlook(bool finished, Board board, ImmutableArray<PlayerStepState> players);

/// <summary>The newest outlook on a battle, shared by all simulators that compute it.</summary>
internal sealed class Present(Outlook first)
{
    private volatile Outlook outlook = first;

    public Outlook Outlook
    {
        get => outlook;
        set => outlook = value;
    }
}
