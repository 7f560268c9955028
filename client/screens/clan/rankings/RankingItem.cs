using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>A row of a ranking: its place, and whatever it ranks.</summary>
internal abstract class RankingItem<T> : DynamicScrollObject<T> where T : IRank
{
    public const float RowHeight = 100;

    protected readonly RankPlace place;

    protected RankingItem(bool showsChange)
    {
        place = new(showsChange);
        this.High(RowHeight);
    }

    public override void UpdateScrollObject(T item, int index)
    {
        base.UpdateScrollObject(item, index);
        Init(item, index + 1);
    }

    public virtual void Init(T rank, int position) => place.Show(rank, position);
}
