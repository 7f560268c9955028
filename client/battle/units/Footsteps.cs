using Engine;

namespace OrvClient.Battles;

/// <summary>What is heard as long as somebody walks, charges or flies. A whole crowd of one kind sounds like one.</summary>
public sealed class Footsteps(IReadOnlyDictionary<int, IUnitMotor> units) : Node
{
    private readonly Dictionary<Sound, SoundSource> sources = [];
    private readonly HashSet<Sound> heard = [];

    protected override void Update()
    {
        heard.Clear();
        if (Stage.TimeScale > 0 && Singleton.Instance.SoundPlayer.SoundEnabled)
        {
            foreach (var (_, view) in (Dictionary<int, IUnitMotor>)units)
            {
                if (view is UnitMotor { Footsteps: { } clip })
                    heard.Add(clip);
            }
        }

        foreach (var clip in heard)
        {
            if (!sources.TryGetValue(clip, out var source))
                sources[clip] = source = new(Stage.Mixer, Stage.Mixer.Effects) { Clip = clip };
            if (!source.IsPlaying)
                source.Play();
        }

        // A round that has begun is heard to its end.
        foreach (var (clip, source) in sources)
            source.Loops = heard.Contains(clip);
    }

    protected override void Destroyed()
    {
        foreach (var source in sources.Values)
            source.Stop();
    }
}
