namespace Engine;

/// <summary>Where a player is in a clip.</summary>
internal sealed class Playhead
{
    private readonly Func<bool> isWanted;
    private int starts;
    private int advancing;
    private float position;
    private int rounds;
    private bool isFresh;

    public Playhead() => isWanted = () => advancing == starts;

    public Clip? Clip { get; private set; }
    public bool Loops { get; private set; }

    /// <summary>1 when the clip has been played once; it goes on counting.</summary>
    public float Normalised => Clip is { Seconds: > 0 } clip ? rounds + position / clip.Seconds : 1;

    /// <summary>Shows the clip where it begins. Events of that very moment come with the next step.</summary>
    public void Start(Clip? clip, bool loops, float normalised = 0)
    {
        starts++;
        Clip = clip;
        Loops = loops;
        rounds = 0;
        position = normalised * (clip?.Seconds ?? 0);
        isFresh = true;
        clip?.Show(position);
    }

    /// <summary>True when the clip has come to its end in this step. Then it leaves its properties alone, unless it loops.</summary>
    public bool Advance(float seconds)
    {
        if (Clip is not { } clip)
            return false;
        advancing = starts;
        var before = isFresh ? MathF.BitDecrement(position) : position;
        var wasOver = !isFresh && !Loops && position >= clip.Seconds;
        isFresh = false;
        position += seconds;
        if (wasOver)
            return false;

        if (position < clip.Seconds || !Loops)
        {
            clip.Show(MathF.Min(position, clip.Seconds));
            clip.Raise(before, position, isWanted);
            return position >= clip.Seconds && isWanted();
        }

        // However many rounds a long frame leaps over, each event comes once for the end and once for the beginning.
        var played = clip.Seconds > 0 ? (int)(position / clip.Seconds) : 1;
        rounds += played;
        position -= played * clip.Seconds;
        clip.Show(position);
        clip.Raise(before, clip.Seconds, isWanted);
        clip.Raise(-1, position, isWanted);
        return isWanted();
    }
}
