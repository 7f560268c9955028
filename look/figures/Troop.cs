namespace Look;

/// <summary>One kind of figure: how it is sculpted, how wide its shadow is, where its health bar floats and how high it flies.</summary>
public sealed record Troop(string Name, Action<Joint, Pose> Sculpt, float Shadow, float Height = 66, float Altitude = 0)
{
    /// <summary>Walls look the same at all times: one frame is enough.</summary>
    public bool Still { get; init; }
}
