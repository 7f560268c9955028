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

        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Frames(60);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
