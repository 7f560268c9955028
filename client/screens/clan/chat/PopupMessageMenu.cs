using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Beside the row that was pressed, or above a broad one: whom it is about, and the way to the profile.</summary>
internal sealed class PopupMessageMenu : Node, IWheel
{
    private const float PanelWidth = 280;
    private const float PanelHeight = 136;

    private const float Gap = 14;
    private const float Margin = 8;

    private static readonly Sprite tipLeft = WithTip(-1, 0);
    private static readonly Sprite tipRight = WithTip(1, 0);
    private static readonly Sprite tipUp = WithTip(0, -1);
    private static readonly Sprite tipDown = WithTip(0, 1);

    private readonly ImageHSBA backgroundImage = new() { Name = "Ground" };
    private readonly TextPlayerName textPlayerName = new(30) { Align = SKTextAlign.Center };
    private readonly BlockButton buttonPlayerProfile = Kit.Button(Words.Profile, Signs.Player);
    private GuidMessage currentPlayerId = new();
    private Node anchor = null!;
    private bool isFlipped;

    public PopupMessageMenu()
    {
        (StartsHidden, Touchable, Order) = (true, true, Layers.Panels);
        buttonPlayerProfile.Label.FontSize = 28;
        Add(backgroundImage, textPlayerName.Place(20, 10, PanelWidth - 40, 38), buttonPlayerProfile.Place(20, 50, PanelWidth - 40, 74), new AutoHideClickOutside(this) { onHide = Hide });
        buttonPlayerProfile.onClick += () =>
        {
            ServiceProvider.gameService.ShowPlayerProfile(currentPlayerId);
            Hide();
        };
    }

    /// <summary>It may have come under the pointer while the player scrolls.</summary>
    public void OnWheel(PointerEvent e) => anchor.Above<ScrollView>()?.OnWheel(e);

    protected override void Created() => this.Listen<PopupMessageMenuData>(MessageTypes.ShowPopupMessageMenu, Show);

    /// <summary>The list may be scrolled meanwhile, and get or lose rows.</summary>
    protected override void LateUpdate()
    {
        if (IsInSight(anchor))
            PlaceBeside(anchor);
        else
            Hide();
    }

    /// <summary>Any part of its row is enough.</summary>
    private static bool IsInSight(Node at) => at.ActiveInTree && at.Above<ChatDisplayer>() is { } row && row.Above<ScrollView>() is { Viewport.Corners: var view }
        && row.Corners.LowerLeft.Y < view.UpperLeft.Y && row.Corners.UpperLeft.Y > view.LowerLeft.Y;

    private void Hide() => Active = false;

    private void Show(PopupMessageMenuData data)
    {
        if (data is not { rectTransform: { ActiveInTree: true } at, chat: { } chat })
            return;

        currentPlayerId = chat.PlayerId;
        textPlayerName.SetName(chat.PlayerName, ChatDisplayer.Member(chat.PlayerId)?.HasPass == true);
        (anchor, isFlipped) = (at, data.forceFlip);
        PlaceBeside(at);
        Active = true;
        this.Pop(0.6f);
    }

    /// <summary>Where there is room, and always whole.</summary>
    private void PlaceBeside(Node at)
    {
        var (corner, (_, upperLeft, _, lowerRight)) = (Parent!.Corners.UpperLeft, at.Corners);
        var (left, top, right, bottom) = (upperLeft.X - corner.X, corner.Y - upperLeft.Y, lowerRight.X - corner.X, corner.Y - lowerRight.Y);
        var (besideY, aboveX) = ((top + bottom - PanelHeight) / 2, (left + right - PanelWidth) / 2);
        var (x, y, ground) =
            !isFlipped && right + Gap + PanelWidth < Parent.Width ? (right + Gap, besideY, tipLeft)
            : left - Gap - PanelWidth >= Margin ? (left - Gap - PanelWidth, besideY, tipRight)
            : top - Gap - PanelHeight >= Margin ? (aboveX, top - Gap - PanelHeight, tipDown)
            : (aboveX, bottom + Gap, tipUp);
        backgroundImage.Sprite = ground;
        this.Place(x, Math.Clamp(y, Margin, Parent.Height - PanelHeight - Margin), PanelWidth, PanelHeight);
    }

    private static Sprite WithTip(int x, int y) => new((canvas, rect) =>
    {
        var brush = new Brush(canvas);
        var (edge, end) = (new SKPoint(rect.MidX + x * (rect.Width / 2 - 4), rect.MidY + y * (rect.Height / 2 - 4)), new SKPoint(rect.MidX + x * (rect.Width / 2 + 18), rect.MidY + y * (rect.Height / 2 + 18)));
        using var box = Brush.Box(rect, 20);
        using var tip = Brush.Path(FormattableString.Invariant($"M{edge.X - y * 18} {edge.Y - x * 18} L{end.X} {end.Y} L{edge.X + y * 18} {edge.Y + x * 18} Z"));
        using var whole = box.Op(tip, SKPathOp.Union);
        brush.SoftShadow(whole, drop: 8, blur: 7, alpha: 120);
        brush.Shape(whole, Palette.Paper, 3, 5);
    }, margin: 24);
}
