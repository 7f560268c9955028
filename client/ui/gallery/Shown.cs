using Engine;

namespace OrvClient.UI;

/// <summary>A screen that has its own way to appear: a message on the bus, or a call.</summary>
public sealed class Shown<T>(T screen, Action<T> show) : Node where T : Node
{
    protected override void Started()
    {
        Add(screen);
        show(screen);
    }
}
