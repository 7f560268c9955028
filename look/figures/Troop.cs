namespace Look;

/// <summary>One kind of figure: how it is sculpted, how wide its shadow is, where its health bar floats and how high it flies.</summary>
public sealed record Troop(string Name, Action<Joint, Pose> Sculpt, float Shadow, float Height = 66, float Altitude = 0)
{
    /// <summary>Walls look the same at all times: one frame is enough.</summary>
    public bool Still { get; init; }

    /// <summary>Somebody who stands on top, at an altitude of his own, and turns and fights while this one stays still.</summary>
    public Troop? Crew { get; init; }

    /// <summary>Buildings don't walk.</summary>
    public bool Stays { get; init; }

    /// <summary>Has a run of its own for storming ahead.</summary>
    public bool Charges { get; init; }

    public IEnumerable<Motion> Motions => Still ? [Motion.Idle] : Enum.GetValues<Motion>().Where(Moves);

    /// <summary>Sculpts the figure in a pose. Whoever dies jumps up once more and topples over.</summary>
    public Sculpture Stand(Pose pose, float zoom = 1)
    {
        var sculpture = new Sculpture(zoom);
        var ground = Joint.Root(sculpture, pose.Facing);
        if (pose.Fall > 0 && !Stays)
            ground = ground.Move(pose.Fall * -12, MathF.Sin(pose.Fall * MathF.PI) * 16 + pose.Fall * 7, 0).Tilt(pose.Fall * pose.Fall * -92);
        else if (pose.Fall > 0)
            ground = ground.Tilt(MathF.Sin(pose.Fall * 20) * 4).Scale(1 + pose.Fall * 0.12f, 1 - pose.Fall * 0.6f);
        Sculpt(ground, pose);
        return sculpture;
    }

    private bool Moves(Motion motion) => motion switch
    {
        Motion.Walk => !Stays,
        Motion.Charge => Charges,
        _ => true,
    };
}
