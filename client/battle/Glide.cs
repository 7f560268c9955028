using System.Numerics;

namespace OrvClient.Battles;

/// <summary>The way from one drawn step to the next: it takes exactly as long as a step, and ends at its target.</summary>
public struct Glide(Vector3 place)
{
    public const float StepSeconds = 0.1f;

    private Vector3 target = place;
    private float left;

    public Vector3 Place { get; private set; } = place;

    /// <summary>Units of the world in a second.</summary>
    public Vector3 Movement { get; private set; }

    public void To(Vector3 next)
    {
        target = next;
        Movement = (next - Place) / StepSeconds;
        left = StepSeconds;
    }

    public void Jump(Vector3 next) => this = new(next);

    public void Stop() => left = 0;

    /// <returns>Whether it has moved.</returns>
    public bool Advance(float seconds)
    {
        if (left <= 0)
            return false;
        left -= seconds;
        Place = left <= 0 ? target : Place + Movement * seconds;
        return true;
    }
}
