/*
 * Checks that the inputs in a ReconnectionMessage are regrouped from one list per player into one
 * list per step, without touching the message.
 */
using Simulation.Messages;

namespace Data.Tests;

public class ReconnectionMessageTests
{
    [Fact]
    public void Gathers_the_inputs_of_both_players_by_step()
    {
        var first = Guid.NewGuid();
        var second = Guid.NewGuid();
        var message = new ReconnectionMessage
        {
            PlayerInputLists =
            {
                new PlayerInputList { PlayerId = first, StepInputs = { Play(30, 1), Play(30, 2), Play(50, 3) } },
                new PlayerInputList { PlayerId = second, StepInputs = { Play(30, 4), new StepInputs { Step = 40 } } },
            },
        };
        var unchanged = message.Clone();

        var steps = message.GetStepInputs();

        // Step 40 has no Input and so gets no key; step 30 lists the first player's inputs before
        // the second's.
        Assert.Equal([30, 50], steps.Keys);
        Assert.Equal([(1, first), (2, first), (4, second)], steps[30].Select(input => (input.Value, input.PlayerId.Guid)));
        // Writing to a result must not reach the message, so the ids have to be separate objects.
        steps[30][0].PlayerId.Guid = second;
        Assert.Equal(unchanged, message);

        static StepInputs Play(int step, int card) => new() { Step = step, Input = new PlayerInput { Value = card } };
    }
}
