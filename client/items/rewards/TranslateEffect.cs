using System.Collections;
using System.Numerics;
using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>Bursts of one kind of icon that fly to their counter. It begins to count when the first one arrives.</summary>
public sealed class TranslateEffect : Node
{
    private const int amount = 10;
    private const float duration = 0.65f;
    private const float delay = 0.05f;
    private const float startDispersionX = 70;
    private const float startDispersionY = 50;

    private readonly Tally counter;
    private Action<Brush> particle;
    private Node m_endPosition;

    /// <summary>Bursts of which nothing has arrived yet.</summary>
    private int awaited;

    /// <summary>Where a burst begins when nobody says otherwise. Without one, in the middle of the effect.</summary>
    public Node? m_beginPosition;

    public TranslateEffect(Action<Brush> particle, Tally counter)
    {
        (this.particle, this.counter, m_endPosition) = (particle, counter, counter.Icon);
        Order = Layers.Flights;
    }

    /// <summary>In front of everything but the guide's words.</summary>
    protected override void Update() => Order = CanvasDialogTutorial.IsSpeaking ? Layers.Guide - 1 : Layers.Flights;

    public void Init() => Init(null, null, null);

    /// <summary>Holds the counter and lets a burst fly. Another end and another icon stay for the bursts that follow.</summary>
    public void Init(Node? beginPosition, Node? endPosition, Action<Brush>? agent)
    {
        (m_endPosition, particle) = (endPosition ?? m_endPosition, agent ?? particle);
        var begin = beginPosition ?? m_beginPosition ?? this;
        counter.Hold();
        Init(begin.ToView(begin.Size / 2));
    }

    /// <summary>Lets a burst fly for which the counter is held.</summary>
    public void Init(Vector2 beginPosition)
    {
        awaited++;
        Run(Burst(beginPosition));
    }

    protected override void Vanished()
    {
        Clear();
        while (awaited > 0)
            Arrive();
    }

    private IEnumerator Burst(Vector2 beginPosition)
    {
        var size = Math.Clamp(m_endPosition.Height, 36, 60);
        for (var i = 0; i < amount; i++)
        {
            var offset = new Vector2(startDispersionX, startDispersionY) * new Vector2(Random.Shared.NextSingle() * 2 - 1, Random.Shared.NextSingle() * 2 - 1);
            var index = i;
            Add(new AgentTranslate(particle, beginPosition + offset, m_endPosition, duration, () => OnArrival(index)).Sized(size, size));
            yield return Wait.RealSeconds(delay);
        }
    }

    private void OnArrival(int index)
    {
        if (index == 0)
            Arrive();
        if (index % 3 == 0)
            Singleton.Instance.SoundPlayer.PlaySound(Sounds.Coins, 0.5f);
        m_endPosition.Pop(1.25f);
    }

    private void Arrive()
    {
        awaited--;
        counter.Release();
    }
}
