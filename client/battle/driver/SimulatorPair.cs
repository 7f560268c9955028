using Simulation;
using Simulation.Messages;

namespace OrvClient.Battles;

/// <summary>
/// One battle, computed twice: at its newest step and some seconds behind. After a late input it goes on from there, so
/// that the input costs what it changes and not the whole battle.
/// </summary>
public sealed class SimulatorPair(Simulator simulator)
{
    /// <summary>How many steps the second one stays behind. Most late inputs are less late.</summary>
    private const int Distance = 70;

    /// <summary>The second one catches up by so many steps at a time, which takes a few milliseconds.</summary>
    private const int Stride = 100;

    private Simulator follower = simulator.Twin();

    public Simulator Newest { get; private set; } = simulator;

    /// <summary>Lets the second one catch up a little.</summary>
    /// <param name="inputs">By step.</param>
    /// <returns>Whether it is as near as it may come.</returns>
    public bool Follow(IReadOnlyDictionary<int, List<PlayerInput>> inputs)
    {
        var target = Newest.CurrentStep - Distance;
        for (var i = 0; i < Stride && follower.CurrentStep < target; i++)
            follower.Step(inputs.GetValueOrDefault(follower.CurrentStep + 1), generateState: false);
        return follower.CurrentStep >= target;
    }

    /// <summary>Goes back to some moment before a step, as late as possible.</summary>
    public void ReturnBefore(int step)
    {
        if (follower.CurrentStep >= step)
            follower.Reset();
        (Newest, follower) = (follower, Newest);
        follower.Reset();
    }
}
