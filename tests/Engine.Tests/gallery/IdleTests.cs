namespace Engine.Tests;

public class IdleTests
{
    [Theory]
    [InlineData("Buttons")]
    [InlineData("Text fields")]
    [InlineData("Scroll views")]
    [InlineData("Flows")]
    public void A_screen_where_nothing_happens_makes_no_garbage(string name)
    {
        using var host = new TestHost(EnginePages.All.Single(page => page.Name == name).Build());
        host.Frames(60);

        // The runtime charges a thread for memory of its own now and then, but never three times running.
        Assert.Equal(0, Enumerable.Range(0, 3).Min(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            host.Frames(60);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }));
    }
}
