namespace OrvClient.UI;

/// <summary>A row of a long list. The same few rows show one item after the other; all are equally high.</summary>
public abstract class DynamicScrollObject<T> : PoolObject
{
    /// <summary>Of the item that it shows now.</summary>
    public int CurrentIndex { get; set; }

    /// <summary>Shows an item. Rows override it and call the base.</summary>
    public virtual void UpdateScrollObject(T item, int index) => CurrentIndex = index;
}
