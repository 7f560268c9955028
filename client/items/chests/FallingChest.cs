using System.Numerics;
using Engine;
using Look;

namespace OrvClient.UI;

public static class FallingChest
{
    /// <summary>A chest is heavy: it falls on its place and hops. One step a frame.</summary>
    /// <param name="delay">Seconds before it begins to fall.</param>
    /// <param name="pace">How fast time passes for it.</param>
    public static IEnumerable<object?> Fall(this Node chest, float height, float seconds, float delay = 0, Func<float>? pace = null)
    {
        var place = chest.AnchoredPosition;
        var hasLanded = false;
        try
        {
            for (var time = -delay; time < seconds; time += chest.Stage.RealDelta * (pace?.Invoke() ?? 1))
            {
                var way = Math.Max(0, time / seconds);
                chest.AnchoredPosition = place + new Vector2(0, height * (1 - Ease.Bounce(way)));
                if (!hasLanded && way > Ease.Landing)
                {
                    hasLanded = true;
                    Singleton.Instance.SoundPlayer.PlaySound(Sounds.Landing);
                }

                yield return null;
            }
        }
        finally
        {
            chest.AnchoredPosition = place;
        }
    }
}
