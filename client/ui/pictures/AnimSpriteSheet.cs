using Engine;

namespace OrvClient.UI;

/// <summary>
/// Shows sprites in three phases, in game time: something appears, goes round until <see cref="PlayEndAnim"/>, and leaves.
/// A phase without sprites or without seconds is left out.
/// </summary>
public sealed class AnimSpriteSheet(ImageHSBA image) : Node
{
    private State state;
    private float timer;
    private bool lastFrame;

    public Sprite[] spawnAnim = [], cycleAnim = [], endAnim = [];
    public float spawnDuration, cycleDuration, endDuration;
    public Action? onPlaySpawnAnim;

    /// <summary>The last sprite has been seen, and the picture is empty.</summary>
    public Action? onFinishEndAnim;

    public enum State
    {
        Spawn = 0,
        Cycle = 1,
        End = 2,
        NoAnim = 3,
    }

    private (Sprite[] Sprites, float Duration) Phase => state switch
    {
        State.Spawn => (spawnAnim, spawnDuration),
        State.Cycle => (cycleAnim, cycleDuration),
        _ => (endAnim, endDuration),
    };

    public void PlayEndAnim()
    {
        timer = 0;
        Enter(State.End);
        // The end is also told when there is nothing to show of it.
        lastFrame = state == State.NoAnim;
    }

    protected override void Appeared()
    {
        Enter(State.Spawn);
        if (state == State.Spawn)
            onPlaySpawnAnim?.Invoke();
    }

    protected override void Update()
    {
        if (lastFrame)
        {
            lastFrame = false;
            image.Sprite = null;
            onFinishEndAnim?.Invoke();
        }
        else if (state != State.NoAnim)
        {
            Advance();
        }
    }

    private void Advance()
    {
        timer += Stage.Delta;
        var (sprites, duration) = Phase;
        var percentagePassed = Math.Min(timer / duration, 1);
        image.Sprite = sprites[(int)(percentagePassed * (sprites.Length - 1))];
        if (percentagePassed < 1)
            return;

        timer = 0;
        lastFrame = state == State.End;
        if (state != State.Cycle)
            Enter(state + 1);
    }

    /// <summary>This phase, or the next that has something to show.</summary>
    private void Enter(State first)
    {
        state = first;
        while (state != State.NoAnim && (Phase.Duration <= 0 || Phase.Sprites.Length == 0))
            state++;
    }
}
