using System.Numerics;
using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>One icon on its way: it sinks back a little, as for a leap, and shoots to its counter.</summary>
internal sealed class AgentTranslate(Action<Brush> icon, Vector2 origin, Node target, float duration, Action arrived) : ImageHSBA(icon)
{
    private const float GrowShare = 0.25f;

    private float elapsed;

    protected override void Appeared() => Place(0);

    protected override void Update()
    {
        elapsed += Stage.RealDelta;
        if (elapsed < duration)
        {
            Place(elapsed / duration);
            return;
        }

        Destroy();
        arrived();
    }

    private void Place(float time)
    {
        var way = target.ToView(target.Size / 2) - origin;
        Position = origin + way * new Vector2(AlongX(time), AlongY(time));
        Scale = new(Ease.Overshoot(Math.Min(1, time / GrowShare)));
    }

    private static float AlongX(float time) => Ease.InOut(time);

    private static float AlongY(float time) => time * time * (2.4f * time - 1.4f);
}
