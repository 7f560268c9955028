namespace Engine;

/// <summary>Movement that follows its target without overshooting, whatever the frame rate.</summary>
public static class Smooth
{
    /// <summary>The next value of a critically damped spring that needs about the given time; speed is kept between calls.</summary>
    public static float Damp(float current, float target, ref float speed, float time, float seconds)
    {
        var stiffness = 2 / Math.Max(time, 0.0001f);
        var decay = MathF.Exp(-stiffness * seconds);
        var distance = current - target;
        var drift = (speed + stiffness * distance) * seconds;
        speed = (speed - stiffness * drift) * decay;
        var next = target + (distance + drift) * decay;
        if (distance * (next - target) >= 0)
            return next;

        // It came in so fast that it would pass the target.
        speed = 0;
        return target;
    }
}
