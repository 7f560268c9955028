using System.Numerics;
using Engine;
using Look;
using OrvClient.UI;

namespace OrvClient.Battles;

/// <summary>A crown that glows, takes the colour of its new owner and flies home.</summary>
public sealed class ScoreAnimation : ImageHSBA
{
    public const float Seconds = 1.5f;
    private const float Glow = 0.2f;
    private const float Turn = 0.4f;

    private static readonly Vector2 startOffset = new(0, 50);

    private readonly TeamColorPrefabData endColor;
    private readonly Vector2 startPosition;
    private readonly Vector2 destPosition;
    private float elapsedTime;

    /// <param name="startPos">In the view, like the end.</param>
    public ScoreAnimation(TeamColorPrefabData startColor, TeamColorPrefabData endColor, Vector2 startPos, Vector2 destPos) : base(startColor.crown)
    {
        this.endColor = endColor;
        startPosition = startPos + startOffset;
        destPosition = destPos;
        AnchorMin = AnchorMax = Vector2.Zero;
        Size = new(100);
        AnchoredPosition = startPosition;
    }

    protected override void Created() => Singleton.Instance.SoundPlayer.PlaySound(Sounds.Crown, duckMusic: true);

    protected override void Update()
    {
        elapsedTime += Stage.Delta;
        var t = elapsedTime / Seconds;
        if (t >= 1)
        {
            Destroy();
            return;
        }

        if (t > Glow)
            Sprite = endColor.crown;
        // Brightest in the moment in which it changes sides.
        var brightness = 0.5f + 0.4f * Math.Clamp(1 - Math.Abs(t - Glow) / Glow, 0, 1);
        Shift = COLOR_NORMAL with { Brightness = brightness };
        var way = Ease.InOut(Math.Clamp((t - Turn) / (1 - Turn), 0, 1));
        AnchoredPosition = Vector2.Lerp(startPosition, destPosition, way);
        Scale = new(Ease.Overshoot(Math.Min(1, t / Glow)) * (1 - 0.62f * way));
    }
}
