namespace Look;

public enum Motion { Idle, Walk, Charge, Attack, Spawn, Death }

/// <summary>
/// A moment of a motion: phase runs from 0 to 1, facing from 0 (to the viewer) to 180 degrees (away) in steps of 45.
/// All joints of all figures follow from these few numbers.
/// </summary>
public readonly record struct Pose(Motion Motion, float Phase, float Facing)
{
    // A quick wind-up, then the blow after three eighths, when most hits land, and a slow return.
    private static readonly float[] blow = [-0.5f, -0.95f, -1.05f, 1, 0.95f, 0.6f, 0.3f, 0.1f];

    // Landing: flat, tall, and at rest. The first frame stands still, because it is also the ghost of a card on its way.
    private static readonly float[] landing = [0, -0.24f, 0.14f, 0.05f, -0.04f, 0];

    /// <summary>How many pictures a motion has.</summary>
    public static int Frames(Motion motion) => motion switch
    {
        Motion.Walk or Motion.Attack => 8,
        Motion.Idle => 4,
        _ => 6,
    };

    private bool Runs => Motion is Motion.Walk or Motion.Charge;

    /// <summary>−1 to 1: which leg is in front.</summary>
    public float Stride => Runs ? Wave(0) : 0;

    /// <summary>−1 to 1, a quarter ahead of the stride: which leg is in the air.</summary>
    public float Lift => Runs ? Wave(0.25f) : 0;

    /// <summary>0 to 1: how high a step carries the body. Both legs do it.</summary>
    public float Hop => Runs ? MathF.Abs(Wave(0.25f)) : 0;

    /// <summary>−1 drawn back, 1 struck, 0 at rest. Who charges holds the weapon before him.</summary>
    public float Strike => Motion switch
    {
        Motion.Attack => At(blow),
        Motion.Charge => 0.65f,
        _ => 0,
    };

    /// <summary>True while the air still moves behind a blade.</summary>
    public bool Cuts => Motion == Motion.Attack && Strike > 0.8f;

    /// <summary>0 to 1: arms thrown up on arrival, and at the end.</summary>
    public float Cheer => Motion switch
    {
        Motion.Spawn => Math.Clamp(1.5f - Math.Abs(Phase * 6 - 2.5f) * 0.6f, 0, 1),
        Motion.Death => 0.9f,
        _ => 0,
    };

    /// <summary>0 to 1: how far the figure has toppled.</summary>
    public float Fall => Motion == Motion.Death ? Phase * 6 / 5 : 0;

    /// <summary>How much taller than usual; the figure gets narrower in return.</summary>
    public float Stretch => Motion switch
    {
        Motion.Idle => Wave(0) * 0.025f,
        Motion.Walk or Motion.Charge => Hop * 0.13f - 0.07f,
        Motion.Attack => Strike * -0.06f,
        Motion.Spawn => At(landing),
        _ => 0,
    };

    /// <summary>Degrees by which a hurrying figure leans forward.</summary>
    public float Lean => Motion switch { Motion.Walk => 5, Motion.Charge => 14, _ => 0 };

    /// <summary>Seen from the side, the right hand would hide the face: at rest it waits behind the head or well before it.</summary>
    public float ClearOfFace => (1 - Math.Min(1, Math.Abs(Strike))) * Facing switch { 45 => -11, 90 => 11, _ => 0 };

    /// <summary>Degrees by which a figure seen from the side looks at the viewer. We like to see its eyes.</summary>
    public float Glance => Facing switch { 45 => 6, 90 => 24, 135 => 16, _ => 0 };

    /// <summary>A calm swing for all that hangs or floats.</summary>
    public float Sway => Runs ? Wave(0.1f) * 1.6f : Wave(0);

    public float Wave(float offset) => MathF.Sin((Phase + offset) * MathF.Tau);

    private float At(float[] curve) => curve[(int)(Phase * curve.Length + 0.5f) % curve.Length];
}
