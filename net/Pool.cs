using System.Collections.Concurrent;

namespace Networking;

/// <summary>Objects waiting to be used again, for any number of threads.</summary>
public sealed class Pool<T> where T : IPoolable, new()
{
    private readonly ConcurrentStack<T> stack = new();

    public T Pop() => stack.TryPop(out var item) ? item : new T();

    public void Push(T item)
    {
        item.Reset();
        stack.Push(item);
    }
}
