using System.Collections;
using System.Numerics;
using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>One of those who live on the island.</summary>
internal sealed class IslandFigure : Node
{
    private const float Breath = 0.06f;
    private const float BreathsPerSecond = 0.45f;
    private const float HopSeconds = 0.5f;
    private const float HopHeight = 34;
    private const float PictureSize = 110;

    private readonly ImageHSBA figure;
    private readonly Sprite calm;
    private readonly Sprite glad;
    private readonly float rhythm;
    private Routine? hop;

    /// <param name="zoom">Units here in one of the island's.</param>
    public IslandFigure(Inhabitant inhabitant, float zoom)
    {
        Name = inhabitant.Troop.Name;
        rhythm = inhabitant.X * 0.02f;
        calm = Picture(inhabitant, zoom, new(Motion.Idle, 0, inhabitant.Facing));
        // They look at whoever has touched them.
        glad = Picture(inhabitant, zoom, new(Motion.Spawn, 0.4f, 0));
        figure = new(calm) { Pivot = new(0.5f, 0) };
        Add(figure);
        var (width, height) = (54 * zoom * inhabitant.Scale, inhabitant.Troop.Height * zoom * inhabitant.Scale);
        var lift = inhabitant.Troop.Altitude * zoom * inhabitant.Scale;
        this.Place(inhabitant.X * zoom - width / 2, inhabitant.Y * zoom - lift - height, width, height);
        Touchable = true;
        figure.AnchorMin = figure.AnchorMax = new(0.5f, 0);
        figure.Size = new(PictureSize);
        figure.AnchoredPosition = default;
    }

    public void Touch()
    {
        if (hop is { IsRunning: true })
            return;
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.Pop);
        hop = Run(Hop());
    }

    protected override void Appeared() => glad.BakeAside(figure.Size);

    protected override void Update()
    {
        if (hop is { IsRunning: true })
            return;
        var air = Breath * MathF.Sin((float)Stage.RealTime * BreathsPerSecond * MathF.Tau + rhythm);
        figure.Scale = new(1 - air / 2, 1 + air);
    }

    private static Sprite Picture(Inhabitant one, float zoom, Pose pose) => new((canvas, rect) =>
        Portrait.Stand(canvas, one.Troop with { Shadow = 0, Altitude = 0 }, rect.MidX, rect.Bottom, one.Scale * zoom, one.Team, pose)) { IsCostly = true };

    /// <summary>Crouches, leaps with both arms up, and lands softly.</summary>
    private IEnumerator Hop()
    {
        try
        {
            for (var time = 0f; time < HopSeconds; time += Stage.RealDelta)
            {
                var way = time / HopSeconds;
                var air = Math.Clamp((way - 0.15f) / 0.65f, 0, 1);
                var squash = way < 0.15f ? way / 0.15f : air < 1 ? -0.5f * MathF.Sin(air * MathF.PI) : (1 - way) / 0.2f;
                figure.Sprite = way < 0.15f ? calm : glad;
                figure.AnchoredPosition = new(0, HopHeight * MathF.Sin(air * MathF.PI));
                figure.Scale = new(1 + 0.14f * squash, 1 - 0.18f * squash);
                yield return null;
            }
        }
        finally
        {
            (figure.Sprite, figure.AnchoredPosition, figure.Scale) = (calm, default, Vector2.One);
        }
    }
}
