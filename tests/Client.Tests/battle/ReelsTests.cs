using System.Runtime.CompilerServices;
using Look;
using OrvClient.Battles;
using OrvClient.UI;

namespace Client.Tests.Battles;

public sealed class ReelsTests : IDisposable
{
    private readonly float scale = Sprite.Scale;

    public void Dispose() => Sprite.Scale = scale;

    /// <summary>All films of one size take up to a hundred megabytes.</summary>
    [Fact]
    public void Films_go_with_the_window_size_they_were_baked_for()
    {
        var small = BakeAt(0.25f);
        Assert.True(IsKept(small));

        BakeAt(0.5f);
        Assert.False(IsKept(small));
    }

    // A frame of its own, so that nothing on the stack holds the pictures.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference BakeAt(float scale)
    {
        Sprite.Scale = scale;
        return new(Reels.Of(Films.Landing));
    }

    private static bool IsKept(WeakReference pictures)
    {
        GC.Collect();
        return pictures.IsAlive;
    }
}
