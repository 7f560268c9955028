using System.Collections;
using System.Numerics;
using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Small movements that make things feel alive, in real time.</summary>
public static class Motions
{
    private const float PopSeconds = 0.35f;
    private const float FlightSeconds = 0.3f;

    /// <summary>Grows out of nothing, a little too far, and settles.</summary>
    public static void Pop(this Node node, float from = 0.3f)
    {
        if (node.ActiveInTree)
            node.Run(Steps());

        IEnumerator Steps()
        {
            // Hidden meanwhile, it is whole when it comes back.
            try
            {
                for (var time = 0f; time < PopSeconds; time += node.Stage.RealDelta)
                {
                    node.Scale = new(from + (1 - from) * Ease.Overshoot(time / PopSeconds));
                    yield return null;
                }
            }
            finally
            {
                node.Scale = Vector2.One;
            }
        }
    }

    /// <summary>Lets the children appear one after the other, in their own order or in this one.</summary>
    public static void PopEach(this Node group, float delay = 0.04f, IEnumerable<Node>? order = null)
    {
        if (group.ActiveInTree)
            group.Run(Steps());

        IEnumerator Steps()
        {
            var parts = (order ?? group.Children).Where(static part => part.Active).ToList();
            try
            {
                foreach (var part in parts)
                    part.Opacity = 0;
                foreach (var part in parts)
                {
                    part.Opacity = 1;
                    part.Pop(0.85f);
                    yield return Wait.RealSeconds(delay);
                }
            }
            finally
            {
                foreach (var part in parts)
                    part.Opacity = 1;
            }
        }
    }

    /// <summary>Comes to its place from another one on the screen.</summary>
    /// <param name="from">Its middle there, in the view.</param>
    /// <param name="width">How wide it was.</param>
    public static Routine? FlyFrom(this Node node, Vector2 from, float width)
    {
        return node.ActiveInTree ? node.Run(Steps()) : null;

        IEnumerator Steps()
        {
            var (place, end, scale) = (node.AnchoredPosition, node.Parent!.FromView(node.ToView(node.Size / 2)), width / node.Width);
            // Over everything that lies between both places.
            node.Order = 1;
            try
            {
                for (var time = 0f; time < FlightSeconds; time += node.Stage.RealDelta)
                {
                    var part = Ease.Out(time / FlightSeconds);
                    // Where it lands may move meanwhile.
                    node.AnchoredPosition = place + (node.Parent.FromView(from) - end) * (1 - part);
                    node.Scale = new(scale + (1 - scale) * part);
                    yield return null;
                }
            }
            finally
            {
                node.Order = null;
                (node.AnchoredPosition, node.Scale) = (place, Vector2.One);
            }
        }
    }

    /// <summary>Shakes its head, and tells why.</summary>
    public static void Refuse(this Node node, Words why)
    {
        node.Refuse();
        Singleton.Instance.FloatingTextManager.Show(why, node.Position);
    }

    /// <summary>Shakes its head: that can't be done now.</summary>
    public static void Refuse(this Node node)
    {
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.Refused);
        if (node.ActiveInTree)
            node.Run(Steps());

        IEnumerator Steps()
        {
            try
            {
                for (var time = 0f; time < PopSeconds; time += node.Stage.RealDelta)
                {
                    node.Rotation = MathF.Sin(time * 40) * 6 * (1 - time / PopSeconds);
                    yield return null;
                }
            }
            finally
            {
                node.Rotation = 0;
            }
        }
    }
}
