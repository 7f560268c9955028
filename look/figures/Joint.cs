using System.Numerics;
using SkiaSharp;

namespace Look;

/// <summary>An ellipsoid in a joint's own space.</summary>
public readonly record struct Ball(float X, float Y, float Z, float Width, float Height, float Depth)
{
    public Ball(float x, float y, float z, float radius) : this(x, y, z, radius, radius, radius) { }

    public Vector3 Centre => new(X, Y, Z);
}

/// <summary>
/// A place on a figure with its own directions: X to the figure's left, Y up, Z forward.
/// Whatever is sculpted on it is seen from the figure's facing, so one description serves them all.
/// </summary>
public readonly struct Joint
{
    // The viewer looks down at the board: high enough to see the ground, low enough to see faces.
    private const float ViewPitch = 30;

    private readonly Sculpture sculpture;
    private readonly Matrix4x4 toView;

    private Joint(Sculpture sculpture, Matrix4x4 toView)
    {
        this.sculpture = sculpture;
        this.toView = toView;
    }

    /// <summary>0 looks at the viewer, 90 to the right, 180 away.</summary>
    public static Joint Root(Sculpture sculpture, float facing) =>
        new(sculpture, Matrix4x4.CreateRotationY(Radians(facing)) * Matrix4x4.CreateRotationX(Radians(ViewPitch)));

    public Joint Move(float x, float y, float z) => With(Matrix4x4.CreateTranslation(x, y, z));

    /// <summary>Leans forward.</summary>
    public Joint Nod(float degrees) => With(Matrix4x4.CreateRotationX(Radians(degrees)));

    /// <summary>Turns to its left.</summary>
    public Joint Turn(float degrees) => With(Matrix4x4.CreateRotationY(Radians(degrees)));

    /// <summary>Leans to its right.</summary>
    public Joint Tilt(float degrees) => With(Matrix4x4.CreateRotationZ(Radians(degrees)));

    /// <summary>Painted as if it were nearer to the viewer, without moving.</summary>
    public Joint Nearer(float distance) => new(sculpture, toView * Matrix4x4.CreateTranslation(0, 0, distance));

    public Joint Scale(float wide, float high) => With(Matrix4x4.CreateScale(wide, high, wide));

    public Joint Scale(float size) => With(Matrix4x4.CreateScale(size));

    /// <summary>A rounded body stretched tightly around balls.</summary>
    public void Solid(Tone tone, params ReadOnlySpan<Ball> balls) => sculpture.AddSolid(toView, tone, balls);

    public void Ball(Tone tone, float x, float y, float z, float radius) =>
        Solid(tone, new Ball(x, y, z, radius));

    /// <summary>A thin flat piece with rounded corners: blade, cape, wing, leaf.</summary>
    public void Plate(Tone tone, float roundness, params ReadOnlySpan<Vector3> points) =>
        sculpture.AddPlate(toView, tone, roundness, points);

    /// <summary>A bent stick of even thickness: bow, handle, feeler.</summary>
    public void Rod(Tone tone, float radius, params ReadOnlySpan<Vector3> points) => sculpture.AddRod(toView, tone, radius, points);

    /// <summary>A flat oval on the surface of the solid sculpted last. Seen only from its front.</summary>
    public void Spot(SKColor color, float width, float height) => sculpture.AddSpot(toView, color, width, height);

    /// <summary>A place on the surface of a ball around this joint, looking outwards.</summary>
    public Joint On(float radius, float left, float up) => Turn(left).Nod(-up).Move(0, 0, radius);

    /// <summary>A thin line without a border: string, whisker, seam.</summary>
    public void Thread(SKColor color, float width, Vector3 from, Vector3 to) =>
        sculpture.AddThread(toView, color, width, from, to);

    /// <summary>A flat shape of light or air without a border.</summary>
    public void Patch(SKColor color, params ReadOnlySpan<Vector3> points) => sculpture.AddPatch(toView, color, points);

    private Joint With(Matrix4x4 step) => new(sculpture, step * toView);

    private static float Radians(float degrees) => degrees * MathF.PI / 180;
}
