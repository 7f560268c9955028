using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>A film that is baked once, and takes so long that no frame may wait for it.</summary>
public sealed class Footage(Film film)
{
    private readonly Lazy<IReadOnlyList<Texture>> frames = new(() => film.Bake(Sprite.Scale));

    public float Seconds => film.Seconds;

    public bool IsBaked => frames.IsValueCreated;

    public IReadOnlyList<Texture> Frames => frames.Value;

    public void BakeAside()
    {
        if (!IsBaked)
            Task.Run(() => frames.Value);
    }
}
