namespace OrvClient.UI;

/// <summary>A row of a long list. The same few rows show one item after the other, and may take another size for each.</summary>
public abstract class DynamicScrollObject<T> : PoolObject
{
    /// <summary>Of the item that it shows now.</summary>
    public int CurrentIndex { get; set; }

    /// <summary>The room that it takes in a list that scrolls up and down, or sideways.</summary>
    public virtual float CurrentHeight => Height;
    public virtual float CurrentWidth => Width;

    /// <summary>Shows an item. Rows override it and call the base.</summary>
    public virtual void UpdateScrollObject(T item, int index) => CurrentIndex = index;
}
