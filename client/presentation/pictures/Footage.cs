using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>A film that is baked once, and takes so long that no frame may wait for it.</summary>
/// <param name="zoom">How much larger it is shown than it was drawn.</param>
public sealed class Footage(Film film, float zoom = 1)
{
    private const float MostZoom = 1.6f;

    private readonly Lazy<IReadOnlyList<Texture>> frames = new(() => film.Bake(Sprite.Scale * zoom));

    public float Seconds => film.Seconds;

    public bool IsBaked => frames.IsValueCreated;

    public IReadOnlyList<Texture> Frames => frames.Value;

    /// <summary>The same film for a place of another width, where it would be blurred if that is far larger.</summary>
    public Footage For(float width) => width > film.Size * MostZoom ? new(film, width / film.Size) : this;

    public void BakeAside()
    {
        if (!IsBaked)
            Task.Run(() => frames.Value);
    }
}
