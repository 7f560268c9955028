using Engine;
using Look;
using OrvClient.Services;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The clan above its talk. A press leads to its profile.</summary>
internal sealed class ButtonClanInfoChat : ReboundButton
{
    private readonly Label textName = Kit.Written(size: 34);
    private readonly ClanEmblemDisplayer clanEmblemDisplayer = new();
    private readonly Label textRating = Kit.Value("", 30).On(SKTextAlign.Left);
    private readonly Label textOnlineMembers = Kit.Value("", 30).On(SKTextAlign.Left);
    private ClanData? clanData;

    public ButtonClanInfoChat()
    {
        (textName.Wraps, textName.FitsBox, textRating.FitsBox, textOnlineMembers.FitsBox) = (false, true, true, true);
        Body.Add(new ImageHSBA(Sprites.Block(Palette.Ivory)), clanEmblemDisplayer.Place(14, 4, 76, 76), textName.Place(104, 16, 280, 48),
            Kit.Icon(Treasure.Trophy).Place(396, 20, 40, 40), textRating.Place(442, 16, 104, 48), OnlineMark().Place(568, 31, 20, 20), textOnlineMembers.Place(598, 16, 88, 48));
        onClick += () => ServiceProvider.gameService.ShowClanProfile(clanData!.ClanId);
    }

    /// <summary>Green while a member is in the game.</summary>
    public static ImageHSBA OnlineMark() => new(static brush =>
    {
        using var dot = Brush.Circle(40, 40, 32);
        brush.Shape(dot, Palette.Green, 2, 2);
    });

    public void Init(ClanData clan)
    {
        clanData = clan;
        textName.Text = clan.Name;
        clanEmblemDisplayer.Show(clan.EmblemIcon, clan.EmblemColor);
        textRating.Text = $"{clan.Rating}";
        textOnlineMembers.Text = $"{clan.OnlineMembers}/{clan.MemberCount}";
    }
}
