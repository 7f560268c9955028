using Simulation.Messages;

namespace Simulation.Tutorial;

public sealed partial class BattleTutorial
{
    /// <summary>The opponent's card plays, each at the index of its step; a step holds one play at most.</summary>
    public BattleMessage?[] GetStepMessages(Guid opponentId, int totalSteps)
    {
        var messages = new BattleMessage?[totalSteps];
        var step = 0;
        var inputId = 0;
        foreach (var input in FixedInputs)
            Play(input);

        // Inputs that repeat without taking any time would never reach the end of the battle.
        if (RepeatInputs.Sum(input => input.StepDelta) <= 0)
            return messages;

        while (step < totalSteps)
        {
            foreach (var input in RepeatInputs)
                Play(input);
        }

        return messages;

        void Play(BattleInput input)
        {
            step += input.StepDelta;
            var playerInput = new PlayerInput
            {
                Type = PlayerInput.Types.PlayerInputTypes.PlayCard,
                PlayerId = opponentId,
                Value = input.CardType,
                Position = new Position { X = input.X, Y = input.Y },
                InputId = inputId++,
            };

            if (step >= 0 && step < totalSteps)
            {
                messages[step] = new BattleMessage
                {
                    Type = BattleMessage.Types.BattleMessageTypes.PlayerInput,
                    Step = step,
                    PlayerInputs = { playerInput },
                };
            }
        }
    }
}
