namespace OrvClient.UI;

/// <summary>Light behind whatever is celebrated, which turns without end.</summary>
public sealed class TurningRays : ImageHSBA
{
    /// <param name="speed">Degrees a second.</param>
    public TurningRays(Sprite? sprite = null, float speed = 8) : base(sprite)
    {
        Name = "Rays";
        Add(new RotateOverTime(this, speed));
    }
}
