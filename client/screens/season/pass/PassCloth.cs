using System.Numerics;
using Engine;

namespace OrvClient.UI;

/// <summary>
/// The golden cloth behind the tiers. One picture as high as the view is enough for any length: its waves repeat, so it
/// moves along by whole waves until its end comes into view.
/// </summary>
internal sealed class PassCloth : ImageHSBA
{
    public static readonly Vector2 Piece = new(728, 1360);

    private const float Wave = 80;
    private const float Fringe = 40;
    private const float Seconds = 0.7f;

    private readonly ClipPlayer player;
    private float unrolled;

    public PassCloth() : base(PassPictures.Cloth)
    {
        player = new(this) { UsesRealTime = true };
        this.Place(-4, 0, Piece.X, Piece.Y);
    }

    /// <summary>Down to which the cloth is unrolled, from the first tier.</summary>
    public float Length
    {
        get;
        set
        {
            field = value;
            if (ActiveInTree && unrolled > 0)
                player.Play(new Clip(Seconds).Move((float length) => unrolled = length, (0, unrolled), (Seconds, value, Ease.InOut)));
            else
                unrolled = value;
        }
    }

    /// <summary>Lies there at once.</summary>
    public void Settle()
    {
        player.Stop();
        unrolled = Length;
    }

    /// <param name="bottom">Of what is seen of the list.</param>
    public void Follow(float bottom)
    {
        var end = unrolled;
        if (end > bottom + Fringe)
            end -= MathF.Floor((end - bottom - Fringe) / Wave) * Wave;
        AnchoredPosition = AnchoredPosition with { Y = Piece.Y / 2 - end };
    }
}
