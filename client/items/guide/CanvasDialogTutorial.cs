using Engine;
using Language;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>One thing that the guide says, and perhaps shows.</summary>
/// <param name="Text">A sentence or two.</param>
/// <param name="Picture">What the words are about, 546 × 220.</param>
public sealed record DialogBox(Words Text, Func<Node>? Picture = null);

/// <summary>
/// The guide leans in at the edge of the screen and says one thing at a time. A press anywhere goes on. All of it runs in
/// real time: the battle behind it may stand still.
/// </summary>
public sealed class CanvasDialogTutorial : Node, IPointerClick
{
    /// <summary>Where the guide is cut off, from the top of the screen: whatever he speaks of stays in view.</summary>
    public const float AboveChests = 921, AboveHand = 1089, AboveSections = 1160, ScreenEnd = 1280;

    private const float BoxWidth = 610;
    private const float PictureHeight = 220;
    private const float FigureHeight = 452;
    private const float ArrivalSeconds = 0.35f;
    private const float DepartureSeconds = 0.25f;

    private static readonly Sprite figure = new(static (canvas, rect) =>
    {
        canvas.Scale(rect.Width / 400);
        Guide.Draw(canvas, Motion.Idle, 0);
    }, margin: 40);

    private static readonly Sprite bubble = new(static (canvas, rect) => Bubbles.Speech(canvas, rect, new SKPoint(rect.Left + 150, rect.Bottom + 44)), margin: 60);

    private readonly Node[] m_boxDialogs;
    private readonly Fog fog = new(Palette.Ink.WithAlpha(130));
    private readonly Node stand = new() { Name = "Stand", Clips = true };
    private readonly ImageHSBA merle = new(figure) { Name = "Merle" };
    private readonly ClipPlayer player;
    private int m_currentDialogIndex;
    private bool m_closeOnClick;
    private Action? m_callbackOnClose;
    private bool isClosing;

    /// <param name="bottom">Where the guide is cut off.</param>
    /// <param name="boxes">In their order.</param>
    public CanvasDialogTutorial(float bottom, params ReadOnlySpan<DialogBox> boxes)
    {
        player = new(this) { UsesRealTime = true };
        player.Completed += OnCompleted;
        Order = Layers.Guide;
        stand.Add(merle.Place(-24, bottom - FigureHeight, 400, 460));
        Add(fog, stand.Place(0, 0, Engine.Stage.View.X, bottom));
        m_boxDialogs = new Node[boxes.Length];
        for (var i = 0; i < boxes.Length; i++)
            Add(m_boxDialogs[i] = Box(boxes[i], bottom - 420));
    }

    /// <summary>He is on the screen, and wants to be read.</summary>
    public static bool IsSpeaking { get; private set; }

    /// <param name="callbackOnClose">Called once, when the guide has gone.</param>
    public void Initialize(Action? callbackOnClose)
    {
        (m_callbackOnClose, m_currentDialogIndex) = (callbackOnClose, 0);
        ShowOnly(m_boxDialogs[0]);
    }

    /// <summary>Shows one box out of its turn.</summary>
    /// <param name="index">Of the box.</param>
    /// <param name="closeOnClick">The next press ends the dialog; otherwise it goes on where it was.</param>
    public void ShowDialog(int index, bool closeOnClick)
    {
        ShowOnly(m_boxDialogs[index]);
        m_closeOnClick = closeOnClick;
    }

    public void OnPointerClick(PointerEvent e) => OnClick();

    /// <summary>The next box, or the end.</summary>
    public void OnClick()
    {
        if (isClosing)
            return;
        if (++m_currentDialogIndex >= m_boxDialogs.Length || m_closeOnClick)
        {
            CloseDialog(m_callbackOnClose);
            return;
        }

        ShowOnly(m_boxDialogs[m_currentDialogIndex]);
        Speak();
    }

    /// <summary>The guide leaves, whatever he still had to say.</summary>
    /// <param name="callback">Called when he has gone, in place of the one that he came with.</param>
    public void CloseDialog(Action? callback)
    {
        m_callbackOnClose = callback;
        if (isClosing)
            return;
        isClosing = true;
        ShowOnly(null);
        // From now on, presses reach what lies behind.
        Touchable = false;
        player.Play(new Clip(DepartureSeconds)
            .Move((float opacity) => fog.Opacity = opacity, (0, 1), (DepartureSeconds, 0))
            .Move((float x) => merle.AnchoredPosition = merle.AnchoredPosition with { X = x }, (0, merle.AnchoredPosition.X), (DepartureSeconds, -240, Ease.In)));
    }

    protected override void Appeared()
    {
        IsSpeaking = true;
        player.Play(new Clip(ArrivalSeconds)
            .Move((float opacity) => fog.Opacity = opacity, (0, 0), (0.2f, 1))
            .Move((float x) => merle.AnchoredPosition = merle.AnchoredPosition with { X = x }, (0, -240), (ArrivalSeconds, 176, Ease.Overshoot)));
        Speak();
    }

    protected override void Vanished() => IsSpeaking = false;

    private void ShowOnly(Node? shown)
    {
        foreach (var box in m_boxDialogs)
            box.Active = box == shown;
    }

    private void OnCompleted(Clip clip)
    {
        if (!isClosing)
            return;
        Destroy();
        m_callbackOnClose?.Invoke();
    }

    private void Speak()
    {
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.Pop);
        m_boxDialogs[m_currentDialogIndex].Pop(0.6f);
    }

    private static Node Box(DialogBox content, float bottom)
    {
        var words = Kit.Text(content.Text, 34).On(SKTextAlign.Left);
        words.Width = BoxWidth - 64;
        var top = content.Picture == null ? 62 : 62 + PictureHeight + 16;
        var height = top + words.PreferredHeight + 38;
        var box = new Node { Name = "Bubble" };
        var name = Kit.Title(Words.GuideName, 30).On(SKTextAlign.Left);
        name.Color = Palette.Gold.Light;
        box.Add(new ImageHSBA(bubble), name.Place(32, 16, 300, 40));
        if (content.Picture != null)
            box.Add(content.Picture().Place(32, 62, BoxWidth - 64, PictureHeight));
        box.Add(words.Place(32, top, BoxWidth - 64, words.PreferredHeight), Kit.Icon(Next).Place(BoxWidth - 64, height - 52, 40, 40));
        box.Place(82, bottom - height, BoxWidth, height);
        // It grows out of its tip, and stays where it is meanwhile.
        return box;
    }

    private static void Next(Brush brush) => brush.Shape("M14 26 L66 26 Q72 26 68 32 L44 60 Q40 64 36 60 L12 32 Q8 26 14 26 Z", Palette.Gold, 3, 4);
}
