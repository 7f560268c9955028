namespace Engine.Tests;

public sealed class RemindersTests
{
    [Fact]
    public void A_reminder_goes_when_the_window_comes_back()
    {
        var stage = new Stage();
        var reminders = new LocalReminders();
        reminders.Begin(stage, TimeProvider.System);
        reminders.Schedule(new(0, TimeSpan.Zero, "Ready", "A chest waits."));
        var shown = ((NoWindow)stage.Window).Notifications;

        stage.Pause(true);
        stage.Step(0);
        Assert.Single(shown);

        stage.Pause(false);
        Assert.Empty(shown);
    }
}
