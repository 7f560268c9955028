using Engine;

namespace OrvClient.UI;

/// <summary>Keeps nodes of several kinds and hands out one of the kind that is wanted.</summary>
public sealed class ComponetPool<T> where T : Node
{
    private readonly List<T> objectsPooled = [];
    private readonly List<T> activeObjectsPooled = [];

    /// <summary>Of those that are free.</summary>
    public int Count => objectsPooled.Count;

    /// <param name="template">Makes one when none is free.</param>
    public TWanted Get<TWanted>(Func<TWanted> template, Node container) where TWanted : T
    {
        var found = objectsPooled.OfType<TWanted>().FirstOrDefault();
        if (found == null)
        {
            found = template();
            container.Add(found);
        }
        else
        {
            objectsPooled.Remove(found);
            // It stands behind those that were asked for earlier.
            container.Add(found);
            found.Active = true;
        }

        activeObjectsPooled.Add(found);
        return found;
    }

    public void Release(T obj)
    {
        ArgumentNullException.ThrowIfNull(obj);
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
}
