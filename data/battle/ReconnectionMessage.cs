namespace Simulation.Messages;

public sealed partial class ReconnectionMessage
{
    /// <summary>Copies of all inputs by step, those of the first player first.</summary>
    public Dictionary<int, List<PlayerInput>> GetStepInputs()
    {
        var steps = new Dictionary<int, List<PlayerInput>>();
        foreach (var player in PlayerInputLists)
        {
            foreach (var stepInput in player.StepInputs)
            {
                // A peer may leave the input out; there is nothing to play then.
                if (stepInput.Input is null)
                    continue;

                if (!steps.TryGetValue(stepInput.Step, out var inputs))
                    steps.Add(stepInput.Step, inputs = []);

                var input = stepInput.Input.Clone();
                input.PlayerId = player.PlayerId?.Clone();
                inputs.Add(input);
            }
        }

        return steps;
    }
}
