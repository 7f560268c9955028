namespace Play.Tests;

/// <summary>
/// Answers come late, and days, seasons and offers end meanwhile. `bench -- presses` plays on with other seeds, and from the one that
/// a fault names.
/// </summary>
public sealed class PressTests
{
    private const int Ends = 4;

    [Fact]
    public void A_press_takes_what_its_button_names_and_leaves_the_screens_true()
    {
        using var run = new PressRun(seed: 6);
        for (var end = 0; end < Ends; end++)
            run.Play();
    }
}
