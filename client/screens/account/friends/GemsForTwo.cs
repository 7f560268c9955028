using Engine;
using Language;
using Look;
using OrvClient.Services;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>What an invitation brings to both sides.</summary>
internal sealed class GemsForTwo : Node
{
    private const float Half = 287;

    private readonly AvatarDisplayer avatar = new();
    private readonly Label textGemsReferrer = Amount();
    private readonly Label textGemsReferred = Amount();

    public GemsForTwo()
    {
        this.High(310);
        Side(0, Words.ForYou, avatar, Hoards.GemPile, textGemsReferrer);
        Side(297, Words.ForYourFriend, Kit.Icon(Signs.Invite), Hoards.GemPile, textGemsReferred);
        Add(Kit.Icon(Signs.Plus).Place(262, 116, 60, 60));
    }

    public void Show(int gemsReferrer, int gemsReferred)
    {
        var profile = ServiceProvider.gameService.ProfileData;
        avatar.Initialize(null, profile.Avatar, profile.TeamColor);
        textGemsReferrer.Text = $"{gemsReferrer}";
        textGemsReferred.Text = $"{gemsReferred}";
    }

    private static Label Amount()
    {
        var label = Kit.BrightValue("", 46).On(SKTextAlign.Left);
        (label.Color, label.FitsBox) = (Palette.Pink.Light, true);
        return label;
    }

    private void Side(float x, Words title, Node who, Action<Brush> heap, Label amount) => Add(
        new ImageHSBA(Sprites.Tray).Place(x, 0, Half, 310), Kit.Text(title, 28).Place(x + 8, 10, Half - 16, 42), who.Place(x + 98, 58, 92, 92),
        Kit.Icon(heap).Place(x + 42, 166, 120, 120), amount.Place(x + 168, 204, 110, 60));
}
