using Engine;

namespace OrvClient.UI;

/// <summary>Light behind whatever is celebrated, which turns without end.</summary>
public sealed class TurningRays : ImageHSBA
{
    private readonly float speed;

    /// <param name="speed">Degrees a second.</param>
    public TurningRays(Sprite? sprite = null, float speed = 8) : base(sprite)
    {
        this.speed = speed;
        Name = "Rays";
    }

    protected override void Update() => Rotation = (float)(Stage.RealTime * speed % 360);
}
