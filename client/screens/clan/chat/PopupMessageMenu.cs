using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Beside the row that was pressed: whom it is about, and the way to the profile.</summary>
internal sealed class PopupMessageMenu : Node
{
    private const float PanelWidth = 280;
    private const float PanelHeight = 136;

    private static readonly Sprite tipLeft = new((canvas, rect) => Draw(canvas, rect, isLeft: true), margin: 24);
    private static readonly Sprite tipRight = new((canvas, rect) => Draw(canvas, rect, isLeft: false), margin: 24);

    private readonly ImageHSBA backgroundImage = new() { Name = "Ground" };
    private readonly TextPlayerName textPlayerName = new(30) { Align = SKTextAlign.Center };
    private readonly BlockButton buttonPlayerProfile = Kit.Button(Words.Profile, Signs.Player);
    private GuidMessage currentPlayerId = new();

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

    protected override void Created() => this.Listen<PopupMessageMenuData>(MessageTypes.ShowPopupMessageMenu, Show);

    private void Hide() => Active = false;

    private void Show(PopupMessageMenuData data)
    {
        if (data is not { rectTransform: { ActiveInTree: true } at, chat: { } chat })
            return;

        currentPlayerId = chat.PlayerId;
        textPlayerName.SetName(chat.PlayerName, ChatDisplayer.Member(chat.PlayerId)?.HasPass == true);

        // On the side where there is room, and always whole.
        var (_, upperLeft, _, lowerRight) = at.Corners;
        var isLeft = !data.forceFlip && lowerRight.X + PanelWidth < Engine.Stage.View.X;
        var x = isLeft ? lowerRight.X + 14 : Math.Max(8, upperLeft.X - PanelWidth - 14);
        var middle = Stage.ViewSize.Y - (upperLeft.Y + lowerRight.Y) / 2;
        backgroundImage.Sprite = isLeft ? tipLeft : tipRight;
        var corner = Parent!.Corners.UpperLeft;
        this.Place(x - corner.X, Math.Clamp(middle - PanelHeight / 2 - (Stage.ViewSize.Y - corner.Y), 8, Parent.Height - PanelHeight - 8), PanelWidth, PanelHeight);
        Active = true;
        this.Pop(0.6f);
    }

    private static void Draw(SKCanvas canvas, SKRect rect, bool isLeft)
    {
        var brush = new Brush(canvas);
        using var box = Brush.Box(rect, 20);
        var (edge, end) = isLeft ? (rect.Left + 4, rect.Left - 18) : (rect.Right - 4, rect.Right + 18);
        using var tip = Brush.Path(FormattableString.Invariant($"M{edge} {rect.MidY - 18} L{end} {rect.MidY} L{edge} {rect.MidY + 18} Z"));
        using var whole = box.Op(tip, SKPathOp.Union);
        brush.SoftShadow(whole, drop: 8, blur: 7, alpha: 120);
        brush.Shape(whole, Palette.Paper, 3, 5);
    }
}
