using Engine;

namespace OrvClient.UI;

/// <summary>Plays an emote: once with its sound, then it may idle, then it freezes.</summary>
public sealed class Emote : Picture
{
    /// <summary>Stands for the idle animation while nothing moves: lists of emotes needn't bake it.</summary>
    private readonly ImageHSBA still = new() { Name = "Still", Active = false };

    private EmotePrefabData? record;
    private IReadOnlyList<Texture> frames = [];
    private float seconds;
    private float time;
    private bool isFrozen = true;
    private bool isIdleQueued;

    /// <summary>The last animation that was asked for has ended.</summary>
    public event Action? OnEmoteComplete;

    public bool mute;

    public Emote() => Add(still);

    public void SetAssets(EmotePrefabData emotePrefabData) => record = emotePrefabData;

    public void SetAnimMain(bool grayscale = false)
    {
        if (record == null)
            return;
        var sound = Singleton.Instance.SoundPlayer;
        sound.StopSound(record.audioClip());
        if (!mute)
            sound.PlaySound(record.audioClip());
        isIdleQueued = false;
        Start(record.active, grayscale);
    }

    public void SetAnimIdle(bool grayscale = false)
    {
        if (record == null)
            return;
        (frames, Texture, isFrozen) = ([], null, true);
        (still.Sprite, still.Shift, still.Active) = (record.still, Tint(grayscale), true);
    }

    public void AddAnimIdle() => isIdleQueued = true;

    public void FreezeAnimation() => isFrozen = true;

    protected override void Update()
    {
        if (isFrozen || frames.Count == 0)
            return;

        time += Stage.RealDelta;
        if (time < seconds)
        {
            Texture = frames[(int)(time / seconds * frames.Count)];
            return;
        }

        if (isIdleQueued)
        {
            isIdleQueued = false;
            Start(record!.idle, Shift == ColorShift.Grey);
            return;
        }

        isFrozen = true;
        OnEmoteComplete?.Invoke();
    }

    private void Start((IReadOnlyList<Texture> Frames, float Seconds) film, bool grayscale)
    {
        (frames, seconds) = film;
        (time, isFrozen) = (0, false);
        Texture = frames[0];
        Shift = Tint(grayscale);
        still.Active = false;
    }

    private static ColorShift Tint(bool grayscale) => grayscale ? ColorShift.Grey : ColorShift.Neutral;

    /// <summary>As large as in the animations, which have room around them.</summary>
    protected override void Resized()
    {
        base.Resized();
        still.Fill(Width * 0.05f, Height * 0.05f, Width * 0.05f, Height * 0.05f);
    }
}
