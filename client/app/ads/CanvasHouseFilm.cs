using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>A film of the game's own: a short dance. The player may leave, but only the whole dance is rewarded.</summary>
public sealed class CanvasHouseFilm : UI
{
    private const float Seconds = 5;
    private const float Beat = 0.5f;

    private static readonly Sprite[] steps =
    [
        .. Enumerable.Range(0, 6).Select(static step => Sprite.Icon(Portrait.Of(Troops.Acornling, Motion.Spawn, step / 6f))),
    ];

    private readonly ImageHSBA dancer = new(steps[0]) { Name = "Dancer" };
    private readonly AnimatedSliderAndText timeLeft = new(Palette.Gold);
    private readonly Action rewarded;
    private readonly Action closed;
    private float time;

    public CanvasHouseFilm(Action rewarded, Action closed)
    {
        (this.rewarded, this.closed) = (rewarded, closed);
        Touchable = true;
        Order = Layers.Films;
        var buttonClose = Kit.Close();
        buttonClose.onClick += End;
        timeLeft.TextMesh.Visible = false;
        Add(new ImageHSBA(MenuPictures.Beams(Palette.Violet)),
            Kit.Title(Words.ShortBreak, 56).Place(60, 200, 600, 90),
            dancer.Place(160, 420, 400, 400),
            timeLeft.Place(110, 960, 500, 44),
            buttonClose.Place(630, 30, 64, 68));
    }

    protected override void Appeared() => Window.Block(this);

    protected override void Update()
    {
        time += Stage.RealDelta;
        timeLeft.Initialized(0, 1000, 0, 0, (int)(1000 * Math.Min(1, time / Seconds)), "", useColorBar: true);
        dancer.Sprite = steps[(int)(time / Beat * steps.Length) % steps.Length];
        dancer.AnchoredPosition = new(360 + MathF.Sin(time / Beat * MathF.PI) * 60, dancer.AnchoredPosition.Y);
        if (time < Seconds)
            return;
        rewarded();
        End();
    }

    private void End()
    {
        Destroy();
        closed();
    }
}
