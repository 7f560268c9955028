/*
 * Turns two lists of step gaps into a tutorial script and checks at which steps, and with which
 * input ids, the opponent plays.
 */
using Simulation.Messages;
using Simulation.Tutorial;

namespace Data.Tests;

public class BattleTutorialTests
{
    // Input ids at the steps where the opponent plays.
    [Theory]
    [InlineData("30 0 20", "", "30:1 50:2")]
    [InlineData("10 0 40", "40 60", "10:1 50:2 90:3 150:4 190:5 250:6 290:7")]
    [InlineData("", "100", "100:0 200:1")]
    [InlineData("20", "10 -10", "20:0")]
    [InlineData("20 400", "50", "20:0")]
    public void Plays_the_fixed_inputs_once_and_then_repeats(string once, string repeated, string expected)
    {
        var script = new BattleTutorial { FixedInputs = { Inputs(once) }, RepeatInputs = { Inputs(repeated) } };
        var opponent = Guid.NewGuid();

        // Ids count the inputs through both lists. With gaps 10, 0 and 40 the first two fall on
        // step 10, and only the later one, id 1, plays. Step 300 itself is already outside.
        // Repeated gaps that add up to 0 play nothing.
        var messages = script.GetStepMessages(opponent, totalSteps: 300);

        var plays = messages.OfType<BattleMessage>().Select(message => (message.Step, Input: message.PlayerInputs.Single()));
        Assert.Equal(expected, string.Join(' ', plays.Select(play => $"{play.Step}:{play.Input.InputId}")));
        Assert.All(plays, play => Assert.Equal(opponent, play.Input.PlayerId.Guid));
    }

    /// <summary>
    /// Empty entries are dropped, as int.Parse would throw on them.
    /// </summary>
    private static IEnumerable<BattleInput> Inputs(string deltas) =>
        deltas.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(delta => new BattleInput { StepDelta = int.Parse(delta) });
}
