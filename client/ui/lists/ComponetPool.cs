using Engine;

namespace OrvClient.UI;

/// <summary>Keeps nodes of several kinds and hands out one of the kind that is wanted.</summary>
public sealed class ComponetPool<T> where T : Node
{
    private readonly List<T> objectsPooled = [];
    private readonly List<T> activeObjectsPooled = [];

    /// <summary>Of those that are free.</summary>
    public int Count => objectsPooled.Count;

    /// <summary>One of exactly this type.</summary>
    /// <param name="template">Makes one when none is free.</param>
    public T Get(Type type, Func<T> template, Node container) =>
        HandOut(objectsPooled.Find(pooled => pooled.GetType() == type) ?? template(), container);

    /// <summary>One of this type or of those that derive from it.</summary>
    public TWanted Get<TWanted>(Func<TWanted> template, Node container) where TWanted : T =>
        HandOut(objectsPooled.OfType<TWanted>().FirstOrDefault() ?? template(), container);

    public void Release(T obj)
    {
        if (obj == null)
            throw new ArgumentNullException(nameof(obj), "obj cannot be null");
        activeObjectsPooled.Remove(obj);
        objectsPooled.Add(obj);
        obj.Active = false;
    }

    public void ReleaseAll()
    {
        for (var i = activeObjectsPooled.Count - 1; i >= 0; i--)
            Release(activeObjectsPooled[i]);
    }

    /// <summary>Destroys the free ones and forgets the others.</summary>
    public void Clear()
    {
        foreach (var pooled in objectsPooled)
            pooled.Destroy();
        objectsPooled.Clear();
        activeObjectsPooled.Clear();
    }

    private TWanted HandOut<TWanted>(TWanted obj, Node container) where TWanted : T
    {
        objectsPooled.Remove(obj);
        // It stands behind those that were asked for earlier.
        container.Add(obj);
        obj.Active = true;
        activeObjectsPooled.Add(obj);
        return obj;
    }
}
