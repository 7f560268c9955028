using System.Globalization;
using Engine;

namespace OrvClient.UI;

/// <summary>Hands out nodes of one kind, those first that have waited longest.</summary>
public sealed class Pooling<T> where T : Node, IPooling
{
    private readonly Func<T> template;
    private readonly Node parent;
    private readonly Queue<T> free = [];
    private int count;

    /// <summary>Makes another when none is free. Otherwise, Get finds nothing.</summary>
    public bool createMoreIfNeeded = true;

    /// <param name="amount">How many are made at once.</param>
    public Pooling(int amount, Func<T> template, Node parent, bool startState = false)
    {
        (this.template, this.parent) = (template, parent);
        for (var i = 0; i < amount; i++)
        {
            var made = Create();
            if (startState)
                made.OnGet();
            else
                made.OnRelease();
            free.Enqueue(made);
        }
    }

    public T? Get()
    {
        // Nodes that were destroyed with their screen are passed over.
        while (free.TryDequeue(out var waiting))
        {
            if (!waiting.IsAlive)
                continue;
            waiting.OnGet();
            return waiting;
        }

        if (!createMoreIfNeeded)
            return null;
        var made = Create();
        made.OnGet();
        return made;
    }

    public void Release(T? obj)
    {
        if (obj is not { IsAlive: true })
            return;
        obj.OnRelease();
        free.Enqueue(obj);
    }

    private T Create()
    {
        var made = template();
        parent.Add(made);
        made.Init();
        made.Name = (count++).ToString(CultureInfo.InvariantCulture);
        return made;
    }
}
