using Engine;

namespace OrvClient.UI;

/// <summary>Plays an emote: once with its sound, then it may idle, then it freezes.</summary>
public sealed class Emote : Picture
{
    /// <summary>Stands for the idle animation while nothing moves: lists of emotes needn't bake it.</summary>
    private readonly ImageHSBA still = new() { Name = "Still", Active = false };

    private EmotePrefabData? record;
    private Footage? main;
    private Footage? idle;
    private Footage? film;
    private float preparedWidth;
    private float time;
    private bool isFrozen = true;
    private bool isIdleQueued;

    /// <summary>Is heard when the film begins.</summary>
    private bool isSilent = true;

    /// <summary>The last animation that was asked for has ended.</summary>
    public event Action? OnEmoteComplete;

    public bool mute;

    public Emote() => Add(still);

    public bool IsPlaying => !isFrozen;

    public void SetAssets(EmotePrefabData emotePrefabData) => (record, main, idle) = (emotePrefabData, null, null);

    /// <summary>Once its place is known: the films that will be played.</summary>
    public void Prepare()
    {
        if (record == null || (main != null && preparedWidth == Width))
            return;
        (main, idle, preparedWidth) = (record.active.For(Width), record.idle.For(Width), Width);
        main.BakeAside();
        idle.BakeAside();
    }

    public void SetAnimMain(bool grayscale = false)
    {
        if (record == null)
            return;
        // The same emote may be heard elsewhere, and a mute one mustn't cut it short.
        if (!mute)
            Singleton.Instance.SoundPlayer.StopSound(record.audioClip());
        (isIdleQueued, isSilent) = (false, mute);
        Start(main ?? record.active, grayscale);
    }

    public void SetAnimIdle(bool grayscale = false)
    {
        if (record == null)
            return;
        if (!isFrozen)
            Singleton.Instance.SoundPlayer.StopSound(record.audioClip());
        (film, Texture) = (null, null);
        (still.Sprite, still.Shift, still.Active) = (record.still, Tint(grayscale), true);
        FreezeAnimation();
    }

    public void AddAnimIdle()
    {
        isIdleQueued = true;
        (idle ?? record?.idle)?.BakeAside();
    }

    /// <summary>Stays in the pose that it has reached.</summary>
    public void FreezeAnimation() => isFrozen = true;

    protected override void Update()
    {
        if (isFrozen || film is not { IsBaked: true })
            return;

        if (still.Active)
            Begin();
        time += Stage.RealDelta;
        if (time < film.Seconds)
        {
            Texture = film.Frames[(int)(time / film.Seconds * film.Frames.Count)];
            return;
        }

        if (isIdleQueued)
        {
            isIdleQueued = false;
            Start(idle ?? record!.idle, Shift == ColorShift.Grey);
            return;
        }

        FreezeAnimation();
        OnEmoteComplete?.Invoke();
    }

    /// <summary>Until its film is there, the emote stands still.</summary>
    private void Start(Footage next, bool grayscale)
    {
        (film, time, isFrozen) = (next, 0, false);
        (still.Sprite, still.Shift, still.Active, Shift, Texture) = (record!.still, Tint(grayscale), true, Tint(grayscale), null);
        if (next.IsBaked)
            Begin();
        else
            next.BakeAside();
    }

    private void Begin()
    {
        still.Active = false;
        Texture = film!.Frames[0];
        if (!isSilent)
            Singleton.Instance.SoundPlayer.PlaySound(record!.audioClip());
        isSilent = true;
    }

    private static ColorShift Tint(bool grayscale) => grayscale ? ColorShift.Grey : ColorShift.Neutral;

    /// <summary>As large as in the animations, which have room around them.</summary>
    protected override void Resized()
    {
        base.Resized();
        still.Fill(Width * 0.05f, Height * 0.05f, Width * 0.05f, Height * 0.05f);
    }
}
