using Engine;

namespace OrvClient.UI;

/// <summary>Shows sprites one after the other without end, in game time.</summary>
/// <param name="duration">Seconds for all of them.</param>
public sealed class ImageAnimation(ImageHSBA image, IReadOnlyList<Sprite> sprites, float duration) : Node
{
    private float currentTime;

    protected override void Update()
    {
        if (sprites.Count < 2 || duration <= 0)
            return;
        currentTime = (currentTime + Stage.Delta) % duration;
        image.Sprite = sprites[(int)(currentTime / duration * sprites.Count) % sprites.Count];
    }
}
