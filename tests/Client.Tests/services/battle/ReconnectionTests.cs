using OrvClient.Services.Battle;
using Simulation.Messages;
using static Simulation.Messages.PlayerInput.Types;

namespace Client.Tests.Services.Battle;

public class ReconnectionTests
{
    private static readonly Guid me = Guid.NewGuid();
    private static readonly Guid opponent = Guid.NewGuid();

    [Fact]
    public void No_card_is_lost_with_the_link()
    {
        var history = new ReconnectionMessage
        {
            PlayerInputLists =
            {
                new PlayerInputList { PlayerId = me, StepInputs = { new StepInputs { Step = 20, Input = Card(4) } } },
                new PlayerInputList { PlayerId = opponent, StepInputs = { new StepInputs { Step = 30, Input = Card(9) } } },
            },
        };

        // Step 40 arrived between the history and the frame that takes it over.
        var arrived = new Dictionary<int, List<PlayerInput>> { [20] = [Card(4, me)], [40] = [Card(5, me)] };
        var steps = Reconnection.Merge(history, arrived);
        PlayerInput[] sent = [Card(4, me), Card(5, me), Card(6, me), new PlayerInput { Type = PlayerInputTypes.Chat, PlayerId = me }, Card(7, me), Card(7, me)];

        Assert.Equal([20, 30, 40], steps.Keys.Order());
        Assert.Single(steps[20]);
        Assert.Equal([6, 7], Reconnection.Unheard(sent, steps, me).Select(input => input.InputId));
        Assert.Equal(6, Reconnection.NextInputId(steps, me));
        Assert.Equal(0, Reconnection.NextInputId(new Dictionary<int, List<PlayerInput>>(), me));
    }

    private static PlayerInput Card(int id, Guid player = default) => new() { InputId = id, PlayerId = player };
}
