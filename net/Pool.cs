using System.Collections.Concurrent;

namespace Networking;

/// <summary>Objects waiting to be used again, for any number of threads.</summary>
/// <param name="constructor">Makes one when none waits. Without it, the type's constructor without parameters does.</param>
public sealed class Pool<T>(Pool<T>.PoolConstructor? constructor = null) where T : IPoolable
{
    private readonly ConcurrentStack<T> stack = new();
    private readonly PoolConstructor constructor = constructor ?? Activator.CreateInstance<T>;

    public delegate T PoolConstructor();

    public T Pop() => stack.TryPop(out var item) ? item : constructor();

    public void Push(T item)
    {
        item.Reset();
        stack.Push(item);
    }
}
