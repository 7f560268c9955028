using Engine;

namespace OrvClient.UI;

/// <summary>Plays an emote: once with its sound, then it may idle, then it freezes.</summary>
public sealed class Emote : Picture
{
    private EmotePrefabData? record;
    private IReadOnlyList<Texture> frames = [];
    private float seconds;
    private float time;
    private bool isFrozen = true;
    private bool isIdleQueued;

    /// <summary>The last animation that was asked for has ended.</summary>
    public event Action? OnEmoteComplete;

    public bool mute;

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
        Start(record.rest, grayscale);
        isFrozen = true;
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
        Shift = grayscale ? ColorShift.Grey : ColorShift.Neutral;
    }
}
