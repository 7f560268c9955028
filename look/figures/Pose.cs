namespace Look;

public enum Motion { Idle, Walk, Attack, Spawn }

/// <summary>
/// A moment of a motion: phase runs from 0 to 1, facing from 0 (to the viewer) to 180 degrees (away) in steps of 45.
/// All joints of all figures follow from these few numbers.
/// </summary>
public readonly record struct Pose(Motion Motion, float Phase, float Facing)
{
    public const int Frames = 6;

    // Wind-up, held for a moment, then a fast blow and a slow return.
    private static readonly float[] blow = [0, -0.7f, -1, 1, 0.75f, 0.3f];

    // landing: flat, tall, and at rest. The first frame stands still, because it is also the ghost of a card on its way.
    private static readonly float[] landing = [0, -0.24f, 0.14f, 0.05f, -0.04f, 0];

    /// <summary>−1 to 1: which leg is in front.</summary>
    public float Stride => Motion == Motion.Walk ? Wave(0) : 0;

    /// <summary>−1 to 1, a quarter ahead of the stride: which leg is in the air.</summary>
    public float Lift => Motion == Motion.Walk ? Wave(0.25f) : 0;

    /// <summary>−1 drawn back, 1 struck, 0 at rest.</summary>
    public float Strike => Motion == Motion.Attack ? At(blow) : 0;

    /// <summary>0 to 1: arms thrown up on arrival.</summary>
    public float Cheer => Motion == Motion.Spawn ? Math.Clamp(1.5f - Math.Abs(Phase * 6 - 2.5f) * 0.6f, 0, 1) : 0;

    /// <summary>How much taller than usual; the width answers.</summary>
    public float Stretch => Motion switch
    {
        Motion.Idle => Wave(0) * 0.018f,
        Motion.Walk => MathF.Abs(Wave(0.25f)) * 0.05f - 0.02f,
        Motion.Attack => Strike * -0.05f,
        _ => At(landing),
    };

    /// <summary>Seen from the side, the right hand would hide the face: at rest it waits behind the head or well before it.</summary>
    public float ClearOfFace => (1 - Math.Abs(Strike)) * Facing switch { 45 => -11, 90 => 11, _ => 0 };

    /// <summary>Degrees by which a figure seen from the side looks at the viewer. We like to see its eyes.</summary>
    public float Glance => Facing switch { 45 => 6, 90 => 24, 135 => 16, _ => 0 };

    /// <summary>A calm swing for all that hangs or floats.</summary>
    public float Sway => Wave(Motion == Motion.Walk ? 0.1f : 0);

    public float Wave(float offset) => MathF.Sin((Phase + offset) * MathF.Tau);

    private float At(float[] curve) => curve[(int)(Phase * curve.Length + 0.5f) % curve.Length];
}
