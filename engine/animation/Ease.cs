namespace Engine;

/// <summary>Ways from 0 to 1. Some leave that range in between, and their values aren't limited.</summary>
public static class Ease
{
    /// <summary>When <see cref="Bounce"/> first meets the end.</summary>
    public const float Landing = 1 / 2.75f;

    public static float Linear(float t) => t;
    public static float In(float t) => t * t;
    public static float Out(float t) => t * (2 - t);
    public static float InOut(float t) => t * t * (3 - 2 * t);

    /// <summary>Goes a tenth too far and comes back: windows and buttons open with it.</summary>
    public static float Overshoot(float t) => 1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2);

    /// <summary>Swings a few times about the end.</summary>
    public static float Elastic(float t) => t <= 0 ? 0 : 1 - MathF.Pow(2, -10 * t) * MathF.Cos(t * 7 * MathF.PI);

    /// <summary>Falls on the end and hops.</summary>
    public static float Bounce(float t)
    {
        const float weight = 7.5625f;
        return t switch
        {
            < Landing => weight * t * t,
            < 2 / 2.75f => weight * (t -= 1.5f / 2.75f) * t + 0.75f,
            < 2.5f / 2.75f => weight * (t -= 2.25f / 2.75f) * t + 0.9375f,
            _ => weight * (t -= 2.625f / 2.75f) * t + 0.984375f,
        };
    }
}
