using System.Globalization;
using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.UI;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>Who meets whom, and where. A tap hurries it; the hand can be used meanwhile.</summary>
public sealed class BattleIntro : Node, IPointerDown
{
    private const float Seconds = 3;
    private const float Slide = 0.45f;

    private readonly Fog curtain = new(Palette.Ink.WithAlpha(150));
    private readonly Node middle = new();
    private readonly ContainerPlayerInfo own;
    private readonly ContainerPlayerInfo other;
    private readonly float ownX;
    private readonly float otherX;
    private float speedAnimation = 1;
    private float time;

    public BattleIntro(PlayerInfo team0, PlayerInfo team1, TeamColorPrefabData color0, TeamColorPrefabData color1, ArenaPrefabData? arena, int arenaType)
    {
        this.Fill(bottom: PanelPlayerCards.StripHeight);
        own = new(team0, color0, team0.Rating.ToString(CultureInfo.InvariantCulture), isLarge: true);
        other = new(team1, color1, team1.Rating.ToString(CultureInfo.InvariantCulture), isLarge: true);
        // Soft enough to be baked at half their size, which takes a quarter of the room.
        middle.Add(new ImageHSBA(Sprites.Rays(Palette.Gold.Light.WithAlpha(190), SKRect.Create(140, 70, 360, 640))) { Scale = new(2) }.Place(40, 180, 640, 640));
        if (arena != null)
        {
            var ribbon = new Ribbon(arena.arenaName, Palette.Green, 40);
            middle.Add(Kit.Icon(arena.arenaImage, 1).Place(140, 360, 440, 360), ribbon);
            ribbon.AnchoredPosition = new(0, -720);
        }

        var number = Kit.Title(Words.Arena, 34);
        number.PostText = $" {arenaType}";
        number.Color = Palette.Gold.Light;
        middle.Add(number.Place(160, 330, 400, 44));
        Add(curtain, middle, other.Place(0, 110, 640, 190), own.Place(80, 800, 680, 190));
        // Both reach over the rim, and the faces stay inside.
        other.Banner.Fill(left: -40);
        (ownX, otherX) = (own.AnchoredPosition.X, other.AnchoredPosition.X);
        Show();
    }

    public void OnPointerDown(PointerEvent e) => speedAnimation = 2;

    protected override void Update()
    {
        time += Stage.RealDelta * speedAnimation;
        if (time >= Seconds)
            Destroy();
        else
            Show();
    }

    private void Show()
    {
        var arrival = Ease.Out(Math.Clamp(time / Slide, 0, 1));
        var departure = Ease.In(Math.Clamp((time - Seconds + Slide) / Slide, 0, 1));
        var way = 760 * (1 - arrival + departure);
        own.AnchoredPosition = own.AnchoredPosition with { X = ownX + way };
        other.AnchoredPosition = other.AnchoredPosition with { X = otherX - way };
        middle.Scale = new Vector2(0.5f + 0.5f * Ease.Overshoot(Math.Clamp(time / Slide, 0, 1)) + departure * 0.4f);
        curtain.Opacity = middle.Opacity = arrival * (1 - departure);
    }
}
