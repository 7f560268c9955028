namespace Look;

/// <summary>Where a hand is, seen from the middle of the chest, and how the thing it holds leans: forward, and outward.</summary>
public readonly record struct Hold(float Out, float Up, float Forward, float Nod = 0, float Lean = 0)
{
    public static Hold Between(Hold from, Hold to, float amount) => new(
        float.Lerp(from.Out, to.Out, amount),
        float.Lerp(from.Up, to.Up, amount),
        float.Lerp(from.Forward, to.Forward, amount),
        float.Lerp(from.Nod, to.Nod, amount),
        float.Lerp(from.Lean, to.Lean, amount));
}

/// <summary>One hand's way to fight: at rest, drawn back, and at the moment of the blow.</summary>
public sealed record Hand(Hold Rest, Hold Back, Hold Blow)
{
    public Hold At(float strike) =>
        strike < 0 ? Hold.Between(Rest, Back, -strike) : Hold.Between(Rest, Blow, strike);
}

/// <summary>How a person fights. Things held upright beside the head stay readable from every side.</summary>
public sealed record Style(Hand Right, Hand Left)
{
    private static readonly Hand guard = new(new(11, -2, 7), new(10, 1, 9), new(13, -2, 0));
    private static readonly Hand free = new(new(11, -6, 2), new(13, 2, 2), new(12, -4, -4));

    public static readonly Style Slash = new(
        new(new(12, 1, 3, 12, 22), new(12, 15, -7, -70, 20), new(5, -2, 14, 100, -35)), guard);

    public static readonly Style Shoot = new(
        new(new(13, 0, 4, 6, 10), new(8, 1, 15, 0, 30), new(8, 1, 14, 0, 30)),
        new(new(10, -5, 4), new(1, 3, 3), new(8, 4, -2)));

    public static readonly Style Cast = new(
        new(new(13, 0, 4, 6, 12), new(13, 10, -2, -28, 16), new(11, 4, 12, 50, 4)), free);

    /// <summary>A pipe that is raised to the mouth.</summary>
    public static readonly Style Blow = new(
        new(new(12, 1, 3, 10, 14), new(2.5f, 9.5f, 13, 84, 0), new(2.5f, 9.5f, 15, 88, 0)),
        new(new(11, -5, 3), new(4, 7, 19), new(4, 7, 20)));

    public static readonly Style Thrust = new(
        new(new(12, -1, 3, 18, 14), new(11, 2, -4, 80, 0), new(8, 2, 13, 88, -6)),
        new(new(10, -5, 5), new(9, 0, 7), new(10, -2, 0)));

    /// <summary>Something heavy on a long handle, flung over the shoulder.</summary>
    public static readonly Style Fling = new(
        new(new(13, -1, 4, 6, 14), new(12, 9, -6, -78, 12), new(8, 5, 13, 62, -4)),
        new(new(11, -6, 3), new(11, 4, 7), new(12, -5, -2)));

    /// <summary>Both hands hold on to what lies across the shoulders.</summary>
    public static readonly Style Bear = new(new(new(15, 6, -2), new(15, 7, -4), new(14, 5, 2)), new(new(15, 6, -2), new(15, 7, -4), new(14, 5, 2)));

    /// <summary>Two needles that click before the belly; a stitch is a blow.</summary>
    public static readonly Style Knit = new(
        new(new(8, 0, 10, 24, 34), new(10, 9, 4, -20, 30), new(6, 3, 15, 70, 10)),
        new(new(8, 0, 10, 24, 34), new(8, 2, 9, 10, 40), new(9, 0, 9, 20, 40)));
}
