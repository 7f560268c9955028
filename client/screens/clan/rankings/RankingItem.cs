using Look;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>A row of a ranking: its place, and the ground that tells the first three and the player's own.</summary>
internal abstract class RankingItem<T> : DynamicScrollObject<T> where T : IRank
{
    private static readonly Tone gold = new(0xFFFBE0, 0xFFEDB0, 0xF0C868, 0xB98A30);
    private static readonly Tone silver = new(0xFFFFFF, 0xE8EEF8, 0xBECBE2, 0x74839F);
    private static readonly Tone bronze = new(0xFFF4E6, 0xFFDFC2, 0xEDB384, 0xA8683A);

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

    protected static Sprite GroundOf(int position, bool isOwn) => Sprites.Row(isOwn ? Bubbles.Own : position switch
    {
        1 => gold,
        2 => silver,
        3 => bronze,
        _ => null,
    });
}
