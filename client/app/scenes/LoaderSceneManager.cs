using System.Collections;
using System.Numerics;
using Engine;
using Look;
using OrvClient.UI;
using SkiaSharp;

namespace OrvClient;

/// <summary>The loading screen. It stays up while the scene behind it changes, until the new one is ready.</summary>
public sealed class LoaderSceneManager : Node
{
    /// <summary>How fast the bar moves while a scene loads: the part of the missing way for each second.</summary>
    private const float Eagerness = 9;

    /// <summary>The same while the screen fades, when the bar has to reach its end.</summary>
    private const float Haste = 30;

    /// <summary>How far the bar is when the first scene begins to load.</summary>
    private const float FirstPart = 0.4f;

    private const float FadeSeconds = 0.25f;

    /// <summary>Seconds. A quicker start shows only the land, in which home then appears.</summary>
    private const float QuickStart = 0.5f;

    /// <summary>What is seen before anything is drawn.</summary>
    public static readonly SKColor Sky = new(0x86, 0xCB, 0xEC);

    private static readonly Sprite backdrop = new((canvas, _) => Backdrops.Loading(canvas), margin: 0);

    private readonly ImageHSBA land = new(MenuPictures.Morning) { Name = "Land", Visible = false };
    private readonly ImageHSBA sign = new(Logo.Draw) { Name = "Sign" };
    private readonly ImageHSBA picture = new(backdrop) { Name = "Backdrop", Visible = false };
    private readonly AnimatedSliderAndText slider = new(Palette.Gold, Palette.Gold) { Name = "Progress" };
    private readonly Vector2 signPlace;
    private ILoaderScene? loaderScene;
    private Routine? loading;
    private Routine? fade;
    private Routine? showing;
    private long frameOfWork = -1;
    private bool isLeaving;

    public LoaderSceneManager()
    {
        Active = false;
        Touchable = true;
        Order = Layers.Loading;
        slider.Initialized(0, 100, 100, 0, 100, "%", useColorBar: true);
        Add(new Picture(Sky), land, picture, sign.Place(250, 10, 220, 220), slider.Place(60, 1178, 600, 52));
        signPlace = sign.AnchoredPosition;
    }

    /// <summary>From 0 to 1: how much is ready of what comes before the first scene.</summary>
    public float Prepared { get; set; }

    /// <summary>Another scene is on its way.</summary>
    public bool IsLoading => loaderScene != null;

    public void Show()
    {
        fade?.Stop();
        Stage.Scenery = Grounds.Quilt;
        // The first scene goes on where its preparation has come.
        if (!Active || isLeaving || loaderScene != null)
            slider.PlusPercent = 0;
        (Active, Opacity, Touchable, isLeaving) = (true, 1, true, false);
        picture.Opacity = 1;
        if (!picture.Visible && showing is not { IsRunning: true })
            showing = Run(ShowPicture());
    }

    /// <summary>Scenes come one after the other. Whoever asks twice for the menu gets it once.</summary>
    public void LoadScene(ILoaderScene next)
    {
        if (next is LoaderMenu && loaderScene is LoaderMenu { IsShown: false })
            return;

        // What still waits for a login or for pictures is given up; a scene that is being built still comes, before this one.
        loading?.Stop();
        Window.CleanHistory();
        Window.HoldBack();
        Show();
        loaderScene = next;
        loading = Singleton.Instance.Run(next.LoadSceneCoroutine());
    }

    /// <summary>The new scene can be played.</summary>
    /// <param name="letsNewsIn">Whether windows may open now. Otherwise the scene lets them in later.</param>
    public void LoadFinish(bool letsNewsIn = true)
    {
        // The old menu still says so, which is about to go.
        if (loaderScene is LoaderMenu { IsShown: false })
            return;

        loaderScene = null;
        isLeaving = true;
        // The figures needn't appear any more when home does.
        showing?.Stop();
        if (letsNewsIn)
            Window.LetIn();
        // Without a loading screen, as in the gallery, there is nothing to take away.
        if (!ActiveInTree)
            return;

        Stage.Window.FrameRate = IWindow.UsualFrameRate;
        fade = Run(Fade());

        IEnumerator Fade()
        {
            Stage.Window.FrameRate = IWindow.UsualFrameRate;
            for (Opacity = 1; Opacity > 0; Opacity -= Stage.RealDelta / FadeSeconds)
            {
                // Nobody presses what can't be seen yet.
                Touchable = Opacity > 0.5f;
                yield return null;
            }

            if (!picture.Visible)
                _ = Task.Run(() => backdrop.Bake(picture.Size));
            Active = false;
        }
    }

    /// <summary>
    /// What isn't seen at once waits until the loading screen is gone, and then comes one piece a frame. Without a loading
    /// screen nobody waits.
    /// </summary>
    public void Later(Node owner, Action work)
    {
        if (Active)
            owner.Run(Wait());
        else
            work();

        IEnumerator Wait()
        {
            while (Active || frameOfWork == Stage.Frame)
                yield return null;
            frameOfWork = Stage.Frame;
            work();
        }
    }

    /// <summary>Shows the land first, which home needs, too. The figures in it take far longer to draw.</summary>
    private IEnumerator ShowPicture()
    {
        var size = picture.Size;
        if (!land.Visible)
        {
            yield return Task.Run(() => MenuPictures.Morning.Bake(size));
            land.Visible = true;
            yield return Wait.RealSeconds(QuickStart);
        }

        yield return Task.Run(() => backdrop.Bake(size));
        picture.Visible = true;
        for (picture.Opacity = 0; picture.Opacity < 1; picture.Opacity += Stage.RealDelta / FadeSeconds)
            yield return null;
    }

    protected override void Update()
    {
        // The game's sign is large over the empty land, and moves up when the figures appear.
        var alone = picture.Visible ? 1 - picture.Opacity : 1;
        sign.Scale = new((1 + 0.7f * alone) * (1 + 0.03f * MathF.Sin((float)Stage.RealTime * 3)));
        sign.AnchoredPosition = signPlace - new Vector2(0, 320 * alone);
        var percent = loaderScene switch
        {
            null when isLeaving => 1,
            null => Prepared * FirstPart,
            { Finished: true } and LoaderMenu => 1,
            _ => loaderScene.Percent,
        };
        // A scene that has just begun doesn't take back what was there before it.
        var missing = Math.Max(0, percent - slider.PlusPercent);
        // The last hundredth at once: its text is rounded down.
        slider.PlusPercent += Math.Abs(missing) < 0.01f ? missing : missing * Math.Min(1, (isLeaving ? Haste : Eagerness) * Stage.RealDelta);
    }
}
