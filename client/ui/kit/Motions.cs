using System.Collections;
using System.Numerics;
using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>Small movements that make things feel alive, in real time.</summary>
public static class Motions
{
    private const float PopSeconds = 0.35f;
    private const float FlightSeconds = 0.55f;
    private const float FlightDelay = 0.05f;
    private const int FlightOrder = 950;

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

    /// <summary>Lets a handful of something burst out of one place and fly to another.</summary>
    /// <param name="arrived">Called for each that arrives.</param>
    public static void Fly(Action<Brush> icon, Node from, Node to, int count = 8, Action? arrived = null)
    {
        if (!from.ActiveInTree || !to.ActiveInTree)
            return;
        var flight = new Node { Name = "Flight", Order = FlightOrder };
        from.Stage.Add(flight);
        var (start, end) = (from.ToView(from.Size / 2), to.ToView(to.Size / 2));
        var size = Math.Clamp(to.Height, 36, 64);
        for (var i = 0; i < count; i++)
        {
            var piece = Kit.Icon(icon, size);
            flight.Add(piece);
            piece.Run(Steps(piece, i));
        }

        to.Above<Counter>()?.Await(FlightSeconds);
        flight.Destroy(FlightSeconds * 2 + count * FlightDelay);

        IEnumerator Steps(Node piece, int index)
        {
            // First they scatter, then each takes its own curve.
            var angle = Random.Shared.NextSingle() * MathF.Tau;
            var scattered = start + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (30 + Random.Shared.NextSingle() * 70);
            var bend = new Vector2(end.Y - start.Y, start.X - end.X) * (Random.Shared.NextSingle() - 0.5f) * 0.4f;
            for (var time = -index * FlightDelay; time < FlightSeconds; time += piece.Stage.RealDelta)
            {
                var burst = Ease.Out(Math.Clamp((time + index * FlightDelay) / 0.25f, 0, 1));
                var way = Ease.In(Math.Clamp(time / FlightSeconds, 0, 1));
                piece.Position = Vector2.Lerp(Vector2.Lerp(start, scattered, burst), end, way) + bend * MathF.Sin(way * MathF.PI);
                yield return null;
            }

            piece.Visible = false;
            arrived?.Invoke();
            Singleton.Instance.SoundPlayer.PlaySound(index % 3 == 0 ? Sounds.Coins : null, 0.5f);
            if (to.ActiveInTree)
                to.Pop(1.25f);
        }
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
