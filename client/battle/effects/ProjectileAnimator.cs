using System.Numerics;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>One thing that flies in an arc and ends in a burst.</summary>
/// <param name="anim">Is shown while it flies. A film that doesn't loop is spread over the way, however long that takes.</param>
public sealed class ProjectileAnimator(Film anim, Film? endAnim = null) : FilmView(anim), IProjectileAnimator
{
    /// <summary>The length of a shot that rises by the whole height, in units of the board.</summary>
    private const float FullArc = 800;

    /// <summary>Whatever comes nearer to the viewer looks larger.</summary>
    private const float Growth = 0.18f;

    private readonly Film flying = anim;
    private Glide glide;
    private float height;
    private float originHeight;
    private float destinationHeight;
    private float part;
    private float partSpeed;
    private bool isArriving;
    private float burstZoom = 1;

    /// <summary>Of the arc of a long shot, in units of the world.</summary>
    public float maxHeight { get; init; } = 1;
    public bool shakeCameraOnEnd { get; init; }

    /// <summary>It was drawn in pure reds, to be dyed in the colour of whoever throws it.</summary>
    public bool useTeamColor { get; init; }

    /// <summary>What is left of it lies on the ground, under everybody's feet.</summary>
    public bool endsBelow { get; init; }

    /// <summary>The radius on the board for which the burst was drawn: it grows and shrinks with that of the effect.</summary>
    public int drawnRadius { get; init; }

    /// <summary>Turns over the film in its own time, undyed.</summary>
    public Film? cycleAnim { get; init; }

    public IEnumerable<WorldNode> Parts => [this];
    public IEnumerable<Film> Shown => new[] { flying, endAnim, cycleAnim }.OfType<Film>();

    public void Init(float totalSimDistance, float originHeight, float destinationHeight, Vector3 origin)
    {
        height = totalSimDistance / FullArc * maxHeight;
        (this.originHeight, this.destinationHeight) = (originHeight, destinationHeight);
        glide = new(origin);
        Shadow = Film!.Size / 12;
        Fly();
    }

    /// <summary>Whose shot it is, and how far it reaches.</summary>
    public void Dress(SKColor team, int radius)
    {
        if (useTeamColor)
            Dye = TeamPaint.Filter(team);
        if (drawnRadius > 0 && radius > 0)
            burstZoom = (float)radius / drawnRadius;
        Overlay = cycleAnim;
    }

    public void Step(Vector3 position, Vector3 stepDestination, float angle, float percentualPos, float percentualStep)
    {
        glide.Jump(position);
        glide.To(stepDestination);
        Turn = angle;
        part = percentualPos;
        partSpeed = (percentualStep - percentualPos) / Glide.StepSeconds;
    }

    public float Finish()
    {
        isArriving = true;
        if (shakeCameraOnEnd)
            MessageManager.SendMessage(MessageTypes.ShakeCamera);
        // The last stretch of the way is still to be flown.
        return Glide.StepSeconds + (endAnim?.Seconds ?? 0);
    }

    protected override void Update()
    {
        if (Film == endAnim)
        {
            base.Update();
            return;
        }

        var hasMoved = glide.Advance(Stage.Delta);
        part = Math.Min(1, part + partSpeed * Stage.Delta);
        Fly();
        base.Update();
        if (!hasMoved && isArriving)
            Burst();
    }

    protected override void Ended()
    {
        if (Film == endAnim)
            base.Ended();
    }

    protected override int Advanced(int count) => Film == flying && !flying.Loops ? (int)MathF.Round(part * count) : base.Advanced(count);

    private void Burst()
    {
        (Dye, Overlay) = (null, null);
        Film = endAnim;
        (Turn, Zoom, Shadow) = (0, burstZoom, 0);
        Lift = destinationHeight * UnitMotorBase.Pixel;
        if (endsBelow)
            (Lift, Ground) = (0, Ground with { Z = Ground.Z + 40 });
    }

    private void Fly()
    {
        Ground = glide.Place;
        var arc = height * MathF.Sin(MathF.PI * Math.Clamp(part, 0, 1));
        Lift = (arc + originHeight + part * (destinationHeight - originHeight)) * UnitMotorBase.Pixel;
        Zoom = 1 + Growth * arc;
    }
}
